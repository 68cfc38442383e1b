namespace ClientCore;

/// <summary>What a progress report is about; the achievement table uses the same numbers.</summary>
public enum E_TASK_CONDITIONS_TYPE
{
    NULL,
    LEVLE_COMPLETE,
    LEVEL_STAR,
    PIECE_CLEAR,
    BUY_COIN,
    USE_ITEM,
    BUY_ITEM,
    BUY_LIFE,
    GET_PET,
    GET_ITEM,
    UPGRADE_HOME,
    GET_PET_COUNT,
    SIGN_IN_DAYS,
    WEEKLY_JOINED,
    FRIEND_ADDED,
    SHARE_COUNT,
    STAR_GET,
    GET_PET_AWARD,
    MAKE_SPECIAL_PIECE,
    WIN_WITH_NO_STEP_LEFT,
    WIN_WITH_TEN_STEP_LEFT,
    BUY_DIAMOND,
    SEND_STAMINA,
    WIN_WITH_3STAR,
    USE_PET_FOOD,
    BATTLE_JOINED,
}

/// <summary>The family of a progress report; there is only one.</summary>
public enum E_TASK_TYPE
{
    NEW_PLAYER = 1,
}
