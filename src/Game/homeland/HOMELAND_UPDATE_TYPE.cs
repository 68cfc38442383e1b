namespace ClientCore;

/// <summary>What the window "UIHomeland" is told about.</summary>
public enum HOMELAND_UPDATE_TYPE
{
    OBTAIN_ANIM,
    TOTAL_PET_RANK,
    FRIEND_PET_RANK,
    GOTO_OTHER_HOME,
}

/// <summary>What the window "UIManual" is told about.</summary>
public enum MANUAL_UPDATE_TYPE
{
    OBTAIN_ANIM,
}

/// <summary>What the window "BattleHeadSelect" is told about.</summary>
public enum BATTLE_HEAD_SELECT_UPDATE_TYPE
{
    OBTAIN_ANIM,
}
