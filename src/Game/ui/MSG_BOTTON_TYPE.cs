namespace ClientCore;

/// <summary>The buttons of a message box; their sum is the type of the box.</summary>
[Flags]
public enum MSG_BOTTON_TYPE
{
    CONFIRM = 1,
    CANCEL = 2,
    CLOSE = 4,

    /// <summary>No button of its own: confirm loses something for good, so the green button is the one that keeps it.</summary>
    LOSES = 8,
}
