namespace ClientCore;

/// <summary>
/// A closed gate: it can be tapped like its level, and tells the window that shows it opening when its wings stand open.
/// </summary>
public sealed class StopUnlockAnimatiion : Component, IClick
{
    public Action? Clicked { get; set; }

    public void OnClick(Touch touch) => Clicked?.Invoke();

    public void Stop() =>
        UIManager.Singleton.GetWindow<LevelUnlockAnimation>(UIWindowType.UI_UNLOCKED_ANIMATION)?.StopAnimaiton();
}
