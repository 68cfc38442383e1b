namespace ClientCore;

/// <summary>Lets chocolate grow when a turn has left it alone.</summary>
public sealed class ChocManager
{
    public bool haveBlackChocCrushed, haveWhiteChocCrushed;

    /// <summary>A new turn begins.</summary>
    public void clearVars() => haveBlackChocCrushed = haveWhiteChocCrushed = false;

    public bool checkBlackChoc() => false;

    public bool checkWhiteChoc() => false;
}
