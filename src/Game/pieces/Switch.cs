/*
 * Takes two taps: the first remembers a piece, the second exchanges it with a direct neighbour.
 * The board switches the pieces at once, while their nodes slide there over MoveTime. Only after
 * the slide does the tool count as used. Cancelling or exchanging removes the glow.
 */
namespace ClientCore;

/// <summary>Two neighbours change places without a step, whether they match or not.</summary>
public sealed class Switch(Action callBack) : BaseItem(Item_Type.EXCHANGE, callBack)
{
    private const float MoveTime = 0.4f;

    private BasePiece? _firstPiece;
    private Node? _effect;

    public override void onClickPiece(int x, int y)
    {
        if (find(x, y) is not { } piece) return;
        if (_firstPiece == null)
        {
            _firstPiece = piece;
            playEffect(piece);
        }
        else if (piece != _firstPiece) exchangePiece(_firstPiece, piece);
    }

    public override void onItemCanceled()
    {
        base.onItemCanceled();
        removeEffect();
    }

    private void exchangePiece(BasePiece piece1, BasePiece piece2)
    {
        // Diagonal or distant cells are refused and the first choice stays: (2,3) with (3,4) is 2
        // apart, with (2,4) only 1.
        if (Math.Abs(piece1.x - piece2.x) + Math.Abs(piece1.y - piece2.y) > 1) return;
        Board.touchLock = true;
        Board.gameItem = null;
        removeEffect();
        resetStatesAfterUse = true;
        AudioMain.Singleton.eventInit(Sounds.Swap);
        Board.switchTwoPieces(piece1, piece2);
        // Must follow the switch: x and y are read here as the cells to slide to.
        foreach (var piece in new[] { piece1, piece2 })
            if (piece.m_piece is { } node)
                Tween.Move(node, Common.getPiecePosition(piece.x, piece.y) with { Z = node.Position.Z }, MoveTime, Ease.OutQuad);
        // onItemUsed comes last, after landing effects and after a Collect has had its chance to
        // drop out.
        Tween.Delay(Board.getMain(), MoveTime, () =>
        {
            foreach (var piece in new[] { piece1, piece2 })
            {
                EffectManager.playMovedByToolEffect(Common.getPiecePosition(piece.x, piece.y));
                (piece as Collect)?.dropOut();
            }
            onItemUsed();
        });
    }

    /// <summary>Plain fruits glow while the second one is chosen.</summary>
    private void playEffect(BasePiece piece)
    {
        // Other pieces can be chosen too, but leave _effect null, which removeEffect allows for.
        if (piece.name != "normal") return;
        var place = Common.getPiecePosition(piece.x, piece.y);
        _effect = EffectManager.playItemExchangeEffect(new(place.X, place.Y), piece.m_type - 1);
    }

    private void removeEffect()
    {
        if (_effect != null) PrefabPoolManager.Singleton.DespawnObject(_effect, PREFAB_TYPE.EFFECT);
        _effect = null;
    }
}
