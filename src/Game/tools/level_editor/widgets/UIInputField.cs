using System.Globalization;
using ClientCore;

namespace RaradAved.MapEditor;

/// <summary>A field to type into, with its title to the left.</summary>
public sealed class UIInputField : UIBase
{
    private const int Empty = -1, NoNumber = int.MinValue;

    private LevelNumber? _range;

    public UIInputField(string title, Vector2 titleSize, Vector2 inputSize, Vector3 position, Vector2 anchorMin,
        Vector2 anchorMax, Node parent)
    {
        make(inputSize, position, anchorMin, anchorMax, parent);
        setTitleText(title);
        setTitleSize(titleSize);
    }

    public void setTitleText(string text)
    {
        getTitleComponent().Text = text;
        // It leads into the field; an empty one may lie on the field before.
        getTitleComponent().Touch = text != "";
    }

    public void setTitleSize(Vector2 size) => getTitleComponent().Rect.Size = size;
    public void setInputFieldSize(Vector2 size) => setSizeDelta(size);
    public Label getTitleComponent() => part<Label>("Title");
    public TextField getInputFieldComponent() => root.Get<TextField>()!;

    public void setText(string text)
    {
        getInputFieldComponent().Text = text;
        mark();
    }

    /// <summary>What the field shows.</summary>
    public string getText() => part<Label>("Text").Text;

    public void setNumber(int number) => setText(number.ToString());

    /// <summary>An empty field stands for -1, and what is no number for one that no level takes.</summary>
    public int getNumber() =>
        getText() == "" ? Empty : int.TryParse(getText(), CultureInfo.InvariantCulture, out int number) ? number : NoNumber;

    /// <summary>From now on the field is marked, and says what it takes, while it holds anything else.</summary>
    public void takes(LevelNumber numbers)
    {
        _range = numbers;
        getInputFieldComponent().Changed = _ => mark();
        mark();
    }

    private void mark()
    {
        if (_range is not { } numbers) return;
        bool isWrong = !numbers.Takes(getNumber());
        root.Find("Fault")!.Active = isWrong;
        root.Get<ToolHint>()!.Fault = isWrong ? $"This field takes {numbers}" : "";
        ToolScreen.LookAgain();
    }
}
