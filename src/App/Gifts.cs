using ClientCore;
using Host;

namespace App;

/// <summary>Puts what "--give" names into the bag once the player's record is there.</summary>
internal sealed class Gifts : Component, IUpdate
{
    public List<(int Item, int Count)> Items { get; set; } = [];

    public void Update()
    {
        if (World.SceneName == Global.LOGIN_SCENE_NAME) return;
        foreach ((int item, int count) in Items) ItemManager.Singleton.addItem(ITEM_ADD_ORIGIN_TYPE.ITEM_MANAGER, item, count);
        Remove();
    }
}
