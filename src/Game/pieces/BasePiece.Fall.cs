namespace ClientCore;

/// <summary>A piece on its way down, and how it lands.</summary>
public abstract partial class BasePiece
{
    private const int LandingSound = 2;

    public bool isDroping;
    public bool isLanded = true;
    /// <summary>Goes off as soon as it lands.</summary>
    public bool isLandToCrush;
    /// <summary>World units a tick; 0 at rest.</summary>
    public float dropSpeed;
    /// <summary>The column and the height where the fall ends.</summary>
    public int targetPosX;
    public float targetPosY;
    /// <summary>The column of a portal that it has still to pass, and the height at which it goes in.</summary>
    public int disappearPosX = NoPortal;
    public float disappearPosY;
    /// <summary>Where it comes out, until it is out.</summary>
    public Vector3? shownPos;
    /// <summary>The height of its entry, while it still comes in from above.</summary>
    public float? enterPosY;
    public int landedSound = LandingSound;

    /// <summary>Comes to rest with a little bounce, and crushes what it completes.</summary>
    public virtual void onLanded()
    {
        isDroping = false;
        isLanded = true;
        if (m_piece == null) return;
        bounce(m_piece);
        dropSpeed = 0;
        disappearPosX = NoPortal;
        shownPos = null;
        if (isLandToCrush) onCrush("Special");
        else GridManager.Instance().pieceLandedCheck(this);
        AudioMain.Singleton.eventInit(landedSound);
    }

    /// <summary>Something takes the piece from its place, and alone moves it now.</summary>
    protected virtual bool isLeaving => isCrushing;

    private void bounce(Node node)
    {
        if (node.Angle != 0) Tween.Turn(node, 0, 0.1f);
        var rest = node.LocalPosition;
        var (low, flat) = (rest - new Vector3(0, 0.03f, 0), new Vector3(1.1f, 0.9f, 1));
        change((rest, node.Scale), (low, flat), 0.1f, Ease.OutQuad).Then(() =>
            change((low, flat), (rest, Vector3.One), 0.12f, Ease.OutSine));

        // It counts as moving to the end, even when a match has taken the piece in the middle of it.
        Tween change((Vector3 Place, Vector3 Size) from, (Vector3 Place, Vector3 Size) to, float seconds, Ease ease) =>
            Tween.Value(node, 0, 1, seconds, share =>
            {
                if (isLeaving) return;
                node.LocalPosition = Vector3.Lerp(from.Place, to.Place, share);
                node.Scale = Vector3.Lerp(from.Size, to.Size, share);
            }, ease);
    }
}
