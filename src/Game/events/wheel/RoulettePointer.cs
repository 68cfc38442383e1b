namespace ClientCore;

/// <summary>The pointer above the wheel: each peg that passes bends it and clicks; then it springs back.</summary>
public sealed class RoulettePointer : Component, IUpdate
{
    private const int PegSound = 234;
    private const float Swing = 50, Spring = 240, FieldAngle = 360f / Roulette.Fields;

    // At full speed the clicks would run into one another: several pegs share one.
    private const float ShortestPause = 0.06f;

    [Layout] public Node wheel = null!;

    private int _field;
    private bool _clicks;
    private double _nextClick;

    public void Update()
    {
        int now = (int)MathF.Floor(wheel.Angle / FieldAngle);
        if (now != _field) pass(Math.Sign(now - _field));
        else Node.Angle -= Math.Clamp(Node.Angle, -Spring * Clock.Delta, Spring * Clock.Delta);
        _field = now;
        if (!_clicks || Clock.RealTime < _nextClick) return;
        _clicks = false;
        _nextClick = Clock.RealTime + ShortestPause;
        AudioMain.Singleton.eventInit(PegSound);
    }

    protected override void OnEnable() => (_field, _clicks) = ((int)MathF.Floor(wheel.Angle / FieldAngle), false);

    private void pass(int direction)
    {
        Node.Angle = -direction * Swing;
        _clicks = true;
    }
}
