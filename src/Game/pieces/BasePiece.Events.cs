namespace ClientCore;

/// <summary>What reaches a piece from its neighbours and from specials.</summary>
public abstract partial class BasePiece
{
    /// <summary>Takes an event: its name, a colour, and for a blast the direction from which it came.</summary>
    public virtual void onEventHappen(string[] param)
    {
        switch (param)
        {
            case ["Coloring", var color, ..]: onColoring(color); break;
            case ["NormalAffect", ..]: onNormalAffect(); break;
            case ["SpecialAffect", ..]: onSpecialAffect(); break;
            case ["Bomb", ..]: onBomb(); break;
            case ["Wrapped", ..]:
                onWrapped();
                if (param.Length == 3) onSpecialAffect(param[0], param[2]);
                break;
            case ["Striped", ..]: onStriped(); break;
            case ["Xshape", ..]: onXshape(); break;
            case ["ToStripedV", var color, ..]: ToSpecial(color + "_striped_v"); break;
            case ["ToStripedH", var color, ..]: ToSpecial(color + "_striped_h"); break;
            case ["ToWrapped", var color, ..]: ToSpecial(color + "_wrapped"); break;
            case ["ToXshape", var color, ..]: ToSpecial(color + "_xshape"); break;
            case ["ToFish", var color, ..]: ToSpecial(color + "_fish"); break;
        }
    }

    /// <summary>A match has crushed a neighbour.</summary>
    public virtual void onNormalAffect() { }

    /// <summary>A special has crushed a neighbour.</summary>
    public virtual void onSpecialAffect() { }

    /// <summary>A blast came from that direction.</summary>
    public virtual void onSpecialAffect(string eventName, string direction) { }

    public virtual void onBomb() => onCrush("Special");

    public virtual void onWrapped() => onCrush("Special");

    public virtual void onXshape() => onCrush("Special");

    public virtual void onStriped()
    {
        specialCrush = "Striped";
        onCrush("Special");
    }

    /// <summary>Takes another colour.</summary>
    public virtual void onColoring(string color) { }
}
