namespace ClientCore;

/// <summary>
/// Stands before a level: what it asks for, how it went before, boosters to take along, and the button that starts it.
/// </summary>
public sealed partial class GamePrepare : WWindow, DateDirtyInterface, IRecordListener
{
    private const int PlaySound = 348, BesidePicture = 18;

    [Layout] public Label m_LevelName = null!;
    [Layout] public Label m_TargetTitle = null!;
    [Layout] public Picture view = null!, m_TargetImage = null!;

    /// <summary>Stands in the picture: the animals of a feeding level, with their wishes.</summary>
    [Layout] public Node wishes = null!;

    /// <summary>The sign of the kind of level.</summary>
    [Layout] public Picture m_TargetBgImage = null!;
    [Layout] public Node[] m_Stars = [];
    [Layout] public BoosterRow boosters = null!;
    [Layout] public PlayButton playButton = null!;
    [Layout] public RankMainPanel rank = null!;

    private int _level;
    private LevelStart _attempt = null!;

    // The booster of the lesson that waits before this level, or -1, and the one that the window shows as a present.
    private int Taught => !_attempt.IsBattle && _attempt.IsAffordable ? TutorialMain.TaughtBooster(_level) : -1;
    private int _present;

    /// <summary>Offers a level of the map.</summary>
    public static void Open(int level) => Open(null, level);

    /// <summary>
    /// Offers a level that was just played once more; the window comes back when the player thinks better of it.
    /// </summary>
    public static void Open(WPanelInterface? from, int level) =>
        UIManager.Singleton.Open<GamePrepare>(UIWindowType.UI_GAME_PREPARE, from, window => window._level = level);

    /// <summary>Shows the window as before a level that went well once.</summary>
    public static void Sample() => Open(12);

    public static bool IsBattle(Level level) => level.m_TargetType == TARGET_TYPE.BATTLE || LevelManager.Singleton.m_IsBattleMap;

    protected override void Fill()
    {
        ToolsFunctions.Log($"1 Show{_level}");
        var level = LevelManager.Singleton.GetLevel(_level);
        m_LevelName.Text = LevelCaption.Of(level);
        int stars = GameRecord.Levels.getStar(_level);
        for (int star = 0; star < m_Stars.Length; star++) m_Stars[star].Active = star < stars;
        view.Frame = RTexture.LoadSprite(Scenery.View(level));
        ShowTarget(TargetSummary.Of(level, stars));
        WishCard.Show(wishes, level);

        ShowDuel(level);
        _attempt = new LevelStart(_level, level.levelname, IsBattle(level));
        _present = Taught;
        boosters.Fill(_attempt.Boosters, _present);
        playButton.Show(_attempt);
        rank.Show(_level);
    }

    /// <summary>Whoever comes back from his pets, or with a ticket, still takes along what he has chosen.</summary>
    public override void ToFore()
    {
        int[] chosen = boosters.Chosen;
        base.ToFore();
        boosters.Choose(chosen);
    }

    /// <summary>A ranking has arrived.</summary>
    public void OnDateChange(object[] os) => rank.OnDateChange(os);

    // Hearts and tickets come in while the window is open.
    public void OnRecordChange()
    {
        playButton.Show(_attempt);
        ShowTicketsWon();
    }

    protected override void OnShow()
    {
        base.OnShow();
        if (_present >= 0) TutorialMain.TeachBooster(_level);
    }

    public void onPlayClick()
    {
        // Whoever has hurried the map still taps for that, and has not seen yet what he would pay for.
        if (Hurry.StillTaps) return;
        TutorialMain.EndStep(LessonSteps.Play);
        if (!_attempt.IsAffordable)
        {
            // The window makes room; it comes back when there are hearts enough.
            if (_attempt.IsBattle) Shop.OfferHearts(this, true);
            else if (onHideFinished.Count == 0)
            {
                onHideFinished.Add(() => Shop.OfferHearts(this, false));
                ToBack();
            }
            return;
        }
        if (_present != Taught)
        {
            // The heart that was missing has come meanwhile, and with it the lesson.
            ToFore();
            return;
        }
        AudioMain.Singleton.eventInit(PlaySound);
        playButton.Fly(_attempt, () =>
        {
            if (_attempt.Begin()) Scene.Singleton.EnterLevel(_level);
            else Show();
        });
    }

    private void ShowTarget(TargetSummary summary)
    {
        m_TargetTitle.Text = summary.Title;
        m_TargetImage.Frame = RTexture.LoadSprite(summary.Picture);
        bool hasPicture = m_TargetBgImage.Node.Active = summary.TipBackground != "";
        if (hasPicture) m_TargetBgImage.Frame = RTexture.LoadSprite(summary.TipBackground);
        m_TargetTitle.Node.LocalPosition = m_TargetTitle.Node.LocalPosition with { X = hasPicture ? BesidePicture : 0 };
    }
}
