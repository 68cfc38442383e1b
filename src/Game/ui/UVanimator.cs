namespace ClientCore;

/// <summary>Lets the picture of a sprite run through its frame after it has stood still for a while.</summary>
public sealed class UVanimator : Component, IUpdate
{
    /// <summary>Seconds until it begins.</summary>
    [Layout] public float firstinterval = 5;

    [Layout] public bool useXAnimation;
    [Layout] public float xScrollSpeed = 0.5f;
    [Layout] public bool useYAnimation;
    [Layout] public float yScrollSpeed = 0.5f;

    private double _startTime;

    public void Update()
    {
        if (Clock.Time - _startTime < firstinterval || Node.Get<Sprite>() is not { } sprite) return;
        Vector2 shift = sprite.Shift;
        if (useXAnimation) shift.X = (shift.X + Clock.Delta * xScrollSpeed) % 1;
        if (useYAnimation) shift.Y = (shift.Y + Clock.Delta * yScrollSpeed) % 1;
        sprite.Shift = shift;
    }

    protected override void Start() => _startTime = Clock.Time;
}
