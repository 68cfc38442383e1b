using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>Shows the name of the level.</summary>
public sealed class EditorLinkableManager : EditorModuleBase
{
    private static readonly Vector2 Edge = new(0, 0.9416f);

    private readonly UIText txtLevelname, txtLinkable;

    public EditorLinkableManager(EditorMain main) : base(main)
    {
        txtLevelname = addTitle("", "The level that is open", 238, 0, Edge, 220);
        txtLevelname.setPrefix("当前关卡:");
        txtLevelname.getTransform().Get<Label>()!.Fit = true;
        txtLinkable = addTitle("实时连通度:", "How well the board hangs together: nothing measures it so far", 442, 0, Edge, 220);
        txtLinkable.setPrefix("实时连通度:");
    }

    public void updateLevelname() => txtLevelname.setText(main.levelname);

    public override void refreshFromJson() => updateLevelname();
}
