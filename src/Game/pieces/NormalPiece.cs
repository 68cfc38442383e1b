namespace ClientCore;

/// <summary>A fruit: lines are made of it. Specials are fruits with an effect of their own.</summary>
public partial class NormalPiece : BasePiece
{
    protected static readonly Vector2 Nowhere = new(-1, -1);

    /// <summary>Where it slides while it vanishes, when its group makes a special elsewhere.</summary>
    public Vector2 movePosition = Nowhere;
    /// <summary>The shape whose special takes its place.</summary>
    public string specialType = "";

    public NormalPiece(int x, int y, string color)
    {
        this.x = x;
        this.y = y;
        hp = 1;
        moveable = true;
        name = "normal";
        pieceColor = color;
        m_type = Common.getPieceTypeByColor(color);
        createPiece();
        id = m_type;
    }

    public override void createPiece()
    {
        m_piece = spawnObject(PieceCreater.getPiecePrefabName(m_type));
        setPosition(x, y);
    }

    /// <summary>Makes its object anew.</summary>
    public virtual void refreshPiece()
    {
        releaseObject();
        createPiece();
        refreshComponent();
    }

    public override void onColoring(string color)
    {
        // What is on its way out keeps its object: a fish may be in the air.
        if (isCrushing) return;
        pieceColor = color;
        id = m_type = Common.getPieceTypeByColor(color);
        refreshPiece();
    }

    public override void onStriped()
    {
        // The beam shows enough: a plain fruit adds no burst.
        if (name == "normal") noEffect = true;
        base.onStriped();
    }

    public override void onCrush(string origin)
    {
        if (isCrushing) return;
        isCrushing = true;
        getGrid().portSpeed = 0;
        base.onCrush(origin);
        SendEvent.sendEventToNeighbors(x, y, origin + "Affect");
        onDisappear();
    }

    /// <summary>A wrapped blast shoves the pieces behind those that it reaches, but for what is on its way out.</summary>
    public override void onSpecialAffect(string eventName, string direction)
    {
        if (eventName != "Wrapped") return;
        foreach (string part in direction.Split(','))
        {
            var cell = Common.getPosByDirection(x, y, part);
            if (GridManager.Instance().getGrid(cell.x, cell.y)
                ?.getHighestPiece() is not { isLanded: true, isCrushing: false, m_piece: { } node } piece)
                continue;
            // A fish tank lies in four cells, and has its place in one of them.
            var rest = Common.getPiecePosition(piece.x, piece.y) with { Z = node.Position.Z };
            Tween.Move(node, Common.getShockedPositionByDirection(rest, part), 0.15f, Ease.OutQuad, 0.01f)
                .Then(() => Tween.Move(node, rest, 0.2f, Ease.OutSine));
        }
    }
}
