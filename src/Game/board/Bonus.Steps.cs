namespace ClientCore;

/// <summary>The steps that are left fly to fruits and make specials of them.</summary>
public static partial class Bonus
{
    private const int TicksPerStep = 10, LastLanding = 30, ManySteps = 10;

    /// <summary>The payout ends once, however many flights see that they are the last.</summary>
    private static bool _boomed;

    public static void prepareBoom()
    {
        var pieces = getRandomPieceList();
        List<BasePiece> pieceNeedCrush = [];
        int count = Math.Min(Board.targetManager.getStep(), pieces.Count);
        for (int i = 0; i < count; i++) FrameScheduler.Instance().add(i * TicksPerStep, () => convert(pieces, pieceNeedCrush));
        if (count == 0) goBoom(pieceNeedCrush);
        // More colours make fewer matches by chance while the specials go off.
        if (Board.targetManager.getStep() > ManySteps) Board.pieceControl.addANewColor();
    }

    private static void convert(List<Cell> pieces, List<BasePiece> pieceNeedCrush)
    {
        var target = Board.targetManager;
        target.useStep(1);
        int index = ToolsFunctions.GetRandom(0, pieces.Count);
        var cell = pieces[index];
        pieces.RemoveAt(index);
        EffectManager.playStepBonusEffect(_boardPos, Common.getGridPosition(cell.x, cell.y), () =>
        {
            if (makePieceSpecial(cell.x, cell.y) is { } piece) pieceNeedCrush.Add(piece);
            EffectManager.playBombEndEffect(Common.getPiecePosition(cell.x, cell.y));
            if (pieces.Count == 0 || target.getStep() == 0)
                FrameScheduler.Instance().add(LastLanding, () => goBoom(pieceNeedCrush));
        });
        target.addScore(Constants.score_bonus_step, "", "2", $"{cell.x}", $"{cell.y}");
    }

    /// <summary>Turns the fruit of a cell into a striped or wrapped one.</summary>
    public static BasePiece? makePieceSpecial(int x, int y)
    {
        string suffix = Constants.bonus_special_pieces[ToolsFunctions.GetRandom(0, Constants.bonus_special_pieces.Length)];
        var grid = Board.m_grids[x, y];
        if (grid.getHighestPiece() is not { } piece) return null;
        piece.ToSpecial(piece.pieceColor + suffix);
        return grid.middlePiece;
    }

    public static void goBoom(List<BasePiece> pieces)
    {
        if (_boomed) return;
        _boomed = true;
        foreach (var piece in pieces.Where(piece => piece.name is "bomb" or "coloring")) crush(piece);
        turn.ChangeState(MainState_Bonus.Instance());
    }
}
