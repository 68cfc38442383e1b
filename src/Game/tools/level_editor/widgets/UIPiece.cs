using ClientCore;

namespace RaradAved.MapEditor;

/// <summary>An entry of a palette or a list: what a click on the board places, or the name of a level.</summary>
public sealed class UIPiece : UIBase
{
    public readonly string name;
    /// <summary>The board layer on which it goes.</summary>
    public int layer;
    /// <summary>The number that the level file stores; 0 for a tool.</summary>
    public int id;

    public UIPiece(string name, Vector2 size, Vector3 position, Vector2 anchorMin, Vector2 anchorMax, Node parent)
    {
        this.name = name;
        make(size, position, anchorMin, anchorMax, parent);
        setSelectImageSize(size);
        setTextSize(size);
    }

    /// <summary>Shows the picture of its name; a tool keeps the tile.</summary>
    public void setSprite()
    {
        if (PieceSprite.Find(name, RPrefab.kPreFabObjectPath, RPrefab.kPreFabMapEditorPath) is { } frame)
            root.Get<Picture>()!.Frame = frame;
    }

    public void setText(string text) => getTextComponent().Text = text;
    public string getText() => getTextComponent().Text;
    public Node getTextObject() => root.Find("Text")!;
    public Label getTextComponent() => part<Label>("Text");
    public void setTextSize(Vector2 size) => getTextComponent().Rect.Size = size;
    public void setSelected(bool select) => getSelectedImageComponent().Enabled = select;
    public Node getSelectedImage() => root.Find("Selected")!;
    public Picture getSelectedImageComponent() => part<Picture>("Selected");
    public void setSelectImageSize(Vector2 size) => getSelectedImageComponent().Rect.Size = size;
    public void addOnClickListener(Action action) => root.Get<Button>()!.Clicked += action;
}
