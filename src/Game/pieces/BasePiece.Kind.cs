namespace ClientCore;

// What the board asks a piece; a kind that differs says so itself.
public abstract partial class BasePiece
{
    /// <summary>Can a tool of the player act on it?</summary>
    public virtual bool takes(BaseItem tool) => true;

    /// <summary>Matches with others, or lets the fruit below it match.</summary>
    public virtual bool canMatch => !isObstacle;

    /// <summary>Covers the glow of a special below it.</summary>
    public virtual bool hidesSpecial => false;

    /// <summary>What its kind does by itself after a turn: the same object for all of them.</summary>
    public virtual TurnRule? afterTurn => null;

    /// <summary>A floor to which fish jump before they look for fruit.</summary>
    public virtual bool drawsFish => false;
}
