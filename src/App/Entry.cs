using ClientCore;
using Host;

namespace App;

/// <summary>
/// Presses the start button as soon as it is offered, so that the record loads as always; it leads straight into a scene.
/// </summary>
internal sealed class Entry : Component, IUpdate
{
    public string Scene { get; set; } = "";
    public int Level { get; set; } = 1;

    /// <summary>Runs when the record is there, before the scene.</summary>
    public Action? Before { get; set; }

    public void Update()
    {
        if (UIManager.Singleton.GetWindow<BeginGame>(UIWindowType.UI_BEGIN_GAME) is not { } begin
            || !(begin.guestButton.Active || begin.beginButton.Active)) return;
        Remove();
        TableRowSceneConfig? wanted = TableDB.Singleton.SceneConfigTable.Rows.FirstOrDefault(row => row.m_SceneName == Scene);
        if (wanted is null)
        {
            Log.Error($"There is no scene {Scene}");
            return;
        }
        begin.enter = () =>
        {
            Before?.Invoke();
            ClientCore.Scene.Singleton.EnterScene(wanted.m_ID, Level);
        };
        // Who has an account has one button: it logs in.
        if (begin.guestButton.Active) begin.OnBeginClicked();
        else begin.OnLoginClicked();
    }
}
