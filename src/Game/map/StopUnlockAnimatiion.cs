namespace ClientCore;

/// <summary>Tells the window that shows an opening gate when its wings stand open.</summary>
public sealed class StopUnlockAnimatiion : Component
{
    public void Stop() => UIManager.Singleton.GetWindow<LevelUnlockAnimation>("UIUnlockedAnimation")?.StopAnimaiton();
}
