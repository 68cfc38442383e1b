/*
 * Edits one line of text while the field holds the static Current, which only one field can have.
 * Setting Focused takes or gives up that place, and Update hands the strokes to Take, which moves
 * the caret itself or goes through Insert and Cut. All edits by keys end in Put, which stores the
 * text, refreshes the label and tells the listeners; setting Text from code refreshes the label
 * but tells nobody. There is no partial choice: _allChosen covers the whole text or nothing, and
 * the next edit replaces what it covers.
 */
using System.Numerics;

namespace Host;

/// <summary>A line of text that the player can change. It shows it in the label below it and marks its caret there.</summary>
public sealed class TextField : Graphic, IClick, IPointerDown, IUpdate
{
    public enum Kinds { Any, Number }

    /// <summary>The field that takes what is typed; none when nobody does.</summary>
    public static TextField? Current { get; private set; }

    private string _text = "";
    private int _caret;
    private bool _allChosen, _touched, _isTapped;
    /// <summary>
    /// The caret's blink counts from here. Each stroke sets it anew, so the caret is visible for
    /// the first half second after typing.
    /// </summary>
    private double _since;

    /// <summary>What code sets is taken as it is; only typed characters are checked.</summary>
    [Layout]
    public string Text
    {
        get => _text;
        set
        {
            _text = value ?? "";
            // The old caret could lie beyond the end of a shorter text, where string.Insert would
            // throw.
            _caret = _text.Length;
            Show();
        }
    }

    /// <summary>Shown, paler, while there is no text.</summary>
    [Layout] public string Prompt { get; set; } = "";

    [Layout] public Kinds Kind { get; set; }

    /// <summary>The most characters; 0 sets no limit.</summary>
    [Layout] public int Limit { get; set; }

    [Layout] public Label? Label { get; set; }

    /// <summary>What the enter key presses.</summary>
    [Layout] public Button? Enter { get; set; }

    [Layout] public LayoutCall? Change { get; set; }
    [Layout] public LayoutCall? EndEdit { get; set; }

    public Action<string>? Changed { get; set; }
    public Action<string>? Ended { get; set; }

    /// <summary>Takes what is typed. Getting it chooses the whole text; losing it ends the edit.</summary>
    public bool Focused
    {
        get => Current == this;
        set
        {
            if (value == Focused) return;
            // The other field must let go while Current still names it: afterwards its setter
            // would find nothing to change and return without ending its edit.
            if (value && Current is { } other) other.Focused = false;
            Current = value ? this : null;
            Keys.Typing = value;
            // The tap that gave it the keys is not one beside it.
            (_caret, _allChosen, _since, _touched) = (_text.Length, value && _text != "", Clock.RealTime, value);
            _isTapped = false;
            Show();
            // Current is already free when the listeners run, so one of them may give the keys to
            // another field.
            if (value) return;
            EndEdit?.Invoke(_text);
            Ended?.Invoke(_text);
        }
    }

    public void OnPointerDown(Touch touch) => _touched = true;

    public void OnClick(Touch touch)
    {
        // The first tap chooses the whole text, also where the field has had the keys from the start.
        if (_isTapped) _allChosen = false;
        Focused = true;
        // This comes after the focus, whose setter clears it. A second tap then finds it set and
        // drops the choice.
        _isTapped = true;
    }

    public void Update()
    {
        if (!Focused) { _touched = false; return; }
        if (Pointer.WentDown && !_touched) { Focused = false; return; }
        _touched = false;
        // Return or Escape among the strokes ends the edit, and those after it in the same update
        // are not taken.
        for (int i = 0; i < Keys.Strokes.Count && Focused; i++) Take(Keys.Strokes[i]);
    }

