/*
 * Follows one finger through enter, down, drag, exit, up and click, and tells the components of
 * the nodes concerned. The constructor settles who listens; Pointer then feeds Move for each event
 * and Hold once an update, and ends the press with either Release or Drop. One Touch goes to all
 * handlers and changes as the finger moves. A press turns into a drag at most once, and a drag
 * rules out the click.
 */
using System.Numerics;

namespace Host;

/// <summary>One finger from going down to coming up, and who hears of it.</summary>
internal sealed class Press
{
    private readonly Touch _touch;
    private readonly Node? _pressed, _clicked, _dragged;
    private readonly float _distance;
    /// <summary>
    /// Late means that another finger was already dragging the same node: this press then stays
    /// silent until it ends.
    /// </summary>
    private bool _inside = true, _dragging, _late;

    public Press(Node hit, Vector2 screen, int finger)
    {
        _touch = new Touch { Hit = hit, Finger = finger, Screen = screen, From = screen };
        _dragged = Holder<IDrag>(hit);
        _distance = _dragged?.Get<IDrag>()?.DragDistance ?? 0;
        // A touch that stops a scroll view presses and clicks nothing, but may still drag, since
        // the drag target is already set.
        if (hit.GetAbove<ScrollView>()?.Stop() == true) return;
        _pressed = Holder<IPointerDown>(hit) ?? Holder<IPointerEnter>(hit) ?? Holder<IPointerUp>(hit);
        _clicked = Holder<IClick>(hit);
        Tell<IPointerEnter>(_pressed, static (who, touch) => who.OnPointerEnter(touch));
        Tell<IPointerDown>(_pressed, static (who, touch) => who.OnPointerDown(touch));
    }

    /// <summary>False once a node that the press concerns has gone or is hidden.</summary>
    public bool Holds => _touch.Hit.ActiveInHierarchy || (_dragging && _dragged is { ActiveInHierarchy: true });

    /// <summary>What the finger moves.</summary>
    public Node? Dragged => _dragging ? _dragged : null;

    public void Move(Vector2 screen)
    {
        // Adds up across several moves in one update, until Hold clears it.
        _touch.Moved += screen - _touch.Screen;
        _touch.Screen = screen;
        if (_dragging || _late) return;
        if (_dragged is not null && Vector2.Distance(screen, _touch.From) > _distance)
        {
            // Another finger moves it already: this one means nothing.
            _late = Pointer.IsDragged(_dragged);
            // A node that is both pressed and dragged gets its exit only when the press ends.
            if (_late || _pressed != _dragged) Leave();
            if (_late) return;
            _dragging = true;
            Tell<IDrag>(_dragged, static (who, touch) => who.OnDragBegin(touch));
            return;
        }
        // A pressed node with PressScale is tested by its resting shape, not by what the finger
        // hits now.
        Node? over = _pressed?.Get<PressScale>() is { } soft ? soft.HitAtRest(screen) : Pointer.Hit(screen);
        bool inside = over is not null && (_clicked ?? _pressed) is { } target && over.IsBelow(target);
        if (inside == _inside) return;
        if (!inside) { Leave(); return; }
        _inside = true;
        Tell<IPointerEnter>(_pressed, static (who, touch) => who.OnPointerEnter(touch));
    }

    public void Hold()
    {
        if (_dragging) Tell<IDrag>(_dragged, static (who, touch) => who.OnDrag(touch));
        _touch.Moved = Vector2.Zero;
    }

    public void Release(Vector2 screen)
    {
        Move(screen);
        // Hands on movement that came after the last Hold, so that the drag's end misses none of
        // it.
        if (_dragging && _touch.Moved != Vector2.Zero) Hold();
        Tell<IPointerUp>(_pressed, static (who, touch) => who.OnPointerUp(touch));
        // Must be read before Leave, which clears the flag.
        bool click = _inside && !_dragging;
        if (_dragging) Tell<IDrag>(_dragged, static (who, touch) => who.OnDragEnd(touch));
        Leave();
        if (click && _clicked is not null && Pointer.Means(_clicked, screen))
            Tell<IClick>(_clicked, static (who, touch) => who.OnClick(touch));
    }

    /// <summary>Ends the press without up or click.</summary>
    public void Drop()
    {
        // Set first, so that the exit and drag end handlers can see that the touch was lost.
        _touch.Lost = true;
        Leave();
        if (_dragging) Tell<IDrag>(_dragged, static (who, touch) => who.OnDragEnd(touch));
    }

    private void Leave()
    {
        if (_inside) Tell<IPointerExit>(_pressed, static (who, touch) => who.OnPointerExit(touch));
        _inside = false;
    }

    private static Node? Holder<T>(Node hit) where T : class => (hit.GetAbove<T>() as Component)?.Node;

    private void Tell<T>(Node? node, Action<T, Touch> call) where T : class
    {
        if (node is not { ActiveInHierarchy: true }) return;
        // Walks over a copy, because a handler may add or remove components; one that throws is
        // logged and the rest still hear.
        foreach (Component component in node.Components.ToArray())
        {
            if (component is not T handler || !component.Enabled) continue;
            try { call(handler, _touch); }
            catch (Exception e) { Log.Exception(e); }
        }
    }
}
