using ClientCore;

namespace RaradAved.MapEditor;

/// <summary>A picture, or the invisible ground of a row.</summary>
public sealed class UIImage : UIBase
{
    public UIImage(Color color, Vector2 size, Vector3 position, Vector2 anchorMin, Vector2 anchorMax, Node parent)
    {
        make(size, position, anchorMin, anchorMax, parent);
        setColor(color);
    }

    private Picture picture => root.Get<Picture>()!;

    public void setColor(Color color) => picture.Color = color;
    public void setEnabled(bool enable) => root.Active = enable;
    public bool getEnabled() => root.Active;
    public void SetNativeSize() => picture.SetNativeSize();

    /// <summary>Shows the picture of a piece; without one the old picture stays.</summary>
    public void setSprite(string name) =>
        picture.Frame = PieceSprite.Find(name, RPrefab.kPreFabObjectPath, RPrefab.kPreFabMapEditorPath) ?? picture.Frame;
}
