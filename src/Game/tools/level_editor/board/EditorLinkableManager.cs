/*
 * Shows main.levelname in one caption, and gives a second caption, for how the board hangs
 * together, nothing but its prefix.
 */
using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>Shows the name of the level.</summary>
public sealed class EditorLinkableManager : EditorModuleBase
{
    private static readonly Vector2 Edge = new(0, 0.9416f);

    private readonly UIText _txtLevelname, _txtLinkable;

    public EditorLinkableManager(EditorMain main) : base(main)
    {
        _txtLevelname = addTitle("", "The level that is open", 238, 0, Edge, 220);
        _txtLevelname.setPrefix("当前关卡:");
        _txtLevelname.getTransform().Get<Label>()!.Fit = true;
        _txtLinkable = addTitle("实时连通度:", "How well the board hangs together: nothing measures it so far", 442, 0, Edge, 220);
        _txtLinkable.setPrefix("实时连通度:");
    }

    /// <summary>
    /// The name is read from main and not kept here, so a change of main.levelname shows only after
    /// this call or refreshFromJson.
    /// </summary>
    public void updateLevelname() => _txtLevelname.setText(main.levelname);

    public override void refreshFromJson() => updateLevelname();
}
