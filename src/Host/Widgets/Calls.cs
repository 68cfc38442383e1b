namespace Host;

/// <summary>Calls a method when the node, or something below it, is clicked.</summary>
public sealed class ClickCall : Component, IClick
{
    [Layout] public LayoutCall? Click { get; set; }

    public void OnClick(Touch touch) => Click?.Invoke(touch);
}

/// <summary>Calls methods when a finger goes down on the node and when it comes up again.</summary>
public sealed class PressCall : Component, IPointerDown, IPointerUp
{
    [Layout] public LayoutCall? Down { get; set; }
    [Layout] public LayoutCall? Up { get; set; }

    /// <summary>What code wants to be called when the finger goes down.</summary>
    public Action? Pressed { get; set; }

    public void OnPointerDown(Touch touch)
    {
        Down?.Invoke(touch);
        Pressed?.Invoke();
    }

    public void OnPointerUp(Touch touch) => Up?.Invoke(touch);
}

/// <summary>Calls methods while a finger drags the node.</summary>
public sealed class DragCall : Component, IDrag
{
    [Layout] public LayoutCall? DragBegin { get; set; }
    [Layout] public LayoutCall? Drag { get; set; }
    [Layout] public LayoutCall? DragEnd { get; set; }

    public void OnDragBegin(Touch touch) => DragBegin?.Invoke(touch);
    public void OnDrag(Touch touch) => Drag?.Invoke(touch);
    public void OnDragEnd(Touch touch) => DragEnd?.Invoke(touch);
}
