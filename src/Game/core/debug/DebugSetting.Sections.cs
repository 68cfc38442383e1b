/*
 * Builds what the developer panel offers: Sections yields titled groups of captions and callbacks,
 * and the methods below it carry out the longer presses. It is an iterator that OnGui runs again
 * on each pass, so captions and the presence of a section follow the state of the game at that
 * moment. A press runs while the iterator waits at its section; the sections after it already see
 * the effect, while captions of the same section change on the next pass. The switch fields belong
 * to this panel and only remember what was pressed here.
 */
using System.Reflection;
using vorlat.messages;

namespace ClientCore;

// What the panel can do, section by section. A switch is named after what a press does next.
public sealed partial class DebugSetting
{
    private const string TestPage = "http://localhost:8080/";
    private const int ShownBoss = 9;

    private static readonly string[] Backgrounds = ["game_bgtop", "game_bgtop2"];

    /// <summary>
    /// The scale that the next press of the X button will set, not the one in force.
    /// </summary>
    private int _multiple = 2, _backgroundIndex;
    private bool _animationShow = true, _showBGTop = true;
    /// <summary>
    /// The figures that were enabled at the last hiding, kept so that showing touches no others.
    /// </summary>
    private FigureVisual[] _hidden = [];

    /// <summary>
    /// Sections reads this for a caption, not only in a press, so a WindowRoot has to exist
    /// whenever the panel is open.
    /// </summary>
    private static Node UI => WindowRoot.current!.Node;
    private static bool IsInLevel => Scene.Singleton.SceneType == SCENE_TYPE.GAME;
    private static UserSetting User => GameRecord.User;

    /// <summary>What is played, or was played last; before that, the level that is next.</summary>
    private static string LevelName =>
        GridManager.Instance().getLevelConfig() is { } level ? level.levelname : $"{User.level}";

    private IEnumerable<(string Title, (string, Action)[] Buttons)> Sections()
    {
        LogManager log = LogManager.Singleton;
        // Expects a ClientApp on the panel's own node, since its Enabled state is read for a
        // caption below.
        ClientApp app = Node.Get<ClientApp>()!;
        yield return ("Settings:",
        [
            (IsUnlimited ? "LimitFrame" : "UnLimitFrame", () => IsUnlimited = !IsUnlimited),
            (log.m_IsShowLog ? "CloseLog" : "OpenLog", () => log.m_IsShowLog = !log.m_IsShowLog),
            ("SystemInfo", ShowSystemInfo),
            ("ClearRecord", ClearRecord),
            ("AddMail", () => Ask(new() { type = E_PLAYER_OPERATOR_TYPE.ADDMAIL, param0 = 1 })),
        ]);
        yield return ("LogicSettings:",
        [
            (UI.Active ? "HideUI" : "ShowUI", () => UI.Active = !UI.Active),
            (app.Enabled ? "StopMainLoop" : "StartMainLoop", () => app.Enabled = !app.Enabled),
            (_animationShow ? "HideAnimation" : "ShowAnimation", SwitchAnimation),
            (_showBGTop ? "HideBGTop" : "ShowBGTop", SwitchTop),
        ]);
        // In the X button the right side of the tuple is read before anything is assigned, so the
        // scale becomes the number in the caption and then the caption moves on: X2, X3, X4, then
        // X2 again.
        yield return ("TimeScale:",
        [
            ($"X{_multiple}", () => (Clock.Scale, _multiple) = (_multiple, _multiple == 4 ? 2 : _multiple + 1)),
            ("Max", () => Clock.Scale = 4),
            ("Pause", () => Clock.Scale = 0),
            ("Reset", () => Clock.Scale = 1),
        ]);
        // Both sections act on the playing field, so they are left out while no game window has a
        // panel.
        if (GameWindow.Current?.panel is not null)
        {
            string[] pieces = ["Blue", "Green", "Orange", "Purple", "Red", "Yellow", "Bomb"];
            // Piece types count from 1 while the array counts from 0: Blue is sent as 1 and Bomb
            // as 7, so the order of the names matters.
            yield return ("PieceSwitcher:",
            [
                .. pieces.Select((name, i) => (name, (Action)(() => SwitchPiece(i + 1)))),
                ($"Bg:{_backgroundIndex}", SwitchBackground),
            ]);
            yield return ("EffectSwitcher:",
            [
                ("Normal", () => EffectManager.switchEffect(PIECE_EFFCT_TYPE.PUTONG_XIAO)),
                ("4X", () => EffectManager.switchEffect(PIECE_EFFCT_TYPE.HENGXIAO)),
                ("5T", () => EffectManager.switchEffect(PIECE_EFFCT_TYPE.BAOZHA)),
            ]);
        }
        if (IsInLevel)
            yield return (
                $"Drop speed: {Constants.pieceDropSpeed:0.00000}, acceleration: {Constants.pieceDropAccelerate:0.00000}",
            [
                ("speed + 5%", () => Constants.pieceDropSpeed += Constants.pieceDropSpeedCycle),
                ("speed - 5%", () => Constants.pieceDropSpeed -= Constants.pieceDropSpeedCycle),
                ("accel. + 5%", () => Constants.pieceDropAccelerate += Constants.pieceDropAccelerateCycle),
                ("accel. - 5%", () => Constants.pieceDropAccelerate -= Constants.pieceDropAccelerateCycle),
            ]);
        yield return ("Sound, lessons, shop and lists:",
        [
            ("On/Off Music", AudioGlobal.Singleton.mSetMusicOnOff),
            ("On/Off SFX", AudioGlobal.Singleton.mSetSfxOnOff),
            ("On/Off Tutorial", () => TutorialMain.TutorialFlag = !TutorialMain.TutorialFlag),
            ("Shop", () => GameShop.Open(null, SHOP_UI_SELECT_TYPE.GIFT)),
            ("ScrollTest", ScrollTest.Open),
            ("ScrollWarpTest", ScrollWarpTest.Open),
        ]);
        SDK sdk = SDK.Singleton;
        // For the chat, the upper half of the player id is folded into the lower with XOR:
        // 4294967301, which is 2^32 + 5, becomes 5 ^ 1 = 4. An id below 2^31 stays as it is.
        yield return ("Platform:",
        [
            // The chat knows players by 32 bits.
            ("Chat", () => sdk.getShareLevel($"{(int)User.userID ^ (int)(User.userID >> 32)}", LevelName, LevelName)),
            ("ChatCard", () => sdk.getBusinessCard(SHARE_FRIEND_TYPE.CARD, LevelName)),
            ("ChatBoss", () => sdk.sendPicToTalvoFriends(StringUtils.FormatString(GameConfig.Singleton.BossShareURL,
                ToolsFunctions.GetPlatformDefines().ToLowerInvariant(), ShownBoss))),
            ("UserInfo", sdk.getUserInformation),
            ("getOrder", sdk.getIssueOrder),
            ("InnerActivity", () => Platform.openCustomWebView(SDKText.Write(SDK.PageOf(TestPage, showBg: false)))),
            ("InnerBrowser", sdk.getInnerBrowseActivity),
        ]);
    }

