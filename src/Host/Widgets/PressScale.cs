using System.Numerics;

namespace Host;

/// <summary>Makes a node shrink a little while a finger is on it, and spring back.</summary>
public sealed class PressScale : WindowTween, IPointerDown, IPointerEnter, IPointerExit
{
    private const float Down = 0.09f, Back = 0.3f;

    private Vector3 _rest = Vector3.One;

    /// <summary>The size under the finger.</summary>
    [Layout] public float To { get; set; } = 0.93f;

    /// <summary>The number of the sound that a press makes; 0 is silent.</summary>
    [Layout] public int PressSound { get; set; }

    // It neither gives way nor clicks.
    private bool IsOff => Node.Get<Button>() is { Enabled: false } || Node.Get<Toggle>() is { On: true, Group: not null };

    public void OnPointerDown(Touch touch)
    {
        if (PressSound != 0 && !IsOff) Button.PlaySound?.Invoke(PressSound);
    }

    public void OnPointerEnter(Touch touch)
    {
        // What still pops up has no size yet to spring back to.
        if (IsOff || Tween.IsMoving(Node)) return;
        if (!IsPlaying && Factor == 0) _rest = Node.Scale;
        Duration = Down;
        Play();
    }

    public void OnPointerExit(Touch touch)
    {
        if (Factor == 0 && !IsPlaying) return;
        Duration = Back;
        Play(forward: false);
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

    protected override float Course(float factor) =>
        IsForward ? Ease.OutQuad.At(factor) : Ease.InBack.At(factor, swing: 4);

    protected override void OnUpdate(float factor, bool isFinished) =>
        Node.Scale = _rest * new Vector3(new Vector2(float.Lerp(1, To, factor)), 1);

    protected override void OnDisable()
    {
        if (Factor == 0 && !IsPlaying) return;
        Stop();
        Sample(0);
    }
}
