/*
 * Keeps a list of texts and the number of the chosen one, and writes that text to a label. A click
 * builds the open list as a child node: a large catcher behind, then a scrolling view with one
 * button a row. A row's button closes the list and sets the position, which redraws the label and
 * then tells the listeners. Closing destroys the whole child node, so each opening builds its rows
 * anew from the current texts.
 */
using System.Numerics;

namespace Host;

/// <summary>Shows one of several texts; a tap opens the list to choose another.</summary>
public sealed class DropDown : Component, IClick
{
    private const int MostRows = 8;

    private readonly List<string> _options = [];
    private int _position;
    private Node? _list;

    [Layout] public Label? Label { get; set; }

    /// <summary>Colours of the open list: its rows, the chosen one, the letters.</summary>
    [Layout] public Color[] Colours { get; set; } = [Color.Parse("FFFBEC"), Color.Parse("FFE7BC"), Color.Parse("8A4A14")];

    [Layout] public LayoutCall? Change { get; set; }

    public Action<int>? Changed { get; set; }

    public IReadOnlyList<string> Options => _options;

    /// <summary>The number of the text that is shown. One outside of the list shows the first; a new one is told.</summary>
    public int Position
    {
        get => _position;
        set
        {
            // With three texts, both 5 and -2 become 0.
            value = value >= _options.Count ? 0 : Math.Max(0, value);
            if (_position == value || _options.Count == 0) return;
            // Stored and shown before the calls, so listeners already read the new position.
            _position = value;
            Show();
            Change?.Invoke(value);
            Changed?.Invoke(value);
        }
    }

    /// <summary>Replaces the texts; the position stays where it can.</summary>
    public void SetOptions(IEnumerable<string> options)
    {
        _options.Clear();
        _options.AddRange(options);
        // Falls back to the first text without telling the listeners, unlike the setter.
        if (_position >= _options.Count) _position = 0;
        Show();
    }

    public void OnClick(Touch touch)
    {
        if (_list.Exists()) Close();
        else if (_options.Count > 0) Open();
    }

    protected override void Awake()
    {
        // A label set by the layout wins over one found below the node.
        Label ??= Node.GetBelow<Label>();
        Show();
    }

    protected override void OnDisable() => Close();

    private void Show()
    {
        if (Label is not null) Label.Text = _position < _options.Count ? _options[_position] : "";
    }

    private void Open()
    {
        Vector2 row = Node.AddRect().Extent;
        _list = new Node("list", Node) { Order = DrawOrder.UI(short.MaxValue) };

        // Catches the tap beside the list that closes it.
        _list.AddRect().Size = Camera.Area * 4;
        // Without a frame it draws nothing, but as a Graphic it still catches touches in its
        // rectangle.
        _list.Add<Picture>();
        _list.Add<Button>().Clicked = Close;

        var view = new Node("view", _list);
        view.AddRect().Pivot = new Vector2(0.5f, 1);
        view.Rect!.Size = row with { Y = row.Y * Math.Min(_options.Count, MostRows) };
        view.Rect.Offset = new Vector2(0, -row.Y / 2);
        var rows = new Node("rows", view);
        rows.AddRect().Size = row;
        rows.Rect!.Pivot = rows.Rect.AnchorMin = rows.Rect.AnchorMax = new Vector2(0.5f, 1);
        var group = rows.Add<LayoutGroup>();
        (group.Flow, group.Hug) = (LayoutGroup.Flows.Column, true);
        for (int i = 0; i < _options.Count; i++) AddRow(rows, row, i);
        var scroll = view.Add<ScrollView>();
        int hidden = _options.Count - MostRows;
        // Brings the chosen row into view: with 12 texts and position 6, 4 rows are hidden, 2 of
        // them go above, and the result is 0.5. The check for hidden rows also prevents a division
        // by zero.
        if (hidden > 0) scroll.Position = new Vector2(1, 1 - Math.Clamp(_position - MostRows / 2, 0, hidden) / (float)hidden);
    }

    private void AddRow(Node rows, Vector2 size, int number)
    {
        var row = new Node(_options[number], rows);
        // Sized before the picture gets its frame, which would otherwise give an empty rectangle
        // its own size.
        row.AddRect().Size = size;
        var back = row.Add<Picture>();
        back.Frame = PictureFrame.Plain;
        back.Color = Colours[number == _position ? 1 : 0];
        // Closes first, so the list is gone when listeners run; choosing the current row only
        // closes.
        row.Add<Button>().Clicked = () => { Close(); Position = number; };
        var text = new Node("text", row).Add<Label>();
        text.Text = _options[number];
        text.Color = Colours[2];
        text.Plain = Label?.Plain ?? false;
        // Only a left-aligned label passes on its place and font size.
        if (Label is not { Align: TextAlign.Left }) return;
        text.Align = TextAlign.Left;
        text.Rect.AnchorMin = text.Rect.AnchorMax = text.Rect.Pivot = new Vector2(0, 0.5f);
        text.Rect.Offset = Label.Rect.Offset;
        text.FontSize = Label.FontSize;
    }

    private void Close()
    {
        // Also runs when nothing is open, as on disabling.
        _list?.Destroy();
        _list = null;
    }
}
