namespace ClientCore;

// The tricks that a level has taught can be seen once more.
public sealed partial class GameWindow
{
    /// <summary>Stands where a lesson can be skipped.</summary>
    [Layout] public Node m_TutorialReplay = null!;

    /// <summary>The lesson of this level is still to come, or not over yet.</summary>
    public bool IsTeaching =>
        TutorialMain.TutorialFlag && Lessons.InLevel(Level.getIntLevelName(), TutorialMain.TutorialReplayFlag) is not null;

    public void OnReplayTutorial()
    {
        if (Hurry.StillTaps) return;
        setPaused(true);
        TutorialReplay.Open(Level.getIntLevelName());
    }

    /// <summary>Offers the lesson of this level again, once it is over.</summary>
    public void showReplay() => m_TutorialReplay.Active = HasBegun && Lessons.CanSeeAgain(Level.getIntLevelName());
}
