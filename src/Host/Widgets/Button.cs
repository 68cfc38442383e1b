using System.Numerics;

namespace Host;

/// <summary>Something that does its work when it is pressed and released. Switched off, it takes no click and looks so.</summary>
public sealed class Button : Component, IClick, IPointerEnter, IPointerExit
{
    /// <summary>How far the face of a button goes down under a finger, as a part of its height.</summary>
    private const float Depth = 0.065f;

    private List<Label> _pale = [];
    private float _sunk;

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

    /// <summary>The line round the letters on the button while it is switched off.</summary>
    [Layout] public Color? OffLine { get; set; }

    /// <summary>It looks switched off, and a tap is still answered: with the reason.</summary>
    public bool Pale
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (Enabled) OnEnable();
        }
    }

    /// <summary>What code wants to be called; set it to none to take every listener away.</summary>
    public Action? Clicked { get; set; }

    /// <summary>Says whether a tap counts now; none: each does.</summary>
    public Func<bool>? Hears { get; set; }

    public void OnClick(Touch touch)
    {
        if (Hears?.Invoke() != false) Press();
    }

    public void Press()
    {
        if (Sound != 0) PlaySound?.Invoke(Sound);
        Click?.Invoke();
        Clicked?.Invoke();
    }

    public void OnPointerEnter(Touch touch)
    {
        Show(Pressed);
        if (Pressed is not null && Node.Rect is { } rect) Sink(rect.Extent.Y * Depth);
    }

    public void OnPointerExit(Touch touch)
    {
        Show(null);
        Sink(0);
    }

    protected override void Awake()
    {
        if (!Enabled) SwitchOff();
    }

    protected override void OnEnable()
    {
        if (Pale)
        {
            SwitchOff();
            return;
        }
        Show(null);
        foreach (Label label in _pale) label.OffLine = null;
        _pale = [];
    }

    // Comes as well when the whole node goes: then the button stays as it is.
    protected override void OnDisable()
    {
        Show(null);
        if (!Enabled) SwitchOff();
        Sink(0);
    }

    private void SwitchOff()
    {
        Show(Off);
        if (OffLine is null) return;
        _pale = Node.GetAll<Label>();
        foreach (Label label in _pale) label.OffLine = OffLine;
    }

    /// <summary>Texts and icons go down with the face that they stand on.</summary>
    private void Sink(float depth)
    {
        if (depth == _sunk) return;
        foreach (Node child in Node.Children) child.LocalPosition += new Vector3(0, _sunk - depth, 0);
        _sunk = depth;
    }

    private void Show(PictureFrame? instead)
    {
        if (Node.Get<Picture>() is { } picture) picture.Instead = Pale ? Off : instead;
    }
}
