namespace ClientCore;

/// <summary>A panel comes down and says what the level asks for; when it has gone, the level begins.</summary>
public sealed class GameStartHint : WWindow
{
    private const int GoalSound = 46;
    private const float InitInfoPosY = -6.8f, NoFigureTime = 2;

    /// <summary>So long before the panel has gone the first guest sets out: he has a long way.</summary>
    private const float Ahead = 1.5f;

    /// <summary>The panel is drawn up before the guests, and is gone before it comes to their faces.</summary>
    private const float Leaving = 0.4f, Fading = 0.2f;

    /// <summary>So much faster for those who know what it says.</summary>
    private const float Brisk = 1.6f;

    /// <summary>The three matches of the week.</summary>
    private static readonly string[] WeekMarks = ["week_rocket", "week_tree", "week_cracker"];

    [Layout] public Picture icon = null!;
    [Layout] public Label hint = null!;
    [Layout] public Node animParent = null!;

    private static GridManager Board => GridManager.Instance();

    // The window of a race has just said it.
    private static bool IsKnown => Board.getLevelConfig() is var level && (level.m_TargetType == TARGET_TYPE.WEEKLY
        || GameRecord.Levels.getStar(level.getIntLevelName()) > 0 || GameRecord.Levels.getFailedCount(level.getIntLevelName()) > 0);

    public static bool Open() => UIManager.Singleton.Open<GameStartHint>(UIWindowType.UI_STARTHINT_PANEL) != null;

    [InLevel(5)]
    public static void Sample() => Open();

    protected override void Fill()
    {
        destroyCondition = DestroyCondition.Immediate;
        Pointer.Lock(this);
        RefreshHint();
        if (Board.getLevelConfig().m_TargetType == TARGET_TYPE.BATTLE)
        {
            Versus.Play(animParent);
            Tween.Delay(this, Versus.Seconds, () =>
            {
                GameWindow.Current?.callGuests();
                OnAnimFinish();
            });
            return;
        }
        AudioMain.Singleton.eventInit(GoalSound);
        var board = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, "youxitishi", animParent)?.Get<FigurePicture>();
        float pace = IsKnown ? Brisk : 1;
        if (board != null)
        {
            board.Speed = pace;
            board.Moved += () => UpdatePosition(board);
            board.Play("youxitishi");
        }
        float seconds = (board?.Length("youxitishi") ?? NoFigureTime) / pace;
        // Where nobody has to come, the board stays dark behind the panel.
        float ahead = GameWindow.Current?.panel is { HasArrivals: true } ? Ahead : Leaving / pace;
        Tween.Delay(this, Math.Max(0, seconds - ahead), () => GameWindow.Current?.callGuests());
        Tween.Fade(Node, 0, Fading, delay: seconds - Leaving / pace);
        Tween.Delay(this, seconds, OnAnimFinish);
    }

    /// <summary>Shows the goal.</summary>
    public void RefreshHint()
    {
        var level = Board.getLevelConfig();
        (string picture, string text) = level.m_TargetType switch
        {
            TARGET_TYPE.COMMON => ("game_tasktip_01", Text(TEXTINFO_TYPE.FEED_ANIMAL, level.targets.Count)),
            TARGET_TYPE.HIDDEN =>
                ("game_tasktip_02", Text(TEXTINFO_TYPE.FIND_POPSICLES, level.targets[0].count).Replace("_", "\n")),
            TARGET_TYPE.COLLECT => ("game_tasktip_acorn", Text(TEXTINFO_TYPE.COLLECTION_BELL)),
            TARGET_TYPE.COOKY => ("game_tasktip_04", Text(TEXTINFO_TYPE.COLLECTION_COOKY)),
            TARGET_TYPE.BOSS when TableDB.Singleton.PetTable.Find(level.getBoss()) is { } pet => Boss(pet),
            TARGET_TYPE.STREAM => ("game_tasktip_05", Text(TEXTINFO_TYPE.TARGET_STREAM_TITLE)),
            TARGET_TYPE.WEEKLY =>
                (WeekMarks[level.getWeeklyType()], TDictionary.SGetString($"WEEK_{level.getWeeklyType()}_GOAL")),
            TARGET_TYPE.CHEST => ("game_tasktip_03", Text(TEXTINFO_TYPE.TARGET_CHEST_TITLE)),
            _ => ("", ""),
        };
        if (picture == "") return;
        icon.Frame = RTexture.LoadSprite(picture);
        hint.Text = text;
    }

    private static (string, string) Boss(TablePet pet) =>
        (pet.m_UnlockTexture, Text(TEXTINFO_TYPE.BOSS_WELL_AND_GOOD).Replace("_", pet.m_Name));

    private static string Text(TEXTINFO_TYPE text, params object[] values) => TDictionary.SGetString(text, values);

    // The text hangs on the panel.
    private void UpdatePosition(FigurePicture board)
    {
        var holder = hint.Node.Parent!;
        holder.LocalPosition =
            holder.LocalPosition with { Y = animParent.LocalPosition.Y + board.Where("banzi").Y + InitInfoPosY };
    }

    private void OnAnimFinish()
    {
        Board.initOpeningByItem();
        GameWindow.Current?.playOpening();
        Pointer.Unlock(this);
        ToBack();
    }
}
