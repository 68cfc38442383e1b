using System.Numerics;

namespace Host;

public sealed partial class ScrollView
{
    /// <summary>What is left of the speed after a second without a finger.</summary>
    private const float Glide = 0.135f;

    /// <summary>How quickly content that was pulled over its end springs back, in seconds.</summary>
    private const float Spring = 0.1f;

    /// <summary>
    /// What glides faster than this, in units a second, is out of reach for a finger that means something in it.
    /// </summary>
    private const float Quick = 60;

    private static readonly List<ScrollView> Moving = [];

    /// <summary>The share of the way that the wheel has asked for which is gone in one update.</summary>
    private const float WheelShare = 0.3f;

    private Vector2 _speed, _way, _from, _finger, _reported;

    /// <summary>The finger that it follows: a second one moves nothing, whatever in the list it lies on.</summary>
    private Touch? _held;

    public void OnDragBegin(Touch touch)
    {
        if (Content is null || _held is not null) return;
        _held = touch;
        _way = Vector2.Zero;
        _from = Content.Offset;
        _finger = Local(touch);
        DragBegin?.Invoke(touch);
    }

    public void OnDrag(Touch touch)
    {
        if (Content is null || _held != touch) return;
        Vector2 way = Local(touch) - _finger, before = Content.Offset;
        Vector2 wanted = _from + new Vector2(Horizontal ? way.X : 0, Vertical ? way.Y : 0) - before;
        Vector2 excess = Excess(wanted);
        if (Movement == Movements.Clamped) wanted += excess;
        else if (Movement == Movements.Elastic) wanted += excess - Yield(excess);
        Move(wanted);
        _speed = Vector2.Lerp(_speed, (Content.Offset - before) / Clock.RealDelta, 0.4f);
    }

    public void OnDragEnd(Touch touch)
    {
        if (_held != touch) return;
        _held = null;
        DragEnd?.Invoke(touch);
    }

    /// <summary>
    /// Ends its glide, as a finger does that comes down on it; true when it was so quick that the touch means nothing else.
    /// </summary>
    public bool Stop()
    {
        if (_held is not null) return false;
        bool wasQuick = _speed.Length() > Quick;
        _speed = _way = Vector2.Zero;
        return wasQuick;
    }

    /// <summary>Lets every list glide on, or spring back, and tells what has moved since the last update.</summary>
    internal static void Advance()
    {
        for (int i = Moving.Count - 1; i >= 0; i--)
        {
            if (i >= Moving.Count) continue;
            ScrollView view = Moving[i];
            if (view.Content is null) continue;
            if (view._held is null) view.Drift(Clock.RealDelta);
            view.Report();
        }
    }

    private void Drift(float seconds)
    {
        if (_way != Vector2.Zero)
        {
            Vector2 part = _way.Length() < 1 ? _way : _way * WheelShare;
            _way -= part;
            Move(part);
            return;
        }
        Vector2 excess = Movement == Movements.Free ? Vector2.Zero : Excess(Vector2.Zero);
        Vector2 step = new(Drift(excess.X, ref _speed.X, seconds), Drift(excess.Y, ref _speed.Y, seconds));
        if (step == Vector2.Zero) return;
        if (Movement == Movements.Clamped)
        {
            Vector2 back = Excess(step);
            step += back;
            // What has come to its end stands, however hard it was flung there.
            if (back.X != 0) _speed.X = 0;
            if (back.Y != 0) _speed.Y = 0;
        }
        Move(step);
    }

    private static float Drift(float excess, ref float speed, float seconds)
    {
        if (MathF.Abs(excess) > 0.01f) return Smoothing.Damp(-excess, 0, ref speed, Spring, seconds) + excess;
        speed *= MathF.Pow(Glide, seconds);
        if (MathF.Abs(speed) < 4) speed = 0;
        return speed * seconds;
    }

    private void Report()
    {
        Vector2 position = Position;
        if (position == _reported) return;
        _reported = position;
        Change?.Invoke(position);
        try { Changed?.Invoke(position); }
        catch (Exception e) { Log.Exception(e); }
    }

    /// <summary>The way back to the nearest allowed place after a move; nothing when that stays within the ends.</summary>
    private Vector2 Excess(Vector2 move)
    {
        (Vector2 min, Vector2 max) = Reach;
        min += move;
        max += move;
        return new Vector2(
            Horizontal ? Excess(min.X, max.X, Rect.Min.X, Rect.Max.X, atStart: true) : 0,
            Vertical ? Excess(min.Y, max.Y, Rect.Min.Y, Rect.Max.Y, atStart: false) : 0);
    }

    /// <summary>Content that is smaller than the view stays at its left or upper end.</summary>
    private static float Excess(float min, float max, float viewMin, float viewMax, bool atStart)
    {
        if (max - min <= viewMax - viewMin) return atStart ? viewMin - min : viewMax - max;
        return min > viewMin ? viewMin - min : max < viewMax ? viewMax - max : 0;
    }

    /// <summary>How far the content gives way to a pull over its end: less and less, at most half the view.</summary>
    private Vector2 Yield(Vector2 excess) => new(Yield(excess.X, Rect.Extent.X), Yield(excess.Y, Rect.Extent.Y));

    private static float Yield(float excess, float view) =>
        view <= 0 ? 0 : MathF.Sign(excess) * (1 - 1 / (MathF.Abs(excess) * 0.55f / view + 1)) * view;

    private Vector2 Local(Touch touch)
    {
        Vector3 local = Node.ToLocal(touch.World);
        return new Vector2(local.X, local.Y);
    }

    internal static void Reset() => Moving.Clear();
}
