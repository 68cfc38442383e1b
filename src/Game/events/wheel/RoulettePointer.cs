namespace ClientCore;

/// <summary>The pointer above the wheel: each peg that passes bends it and clicks; then it springs back.</summary>
public sealed class RoulettePointer : Component, IUpdate
{
    private const int PegSound = 234;
    private const float Swing = 50, Spring = 240, FieldAngle = 360f / Roulette.Fields;

    // At full speed the clicks would run into one another.
    private const float ShortestPause = 0.06f;

    [Layout] public Node wheel = null!;

    private int _field;
    private double _nextClick;

    public void Update()
    {
        int now = (int)MathF.Floor(wheel.Angle / FieldAngle);
        if (now != _field) pass(Math.Sign(now - _field));
        else Node.Angle -= Math.Clamp(Node.Angle, -Spring * Clock.Delta, Spring * Clock.Delta);
        _field = now;
    }

    protected override void OnEnable() => _field = (int)MathF.Floor(wheel.Angle / FieldAngle);

    private void pass(int direction)
    {
        Node.Angle = -direction * Swing;
        if (Clock.RealTime < _nextClick) return;
        _nextClick = Clock.RealTime + ShortestPause;
        AudioMain.Singleton.eventInit(PegSound);
    }
}
