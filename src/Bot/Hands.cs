namespace Bot;

/// <summary>A restless player: moves, swaps that match nothing, tools, and taps while everything still falls.</summary>
public sealed class Hands(int seed)
{
    private const int Tools = 4, UntilHint = 200;

    private readonly Random _chance = new(seed);
    private int _toolsLeft = 3, _thinking;

    private static GridManager Board => GridManager.Instance();

    /// <summary>Some levels begin with a bomb that was bought before.</summary>
    public void Open()
    {
        Board.isBuyBombStartItem = _chance.Next(10) == 0;
        Board.initOpeningByItem();
    }

    /// <summary>Buys steps now and then when a level is lost.</summary>
    public bool WantsMore() => Goals.Current.Result == false && Board.targetManager.getStep() == 0 && _chance.Next(4) == 0;

    /// <summary>Does something on a board that waits.</summary>
    public void Act()
    {
        if (Board.itemLock || --_thinking > 0) return;
        var moves = Move.All();
        int whim = _chance.Next(100);
        if (Board.weeklyMatch is WeeklyMatch { IsLanternFull: true } race && whim < 50)
        {
            race.onClickRocket();
            return;
        }
        if (whim < 8 && _toolsLeft > 0) TakeTool();
        else if (whim < 16) Board.exchangePiece(Place(), Place(), Direction(), true);
        else if (whim < 20) _thinking = UntilHint;
        else if (moves.Count > 0) moves[_chance.Next(moves.Count)].Play();
    }

    /// <summary>Touches some piece, whatever the board does.</summary>
    public void Fidget()
    {
        if (_chance.Next(40) != 0) return;
        if (Board.getGrid(Place(), Place())?.getHighestPiece()?.m_piece?.Get<PieceTouch>() is not { } piece) return;
        var touch = new Touch { Hit = piece.Node };
        piece.OnPointerDown(touch);
        piece.OnPointerUp(touch);
    }

    private int Place() => _chance.Next(EditorModelLevel.Size);

    private Point Direction() => Constants.direction_offset[_chance.Next(4)];

    private void TakeTool()
    {
        _toolsLeft--;
        BaseItem tool = _chance.Next(Tools) switch
        {
            0 => new Eraser(static () => { }),
            1 => new Cross(static () => { }),
            2 => new Switch(static () => { }),
            _ => new Refresh(static () => { }),
        };
        tool.onClickItem();
        if (tool is Refresh) return;
        // As each tap on a piece does.
        MoveHelper.endHint();
        int x = Place(), y = Place();
        var way = Direction();
        foreach (var grid in new[] { Board.getGrid(x, y), Board.getGrid(x + way.x, y + way.y) })
            if (grid != null && Board.gameItem == tool) tool.onClickPiece(grid.x, grid.y);
        if (Board.gameItem == tool) tool.onItemCanceled();
    }
}
