/*
 * Hits go through onCrush, which shrinks the frog or removes it, while the rule for the end of a
 * turn runs the board's check of its frogs. A jump changes the cells first and only then plays the
 * flight, and land brings back the resting look. Breathing stops before each of these steps, and
 * starts again if the frog stays.
 */
namespace ClientCore;

/// <summary>
/// A frog that sits on a fruit and jumps to a neighbour after each turn. The big one turns small with its first hit.
/// </summary>
public sealed partial class Coom : BaseObstacle
{
    private const int JumpSound = 311, ShrinkSound = 319, GoneSound = 320;
    private const float JumpTime = 0.3f;

    /// <summary>
    /// Yields the frames of one jump when checkCooms returns true, else null.
    /// </summary>
    private static readonly TurnRule Jump =
        new(TurnMoment.Jump, () => GridManager.Instance().checkCooms() ? Common.getFrames(JumpTime) : null);

    /// <summary>
    /// True from the change of cells until land, so a second jump cannot start in the air.
    /// </summary>
    private bool _isJumping;

    public Coom(int x, int y, int hp) : base(x, y, hp)
    {
        name = "coom";
        layer = "top";
        disappearTime = 0;
        id = 251;
        refreshPiece();
    }

    public override bool takes(BaseItem tool) => tool is not Switch;

    public override TurnRule? afterTurn => Jump;

    public override void refreshPiece()
    {
        showObject(hp == 2 ? EffectManager.playCoomLv2IdleEffect(Place) : EffectManager.playCoomIdleEffect(Place));
        startBreathLoop();
    }

    public override void onNormalAffect() => onCrush("");

    public override void onCrush(string origin)
    {
        base.onCrush(origin);
        if (isCrushing) return;
        // Must come before refreshPiece or onDisappear, while m_piece is still the body that the
        // croak runs on.
        stopBreath();
        if (hp > 0) shrink();
        else leave();
    }

    private void shrink()
    {
        EffectManager.playCoomLv2CrushSmokeEffect(Place);
        EffectManager.playCoomLv2CrushEffect(Place);
        AudioMain.Singleton.eventInit(ShrinkSound);
        refreshPiece();
        setVisible(false);
        // The small body reaches full size 0.4 s after the hit: 0.2 s of waiting and 0.2 s of
        // growing.
        Tween.Scale(m_piece!, Vector3.One, 0.2f, delay: 0.2f);
    }

    private void leave()
    {
        isCrushing = true;
        EffectManager.playCoomDisappearEffect(Place, () => { });
        AudioMain.Singleton.eventInit(GoneSound);
        onDisappear();
    }

    /// <summary>Moves onto a neighbour that it may cover, if there is one. The board changes at once.</summary>
    public void jump()
    {
        if (_isJumping || isCrushing) return;
        // OfType drops neighbours that are null, and the pattern drops cells without a piece as
        // well as those whose highest piece is an obstacle or is breaking.
        var targets = Constants.direction_offset.Select(offset => GridManager.Instance().getGrid(x + offset.x, y + offset.y))
            .OfType<Grid>().Where(grid => grid.getHighestPiece() is { isObstacle: false, isCrushing: false }).ToList();
        if (targets.Count == 0) return;

        _isJumping = true;
        stopBreath();
        var target = targets[ToolsFunctions.GetRandom(0, targets.Count)];
        // The old cell lets go before x and y change, so the frog never lies on two cells.
        getGrid().topPiece = null;
        (x, y) = (target.x, target.y);
        target.topPiece = this;
        refreshComponent();
        AudioMain.Singleton.eventInit(JumpSound);
        fly(m_piece!);
        after(JumpTime, land);
    }

    private void fly(Node body)
    {
        // The small frog hides its body and an effect flies in its place; the big one moves its
        // own body.
        if (hp == 1)
        {
            setVisible(false);
            EffectManager.playCoomJumpEffect(body.Position, Place with { Z = body.Position.Z }, () => { });
            return;
        }
        body.GetBelow<Clip>()?.Set("move", true);
        Tween.Move(body, Place with { Z = body.Position.Z }, JumpTime);
        Tween.Scale(body, new(1.3f, 1.3f, 1), JumpTime).Then(() => Tween.Scale(body, Vector3.One, 0.1f));
    }

    private void land()
    {
        // Cleared even when the frog was hit in the air; the return below then leaves its body
        // alone.
        _isJumping = false;
        if (isCrushing) return;
        setPosition(x, y);
        m_piece!.GetBelow<Clip>()?.Set("move", false);
        if (hp == 1) setVisible(true);
        startBreathLoop();
    }
}
