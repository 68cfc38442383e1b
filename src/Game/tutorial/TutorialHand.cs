namespace ClientCore;

/// <summary>A paw that shows a move over and over: there, a short rest, and back.</summary>
public sealed class TutorialHand : Component, IUpdate
{
    private const float Rest = 0.3f, RightEdge = 190;

    /// <summary>Two thirds of the picture.</summary>
    private const float Size = 0.67f;

    public Vector2 StartPosition { get; set; }
    public Vector2 EndPosition { get; set; }

    /// <summary>Seconds for the way there, and back.</summary>
    public float Speed1 { get; set; }
    public float Speed2 { get; set; }

    /// <summary>How long it has rested at the end.</summary>
    public float TimeSpacing { get; set; }

    /// <summary>The next way leads to the end.</summary>
    public bool Flag { get; set; } = true;

    public void StopHand() => Tween.Cancel(Node);

    /// <summary>Shows a move with the paw below it, and to its right where there is room.</summary>
    public void Show(Vector2 from, Vector2 to, float[] speed) =>
        Show(from, to, speed, new(Math.Max(from.X, to.X) > RightEdge ? -1 : 1, -1));

    /// <summary>Begins to show a move.</summary>
    /// <param name="side">Where the paw lies, seen from its fingertip.</param>
    public void Show(Vector2 from, Vector2 to, float[] speed, Vector2 side)
    {
        StopHand();
        (TimeSpacing, Flag, StartPosition, EndPosition) = (0, true, from, to);
        if (speed is [var there, var back, ..]) (Speed1, Speed2) = (there, back);
        Node.Scale = new(side.X * Size, -side.Y * Size, 1);
        Node.LocalPosition = new(from, 0);
        Node.Active = true;
    }

    public void Update()
    {
        if (Tween.IsMoving(Node)) return;
        if (!Flag && (TimeSpacing += Clock.Delta) < Rest) return;
        Vector2 to = Flag ? EndPosition : StartPosition;
        Tween.MoveLocal(Node, new(to, 0), Flag ? Speed1 : Speed2, Ease.OutCubic);
        (Flag, TimeSpacing) = (!Flag, 0);
    }
}
