namespace ClientCore;

/// <summary>The house in the first land. A tap on it leads home, as its button below the road does, once that is there.</summary>
public sealed class MapHouse : Component
{
    public void onClick() => UIManager.Singleton.GetWindow<GameMainTop>(UIWindowType.UI_MAIN_TOP)?.onHomelandClick();

    protected override void Start() => Node.Get<Button>()!.Hears = () => HubButtons.Homeland.IsShown;
}
