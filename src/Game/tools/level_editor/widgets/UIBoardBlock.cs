using ClientCore;

namespace RaradAved.MapEditor;

/// <summary>What one layer of a board cell shows.</summary>
public sealed class UIBoardBlock : UIBase
{
    public UIBoardBlock(Vector2 size, Vector3 position, Vector2 anchorMin, Vector2 anchorMax, Node parent) =>
        make(size, position, anchorMin, anchorMax, parent);

    private Picture picture => root.Get<Picture>()!;

    public void addOnClickListener(Action action) => root.Get<Button>()!.Clicked += action;
    public void setText(string text) => getTextComponent().Text = text;
    public Node getText() => root.Find("Text")!;
    public Label getTextComponent() => part<Label>("Text");
    public void setColor(Color color) => picture.Color = color;
    public Color getColor() => picture.Color;

    /// <summary>Shows or hides the picture; the block goes on taking clicks.</summary>
    public void setEnable(bool enable) => picture.Enabled = enable;

    public bool getEnable() => picture.Enabled;

    /// <summary>Shows the picture of a mark or a piece; a name without one clears the block.</summary>
    public void setSprite(string name) =>
        picture.Frame = PieceSprite.Find(name, RPrefab.kPreFabMapEditorPath, RPrefab.kPreFabObjectPath);

    /// <summary>Leaves the clicks of its cell to the block above it.</summary>
    public void setCovered()
    {
        picture.Touch = false;
        root.Find("Area")!.Destroy();
        root.Find("Hover")!.Destroy();
    }
}
