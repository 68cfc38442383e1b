namespace ClientCore;

/// <summary>What a map shows by itself is there to be watched, with the input off: a tap hurries it to its end.</summary>
public sealed class Hurry : Component, IUpdate
{
    private const int Haste = 4;

    private Routine shown = null!;

    /// <summary>Keeps the input off while something is shown.</summary>
    public static Routine Through(Node map, Routine shown)
    {
        Pointer.Lock(shown);
        map.Add<Hurry>().shown = shown;
        return shown;
    }

    public void Update()
    {
        if (shown.Done) Remove();
        else if (Pointer.On) Clock.Haste = 1;
        else if (Pointer.WentDown) Clock.Haste = Haste;
    }

    protected override void OnDisable() => Clock.Haste = 1;
}
