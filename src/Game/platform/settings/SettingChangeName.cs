namespace ClientCore;

/// <summary>A new name for the player, typed or thrown with a die. The first of one's own brings diamonds.</summary>
public sealed class SettingChangeName : WWindow
{
    private const int Longest = 14, Throws = 12;

    [Layout] public TextField inputField = null!;
    [Layout] public Node changeNameGetDiamond = null!;
    [Layout] public Label getDimaondText = null!;
    [Layout] public Node dice = null!;

    private static UserSetting User => GameRecord.User;
    private static int Award => User.isChangeName == 0 ? GameConfig.Singleton.ChangeNameAward : 0;
    private static string Name => ToolsFunctions.GetUserName(User.userName, User.userID);

    public static void Open(WPanelInterface? from) =>
        UIManager.Singleton.Open<SettingChangeName>(UIWindowType.UI_CHANGE_NAME, from, hideFrom: false);
    public static void Sample() => Open(null);

    /// <summary>Shows what the first name of one's own brings, until it has been given.</summary>
    public static void ShowAward(Node badge, Label count)
    {
        badge.Active = Award > 0;
        count.Text = $"{TDictionary.SGetString(TEXTINFO_TYPE.CHANGE_NAME_GET_DIAMOND)}{Award}";
    }

    /// <summary>Letters beyond the plain ones are twice as wide.</summary>
    public static int Text_Length(string text) => text.Sum(letter => letter < 0x80 ? 1 : 2);

    /// <summary>
    /// What speaks against a name; none when it may be taken. Words may stand apart, as in the names of the neighbours.
    /// </summary>
    public static TEXTINFO_TYPE? Fault(string name) =>
        name == "" ? TEXTINFO_TYPE.NULL_USER_NAME :
        Text_Length(name) > Longest ? TEXTINFO_TYPE.OVER_USER_NAME :
        name == Name ? TEXTINFO_TYPE.IS_THE_SAME_NAME_BY_MYSELF :
        MaskWord.Singleton.HasMaskWords(name) ? TEXTINFO_TYPE.NAME_INVALID : null;

    public void OnOk()
    {
        string name = inputField.Text.Trim();
        if (Fault(name) is { } fault)
        {
            refuse(fault);
            return;
        }
        int award = Award;
        (User.userName, User.isChangeName, User.diamond) = (name, 1, User.diamond + award);
        GameRecord.Singleton.SaveUser(true);
        if (award > 0) onHideFinished.Add(() => GetAwardUtil.showGetDiamond(null, award));
        ToBack();
    }

    public void RandomName()
    {
        string name = "";
        for (int i = 0; i < Throws && Fault(name) is not null; i++) name = TableRobot.GetRandomName();
        inputField.Text = name;
        Tween.Cancel(dice);
        dice.Angle = 0;
        Tween.Turn(dice, -360, 0.3f, Ease.OutQuad);
        Node typed = inputField.Label!.Node;
        typed.Scale = new(1.15f, 1.15f, 1);
        Tween.Scale(typed, Vector3.One, 0.2f, Ease.OutQuad);
    }

    protected override void Fill()
    {
        inputField.Text = Name;
        inputField.Focused = true;
        clickToBack = !TutorialMain.TutorialFlag;
        ShowAward(changeNameGetDiamond, getDimaondText);
    }

    // The field shakes its head.
    private void refuse(TEXTINFO_TYPE why)
    {
        PMessagePop.ShowWith(why);
        Node field = inputField.Node;
        if (Tween.IsMoving(field)) return;
        float middle = field.LocalPosition.X;
        Tween.Value(field, 0, 1, 0.3f,
            share => field.LocalPosition = field.LocalPosition with { X = middle + 10 * MathF.Sin(share * MathF.Tau * 2) });
    }
}
