/*
 * Keeps the number of the layer that the editor works on and passes a change of it to the modules
 * that depend on it. A press on a button runs selectLayer, which sets the strengths on the board,
 * the filter of the palette, the status text and the marked button. The board reads gridParent
 * while it is built and layerSelected when a cell is cleared.
 */
using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>Chooses the layer of the board that is worked on.</summary>
public sealed class EditorLayerManager : EditorModuleBase
{
    private static readonly Vector2 Edge = new(0, 0.9416f);

    /// <summary>
    /// The place in this list is the layer's number in EditorLayer, so 底层 at 3 is Floor; both have
    /// to change together.
    /// </summary>
    private static readonly (string Name, string Hint)[] Layers =
    [
        ("上层", "What covers a fruit"), ("中层", "Fruit and obstacles"), ("下层", "What lies under the fruit"), ("底层", "Ground"),
        ("虫洞", "Portals"), ("入口", "Where fruit comes in"), ("埋藏", "Buried things"), ("传送带", "Conveyors"),
    ];

    private readonly UIButton[] _buttons;
    private readonly UIText _txtStatus;
    public int layerSelected;
    public readonly Node gridParent;

    public EditorLayerManager(EditorMain main) : base(main)
    {
        addTitle("层级管理", "Layers: choose the one to work on", 90, -160, Edge);
        _buttons =
            [.. Layers.Select((layer, i) => addButton(layer.Name, layer.Hint, 60, -200 - 40 * i, Edge, () => selectLayer(i)))];
        _txtStatus = addTitle("", "The layer on which clicks work now", 188, -580, Edge);
        _txtStatus.setPrefix("当前:");
        gridParent = main.canvasParent;
    }

    /// <summary>The board shows the layer at full strength, and the palette what belongs on it.</summary>
    public void selectLayer(int layer)
    {
        main.module<EditorGridManager>().selectBoard(layer);
        layerSelected = layer;
        main.module<EditorPieceManager>().pieecFilterForLayer(layer);
        _txtStatus.setText(Layers[layer].Name);
        for (int i = 0; i < EditorLayer.Count; i++) _buttons[i].setChosen(i == layer);
    }

    public void reselectLayer() => selectLayer(layerSelected);
}