    private static bool IsUnlimited
    {
        // Without a display this is false and setting it does nothing, so the caption stays at
        // UnLimitFrame.
        get => Display.Current?.Unlimited == true;
        set => Display.Current?.Unlimited = value;
    }

    // The server forgets the player, too, if it is there.
    private static void ClearRecord()
    {
        // Read before StartOver, because User fetches the record anew each time and could
        // afterwards give a different id to Forget.
        long player = User.userID;
        BeginGame.StartOver();
        Receipts.Forget(player);
        Ask(new() { type = E_PLAYER_OPERATOR_TYPE.CLEARRECORD });
    }

    private static void Ask(CSPlayerOperator request) => NetworkInterface.Singleton.GetConnection().SendMessage(request);

    // Only what it has hidden comes back: other figures wait unseen for their time.
    private void SwitchAnimation()
    {
        // Taken only when hiding. Of five figures with two already disabled, three are remembered,
        // and the next press enables just those three.
        if (_animationShow) _hidden = [.. UI.GetAll<FigureVisual>().Where(figure => figure.Enabled)];
        _animationShow = !_animationShow;
        foreach (FigureVisual figure in _hidden) figure.Enabled = _animationShow;
    }

    private void SwitchTop()
    {
        _showBGTop = !_showBGTop;
        // Without a game window or panel the assignment is skipped and only the flag has changed.
        GameWindow.Current?.panel?.Node.Active = _showBGTop;
    }

    private static void SwitchPiece(int type)
    {
        PieceCreater.switchPiece(type);
        // Passes the same type to the target display, if there is one below the window root.
        UI.GetBelow<GameTargetCommon>()?.refreshTarget(type);
    }

    private void SwitchBackground()
    {
        // Wraps at the end of the array, so with two pictures the index goes 0, 1, 0, and the
        // first press shows the second picture.
        _backgroundIndex = (_backgroundIndex + 1) % Backgrounds.Length;
        GameWindow.Current?.m_TopImage.Frame = RTexture.LoadSprite(Backgrounds[_backgroundIndex]);
    }

    private static void ShowSystemInfo()
    {
        // Reflection finds the public static properties, so one added to Device is listed without
        // a change here; null is passed because static properties have no instance.
        IEnumerable<string> lines = typeof(Device).GetProperties(BindingFlags.Static | BindingFlags.Public)
            .Select(property => $"{property.Name}----------{property.GetValue(null)}\n");
        // The last rule follows the interpolation directly because each entry already ends in a
        // line break.
        ToolsFunctions.Log($"""

            ==========================SystemInfo==========================
            {string.Concat(lines)}==============================================================
            """);
    }
}
