using ClientCore;

namespace AudioEditor;

/// <summary>Cuts the text of a row that is too long for it, and shows the whole while the mouse rests there.</summary>
public sealed class PopInfoGridWhenMouseOver : Component, IHover
{
    /// <summary>How far the box begins to the right of the row's middle, in pixels.</summary>
    private const float Aside = 200;

    /// <summary>What a wide letter takes; a narrow one takes half.</summary>
    private const float Letter = 13;

    [Layout] public ToolTip obj = null!;

    private bool _isShow, _isOver;
    private string _tip = "";

    /// <summary>Writes the text, or as much of it as the row holds.</summary>
    public void checkHasToolTipAndSetText(string text)
    {
        int room = (int)((Node.Rect!.Size.X - 10) / Letter);
        bool tooLong = widthOf(text) > room;
        if (tooLong) showTip(text);
        else hideTip();
        while (tooLong && widthOf(text) > room - 2) text = text[..^1];
        Node.Find("Text")!.Get<Label>()!.Text = tooLong ? text + "..." : text;
    }

    public void showTip(string txt)
    {
        (_isShow, _tip) = (true, txt);
        if (_isOver) OnHover(true);
    }

    public void hideTip()
    {
        obj.Hide(this);
        _isShow = false;
    }

    public void OnHover(bool over)
    {
        _isOver = over;
        if (over && _isShow) obj.Show(this, _tip, Camera.Main!.ToScreen(Node.Position) + new Vector2(Aside, 0));
        else obj.Hide(this);
    }

    protected override void OnDisable()
    {
        if (_isOver) OnHover(false);
    }

    // Latin letters, digits, points, plus signs and blanks are narrow.
    private static int widthOf(string text) =>
        text.Length - text.Count(letter => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '+'
            || char.IsWhiteSpace(letter)) / 2;
}
