using vorlat.messages;

namespace ClientCore;

// What the panel can do, section by section. A switch is named after what a press does next.
public sealed partial class DebugSetting
{
    private int m_Multiple = 2;
    private bool m_AnimationShow = true, m_ShowBGTop = true;

    private static Node UI => WindowRoot.current!.Node;
    private static bool IsInLevel => Scene.Singleton.SceneType == SCENE_TYPE.GAME;

    private IEnumerable<(string Title, (string, Action)[] Buttons)> Sections()
    {
        LogManager log = LogManager.Singleton;
        ClientApp app = Node.Get<ClientApp>()!;
        yield return ("Settings:",
        [
            (log.m_IsShowLog ? "CloseLog" : "OpenLog", () => log.m_IsShowLog = !log.m_IsShowLog),
            ("SystemInfo", ShowSystemInfo),
            ("ClearRecord", () => Ask(E_PLAYER_OPERATOR_TYPE.CLEARRECORD)),
            ("AddMail", () => Ask(E_PLAYER_OPERATOR_TYPE.ADDMAIL)),
        ]);
        yield return ("LogicSettings:",
        [
            (UI.Active ? "HideUI" : "ShowUI", () => UI.Active = !UI.Active),
            (app.Enabled ? "StopMainLoop" : "StartMainLoop", () => app.Enabled = !app.Enabled),
            (m_AnimationShow ? "HideAnimation" : "ShowAnimation", () => Switch<FigureVisual>(m_AnimationShow = !m_AnimationShow)),
            (m_ShowBGTop ? "HideBGTop" : "ShowBGTop", () => Switch<TargetPanel>(m_ShowBGTop = !m_ShowBGTop)),
        ]);
        yield return ("TimeScale:",
        [
            ($"X{m_Multiple}", () => (Clock.Scale, m_Multiple) = (m_Multiple, m_Multiple == 4 ? 2 : m_Multiple + 1)),
            ("Max", () => Clock.Scale = 4),
            ("Pause", () => Clock.Scale = 0),
            ("Reset", () => Clock.Scale = 1),
        ]);
        if (IsInLevel)
        {
            string[] pieces = ["Blue", "Green", "Orange", "Purple", "Red", "Yellow", "Bomb"];
            yield return ("PieceSwitcher:", [.. pieces.Select((name, i) => (name, (Action)(() => SwitchPiece(i + 1))))]);
            yield return ("EffectSwitcher:",
            [
                ("Normal", () => EffectManager.switchEffect(PIECE_EFFCT_TYPE.PUTONG_XIAO)),
                ("4X", () => EffectManager.switchEffect(PIECE_EFFCT_TYPE.HENGXIAO)),
                ("5T", () => EffectManager.switchEffect(PIECE_EFFCT_TYPE.BAOZHA)),
            ]);
            yield return (
                $"Drop speed: {Constants.pieceDropSpeed:0.00000}, acceleration: {Constants.pieceDropAccelerate:0.00000}",
            [
                ("speed + 5%", () => Constants.pieceDropSpeed += Constants.pieceDropSpeedCycle),
                ("speed - 5%", () => Constants.pieceDropSpeed -= Constants.pieceDropSpeedCycle),
                ("accel. + 5%", () => Constants.pieceDropAccelerate += Constants.pieceDropAccelerateCycle),
                ("accel. - 5%", () => Constants.pieceDropAccelerate -= Constants.pieceDropAccelerateCycle),
            ]);
        }
        yield return ("Sound, lessons and lists:",
        [
            ("On/Off Music", AudioGlobal.Singleton.mSetMusicOnOff),
            ("On/Off SFX", AudioGlobal.Singleton.mSetSfxOnOff),
            ("On/Off Tutorial", () => TutorialMain.TutorialFlag = !TutorialMain.TutorialFlag),
            ("ScrollTest", ScrollTest.Open),
            ("ScrollWarpTest", ScrollWarpTest.Open),
        ]);
        SDK sdk = SDK.Singleton;
        yield return ("Platform:",
        [
            ("Chat", () => sdk.getShareLevel($"{GameRecord.User.userID}", $"{GameRecord.User.level}", "Chat")),
            ("ChatCard", () => sdk.getBusinessCard(SHARE_FRIEND_TYPE.CARD, $"{GameRecord.User.level}")),
            ("UserInfo", sdk.getUserInformation),
            ("getOrder", sdk.getIssueOrder),
            ("InnerBrowser", sdk.getInnerBrowseActivity),
        ]);
    }

    private static void Ask(E_PLAYER_OPERATOR_TYPE type) =>
        NetworkInterface.Singleton.GetConnection().SendMessage(new CSPlayerOperator { type = type, param0 = 1 });

    private static void Switch<T>(bool on) where T : Component
    {
        foreach (T part in UI.GetAll<T>()) part.Node.Active = on;
    }

    private static void SwitchPiece(int type)
    {
        PieceCreater.switchPiece(type);
        UI.GetBelow<GameTargetCommon>()?.refreshTarget(type);
    }

    private static void ShowCameraGray(float amount)
    {
        foreach (Camera camera in Camera.Active.ToArray())
        {
            CameraGray grey = camera.Node.GetOrAdd<CameraGray>();
            (grey.grayScaleAmount, grey.Enabled) = (amount, amount != 0);
        }
    }

    private static void ShowSystemInfo() => ToolsFunctions.Log(
        $"""

        {Device.OperatingSystem}, {Device.Platform}
        Device {Device.Id}, network {Device.Network}
        Memory {Device.SystemMemory} MB, used {Device.UsedMemory} MB, graphics {Device.GraphicsMemory} MB
        Screen {Camera.Area.X:0} x {Camera.Area.Y:0}, {Clock.Rate} updates a second
        """);
}
