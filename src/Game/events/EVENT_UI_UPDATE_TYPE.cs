namespace ClientCore;

/// <summary>What the window "Event" is told about.</summary>
public enum EVENT_UI_UPDATE_TYPE
{
    DIAMOND,
    SILVER,
    X9,
    NEWPLAYER,
    LUXURY,
}
