namespace Host;

/// <summary>Holds toggles of which one at most is on: those below its node, and those of the layout that name it.</summary>
public sealed class ToggleGroup : Component
{
    [Layout] public string Name { get; set; } = "";

    /// <summary>The toggle that is on; none when all are off.</summary>
    public Toggle? Chosen => Node.GetAll<Toggle>().Find(toggle => toggle.On && toggle.Group == this);

    internal void SwitchOff(Toggle except)
    {
        foreach (Toggle toggle in Node.GetAll<Toggle>())
            if (toggle != except && toggle.Group == this) toggle.On = false;
    }
}
