namespace ClientCore;

/// <summary>Releases the collect pieces of a level, and lets them leave at the lower edge.</summary>
public sealed class CollectManager
{
    /// <summary>One has left the board since the last release.</summary>
    public bool lastCollect;

    /// <summary>1 when the next collect piece enters now.</summary>
    public int getCollectType() => 0;

    /// <summary>A swap may have brought a collect piece to the lower edge.</summary>
    public void checkPieceSwitchedDrop() { }
}
