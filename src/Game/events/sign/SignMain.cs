namespace ClientCore;

/// <summary>The calendar of thirty presents.</summary>
public sealed class SignMain : WWindow
{
    public const string SignPath = "Prefabs/UI/Sign";

    private const string CloseCaption = "text_colse_sign", SignCaption = "text_sign";

    [Layout] public MonoListManager listManager = null!;
    [Layout] public Button signButton = null!;
    [Layout] public Picture signButtonImage = null!;

    /// <summary>What a present holds, above its day.</summary>
    [Layout] public SignInformation information = null!;

    public static void Open(WPanelInterface? from) =>
        UIManager.Singleton.Open<SignMain>(UIWindowType.UI_SIGN, from, hideFrom: false);

    public static void Sample()
    {
        (GameRecord.User.signID, GameRecord.User.signQuantity, GameRecord.User.signTime) = (GameConfig.Singleton.SignID, 11, 0);
        Open(null);
    }

    /// <summary>The button: takes the present of today, or closes the window when it is taken.</summary>
    public void OnClick()
    {
        if (!ToolsFunctions.IsConnectNet()) PMessagePop.ShowWith(TEXTINFO_TYPE.SIGN_NOT_SERVER);
        else if (!SignCalendar.IsDue) ToBack();
        else sign();
        TutorialMain.EndStep(LessonSteps.TakeSign);
    }

    public override void ToBack()
    {
        TutorialMain.OnSignLeft();
        if (!Hiding) base.ToBack();
    }

    /// <summary>Shows what a day holds, or hides it when it is seen already.</summary>
    public void ShowParts(SignElement day) => information.Toggle(day);

    protected override void Fill()
    {
        information.Hide();
        SignCalendar.Renew();
        bool isDue = SignCalendar.IsDue;
        int next = GameRecord.User.signQuantity + 1;
        signButtonImage.Frame = RTexture.LoadSprite(isDue ? SignCaption : CloseCaption);
        listManager.Fill<SignElement, TableSign>(SignCalendar.Days,
            (item, day) => item.Show(this, day, isDue && day.m_ID == next));
        NewDay.Watch(Node, Fill);
    }

    protected override void OnShow()
    {
        base.OnShow();
        GameStats.pageShow(GameStatsPage.SignIn);
        TutorialMain.EndStep(LessonSteps.OpenSign);
    }

    private void sign()
    {
        SignCalendar.Renew();
        if (listManager.Manager.Contents.ElementAtOrDefault(GameRecord.User.signQuantity) is not SignElement today) return;
        if (!SignCalendar.Sign(this, today.item.Node)) return;
        information.Hide();
        today.Tick();
        signButtonImage.Frame = RTexture.LoadSprite(CloseCaption);
        // Whoever taps twice means the present, not the end.
        Pointer.Lock(this, Hurry.FirstLook);
        GameStats.buttonClick(GameStatsButton.SignIn_SignIn, "");
    }
}
