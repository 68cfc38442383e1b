namespace ClientCore;

/// <summary>A tool of the booster bar.</summary>
public abstract class BaseItem
{
    /// <summary>The aimed tool acts on a cell.</summary>
    public virtual void onClickPiece(int x, int y) { }
}
