namespace ClientCore;

/// <summary>
/// An obstacle: every hit scores, the last one makes it vanish. Each kind says what hits it and what it looks like.
/// </summary>
public abstract class BaseObstacle : BasePiece
{
    private static readonly Vector3 Hidden = new(0, 0, 1);

    /// <summary>Seconds in which it shrinks; a middle obstacle keeps its cell so long.</summary>
    public float disappearTime = Constants.pieceDisappearTime;

    protected BaseObstacle(int x, int y, int hp)
    {
        this.x = x;
        this.y = y;
        this.hp = hp;
        isObstacle = true;
        m_type = 100;
        createPiece();
    }

    /// <summary>Where its effects play.</summary>
    protected Vector3 Place => Common.getPiecePosition(x, y);

    public override void onCrush(string origin)
    {
        base.onCrush(origin);
        GridManager.Instance().targetManager.addScore(Constants.score_obstacle_per_hp, name, "1", $"{x}", $"{y}");
    }

    /// <summary>Makes its object anew after a change; the base only takes the old one away.</summary>
    public virtual void refreshPiece()
    {
        m_piece?.Destroy();
        m_piece = null;
    }

    /// <summary>Gives it another picture.</summary>
    protected void showPicture(string picture) => showObject(makeObject(picture));

    /// <summary>Gives it another object, such as an effect that goes on for ever.</summary>
    protected void showObject(Node node)
    {
        var falling = isLanded ? null : m_piece?.Position;
        m_piece?.Destroy();
        m_piece = node;
        setPosition(x, y);
        if (falling is { } place) node.Position = place;
        refreshComponent();
    }

    /// <summary>Hides its object while an effect stands in for it.</summary>
    protected void setVisible(bool visible)
    {
        if (m_piece != null) m_piece.Scale = visible ? Vector3.One : Hidden;
    }

    /// <summary>Runs after some seconds, unless the level has ended by then.</summary>
    protected static void after(float seconds, Action action) => Tween.Delay(GridManager.Instance().getMain(), seconds, action);

    public virtual void playDisappearEffect() { }

    /// <summary>Leaves the board: top and bottom ones free their slot at once, middle ones when they have shrunk.</summary>
    public void onDisappear()
    {
        var grid = getGrid();
        if (m_piece is { } node)
        {
            Tween.Cancel(node);
            Tween.Scale(node, Hidden, disappearTime, Ease.OutQuad).Then(() => gone(node));
        }
        else gone(null);

        if (layer == "top" && grid.topPiece == this)
        {
            grid.topPiece = null;
            grid.onPieceCrush("top");
        }
        if (layer == "bottom" && grid.bottomPiece == this) grid.bottomPiece = null;
        playDisappearEffect();
    }

    private void gone(Node? node)
    {
        node?.Destroy();
        if (layer == "middle" && getGrid().middlePiece == this) getGrid().middlePiece = null;
    }
}
