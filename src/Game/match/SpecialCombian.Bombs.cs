namespace ClientCore;

/// <summary>A bomb with a fruit or another special, and what turns a whole colour into specials.</summary>
public sealed partial class SpecialCombian
{
    /// <summary>
    /// The event that turns the pieces, and how long they, and the falling of all pieces, wait: so many ticks,
    /// and so many more for each piece.
    /// </summary>
    private readonly record struct Change(string Event, int Wait, int WaitEach, int Hold, int HoldEach);

    private static readonly Change ToXshape = new("ToXshape", 0, 10, 16, 15);

    private static Change slowly(string eventName) => new(eventName, 60, 5, 60, 10);

    private void findSingleBomb()
    {
        if (_specialType1 + _specialType2 != "bomb") return;
        var (bomb, partner) = split("bomb");
        ((Bomb)bomb).crushColor = partner.pieceColor!;
        bomb.onCrush("normal");
    }

    private void findBombCombian()
    {
        if (_specialType1 != "bomb" && _specialType2 != "bomb") return;
        var (bomb, partner) = split("bomb");
        switch (partner.name)
        {
            case "striped":
                sendEventBombStriped(bomb, partner);
                score(Constants.score_combian_striped_bomb, hasBossRule: true);
                break;
            case "wrapped":
                sendEventBombWrapped(bomb, partner);
                score(Constants.score_combian_wrapped_bomb, hasBossRule: true);
                break;
            case "xshape":
                sendEventBombXshape(bomb, partner);
                score(Constants.score_combian_xshape_bomb);
                break;
            case "fish":
                sendEventBombFish(bomb, partner);
                score(Constants.score_combian_fish_bomb, hasBossRule: true);
                break;
            case "coloring":
                sendEventAllCrush(getStreamType(_piece1, _piece2));
                score(Constants.score_combian_bomb_coloring);
                break;
            case "bomb":
                sendEventAllCrush(getStreamType(_piece1, _piece2));
                foreach (var grid in Board.Columns())
                    if (grid.getHighestPiece() is NormalPiece { m_piece: { } piece })
                        Common.shakeGameObject(piece, piece.Position, 0.01f, 0.1f, 6);
                score(Constants.score_combian_bomb_bomb, hasBossRule: true);
                break;
        }
    }

    /// <summary>Every fruit of the partner's colour becomes striped, and all go off in turn, the partner last.</summary>
    public void sendEventBombStriped(BasePiece bomb, BasePiece striped) =>
        turnAll(bomb, striped, slowly("ToStriped"), bomb.getGrid().haveStream(), andPartner: true);

    public void sendEventBombWrapped(BasePiece bomb, BasePiece wrapped) =>
        turnAll(bomb, wrapped, slowly("ToWrapped"), bomb.getGrid().haveStream());

    public void sendEventBombXshape(BasePiece bomb, BasePiece xshape) => turnAll(bomb, xshape, ToXshape, -1);

    public void sendEventBombFish(BasePiece bomb, BasePiece fish)
    {
        int stream = bomb.getGrid().haveStream();
        fish.noEffect = true;
        var cells = turnAll(bomb, fish, slowly("ToFish"), stream);
        fish.onCrush("Special");
        // A fish can't leave before its lock is open.
        for (int i = 0; i < cells.Count; i++)
            if (SendEvent.getGrid(cells[i])?.getHighestPiece()?.name == "lock")
                delayedCrushHighestPiece(5 * (cells.Count + i), cells[i].x, cells[i].y);
    }

    /// <summary>Turns every fruit of the partner's colour, and lets what they have become go off one after the other.</summary>
    private List<Cell> turnAll(BasePiece bomb, BasePiece partner, Change change, int stream, bool andPartner = false)
    {
        var source = bomb.getGrid();
        bomb.noEffect = true;
        bomb.onCrush("Special");
        var cells = SendEvent.sendEventToSameColor(bomb.x, bomb.y, change.Event, stream, partner.pieceColor!,
            partner.pieceColor!);
        // Until the last flight is there nothing goes off: it would hit fruits that are still to be turned.
        _arrival = Math.Max(_arrival, SendEvent.LastArrival(new(bomb.x, bomb.y), cells));
        if (andPartner) cells.Add(new(partner.x, partner.y));
        int wait = Math.Max(_arrival, change.Wait + change.WaitEach * cells.Count);
        for (int i = 0; i < cells.Count; i++)
        {
            var grid = Board.m_grids[cells[i].x, cells[i].y];
            if (grid.middlePiece is { } piece) piece.moveable = false;
            delayedCrushPiece(wait + 5 * i, grid.x, grid.y);
        }
        int hold = Math.Max(wait + 5 * cells.Count, change.Hold + change.HoldEach * cells.Count);
        FrameScheduler.Instance().add(hold, () => Board.dropLock.Release(source));
        return cells;
    }

    /// <summary>Crushes the whole board in rings that leave the moved piece.</summary>
    public void sendEventAllCrush(int haveStream)
    {
        silence();
        var (x, y) = (_piece2.x, _piece2.y);
        foreach (var grid in Board.Columns())
        {
            if (!grid.enabled || grid.getHighestPiece() is not { } piece) continue;
            // Where the rings meet only what stays the board would rest before the last one.
            Board.runningSpecialCount++;
            FrameScheduler.Instance().add(40 + 4 * (Math.Abs(grid.x - x) + Math.Abs(grid.y - y)), () =>
            {
                Board.runningSpecialCount--;
                piece.getGrid().createStream(haveStream);
                piece.onCrush("Special");
            });
        }
        // The turn goes no further until the first ring: it may fulfil the last wish.
        Board.dropLock.Hold(this);
        FrameScheduler.Instance().add(40, () =>
        {
            Board.dropLock.Release(this);
            Board.getMain().GetFSM().ChangeState(MainState_CheckAndCrush.Instance());
        });
        EffectManager.playDoubleBombEffect(Common.getPiecePosition(x, y));
    }

    /// <summary>Later, whatever stands in the cell then goes off.</summary>
    public void delayedCrushPiece(int delay, int x, int y) => FrameScheduler.Instance().add(delay, () =>
    {
        if (Board.m_grids[x, y].middlePiece is not { } piece) return;
        piece.moveable = true;
        piece.onCrush("Special");
    });

    public void delayedCrushHighestPiece(int delay, int x, int y) =>
        FrameScheduler.Instance().add(delay, () => Board.m_grids[x, y].getHighestPiece()?.onCrush("Special"));
}
