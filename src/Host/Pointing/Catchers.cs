using System.Numerics;

namespace Host;

/// <summary>
/// Catches touches: a widget by its rectangle, an <see cref="Area"/> by its box. A refused point falls through.
/// </summary>
public interface ICatcher
{
    bool Catches(Vector3 world);
}

/// <summary>What a handler learns: where the finger is and which node it hit.</summary>
public sealed class Touch
{
    /// <summary>The topmost node below the finger when it went down.</summary>
    public required Node Hit { get; init; }

    /// <summary>0 the first finger or the left mouse button, 1 the second.</summary>
    public int Finger { get; init; }

    /// <summary>In design units from the lower left corner of the design area.</summary>
    public Vector2 Screen { get; internal set; }

    /// <summary>Where it went down.</summary>
    public Vector2 From { get; internal set; }

    /// <summary>How far it has come since the last call.</summary>
    public Vector2 Moved { get; internal set; }

    /// <summary>It ended without the finger: a window has opened, or the player has gone.</summary>
    public bool Lost { get; internal set; }

    /// <summary>The same point in the world, at depth 0.</summary>
    public Vector3 World => (Camera.Main ?? Camera.All.FirstOrDefault())?.ToWorld(Screen) ?? default;
}

public interface IPointerDown { void OnPointerDown(Touch touch); }
public interface IPointerUp { void OnPointerUp(Touch touch); }
public interface IPointerEnter { void OnPointerEnter(Touch touch); }
public interface IPointerExit { void OnPointerExit(Touch touch); }

/// <summary>Pressed and released on the node, or on something below it, without a drag.</summary>
public interface IClick { void OnClick(Touch touch); }

public interface IDrag
{
    /// <summary>How far the finger has to move, in design units, before a press becomes a drag.</summary>
    float DragDistance => 8;

    void OnDragBegin(Touch touch) { }

    /// <summary>Comes in every update while the finger is held.</summary>
    void OnDrag(Touch touch);

    void OnDragEnd(Touch touch) { }
}

/// <summary>Turned by the mouse wheel over the node or something below it.</summary>
public interface IScroll { void OnScroll(Touch touch, float steps); }
