namespace ClientCore;

/// <summary>A way from the map into a part of the game.</summary>
/// <param name="Window">The button shows as soon as this window has a layout.</param>
/// <param name="Level">The first level at which it shows.</param>
public sealed record HubButton(string Window, string Path = "Prefabs/UI", int Level = 1)
{
    /// <summary>The lesson that hands the button to the player.</summary>
    public int Lesson { get; init; }

    /// <summary>What else it waits for.</summary>
    public Func<bool> When { get; init; } = () => true;

    /// <summary>What its red dot says: how much waits there, or nothing at all. Without a text there is no dot.</summary>
    public Func<string?> Dot { get; init; } = () => null;

    public bool IsShown => GameRecord.User.level >= Level && IsTaught && Template.HasLayout($"{Path}/{Window}") && When();

    private bool IsTaught =>
        Lesson == 0 || !TutorialMain.TutorialFlag || TutorialMain.TutorialID == Lesson || GameRecord.User.tutorial.Contains(Lesson);
}
