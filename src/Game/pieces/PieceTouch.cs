namespace ClientCore;

/// <summary>
/// The finger on a piece: a drag swaps it with its neighbour, a tap selects it or sets off the tool that is being aimed.
/// </summary>
public sealed class PieceTouch : Component, IPointerDown, IPointerUp, IDrag
{
    /// <summary>How far, in world units, a drag has to go before it swaps: about half a cell.</summary>
    public static float GMiniDistance { get; set; } = 0.35f;

    // The cell on which the finger went down; none while its piece was on the way somewhere else.
    private Cell? _start;
    private bool _dragBegin, _dragEnd;

    public float DragDistance => 20;

    private static GridManager Board => GridManager.Instance();

    public void OnPointerDown(Touch touch)
    {
        // Whatever burst in the middle of its drag comes back from the pool without having heard the end of it.
        _dragBegin = _dragEnd = false;
        _start = null;
        if (Node.Get<Piece>() is not { } place
            || Board.getGrid(place.x, place.y)?.getHighestPiece() is not { isLanded: true, isCrushing: false } piece) return;
        _start = new(place.x, place.y);
        // The selected one stays large; any other gives way under the finger, and a hint doesn't swell it again.
        if (!piece.moveable || piece == Board.pieceTouched || Board.itemLock) return;
        MoveHelper.endHint();
        Common.resize(piece, 0.86f, 1, 0.2f, Ease.OutSine);
    }

    public void OnDragBegin(Touch touch) => _dragBegin = true;

    /// <summary>One drag is one swap at most.</summary>
    public void OnDrag(Touch touch)
    {
        if (!_dragBegin || _dragEnd || Board.itemLock || _start is not { } cell) return;
        // Who begins at the edge of a fruit is far from its middle at once, on that side, wherever he goes: the way of his
        // finger counts. Back near its beginning it has none.
        var way = detectDirection(new(touch.From, 0), new(touch.Screen, 0), DragDistance / 2);
        if (way is { x: 0, y: 0 }
            || detectDirection(Common.getPiecePosition(cell.x, cell.y), touch.World, GMiniDistance) is { x: 0, y: 0 }) return;
        _dragEnd = true;
        if (Node.Get<Piece>() is { } place && (place.x, place.y) == (cell.x, cell.y)) Board.ask(cell.x, cell.y, way);
    }

    public void OnDragEnd(Touch touch) => _dragEnd = false;

    public void OnPointerUp(Touch touch)
    {
        if (_dragBegin || _dragEnd || Node.Get<Piece>() is not { } place) return;
        // Before the tap does anything: the end of a hint also ends whatever else moves its pieces.
        MoveHelper.endHint();
        if (Board.gameItem is not { } tool)
        {
            // While a tool strikes, or the rival thinks, nothing can be selected either.
            if (!Board.itemLock) Board.askTap(place.x, place.y);
        }
        // The right button uses no tool up: many click with it to be rid of one. A finger beside another that rests does.
        else if (!Board.touchLock && (touch.Finger == 0 || Pointer.Fingers > 0))
        {
            var aim = cellBelow(touch.World, place);
            tool.onClickPiece(aim.x, aim.y);
            TutorialMain.OnToolUsed();
        }
    }

    /// <summary>A fish tank lies in four cells: the finger means the one in which it is.</summary>
    private static Grid cellBelow(Vector3 finger, Piece place)
    {
        var piece = Board.m_grids[place.x, place.y].getHighestPiece();
        return Board.Columns().Where(grid => grid.getHighestPiece() == piece)
            .MinBy(grid => Vector3.Distance(Common.getPiecePosition(grid.x, grid.y), finger))!;
    }

    /// <summary>The main direction of a drag, or (0, 0) while it is too short; equal ways count as vertical.</summary>
    public static Point detectDirection(Vector3 piece, Vector3 finger, float minidistance)
    {
        float dx = finger.X - piece.X, dy = finger.Y - piece.Y;
        if (Math.Abs(dx) < minidistance && Math.Abs(dy) < minidistance) return new(0, 0);
        return Math.Abs(dx) > Math.Abs(dy) ? new(Math.Sign(dx), 0) : new(0, dy > 0 ? 1 : -1);
    }
}