    public override void Draw(Painter painter, float alpha)
    {
        if (!Focused || Label is null) return;
        Matrix3x2 matrix = Painter.Flat(Label.Node.Matrix);
        // Half is added on both sides of the caret's place: at font size 20 the bar is 2 wide and
        // 22 high.
        Vector2 half = new(1, Label.FontSize * 0.55f), caret = Label.PlaceOf(_caret);
        Color color = Label.Color with { A = Label.Color.A * alpha };
        if (_allChosen)
        {
            Vector2 from = caret, to = caret;
            for (int i = 0; i < _text.Length; i++)
                (from, to) = (Vector2.Min(from, Label.PlaceOf(i)), Vector2.Max(to, Label.PlaceOf(i)));
            painter.Fill(matrix, from - half, to + half, color with { A = color.A * 0.25f });
        }
        else if ((Clock.RealTime - _since) % 1 < 0.5)
            painter.Fill(matrix, caret - half, caret + half, color);
    }

    protected override void Awake()
    {
        Label ??= Node.GetBelow<Label>();
        Show();
    }

    /// <summary>
    /// Going through the setter frees Current and tells the end of the edit also when the field is
    /// disabled in the middle of it.
    /// </summary>
    protected override void OnDisable() => Focused = false;

    private void Take(Keys.Stroke stroke)
    {
        _since = Clock.RealTime;
        switch (stroke.Key)
        {
            case 0: Insert(stroke.Text); break;
            case Key.Return or Key.Escape:
                // The listeners hear the final text before the button acts. Escape keeps the text
                // too, but presses nothing.
                Focused = false;
                if (stroke.Key == Key.Return && Pointer.On && Enter is { Running: true }) Enter.Press();
                break;
            case Key.Left: _caret = _allChosen ? 0 : Signs.Before(_text, _caret); _allChosen = false; break;
            case Key.Right: _caret = Signs.After(_text, _caret); _allChosen = false; break;
            case Key.Home: (_caret, _allChosen) = (0, false); break;
            case Key.End: (_caret, _allChosen) = (_text.Length, false); break;
            // This has to stand before the two cases below, which would cut a single sign out of a
            // chosen text.
            case Key.Backspace or Key.Delete when _allChosen: Put("", 0); break;
            case Key.Backspace when _caret > 0: Cut(Signs.Before(_text, _caret), _caret); break;
            case Key.Delete when _caret < _text.Length: Cut(_caret, Signs.After(_text, _caret)); break;
            case Key.A when stroke.Control: _allChosen = _text != ""; break;
            case Key.C when stroke.Control: Keys.Clipboard = _text; break;
            case Key.X when stroke.Control && _allChosen: Keys.Clipboard = _text; Put("", 0); break;
            case Key.V when stroke.Control: Insert(Keys.Clipboard); break;
        }
    }

    private void Insert(string typed)
    {
        // Works on a copy, empty if all was chosen. When no sign fits, Put is not called, and the
        // old text stays with its choice.
        string text = _allChosen ? "" : _text;
        int from = _allChosen ? 0 : _caret, caret = from;
        for (int i = 0, next; i < typed.Length; i = next)
        {
            next = Signs.After(typed, i);
            char c = typed[i];
            // Pasting "12a-3" into an empty Number field gives "123": the letter is no digit, and
            // the minus comes when the caret is already at 2.
            bool fits = Kind == Kinds.Any
                ? !char.IsControl(c)
                : next == i + 1 && (char.IsAsciiDigit(c) || c == '-' && caret == 0 && !text.StartsWith('-'));
            // The limit counts chars, and a sign goes in whole or not at all. With 4 of 5 used,
            // one of two chars is skipped, yet a later one of a single char still fits.
            if (!fits || (Limit > 0 && text.Length + next - i > Limit)) continue;
            text = text.Insert(caret, typed[i..next]);
            caret += next - i;
        }
        if (caret > from) Put(text, caret);
    }

    private void Cut(int from, int to) => Put(_text.Remove(from, to - from), from);

    private void Put(string text, int caret)
    {
        _allChosen = false;
        _text = text;
        _caret = caret;
        Show();
        Change?.Invoke(_text);
        Changed?.Invoke(_text);
    }

    private void Show()
    {
        if (Label is null) return;
        bool empty = _text == "" && !Focused;
        Label.Text = empty ? Prompt : _text;
        // The label's own alpha is overwritten with 0.5 or 1; its other colour parts stay.
        Label.Color = Label.Color with { A = empty ? 0.5f : 1 };
    }
}
