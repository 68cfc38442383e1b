namespace RaradAved.MapEditor;

/// <summary>A button with a caption.</summary>
public sealed class UIButton : UIBase
{
    public UIButton(string text, Vector2 size, Vector3 position, Vector2 anchorMin, Vector2 anchorMax, Node parent)
    {
        make(size, position, anchorMin, anchorMax, parent);
        setText(text);
    }

    public void setText(string text) => part<Label>("Text").Text = text;
    public string getText() => part<Label>("Text").Text;

    /// <summary>Takes the place of what the button did before.</summary>
    public void addOnClickListener(Action action) => root.Get<Button>()!.Clicked = action;

    public void setEnable(bool enable) => root.Active = enable;

    /// <summary>Marks the one of several buttons that holds now.</summary>
    public void setChosen(bool chosen) => root.Find("Chosen")!.Active = chosen;
}
