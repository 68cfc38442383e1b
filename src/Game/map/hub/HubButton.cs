namespace ClientCore;

/// <summary>A way from the map into a part of the game.</summary>
/// <param name="Window">The button shows as soon as this window has a layout.</param>
/// <param name="Dot">What lights its red dot: a name in <see cref="RedDots"/>.</param>
public sealed record HubButton(string Window, string Path = "Prefabs/UI", string Dot = "")
{
    /// <summary>The first level at which it shows.</summary>
    public int Level { get; init; } = 1;

    /// <summary>The lesson that hands the button to the player.</summary>
    public TUTORIAL_ORDER_TYPE? Lesson { get; init; }

    /// <summary>What else it waits for.</summary>
    public Func<bool> When { get; init; } = () => true;

    /// <summary>What it sells for a while, if it does.</summary>
    public GiftPack? Pack { get; init; }

    /// <summary>Opens the window from that of the map: its own Open, where it has one.</summary>
    public Action<WPanelInterface> Open { get; init; } = _ => UIManager.Singleton.Open<WWindow>(Window);

    public bool IsShown =>
        GameRecord.User.level >= Level && (Lesson is not { } lesson || TutorialMain.IsTaught(lesson))
            && UIManager.HasWindow(Path, Window) && When();
}
