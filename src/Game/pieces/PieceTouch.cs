namespace ClientCore;

/// <summary>The finger on a piece: a drag swaps it with its neighbour, a tap selects it or sets off the tool that is being aimed.</summary>
public sealed class PieceTouch : Component, IPointerDown, IPointerUp, IDrag
{
    /// <summary>How far, in world units, a drag has to go before it swaps: about half a cell.</summary>
    public static float GMiniDistance { get; set; } = 0.35f;

    private bool dragBegin, dragEnd;

    public float DragDistance => 20;

    private static GridManager board => GridManager.Instance();

    public void OnPointerDown(Touch touch) => dragBegin = false;

    public void OnDragBegin(Touch touch)
    {
        dragBegin = true;
        dragEnd = false;
    }

    /// <summary>One drag is one swap at most; a drag that finds the board busy may still swap later.</summary>
    public void OnDrag(Touch touch)
    {
        if (!dragBegin || dragEnd || board.touchLock || board.itemLock) return;
        var direction = detectDirection(Node.Position, touch.World, GMiniDistance);
        if (direction is { x: 0, y: 0 } || Node.Get<Piece>() is not { } place) return;
        dragEnd = true;
        if (TutorialMain.pieceCheck(place.x, place.y, direction)) board.exchangePiece(place.x, place.y, direction, true);
    }

    public void OnDragEnd(Touch touch) => dragEnd = false;

    public void OnPointerUp(Touch touch)
    {
        if (dragBegin || dragEnd || board.touchLock || Node.Get<Piece>() is not { } place) return;
        if (board.gameItem is { } tool)
        {
            tool.onClickPiece(place.x, place.y);
            TutorialMain.OnToolUsed();
        }
        // While a tool strikes, or the rival thinks, nothing can be selected either.
        else if (!board.itemLock && TutorialMain.pieceCheck(place.x, place.y, new(0, 0)))
            board.playPieceSelectedAnimation(board.getGrid(place.x, place.y)?.getHighestPiece());
        MoveHelper.resetPiece();
    }

    /// <summary>The main direction of a drag, or (0, 0) while it is too short; equal ways count as vertical.</summary>
    public static Point detectDirection(Vector3 piece, Vector3 finger, float minidistance)
    {
        float dx = finger.X - piece.X, dy = finger.Y - piece.Y;
        if (Math.Abs(dx) < minidistance && Math.Abs(dy) < minidistance) return new(0, 0);
        return Math.Abs(dx) > Math.Abs(dy) ? new(Math.Sign(dx), 0) : new(0, dy > 0 ? 1 : -1);
    }
}
