namespace ClientCore;

/// <summary>The house in the first land. A tap on it leads home; before somebody lives there it says when that will be.</summary>
public sealed class MapHouse : Component
{
    public void onClick()
    {
        if (HubButtons.Homeland.IsShown) UIManager.Singleton.GetWindow<GameMainTop>(UIWindowType.UI_MAIN_TOP)?.onHomelandClick();
        else LevelModuleTip.Tell(LevelModuleTip.Home);
    }
}
