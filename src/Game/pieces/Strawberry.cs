/*
 * Counts hits down in hp and redraws the pot after each one. When hp runs out, the pot refills to
 * three and throws jam at randomly chosen cells, each of which stays reserved until its jam lands.
 * isCrushing is set only while the boil-over effect plays, and its callback clears it.
 */
namespace ClientCore;

/// <summary>A jam pot: every third hit makes it boil over, and jam flies over the board. It never leaves.</summary>
public sealed class Strawberry : BaseObstacle
{
    private const int Full = 3, MaxThrows = 3;

    public Strawberry(int x, int y, int hp) : base(x, y, hp)
    {
        name = "strawberry";
        layer = "middle";
        id = 151;
        refreshPiece();
    }

    public override void onNormalAffect() => onCrush("");

    public override void onCrush(string origin)
    {
        base.onCrush(origin);
        // From 3 the hits leave 2, 1 and 0; the third boils over, and hp is back at 3 before the
        // redraw.
        bool burst = hp < 1 && !isCrushing;
        if (burst)
        {
            isCrushing = true;
            hp = Full;
            generateJam();
        }
        refreshPiece();
        var splash = EffectManager.playStrawberryCrushEffect(Place, () =>
        {
            if (burst) isCrushing = false;
        });
        if (!burst) splash.Scale = new(0.5f, 0.5f, 1);
        // The lid flies only on the first hit of a full pot, when hp is 2.
        if (splash.Find("lid") is { } lid) lid.Active = hp == Full - 1;
    }

    /// <summary>Shows how full it is, with a little jump.</summary>
    public override void refreshPiece()
    {
        showPicture($"strawberry_{Math.Max(1, hp)}");
        m_piece!.Scale = new(1.2f, 0.85f, 1);
        Tween.Scale(m_piece, Vector3.One, 0.3f, Ease.OutBack);
    }

    private void generateJam()
    {
        var targets = Common.ShuffleGrid([.. GridManager.Instance().Columns().Where(canTake)]);
        foreach (var grid in targets.Take(ToolsFunctions.GetRandom(1, MaxThrows + 1)))
        {
            // canTake refuses reserved cells, so no other throw picks this one while the jam is in
            // the air.
            grid.isTargetByStrawberry = true;
            var to = Common.getPiecePosition(grid.x, grid.y);
            EffectManager.playStrawberryFlyEffect(Place, to, () =>
            {
                EffectManager.playJamLandsEffect(to);
                grid.createJam();
                grid.isTargetByStrawberry = false;
            });
        }
    }

    private static bool canTake(Grid grid) =>
        grid is
        {
            enabled: true, bottomPiece: null, conveyorPiece: null, isTargetByStrawberry: false,
            middlePiece: not (null or Strawberry)
        };
}
