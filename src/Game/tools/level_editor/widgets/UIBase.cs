using ClientCore;

namespace RaradAved.MapEditor;

/// <summary>A widget of the level editor: a copy of a template, its place, and what can be done with it.</summary>
/// <remarks>Sizes and places are in canvas units; a place counts from the anchor.</remarks>
public class UIBase
{
    protected Node root = null!;

    /// <summary>Makes the widget from a template below "Prefabs".</summary>
    public void initUI(string path, string name) =>
        root = RPrefab.Instantiate(RPrefab.kPrefabPath + path, name, null)
            ?? throw new InvalidDataException($"there is no template {path}/{name}");

    public Node getTransform() => root;
    public void setParent(Node parent) => root.SetParent(parent, keepWorld: false);
    public void setPosition(Vector3 position) => root.AddRect().Offset = new(position.X, position.Y);
    public void setScale(Vector3 scale) => root.Scale = scale;
    public void setSizeDelta(Vector2 size) => root.AddRect().Size = size;
    public void setAnchorMin(Vector2 min) => root.AddRect().AnchorMin = min;
    public void setAnchorMax(Vector2 max) => root.AddRect().AnchorMax = max;
    public void destroy() => root.Destroy();

    /// <summary>What the line below the editor tells while the mouse rests on the widget.</summary>
    public void setHint(string hint) => ToolHint.Set(root, hint);

    /// <summary>The template that is named like the class, at its place.</summary>
    protected void make(Vector2 size, Vector3 position, Vector2 anchorMin, Vector2 anchorMax, Node parent)
    {
        initUI("MapEditor", GetType().Name);
        setParent(parent);
        setSizeDelta(size);
        setPosition(position);
        setAnchorMin(anchorMin);
        setAnchorMax(anchorMax);
        setScale(Vector3.One);
    }

    protected T part<T>(string name) where T : class => root.Find(name)!.Get<T>()!;
}
