namespace ClientCore;

/// <summary>What the window "FriendMain" is told about; the reply or its list follows where one came.</summary>
public enum E_FRIEND_DATE_CHANGE_TYPE
{
    BY_DATA_HANDLER = 1,
    BY_SEARCH_DATA_HANDLER,
    BY_RECMMOND_DATA_HANDLER_FRIEND,
    BY_RECMMOND_DATA_HANDLER_X9,
    MAIL,
    COMMON,
    RECEIVE,
    INVITATION_OPEN,
    INVITATION_SAVE,
    BINDING,
}

/// <summary>Which part of the tab for new friends has changed.</summary>
public enum FRIEND_ADD_UI_REFRESH_TYPE
{
    RECOMMOND = 1,
}
