using static ClientCore.TUTORIAL_ORDER_TYPE;

namespace ClientCore;

/// <summary>Which lesson begins when. Each is known by its first step.</summary>
public static class Lessons
{
    /// <summary>A lesson on the map: from this level on, and as soon as the thing is there that it is about.</summary>
    public sealed record MapLesson(int Level, TUTORIAL_ORDER_TYPE Step, Func<bool>? When = null);

    /// <summary>Levels whose lesson can be seen again.</summary>
    private static readonly int[] Replays = [1, 2, 3, 5, 6, 10, 11];

    /// <summary>In the order in which they are told.</summary>
    public static readonly MapLesson[] OnMap =
    [
        new(2, PLAY_LEVEL_2_1, () => User.level == 2),
        new(5, REWARD_1, () => RedDots.Count("rewards") > 0),
        new(6, SIGN_1),
        new(8, PET, () => Friends > 0),
        new(8, DECORATE, () => IsDressNew),
        new(14, FRIEND),
        new(21, BATTLE_1),
        // Unless the player has greeted him without being asked, or there is no room for him.
        new(8, PET_2, () => Friends > 1 && !TutorialMain.IsDone(HOMELAND_15) && DueAtHome is not null),
    ];

    /// <summary>Before a level: a booster to take along. The place in the list is that of the booster.</summary>
    public static readonly (int Level, TUTORIAL_ORDER_TYPE Step)[] BeforeLevels = [(4, ITEM_1_1), (12, ITEM_2_1), (20, ITEM_3_1)];

    private static readonly (int Level, TUTORIAL_ORDER_TYPE Step)[] InLevels =
    [
        (1, LEVEL_1), (2, LEVEL_2), (3, LEVEL_3), (4, LEVEL_4_1), (5, LEVEL_5), (6, LEVEL_6), (7, LEVEL_7), (8, LEVEL_8),
        (10, LEVEL_10), (11, LEVEL_11), (12, LEVEL_12), (18, LEVEL_17_1), (19, LEVEL_18_1), (27, LEVEL_27), (32, LEVEL_32),
        (33, LEVEL_33), (51, LEVEL_51), (61, LEVEL_61), (66, LEVEL_66), (76, LEVEL_76), (81, LEVEL_81), (117, LEVEL_117),
        (131, LEVEL_131),
        (LevelStart.BattleTutorial, LEVEL_29999),
    ];

    private static UserSetting User => GameRecord.User;
    private static int Friends => GameRecord.Pets.Known.Length;

    // Somebody has looked at a pet there, or let one out. To own one is not enough.
    private static bool KnowsGarden => GameRecord.Pets.petDict.Values.Any(pet => pet.isCheckInManual || pet.isPlay);

    /// <summary>There is something to wear, and nobody has worn anything yet.</summary>
    public static bool IsDressNew => Friends > 0 && User.isDecorateDressed == 0 && GameManual.HasDress;

    /// <summary>The lesson that a level has for this player, or none.</summary>
    public static TUTORIAL_ORDER_TYPE? InLevel(int level, bool again)
    {
        if (Array.Find(InLevels, lesson => lesson.Level == level) is not { Level: > 0, Step: var step }) return null;
        // Whoever has come further knows all that by now.
        if (!again && (TutorialMain.IsDone(step) || User.level > level)) return null;
        // The arrows are shown to whoever has taken them along.
        if (step == LEVEL_12 && !(TutorialMain.IsDone(ITEM_2_1) && GridManager.Instance().isBuyRefreshItem)) return null;
        return step;
    }

    /// <summary>Whether the lesson of a level is behind the player and can be seen again.</summary>
    public static bool CanSeeAgain(int level) =>
        TutorialMain.TutorialFlag && Replays.Contains(level) && InLevel(level, again: false) is null
            && !TutorialMain.TutorialReplayFlag && TutorialMain.Shown is null;

    /// <summary>What the map has to teach now.</summary>
    public static TUTORIAL_ORDER_TYPE? DueOnMap =>
        OnMap.FirstOrDefault(lesson => User.level >= lesson.Level && !TutorialMain.IsDone(lesson.Step)
            && lesson.When?.Invoke() != false)?.Step;

    /// <summary>What the garden has to teach now: to let a pet out and feed it, to dress it, to have a second one.</summary>
    public static TUTORIAL_ORDER_TYPE? DueAtHome
    {
        get
        {
            if (Friends > 0 && !TutorialMain.IsDone(HOMELAND_1)) return HOMELAND_1;
            if (IsDressNew && !TutorialMain.IsDone(HOMELAND_18)) return HOMELAND_18;
            if (Friends < 2 || TutorialMain.IsDone(HOMELAND_15)) return null;
            // The second card in the drawer, unless its pet is out already, or two others fill the first house; then the house,
            // unless it is as large as it gets.
            List<int> pets = GameRecord.Pets.curPlayList;
            if (pets.Count < 2 && !pets.Contains(GameRecord.Pets.Known[1])) return HOMELAND_15;
            return GameHomeland.CanGrow ? HOMELAND_16 : null;
        }
    }

    /// <summary>The lessons that somebody needs no more who has come to a level without any.</summary>
    public static IEnumerable<TUTORIAL_ORDER_TYPE> Behind(int level) =>
    [
        .. InLevels.Where(lesson => lesson.Level < level).Select(lesson => lesson.Step),
        .. BeforeLevels.Where(lesson => lesson.Level < level).Select(lesson => lesson.Step),
        .. OnMap.Where(lesson => lesson.Level < level && lesson.When?.Invoke() != false && (lesson.Step != PET || KnowsGarden))
            .Select(lesson => lesson.Step),
        .. KnowsGarden ? [HOMELAND_1] : (TUTORIAL_ORDER_TYPE[])[],
        .. Friends > 1 ? [HOMELAND_15] : (TUTORIAL_ORDER_TYPE[])[],
    ];
}
