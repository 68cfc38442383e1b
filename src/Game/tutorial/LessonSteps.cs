using static ClientCore.TUTORIAL_ORDER_TYPE;

namespace ClientCore;

/// <summary>
/// What lessons ask the player to do, and the steps that ask it. Whoever sees it done tells <see cref="TutorialMain.EndStep"/>.
/// </summary>
public static class LessonSteps
{
    // On the map
    public const TUTORIAL_ORDER_TYPE OpenSign = SIGN_1, TakeSign = SIGN_2;
    public const TUTORIAL_ORDER_TYPE OpenTasks = PLAY_LEVEL_2_2, GoToTask = PLAY_LEVEL_2_5;
    public const TUTORIAL_ORDER_TYPE OpenRewards = REWARD_1, ShowAchievements = REWARD_2;
    public const TUTORIAL_ORDER_TYPE OpenFriends = FRIEND, LookForFriends = FRIEND + 1, AskFriends = FRIEND + 2;
    public const TUTORIAL_ORDER_TYPE OpenDuels = BATTLE_1, OpenFirstDuel = BATTLE_2;
    public static readonly TUTORIAL_ORDER_TYPE[] OpenGarden = [PET, PET_2, DECORATE];

    // In the garden
    public const TUTORIAL_ORDER_TYPE MeetPet = HOMELAND_1;
    public const TUTORIAL_ORDER_TYPE ShowFood = HOMELAND_3, FeedPet = HOMELAND_4, WatchMeal = HOMELAND_5;
    public const TUTORIAL_ORDER_TYPE EnlargeGarden = HOMELAND_16;
    public const TUTORIAL_ORDER_TYPE OpenAlbum = HOMELAND_18, DressPet = HOMELAND_19;
    public const TUTORIAL_ORDER_TYPE LeaveHeart = HOMELAND_12;
    public static readonly TUTORIAL_ORDER_TYPE[] LetPetOut = [HOMELAND_2, HOMELAND_15];

    // Before a level, and in it
    public static readonly TUTORIAL_ORDER_TYPE[] TakeBooster = [ITEM_1_1, ITEM_2_1, ITEM_3_1];
    public static readonly TUTORIAL_ORDER_TYPE[] Play = [ITEM_1_2, ITEM_2_2, ITEM_3_2, BATTLE_4];
    public static readonly TUTORIAL_ORDER_TYPE[] TakeTool = [LEVEL_7_4, LEVEL_12, LEVEL_17_1, LEVEL_18_1];
    public static readonly TUTORIAL_ORDER_TYPE[] UseTool = [LEVEL_7_5, LEVEL_17_2, LEVEL_17_3, LEVEL_18_2];
}
