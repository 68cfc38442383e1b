namespace ClientCore;

/// <summary>A cell where pieces enter the board, and the marks that stand beside some cells.</summary>
public sealed partial class Grid
{
    private static readonly Vector3 Small = new(0.4f, 0.4f, 1);

    public bool isPort;
    public PortType portType = new();
    /// <summary>How fast the last piece left: the next one follows at its speed.</summary>
    public float portSpeed;
    /// <summary>What a tap gives, each id once a share.</summary>
    public readonly List<int> tapList = [];
    public string lastPiece = "";
    public int lastPieceSameCount;
    public Node? tapEffect;

    /// <summary>Fills the list of a tap and shows it above the cell, with the special things that it gives.</summary>
    public void initTap()
    {
        tapList.Clear();
        if (portType.type != 3) return;
        for (int i = 0; i < portType.pieces.Count; i++)
            tapList.AddRange(Enumerable.Repeat(portType.pieces[i], portType.counts[i]));

        var above = Common.getPiecePosition(x, y + 1);
        tapEffect = EffectManager.playEffectByName(EffectManager.getFileNameFromPieceEffctTable(PIECE_EFFCT_TYPE.TAP),
            above - new Vector3(0, Constants.gap * 0.5f, 0), Vector3.Zero, "board/marks");

        const int lastColour = 6;
        int[] special = [.. portType.pieces.Where(id => id > lastColour)];
        for (int i = 0; i < special.Length; i++)
        {
            var picture = PieceCreater.createPieceByConfigName(Common.getPiecePrefabNameByID(special[i]), x, y + 1)?.m_piece;
            if (picture == null) continue;
            // A jam pot comes with a little jump, and would be large after it.
            Tween.Cancel(picture);
            picture.Scale = Small;
            picture.Get<Area>()?.Touchable = false;
            // Before the tap, even the glow of a fish, and behind the window of a lost level.
            picture.SetParent(tapEffect.Parent);
            picture.Position = above + offset(i, special.Length) with { Z = -1 };
        }
    }

    private static Vector3 offset(int index, int shown) => (shown, index) switch
    {
        (4, _) => new(index % 2 == 0 ? -0.1f : 0.1f, index < 2 ? 0.1f : -0.1f, 0),
        (3, 0) => new(0, 0.1f, 0),
        (3, 1) => new(-0.12f, -0.1f, 0),
        (3, _) => new(0.12f, -0.1f, 0),
        (2, 0) => new(-0.12f, 0, 0),
        (2, _) => new(0.12f, 0, 0),
        _ => Vector3.Zero,
    };

    /// <summary>The tap gives one thing and breathes on.</summary>
    public void playTapEffect()
    {
        if (tapEffect?.Get<FigureVisual>() is not { } tap) return;
        tap.Clear();
        tap.SetupPose();
        tap.Play("xiaoshuimu_shengchan");
        tap.Queue("xiaoshuimu_huxi", loop: true);
    }

    /// <summary>Hangs a marker under a cell through which collect pieces leave the board.</summary>
    public void initCollectTip()
    {
        if (bottomBlank.Contains(true)) return;
        // On the frame, where the lowest row has room above the tools.
        if (RPrefab.Instantiate(RPrefab.kPreFabObjectPath, "tip_lingdang", m_grid) is { } tip)
            tip.LocalPosition = new(0, -0.45f, -0.8f);
    }
}
