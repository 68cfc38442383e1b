namespace ClientCore;

/// <summary>
/// Lets a picture with a clip call the player for a few seconds whenever it appears or is switched on, and then stand still:
/// nobody is nagged, and a game that nobody looks at has less to draw.
/// </summary>
public sealed class Calling : Component, IUpdate
{
    // Clips of 2.6 and 4.2 seconds are between two hops by then.
    private const float Seconds = 9;

    private double _end;

    public void Update()
    {
        if (Clock.RealTime >= _end) Move(false);
    }

    protected override void OnEnable()
    {
        _end = Clock.RealTime + Seconds;
        Move(true);
    }

    protected override void OnDisable() => Move(false);

    private void Move(bool on)
    {
        if (Node.Get<Clip>() is not { } clip || clip.Enabled == on) return;
        (clip.Enabled, Node.Scale) = (on, Vector3.One);
    }
}
