namespace ClientCore;

/// <summary>
/// The disc of the wheel. It follows the finger, keeps the speed of a flick, and slows down as a heavy wheel does: by the same
/// amount in every second.
/// </summary>
public sealed class EventRouletteRotaiton : Component, IDrag
{
    private const float FieldAngle = 360f / Roulette.Fields, Edge = 7;
    private const float Seconds = 5, FastestFlick = 1400, LeastTurns = 1.5f;

    // Whoever only plays with the wheel pays nothing.
    private const float ShortestFlick = 60, SlowestFlick = 120;

    // A short history tells the speed with which the finger leaves.
    private const float Memory = 0.1f;

    private readonly Queue<(double Time, float Angle)> _moves = [];
    private float _lastDeg, _turned;

    /// <summary>Whether the wheel can be taken by hand.</summary>
    public Func<bool> IsFree { get; set; } = () => false;

    /// <summary>The player has given it a push, in degrees a second.</summary>
    public Action<float> Flicked { get; set; } = _ => { };

    public void OnDragBegin(Touch touch)
    {
        (_lastDeg, _turned) = (AngleOf(touch), 0);
        _moves.Clear();
    }

    public void OnDrag(Touch touch)
    {
        if (!IsFree()) return;
        float now = AngleOf(touch), step = MathF.IEEERemainder(now - _lastDeg, 360);
        _lastDeg = now;
        _turned += step;
        Node.Angle += step;
        _moves.Enqueue((Clock.RealTime, _turned));
        while (_moves.Peek().Time < Clock.RealTime - Memory) _moves.Dequeue();
    }

    public void OnDragEnd(Touch touch)
    {
        // Nobody has let go: it stands there, and costs nothing.
        if (touch.Lost || !IsFree() || _moves.Count < 2) return;
        (double time, float angle) = _moves.Peek();
        float speed = (_turned - angle) / (float)Math.Max(1 / 60.0, Clock.RealTime - time);
        if (Math.Abs(_turned) >= ShortestFlick && Math.Abs(speed) >= SlowestFlick) Flicked(speed);
    }

    /// <summary>Turns until a field stands below the pointer.</summary>
    /// <param name="speed">That of the flick; 0 for the button, which sets the wheel going with full force.</param>
    public Tween Turn(int field, float speed)
    {
        float push = speed == 0 ? -FastestFlick : Math.Clamp(Math.Abs(speed), FastestFlick / 2, FastestFlick) * Math.Sign(speed);
        float stop = FieldAngle * field + ToolsFunctions.GetRandom(Edge, FieldAngle - Edge);

        // Under an even brake the way is half of what the first speed would reach.
        float way = Math.Max(LeastTurns * 360, Math.Abs(push) * Seconds / 2) * Math.Sign(push), from = Node.Angle;
        float to = stop + 360 * MathF.Round((from + way - stop) / 360);
        return Tween.Turn(Node, to, 2 * (to - from) / push, Ease.OutQuad);
    }

    private float AngleOf(Touch touch)
    {
        Vector3 place = touch.World - Node.Position;
        return float.RadiansToDegrees(MathF.Atan2(place.Y, place.X));
    }
}
