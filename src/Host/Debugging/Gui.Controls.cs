/*
 * Draws the controls of developer panels and answers the pointer and keys in the same call, once a
 * picture. Each control takes its rectangle from Take, checks the input gathered since the last
 * picture, then paints through Fill and Write. Between pictures only the names in _held and _focus
 * tell which control is in use, so controls that share a name share that state.
 */
using System.Globalization;
using System.Numerics;

namespace Host;

public sealed partial class Gui
{
    /// <summary>From one line of a text to the next, in font sizes.</summary>
    private const float LineHeight = 1.2f;

    private static readonly Color Face = new(0.35f, 0.4f, 0.5f, 0.9f), Dark = new(0.15f, 0.17f, 0.22f, 0.9f),
        Bright = new(0.5f, 0.65f, 0.9f, 0.95f);

    /// <summary>True in the picture after a click.</summary>
    public bool Button(string text, Vector2 size)
    {
        Bounds area = Take(size);
        bool held = IsHeld(text, area);
        Fill(area, held ? Bright : Face);
        Write(text, (area.Min + area.Max) / 2, 0.5f, Color.White);
        // The hold is cleared only after all panels are drawn, so press and release within one
        // picture still count; letting go outside the button does not.
        return held && _wentUp && IsOver(area);
    }

    public void Label(string text, Color? color = null)
    {
        // Laid out before Take, which needs the measured width and line count.
        _text.Set(text, float.PositiveInfinity);
        Bounds area = Take(new Vector2(_text.Width, _text.Lines.Count * LineHeight) * FontSize);
        Write(text, area.Min + new Vector2(0, FontSize * LineHeight / 2), 0, color ?? Color.White);
    }

    /// <summary>Gives the value that the knob stands at.</summary>
    public float Slider(string name, float value, float min, float max, Vector2 size)
    {
        Bounds area = Take(size);
        // A held knob follows the pointer even outside the area: with 0 to 10 over 200 units, 50
        // from the left gives 2.5.
        if (IsHeld(name, area)) value = min + Math.Clamp((Pointer.X - area.Min.X) / size.X, 0, 1) * (max - min);
        // An empty range would divide by zero, so the bar stays empty.
        float share = max > min ? Math.Clamp((value - min) / (max - min), 0, 1) : 0;
        Fill(area, Dark);
        Fill(area with { Max = new Vector2(area.Min.X + size.X * share, area.Max.Y) }, Bright);
        Write($"{name} {value.ToString("0.##", CultureInfo.InvariantCulture)}", area.Min + new Vector2(Gap, size.Y / 2),
            0, Color.White);
        return value;
    }

    /// <summary>Gives the text as the player has changed it; a click chooses the field.</summary>
    public string Field(string name, string text, Vector2 size)
    {
        Bounds area = Take(size);
        if (_wentDown && IsOver(area)) (_focus, Keys.Typing) = (name, true);
        else if (_wentDown && _focus == name) (_focus, Keys.Typing) = ("", false);
        bool chosen = _focus == name;
        foreach (Keys.Stroke stroke in _strokes)
        {
            if (!chosen) break;
            if (stroke.Key == Key.Backspace) text = text[..Signs.Before(text, text.Length)];
            text += stroke.Text;
        }
        Fill(area, chosen ? Bright : Dark);
        Write(chosen ? text + "_" : text, area.Min + new Vector2(Gap, size.Y / 2), 0, Color.White);
        return text;
    }

    private bool IsOver(Bounds area) => area.Holds(Pointer) && _place.Clip.Holds(Pointer);

    private bool IsHeld(string name, Bounds area)
    {
        // The control drawn last under the pointer wins, so a button takes the hold from the
        // scroll part around it.
        if (_wentDown && IsOver(area)) _held = name;
        return _held == name;
    }

    private void Fill(Bounds area, Color color)
    {
        _painter.Fill(Matrix3x2.Identity, area.Min, area.Max, color);
        // Covers looks here to keep taps from what lies below; text alone adds nothing.
        Covered.Add(area.Within(_place.Clip));
    }

    /// <summary>Writes from a point in the middle of the first line: 0 begins there, 0.5 is centred on it.</summary>
    private void Write(string text, Vector2 place, float align, Color color)
    {
        // Letters stand upright in a space with y up.
        Matrix3x2 view = _painter.View;
        _painter.View = Matrix3x2.Identity;
        _text.Set(text, float.PositiveInfinity);
        foreach (TextLayout.Letter letter in _text.Letters)
        {
            if (letter.Glyph.Page is null) continue;
            float x = place.X + (letter.X - _text.Lines[letter.Line] * align) * FontSize;
            Vector2 corner = Flip(new Vector2(x, place.Y + (letter.Line * LineHeight + Host.Label.Baseline) * FontSize));
            _painter.Letter(letter.Glyph, Matrix3x2.Identity, corner, FontSize, 0, [color]);
        }
        _painter.View = view;
    }
}
