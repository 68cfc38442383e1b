namespace RaradAved.MapEditor;

/// <summary>A text that may begin with the same words whatever it shows.</summary>
public sealed class UIText : UIBase
{
    private string _prefix = "";

    public UIText(string text, int fontSize, Vector2 size, Vector3 position, Vector2 anchorMin, Vector2 anchorMax, Node parent)
    {
        make(size, position, anchorMin, anchorMax, parent);
        setText(text);
        setFontSize(fontSize);
    }

    public void setText(string text) => root.Get<Label>()!.Text = _prefix + text;
    public void setFontSize(int size) => root.Get<Label>()!.FontSize = size;

    /// <summary>Holds from the next text on.</summary>
    public void setPrefix(string text) => _prefix = text;
}
