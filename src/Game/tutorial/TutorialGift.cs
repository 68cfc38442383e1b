/*
 * Opens a window for one tutorial row and, when the player closes it, claims a fixed award for
 * him. Open stores the row, which Fill reads for the look and giveHearts for the hours. ToBack
 * closes the window, moves the lesson on and claims only if the step was not done before; a
 * successful claim sends a badge flying to the map's counter.
 */
using System.Collections;

namespace ClientCore;

/// <summary>The first present: something to spend, and hearts without end for some hours.</summary>
public sealed class TutorialGift : WWindow
{
    private const int Award = 10000, SecondsPerHour = 3600;
    private const float FlyTime = 0.5f;

    /// <summary>The present springs open: its sizes, and the seconds to each.</summary>
    private static readonly (float Size, float Seconds)[] Spring =
        [(1.1f, 0.03f), (0.9f, 0.05f), (1.05f, 0.08f), (0.95f, 0.12f), (1, 0.06f)];

    [Layout] public Node gift = null!;
    [Layout] public Node scale = null!;
    [Layout] public Label diamond = null!;
    [Layout] public Label silver = null!;

    private TableTutorial _tutorialTable = null!;

    internal static bool Open(TableTutorial row) =>
        UIManager.Singleton.Open<TutorialGift>(UIWindowType.UI_TUTORIAL_GIFT,
            prepare: window => window._tutorialTable = row) is not null;

    public static void Sample() => Open(TableDB.Singleton.TutorialTable[(int)TUTORIAL_ORDER_TYPE.PLAY_LEVEL_2_1]);

    /// <summary>The player takes the present, once.</summary>
    public override void ToBack()
    {
        // A second tap while the window hides would otherwise go on and claim again.
        if (Hiding) return;
        // Asked before GoOn moves the lesson on, so the answer tells how things stood before this
        // closing.
        bool isNew = !TutorialMain.IsDone(TUTORIAL_ORDER_TYPE.PLAY_LEVEL_2_1);
        base.ToBack();
        TutorialMain.GoOn(_tutorialTable);
        if (isNew && Claim.Take(GIVE_AWARD_ORIGIN_TYPE.TUTORIAL_GIFT, Award, giveHearts, this, Node, TutorialMain.AfterGift))
            flyToCounter();
    }

    protected override void Fill()
    {
        AwardData content = AwardUtils.GetProbablyItem(Award);
        // An amount of zero leaves the label's text as it was.
        if (content.diamond > 0) diamond.Text = $"x{content.diamond}";
        if (content.silver > 0) silver.Text = $"x{content.silver}";
        gift.Active = _tutorialTable.m_Gift != -1;
        StartRoutine(springOpen());
    }

    private IEnumerator springOpen()
    {
        scale.Scale = new(0, 0, 1);
        foreach ((float size, float seconds) in Spring)
        {
            // Each tween lasts as long as the wait after it, so the sizes follow without overlap
            // and rest at 1 after 0.34 seconds.
            Tween.Scale(scale, new(size, size, 1), seconds, Ease.OutCubic);
            yield return Wait.Seconds(seconds);
        }
    }

    // Full first: while hearts have no end their number stands still.
    private void giveHearts()
    {
        UserSetting user = GameRecord.User;
        user.stamina = Math.Max(user.stamina, TableGameConfig.Row.m_MaxStamina);
        // Counts from the later of the present end and now, so time left is kept: with 1000
        // seconds left and a row of 2 hours, it ends 8200 seconds from now.
        user.unlimitedStamina = Math.Max(user.unlimitedStamina, SystemTime.Singleton.ServerTimeSecond)
            + _tutorialTable.m_UnlimitedStamina * SecondsPerHour;
        Stamina.Singleton.TimerStop();
    }

    private static void flyToCounter()
    {
        if (UIManager.Singleton.GetWindow<GameMainTop>(UIWindowType.UI_MAIN_TOP) is not { } hub) return;
        if (RPrefab.Instantiate("Prefabs/UI/Tutorial", "UnlimitedStamina", hub.Node) is not { } badge) return;
        badge.Order = DrawOrder.UI(100);
        Tween.Move(badge, hub.tutorialStamina.Position, FlyTime).Then(badge.Destroy);
    }
}
