namespace Host;

/// <summary>A switch; in a group only one is on at a time.</summary>
public sealed class Toggle : Component, IClick
{
    [Layout("on")]
    private bool _on;

    /// <summary>Shown while it is on.</summary>
    [Layout] public Node? Mark { get; set; }

    /// <summary>Shown while it is off.</summary>
    [Layout] public Node? Rest { get; set; }

    [Layout] public ToggleGroup? Group { get; set; }

    /// <summary>Called with the new state; so is <see cref="Changed"/>.</summary>
    [Layout] public LayoutCall? Change { get; set; }

    /// <summary>The number of the sound that a tap makes; 0 is silent.</summary>
    [Layout] public int Sound { get; set; }

    public Action<bool>? Changed { get; set; }

    /// <summary>Switching one on first switches the old one of its group off, which tells so, then tells it itself.</summary>
    public bool On
    {
        get => _on;
        set
        {
            if (_on == value) return;
            _on = value;
            if (value) Group?.SwitchOff(except: this);
            if (_on != value) return;
            Show();
            Change?.Invoke(value);
            Changed?.Invoke(value);
        }
    }

    public void OnClick(Touch touch)
    {
        if (_on && Group is not null) return;
        if (Sound != 0) Button.PlaySound?.Invoke(Sound);
        On = !_on;
    }

    protected override void Awake()
    {
        for (Node? node = Node; node is not null && Group is null; node = node.Parent)
            if (node.Get<ToggleGroup>() is { Name: "" } group) Group = group;
        Show();
    }

    private void Show()
    {
        if (Mark is not null) Mark.Active = _on;
        if (Rest is not null) Rest.Active = !_on;
    }
}
