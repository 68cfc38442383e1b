namespace Host;

/// <summary>Something that does its work when it is pressed and released. Switched off, it takes no click and looks so.</summary>
public sealed class Button : Component, IClick, IPointerEnter, IPointerExit
{
    /// <summary>Plays a sound of the game by its number.</summary>
    public static Action<int>? PlaySound { get; set; }

    /// <summary>What the layout wants to be called.</summary>
    [Layout] public LayoutCall? Click { get; set; }

    /// <summary>The number of the sound that a click makes; 0 is silent.</summary>
    [Layout] public int Sound { get; set; }

    /// <summary>The picture under a finger.</summary>
    [Layout] public PictureFrame? Pressed { get; set; }

    /// <summary>The picture while the button is switched off.</summary>
    [Layout] public PictureFrame? Off { get; set; }

    /// <summary>What code wants to be called; set it to none to take every listener away.</summary>
    public Action? Clicked { get; set; }

    public void OnClick(Touch touch)
    {
        if (Sound != 0) PlaySound?.Invoke(Sound);
        Click?.Invoke();
        Clicked?.Invoke();
    }

    public void OnPointerEnter(Touch touch) => Show(Pressed);
    public void OnPointerExit(Touch touch) => Show(null);

    protected override void OnEnable() => Show(null);
    protected override void OnDisable() => Show(Enabled ? null : Off);

    private void Show(PictureFrame? instead)
    {
        if (Node.Get<Picture>() is { } picture) picture.Instead = instead;
    }
}
