namespace ClientCore;

/// <summary>
/// A bush whose fruits grow with every hit. Once they are ripe it throws them: where they land, fruits take its colour.
/// </summary>
public sealed partial class Tree : BaseObstacle
{
    private const int RipeAfter = 3, ChangeAmount = 3, RustleSound = 497;
    private const float FlyTime = 0.6f;

    private static readonly TurnRule Dye = new(TurnMoment.Dye, () => GridManager.Instance().checkTrees() ? 2 : null);

    public Tree(string color, int x, int y, int hp) : base(x, y, hp)
    {
        name = "tree";
        layer = "middle";
        pieceColor = color;
        id = 231;
        showPicture("game_shucong");
        createSmallPieces();
        refreshPiece();
    }

    public override bool takes(BaseItem tool) => tool is Cross or Refresh;

    public override TurnRule? afterTurn => Dye;

    public override void onNormalAffect() => onCrush("");

    /// <summary>The last hit makes it bloom; it stays on the board.</summary>
    public override void onCrush(string origin)
    {
        base.onCrush(origin);
        if (hp < 0) return;
        refreshPiece();
        shedLeaves();
        springBack();
        if (hp == 0) setBlooming(true);
    }

    /// <summary>At the end of a turn a bush in bloom throws its fruits and begins anew.</summary>
    public void dye()
    {
        if (hp > 0) return;
        hp = RipeAfter;
        refreshPiece();
        springBack();
        var targets = GridManager.Instance().Columns().Where(canDye).ToList();
        // It shines until the first fruit lands.
        if (targets.Count == 0) setBlooming(false);
        else AudioMain.Singleton.eventInit(Sounds.Throw);
        foreach (var grid in Common.ShuffleGrid(targets).Take(ChangeAmount)) changePiece(grid);
    }

    private bool canDye(Grid grid) => grid is { enabled: true, bottomPiece: null, conveyorPiece: null, isTargetByTree: false }
        && grid.getHighestPiece() is { name: "normal", isCrushing: false } piece && piece.pieceColor != pieceColor;

    private void changePiece(Grid to)
    {
        var target = to.middlePiece!;
        to.isTargetByTree = target.isCrushing = true;
        var fruit = spawnObject(PieceCreater.getPiecePrefabName(Common.getPieceTypeByColor(pieceColor)));
        BoardScene.Place(fruit, BoardScene.Pieces, Place - Vector3.UnitZ);
        Tween.Move(fruit, Common.getPiecePosition(to.x, to.y) - Vector3.UnitZ, FlyTime, Ease.OutQuad);
        // It grows out of the bush, and comes down from above.
        fruit.Scale = new(0.4f, 0.4f, 1);
        Tween.Scale(fruit, new(1.4f, 1.4f, 1), FlyTime / 2, Ease.OutQuad).Then(() =>
            Tween.Scale(fruit, Vector3.One, FlyTime / 2, Ease.InQuad));
        EffectManager.playColourFlyEffect(Place, Common.getPiecePosition(to.x, to.y), FlyTime);
        after(FlyTime, () =>
        {
            setBlooming(false);
            PrefabPoolManager.Singleton.DespawnObject(fruit, PREFAB_TYPE.PIECE);
            EffectManager.playColourChangeEffect(Common.getPiecePosition(to.x, to.y));
            to.isTargetByTree = target.isCrushing = false;
            if (to.middlePiece == target) target.onColoring(pieceColor!);
        });
    }
}
