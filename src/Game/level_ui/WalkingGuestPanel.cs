using System.Collections;

namespace ClientCore;

/// <summary>A panel whose animal walks in behind the swing and, when it has what it wanted, away again.</summary>
public abstract class WalkingGuestPanel : OneWishPanel
{
    private const float Hop = 0.5f;

    /// <summary>Where it comes from; it stands lower there, behind the swing.</summary>
    [Layout] public Node m_InitPos = null!;

    private VictoryLion _lion = null!;

    /// <summary>The template of the animal and its ways to move.</summary>
    protected record Walk(string Figure, string Go, string JumpUp, string JumpDown, float Scale);

    protected abstract Walk walk { get; }

    protected override void initTarget()
    {
        base.initTarget();
        _lion = new VictoryLion(Node, targetPos.LocalPosition.Y);
        m_Role = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, walk.Figure, Node)?.Get<FigurePicture>();
        if (m_Role != null)
        {
            m_Role.Node.SetFirst();
            m_Role.Node.Scale = new(walk.Scale, walk.Scale, 1);
            m_Role.Node.LocalPosition = m_InitPos.LocalPosition;
        }
        frame.Active = false;
        Board.dropLock.Hold(this);
    }

    public override bool HasArrivals => true;

    public override void onStartHintOver() => StartRoutine(come());

    public override void skipOpening()
    {
        if (m_Role != null) m_Role.Node.LocalPosition = targetPos.LocalPosition;
        beginToWait();
    }

    public override void hideRoles() => _lion.Hide();

    private IEnumerator come()
    {
        if (m_Role is { } guest)
        {
            guest.Play(walk.Go, true);
            yield return Ended(Tween.MoveLocalX(guest.Node, targetPos.LocalPosition.X, 1.8f));
            guest.Play(walk.JumpUp);
            Tween.MoveLocalY(guest.Node, targetPos.LocalPosition.Y, Hop, Ease.OutQuad);
            yield return After(Hop / 2);
            toFront(guest.Node);
            yield return After(Hop);
        }
        beginToWait();
    }

    private void beginToWait()
    {
        if (m_Role != null) toFront(m_Role.Node);
        m_Role?.Play(moods.Stand, true);
        frame.Active = true;
        frame.Scale = new(0, 0, 1);
        Tween.Scale(frame, Vector3.One, 0.25f, Ease.OutBack);
        endOpening();
    }

    // On the swing, behind its wish.
    private void toFront(Node guest) => guest.Index = targetPos.Index;

    /// <summary>It hops down and walks on; when it has gone, the lion comes to celebrate.</summary>
    protected IEnumerator leave()
    {
        Tween.Scale(frame, new(0, 0, 1), 0.25f, Ease.InQuad);
        if (m_Role is not { } guest) yield break;
        guest.Play(walk.JumpDown);
        Tween.MoveLocalY(guest.Node, m_InitPos.LocalPosition.Y, Hop, Ease.InQuad, Hop / 2);
        yield return After(Hop / 2);
        guest.Node.SetFirst();
        yield return After(guest.Length(walk.JumpDown) - Hop / 2);
        guest.Play(walk.Go, true);
        yield return Ended(Tween.MoveLocalX(guest.Node, guest.Node.LocalPosition.X - 400, 1.6f));
        guest.Node.Destroy();
        _lion.Jump();
    }
}
