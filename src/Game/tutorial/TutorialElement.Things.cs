using static ClientCore.TUTORIAL_ORDER_TYPE;

namespace ClientCore;

// What each step points at.
public sealed partial class TutorialElement
{
    private static GameMainTop? Hub => windowOf<GameMainTop>(UIWindowType.UI_MAIN_TOP);

    /// <summary>What a step points at, or the window in which it is; levels have no such thing, and need none.</summary>
    private static Node? findThing(TableTutorial row) => (TUTORIAL_ORDER_TYPE)row.m_TutorialID switch
    {
        SIGN_1 => Hub?.tutorialSign,
        PLAY_LEVEL_2_2 => Hub?.tutorialEasyLevel,
        PET or PET_2 or DECORATE => Hub?.tutorialHomeland,
        FRIEND => Hub?.tutorialFriend,
        REWARD_1 => Hub?.m_BtnEasyLevel,
        REWARD_2 => windowOf<GameReward>(UIWindowType.UI_GAME_REWARD)?.m_toggle[1].Node,
        BATTLE_1 => Hub?.tutorialBattle,
        BATTLE_2 => windowOf<BattleMap>(UIWindowType.UI_BATTLE_MAP)?.tutorial1,
        SIGN_2 or SIGN_3 => windowOf(UIWindowType.UI_SIGN),
        PLAY_LEVEL_2_3 or PLAY_LEVEL_2_4 => windowOf(UIWindowType.UI_GUIDE_TASK),
        PLAY_LEVEL_2_5 => windowOf<GameGuideTask>(UIWindowType.UI_GUIDE_TASK)?.m_BtnImage,
        LessonSteps.LookForFriends => windowOf<FriendMain>(UIWindowType.UI_FRIEND_MAIN)?.childParent,
        LessonSteps.AskFriends =>
            windowOf<FriendQuickAddFriendPanel>(UIWindowType.UI_FRIEND_QUICK_ADD_FRIEND) is { HasPeople: true } near
                ? near.Node
                : null,
        ITEM_1_1 or ITEM_1_2 or ITEM_2_1 or ITEM_2_2 or ITEM_3_1 or ITEM_3_2 or BATTLE_4 => windowOf(UIWindowType.UI_GAME_PREPARE),
        HOMELAND_1 or HOMELAND_2 => Garden?.Tutorial0,
        HOMELAND_3 => Garden?.Tutorial5,
        HOMELAND_4 => Garden?.Tutorial6,
        HOMELAND_12 => Garden?.m_AddPetLikeBtnObj,
        HOMELAND_13 => Garden?.Tutorial7,
        HOMELAND_15 => Garden?.Tutorial10,
        HOMELAND_16 => Garden?.m_BtnUpgrade,
        HOMELAND_18 => Garden?.Tutorial11,
        HOMELAND_19 => windowOf(UIWindowType.UI_MANUAL),
        _ when row.m_Type == (int)TUTORIAL_TYPE.HOMELAND => windowOf(UIWindowType.UI_HOMELAND),
        _ => null,
    };

    // The player is shown what he was given.
    private static bool IsGiving => UIManager.Singleton.GetWindowActive(UIWindowType.UI_GET_AWARD);

    // In a level the board has come to rest, nobody is praised and the guests have got what was picked; whoever plays on may
    // have opened a window meanwhile. Elsewhere what the step points at is there.
    private static bool isReady(TableTutorial row) => isInLevel(row)
        ? GridManager.Instance() is { touchLock: false, comboManager.isComboTween: false } board
            && GameWindow.Current?.panel?.isReceiving != true
            && !(TutorialMain.IsAside(row) && UICameraEffect.Singleton?.IsBulrEnable() == true)
            && (board.gameItem != null || !board.itemLock || row.m_TutorialID == (int)LEVEL_29999_7)
        : Pointer.On && !IsGiving && findThing(row) is { ActiveInHierarchy: true } && isRightGarden(row);

    // The first visits are taught in the player's own garden, how to be a guest in a neighbour's.
    private static bool isRightGarden(TableTutorial row) =>
        row.m_Type != (int)TUTORIAL_TYPE.HOMELAND || Garden is not { } garden
            || garden.isInSelfHome == ((TUTORIAL_ORDER_TYPE)row.m_TutorialID is not (HOMELAND_12 or HOMELAND_13 or HOMELAND_14));

    private static T? windowOf<T>(string name) where T : class => UIManager.Singleton.GetWindow<T>(name);
    private static Node? windowOf(string name) => windowOf<WPanel>(name)?.Node;
}
