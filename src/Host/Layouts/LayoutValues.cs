/*
 * Converts attribute text through a table from type to reader. Read unwraps a nullable type, tries
 * the table, then enums, and last splits arrays and calls itself for each item. Teach adds or
 * replaces a table entry, so it has to run before a layout that needs it is read. Numbers use the
 * invariant culture, so a file reads the same under every system language.
 */
using System.Globalization;
using System.Numerics;

namespace Host;

/// <summary>Turns the text of an attribute into the value that a field wants.</summary>
public static class LayoutValues
{
    /// <summary>
    /// A uint is a mask of layer numbers: "0 3" gives 1 | 8 = 9. Borders take four numbers or one
    /// for all sides; two or three raise, because Number accepts no spaces between digits.
    /// </summary>
    private static readonly Dictionary<Type, Func<string, object?>> Readers = new()
    {
        [typeof(string)] = text => text,
        [typeof(bool)] = text => bool.Parse(text),
        [typeof(int)] = text => int.Parse(text, CultureInfo.InvariantCulture),
        [typeof(uint)] =
            text => text.Split(' ').Aggregate(0u, (mask, layer) => mask | 1u << int.Parse(layer, CultureInfo.InvariantCulture)),
        [typeof(long)] = text => long.Parse(text, CultureInfo.InvariantCulture),
        [typeof(float)] = text => Number(text),
        [typeof(Vector2)] = text => Vector(text),
        [typeof(Vector3)] = text => Space(text),
        [typeof(Borders)] =
            text => Numbers(text) is [var left, var top, var right, var bottom] ? new Borders(left, top, right, bottom)
                : new Borders(Number(text), Number(text), Number(text), Number(text)),
        [typeof(Color)] = text => Color.Parse(text),
        [typeof(Ease)] = text => Curve(text),
        [typeof(DrawOrder)] = text => Order(text),
        [typeof(Course)] = Course.Parse,
        [typeof(FigureData)] =
            text => FigureLibrary.Shipped.Find(text) ?? throw new FormatException($"there is no figure {text}"),
        [typeof(PictureFrame)] = text => Pictures.Named(text) ?? throw new FormatException($"there is no picture {text}"),
    };

    /// <summary>Teaches layouts one more kind of value.</summary>
    public static void Teach<T>(Func<string, T> read) => Readers[typeof(T)] = text => read(text);

    /// <summary>Reads a value; raises <see cref="FormatException"/> with a reason when the text does not fit.</summary>
    public static object? Read(Type type, string text)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        // Asked before the enum branch, so that Ease gets its own reader, which also knows names
        // such as "backOut".
        if (Readers.TryGetValue(type, out Func<string, object?>? read)) return read(text);
        if (type.IsEnum)
            return Enum.TryParse(type, text, ignoreCase: true, out object? value)
                ? value
                : throw new FormatException($"{type.Name} has no {text}");
        if (type.IsArray)
        {
            // For a float array "1|2|3" gives three items. An empty text gives one empty item, not
            // an empty array, so for numbers it raises.
            string[] words = text.Split('|');
            var array = Array.CreateInstance(type.GetElementType()!, words.Length);
            for (int i = 0; i < words.Length; i++) array.SetValue(Read(type.GetElementType()!, words[i]), i);
            return array;
        }
        throw new FormatException($"a text can't give a {type.Name}");
    }

    /// <summary>
    /// Allows a sign, an exponent and spaces around, but no thousands separator: "1,5" raises
    /// instead of becoming 15.
    /// </summary>
    public static float Number(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    public static float[] Numbers(string text) => [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Number)];

    /// <summary>One number stands for both sides.</summary>
    public static Vector2 Vector(string text) => Numbers(text) is [var x, ..] numbers
        ? new Vector2(x, numbers.Length > 1 ? numbers[1] : x) : throw new FormatException("two numbers are wanted");

    /// <summary>One number stands for x and y; z is 1 for a scale, else 0.</summary>
    public static Vector3 Space(string text, float z = 0)
    {
        // With z = 1, "2" gives (2, 2, 1); "1 2 3" gives (1, 2, 3) whatever z is. A text without
        // numbers raises in Vector.
        float[] numbers = Numbers(text);
        return new Vector3(Vector(text), numbers.Length > 2 ? numbers[2] : z);
    }

    private static DrawOrder Order(string text) => text.Split(' ') is [var layer, var number]
        ? new DrawOrder(Enum.Parse<DrawOrder.Layers>(layer), int.Parse(number, CultureInfo.InvariantCulture))
        : throw new FormatException("a layer and a number are wanted");

    /// <summary>"backOut", "sineInOut" or "OutBack".</summary>
    private static Ease Curve(string text)
    {
        // Moves the ending to the front: "backOut" becomes "Outback", which matches OutBack as
        // case is ignored. InOut must be tried first, or "sineInOut" would lose only its "Out".
        // "OutBack" has none of these endings and stays.
        foreach (string end in (string[])["InOut", "Out", "In"])
            if (text.EndsWith(end)) { text = end + text[..^end.Length]; break; }
        return Enum.TryParse(text, ignoreCase: true, out Ease ease)
            ? ease
            : throw new FormatException($"there is no curve {text}");
    }
}
