namespace ClientCore;

/// <summary>What the window "BigMap" is told about.</summary>
public enum BIGMAP_UPDATE_TYPE
{
    AVATAR,
    FRIEND_RECORD,
    PET_DRESS_UPDATE,
}
