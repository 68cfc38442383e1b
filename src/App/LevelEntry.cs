using ClientCore;
using Host;

namespace App;

/// <summary>Presses the start button as soon as it is offered; it leads straight into a level.</summary>
internal sealed class LevelEntry : Component, IUpdate
{
    public int Level { get; set; }

    public void Update()
    {
        if (UIManager.Singleton.GetWindow<BeginGame>("BeginGame") is not { guestButton.Active: true } begin) return;
        begin.enter = () => Scene.Singleton.EnterScene(3, Level);
        begin.OnBeginClicked();
        Remove();
    }
}
