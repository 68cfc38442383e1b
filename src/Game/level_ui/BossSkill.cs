namespace ClientCore;

/// <summary>New pieces fly from a point onto random cells with a plain fruit.</summary>
public static class BossSkill
{
    private const int Landed = 40;
    private const float Flight = 0.6f;

    private static GridManager Board => GridManager.Instance();

    /// <summary>Throws pieces of one kind, at most one onto a cell.</summary>
    /// <param name="done">Runs when all have landed, before the board goes on.</param>
    public static void SkillThrowPiece(Vector3 start, int count, string pieceName, Action done)
    {
        AudioMain.Singleton.eventInit(Sounds.Throw);
        foreach (var grid in Common.ShuffleGrid(getNormalGrids()).Take(count))
            Throw(grid, start, pieceName, EffectManager.playEffectFankui);
        FrameScheduler.Instance().add(Landed, () =>
        {
            done();
            // Thrown fruit may have completed a row; a hint that pulses would hold it up.
            MoveHelper.resetPiece();
            Board.getMain().GetFSM().ChangeState(Board.targetManager.isEnd
                ? MainState_Idle.Instance()
                : MainState_CheckAndCrush.Instance());
        });
    }

    /// <summary>The cells that can be hit.</summary>
    public static List<Grid> getNormalGrids() =>
        [.. Board.Columns()
            .Where(grid => grid.enabled && !grid.isObstacle()
                && grid.getHighestPiece() is { name: "normal", isCrushing: false })];

    /// <summary>Throws a piece onto the fruit of a cell.</summary>
    /// <param name="land">Shows there that it has arrived.</param>
    public static void Throw(Grid grid, Vector3 start, string pieceName, Action<Vector3> land)
    {
        var old = grid.getHighestPiece()!.m_piece;
        if (PieceCreater.createPieceByConfigName(pieceName, grid.x, grid.y) is not { m_piece: { } node } piece) return;
        bool covers = piece.layer == "top";
        if (covers) grid.topPiece = piece;
        else grid.middlePiece = piece;

        node.Position = start with { Z = -1 };
        node.Get<Area>()?.Touchable = false;
        var trail = EffectManager.playThrownFollowEffect(node);
        var order = node.Order;
        BoardScene.Lift(node);
        var place = Common.getPiecePosition(grid.x, grid.y);
        Tween.Move(node, place, Flight, Ease.OutCubic).Then(() =>
        {
            PrefabPoolManager.Singleton.DespawnObject(trail, PREFAB_TYPE.EFFECT);
            node.SetLayer(0, withChildren: true);
            node.Order = order;
            piece.setPosition(piece.x, piece.y);
            piece.refreshComponent();
            if (!covers) PrefabPoolManager.Singleton.DespawnObject(old, PREFAB_TYPE.PIECE);
            land(place);
        });
    }
}
