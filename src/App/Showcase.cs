using ClientCore;
using Host;

namespace App;

/// <summary>Opens a window with example data as soon as the map, or its level, is there and lets the player touch it.</summary>
internal sealed class Showcase : Component, IUpdate
{
    public Action Open { get; set; } = () => { };

    public void Update()
    {
        if (World.SceneName == Global.LOGIN_SCENE_NAME || Scene.IsLoading()) return;
        // The visit keeps its own surprises for another time.
        if (UIManager.Singleton.GetWindow<BigMap>(UIWindowType.UI_BIG_MAP) is { } map) map.IsShowHintBoard = false;
        if (!Pointer.On) return;
        Remove();
        Open();
    }
}
