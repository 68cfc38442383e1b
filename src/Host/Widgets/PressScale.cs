using System.Numerics;

namespace Host;

/// <summary>Makes a node shrink a little while a finger is on it.</summary>
public sealed class PressScale : WindowTween, IPointerDown, IPointerEnter, IPointerExit
{
    private Vector3 _rest = Vector3.One;

    public PressScale() => (Duration, Curve) = (0.09f, Ease.OutQuad);

    /// <summary>The size under the finger.</summary>
    [Layout] public float To { get; set; } = 0.93f;

    /// <summary>The number of the sound that a press makes; 0 is silent.</summary>
    [Layout] public int PressSound { get; set; }

    // It neither gives way nor clicks.
    private bool IsOff => Node.Get<Button>() is { Enabled: false };

    public void OnPointerDown(Touch touch)
    {
        if (PressSound != 0 && !IsOff) Button.PlaySound?.Invoke(PressSound);
    }

    public void OnPointerEnter(Touch touch)
    {
        if (IsOff) return;
        if (!IsPlaying && Factor == 0) _rest = Node.Scale;
        Play();
    }

    public void OnPointerExit(Touch touch)
    {
        if (Factor > 0 || IsPlaying) Play(forward: false);
    }

    /// <summary>What a finger finds at a point while this has its full size: whoever holds the very edge doesn't lose it.</summary>
    internal Node? HitAtRest(Vector2 screen)
    {
        if (!IsPlaying && Factor == 0) return Pointer.Hit(screen);
        Vector3 size = Node.Scale;
        Node.Scale = _rest;
        Node? hit = Pointer.Hit(screen);
        Node.Scale = size;
        return hit;
    }

    protected override void OnUpdate(float factor, bool isFinished) =>
        Node.Scale = _rest * new Vector3(new Vector2(float.Lerp(1, To, factor)), 1);

    protected override void OnDisable()
    {
        if (Factor == 0) return;
        Stop();
        Sample(0);
    }
}
