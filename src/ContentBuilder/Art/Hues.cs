/*
 * Looks up colours by hue and role and blends them towards one fixed colour of the air. Find gives
 * null for what it does not know, which lets Scope raise a fault with the place in the source.
 * Blending is a step of its own: Scope calls Far with its haze as the strength.
 */
namespace ContentBuilder.Art;

/// <summary>The palette: five tones for each hue, named by their role in a drawing.</summary>
public static class Hues
{
    /// <summary>
    /// The position of a role is the index into the tones of a hue, so the order here and in every
    /// row below must agree: "deep" is 1.
    /// </summary>
    private static readonly string[] Roles = ["line", "deep", "body", "lite", "glow"];

    private static readonly Dictionary<string, string[]> Tones = new()
    {
        ["red"] = ["9A0A2A", "D1102F", "F7304A", "FF7A6B", "FFD0BE"],
        ["orange"] = ["B34700", "EB6A00", "FF9A1C", "FFC655", "FFF0B8"],
        ["yellow"] = ["B06A00", "F0A000", "FFD426", "FFEF7D", "FFFBD0"],
        ["green"] = ["1F7014", "3F9F1C", "7FCF2C", "BDF060", "EFFFB8"],
        ["blue"] = ["153C98", "1F5FD6", "3F90FA", "8CCBFF", "DDF2FF"],
        ["purple"] = ["56118F", "7D27C4", "AB4DEC", "DC9CFF", "F7E0FF"],
        ["leaf"] = ["1C6B1E", "2F9427", "5FC234", "A6E85A", "E6FFB0"],
        ["wood"] = ["7A3E12", "A85A1E", "D98A3A", "F4B766", "FFE3AE"],
        ["cream"] = ["B98042", "E9C58A", "FFF1D2", "FFFBEE", "FFFFFF"],
        ["gold"] = ["B25C00", "F09A00", "FFC81E", "FFE968", "FFFBD0"],
        ["silver"] = ["5C6F93", "8FA5C8", "CBDAEE", "F2F8FF", "FFFFFF"],
        ["pink"] = ["A8175E", "DC3584", "FF6FB0", "FFB0D5", "FFE5F2"],
        ["teal"] = ["0D6470", "16909A", "2FC2C4", "8BEAE0", "DBFFF8"],
        ["chocolate"] = ["2E120A", "47200F", "6B361C", "9A5A35", "D89B6C"],
        ["carrot"] = ["A83C00", "E86A0A", "FF9330", "FFC27A", "FFE9CC"],
        ["honey"] = ["9A5200", "DE8A08", "FFB826", "FFDF7C", "FFF6D0"],
        ["nut"] = ["6E3410", "A0561C", "CF8438", "F0B670", "FFE6C4"],
        ["grove"] = ["2E7D2A", "3F9B33", "63BE41", "9ADB58", "D4F28A"],
        ["lime"] = ["5C8F1E", "7DB32C", "A5D240", "CBE969", "EEFAA6"],
        ["pine"] = ["1F7A5A", "2E9870", "4FBB88", "8ADBA8", "C9F5CF"],
        ["blossom"] = ["B8497C", "DB7AA6", "F5A6C6", "FFCBDF", "FFEAF2"],
        ["autumn"] = ["A86A12", "D4952A", "F0BB45", "FBDA74", "FFF1B4"],
        ["deepleaf"] = ["174F1E", "1F7426", "3C9C35", "6CC24A", "B8EC80"],
        ["newleaf"] = ["2A7A1C", "4DAE2C", "86D83E", "CDF57A", "F4FFC0"],
        ["sand"] = ["94703E", "C7A36C", "E9D2A4", "FBF0D4", "FFFFFF"],
    };

    /// <summary>
    /// Knows names only; Scope.Below tests for five own colours itself.
    /// </summary>
    public static bool Has(string hue) => Tones.ContainsKey(hue);

    /// <summary>The colour that plays a role in a hue, or none. A hue is a name or five colours of its own.</summary>
    public static string? Find(string hue, string role)
    {
        int i = Array.IndexOf(Roles, role);
        if (i < 0) return null;
        // The table leaves out the "#": "red" and "body" give "#F7304A". Own colours are returned
        // as written and must bring theirs.
        if (Tones.TryGetValue(hue, out string[]? tones)) return "#" + tones[i];
        return hue.Split(' ') is { Length: 5 } own ? own[i] : null;
    }

    /// <summary>What lies far away takes on the colour of the air; "strength" is its part.</summary>
    public static string Far(string colour, float strength)
    {
        // Without haze the colour is not even parsed, so it stays exactly as written.
        if (strength == 0) return colour;
        // Short colours are doubled digit by digit: "#abc" becomes "aabbcc".
        string hex = colour.Length == 4 ? string.Concat(colour[1..].Select(digit => $"{digit}{digit}")) : colour[1..];
        // Each channel moves by itself: "#000000" at strength 0.5 becomes "#757C6C".
        return "#" + string.Concat(Enumerable.Range(0, 3).Select(i =>
            ((int)MathF.Round(float.Lerp(Convert.ToInt32(hex[(2 * i)..(2 * i + 2)], 16), Air[i], strength))).ToString("X2")));
    }

    private static readonly float[] Air = [0xEA, 0xF7, 0xD8];
}
