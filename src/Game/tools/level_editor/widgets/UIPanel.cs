namespace RaradAved.MapEditor;

/// <summary>The ground of a group of widgets, or of a panel that opens.</summary>
public sealed class UIPanel : UIBase
{
    private static readonly Vector2 Middle = new(0.5f);

    public UIPanel(Vector2 size, Vector3 position, Node parent) => make(size, position, Middle, Middle, parent);

    public void setEnable(bool enable) => root.Active = enable;
}
