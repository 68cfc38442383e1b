using System.Globalization;
using System.Text;

namespace ClientCore;

// Numbers from texts. An empty text means "no value"; all but StringToInt raise an error for what is no number.
public static partial class StringUtils
{
    private const NumberStyles Fraction = NumberStyles.Float | NumberStyles.AllowThousands;

    /// <summary>0 for what is no number.</summary>
    public static int StringToInt(string? str)
    {
        if (str == "") return -1;
        if (int.TryParse(str, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value)) return value;
        ToolsFunctions.LogError("StringToInt error from " + str);
        return 0;
    }

    public static uint StringToUInt(string? str) => Parse(str, uint.MaxValue, NumberStyles.Integer, nameof(StringToUInt));

    public static long StringToLong(string? str) => Parse(str, -1L, NumberStyles.Integer, nameof(StringToLong));

    public static ulong StringToULong(string? str) => Parse(str, ulong.MaxValue, NumberStyles.Integer, nameof(StringToULong));

    public static double StringToDouble(string? str) => Parse(str, -1.0, Fraction, nameof(StringToDouble));

    public static float StringToFloat(string? str)
    {
        double value = Parse(str, -1.0, Fraction, nameof(StringToFloat));
        if (float.IsInfinity((float)value) && !double.IsInfinity(value))
            ToolsFunctions.LogError("StringToFloat error from " + str);
        return (float)value;
    }

    /// <summary>Three numbers with commas between them; anything else is the zero vector.</summary>
    public static Vector3 StringToVector3(string str)
    {
        string[] parts = str.Split(',');
        return parts.Length == 3 ? new(Number(parts[0]), Number(parts[1]), Number(parts[2])) : Vector3.Zero;

        static float Number(string part) => (float)double.Parse(part, Fraction, CultureInfo.InvariantCulture);
    }

    public static bool StringToBool(string? str) => !string.IsNullOrEmpty(str) && bool.Parse(str);

    /// <summary>The form in which the record keeps currencies.</summary>
    public static string IntToBase64String(int value) =>
        Convert.ToBase64String(Encoding.UTF8.GetBytes(value.ToString(CultureInfo.InvariantCulture)));

    /// <summary>0 for what no currency text is.</summary>
    public static int Base64StringToInt(string? base64String)
    {
        try
        {
            return StringToInt(Encoding.UTF8.GetString(Convert.FromBase64String(base64String!)));
        }
        catch (Exception error) when (error is FormatException or ArgumentNullException)
        {
            return 0;
        }
    }

    private static readonly NumberFormatInfo Groups = new() { NumberGroupSeparator = " " };

    /// <summary>A large number as players read it: 12 480.</summary>
    public static string GroupDigits(long number) => number.ToString("#,0", Groups);

    private static T Parse<T>(string? str, T empty, NumberStyles style, string name) where T : struct, INumber<T>
    {
        if (str == "") return empty;
        if (T.TryParse(str, style, CultureInfo.InvariantCulture, out T value)) return value;
        ToolsFunctions.LogError($"{name} error from {str}");
        // No text at all counts as 0. Of any other, Parse tells what is wrong with it.
        return str == null ? T.Zero : T.Parse(str, style, CultureInfo.InvariantCulture);
    }
}
