/*
 * Joins a tick box and its label into one widget, whose label is fitted to the width of its title.
 */
namespace RaradAved.MapEditor;

/// <summary>A box to tick.</summary>
public sealed class UIToggle : UIBase
{
    public UIToggle(string title, int fontSize, Vector2 size, Vector3 position, Vector2 anchorMin, Vector2 anchorMax, Node parent)
    {
        make(size, position, anchorMin, anchorMax, parent);
        // Comes before the title, because setTitle measures the text in the font size that holds
        // then. Whoever changes the size later has to set the title again to fit the label.
        setTitleFontSize(fontSize);
        setTitle(title);
    }

    public void setTitle(string text)
    {
        getText().Text = text;
        // As long as the text, and no longer: the next box may stand close by.
        getText().Rect.Size = new(MathF.Ceiling(getText().TextSize.X), 24);
    }

    public Label getText() => part<Label>("Label");
    public void setTitleFontSize(int size) => getText().FontSize = size;
    public Toggle getToggle() => root.Get<Toggle>()!;
    public void setChecked(bool check) => getToggle().On = check;
    public bool isChecked() => getToggle().On;
    public void addOnValueChangedListener(Action<bool> action) => getToggle().Changed += action;
    public void setToggleGroup(ToggleGroup group) => getToggle().Group = group;
}
