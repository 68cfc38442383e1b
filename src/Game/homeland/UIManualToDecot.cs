using System.Collections;

namespace ClientCore;

/// <summary>
/// The lion tells, once, that pets can be dressed: the album comes out of the button that leads to it, becomes a hat in the
/// middle of the screen, and goes back.
/// </summary>
public sealed class UIManualToDecot : WWindow
{
    private const int Dress = 7;
    private const float FlightTime = 0.5f, ReadingTime = 3;
    private const string Talks = "shizi_cemian_jiaocheng_1", TalksOn = "shizi_cemian_jiaocheng_2";

    [Layout] public Node hint = null!;
    [Layout] public Label text = null!;

    /// <summary>Where the lion stands.</summary>
    [Layout] public Node tiger = null!;
    [Layout] public Picture m_image = null!;

    private FigureVisual? lion;
    private Node? button;

    /// <summary>There is a pet, something for it to wear, and nobody has said so yet.</summary>
    public static bool IsDue => GameRecord.User.manualToDecot == 0 && GameRecord.Pets.petDict.Count > 0 &&
        TableDB.Singleton.ItemTable.Rows.Any(item => item.m_ItemType == Dress && GameRecord.Items.getItemCount(item.m_ID) > 0);

    /// <param name="button">The button that leads to the pets; without one the album comes from below.</param>
    public static void Open(Node? button) =>
        UIManager.Singleton.Open<UIManualToDecot>(UIWindowType.UI_MANUAL_TO_DECOT, null, window => window.button = button);

    public static void Sample() => Open(null);

    protected override void Init()
    {
        base.Init();
        lion = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, "shizi_jiaocheng", tiger)?.Get<FigureVisual>();
    }

    protected override void Fill()
    {
        hint.Active = false;
        m_image.Node.Position = Home;
        m_image.Frame = RTexture.LoadSprite("icon_album");
    }

    protected override void OnShow()
    {
        base.OnShow();
        StartRoutine(Tell());
    }

    private Vector3 Home => button.Exists() ? button.Position : Node.ToWorld(new(0, -Global.screenSize.Y / 2, 0));

    private IEnumerator Tell()
    {
        Tween.MoveLocal(m_image.Node, Vector3.Zero, FlightTime, Ease.InQuad);
        yield return Wait.Seconds(FlightTime);
        m_image.Frame = RTexture.LoadSprite("levelselect_top_decot");
        GameRecord.User.manualToDecot = 1;
        GameRecord.Singleton.SaveUser(true);
        Say(TEXTINFO_TYPE.MANUAL_TO_DECOT_TEXT1);
        yield return Wait.Seconds(ReadingTime);
        Say(TEXTINFO_TYPE.MANUAL_TO_DECOT_TEXT2);
        yield return Wait.Seconds(ReadingTime);
        hint.Active = false;
        Tween.Move(m_image.Node, Home, FlightTime, Ease.InQuad);
        yield return Wait.Seconds(FlightTime);
        ToBack();
    }

    private void Say(TEXTINFO_TYPE words)
    {
        text.Text = TDictionary.SGetString(words);
        hint.Active = true;
        lion?.Play(Talks);
        lion?.Queue(TalksOn, true);
    }
}
