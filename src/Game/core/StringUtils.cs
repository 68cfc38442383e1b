using System.Security.Cryptography;
using System.Text;

namespace ClientCore;

/// <summary>Joins, fills and cleans texts.</summary>
public static partial class StringUtils
{
    public static string LinkText(params string?[] strings) => string.Concat(strings);

    public static string LinkText(params object?[] objects) => string.Concat(objects);

    public static string AddText(string str1, string str2) => str1 + str2;

    public static string GetBlankText(string str1, string str2) => $"{str1} {str2}";

    public static string GetColonText(string sPre, string sStd) => $"{sPre}:{sStd}";

    public static string GetDivideText(string sCur, string sMax) => $"{sCur}/{sMax}";

    public static string GetDivideText(int iCur, int iMax) => $"{iCur}/{iMax}";

    public static string GetBracketsText(string sCur, string sMax) => $"({sCur}/{sMax})";

    public static string GetBracketsText(int iCur, int iMax) => $"({iCur}/{iMax})";

    public static string GetBracketsText(string sStr) => $"[{sStr}]";

    public static string GetBraceText(string str) => $"({str})";

    public static string GetPerText(string str) => $"({str}%)";

    /// <summary>The colour markup of window texts; the colour is six hexadecimal digits.</summary>
    public static string GetColor(object oText, string sColor) => $"[{sColor}]{oText}[-]";

    /// <summary>Fills %1, %2 ... with the values. What a value contains is never filled again.</summary>
    public static string FormatString(string? sTargetStr, params object?[] param)
    {
        var text = new StringBuilder();
        var rest = sTargetStr.AsSpan();
        while (rest.IndexOf('%') is >= 0 and var start)
        {
            text.Append(rest[..start]);
            rest = rest[start..];
            // %12 is the twelfth value where there are twelve, else the first one followed by 2.
            int digits = 1 + Placeholder(rest[1..], param);
            text.Append(digits > 1 ? param[int.Parse(rest[1..digits]) - 1]!.ToString() : "%");
            rest = rest[digits..];
        }
        return text.Append(rest).ToString();
    }

    public static string FormatString(string? sTargetStr, List<string> param) => FormatString(sTargetStr, [.. param]);

    /// <summary>Turns the markup of table texts into line breaks (&amp;n) and blanks (&amp;r).</summary>
    public static string TransformString(string str) => str.Replace("&n", "\n").Replace("&r", " ");

    /// <summary>32 upper-case hexadecimal digits.</summary>
    public static string GetMd5Str(string str) => Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(str)));

    /// <summary>Removes every tab, and white space at both ends.</summary>
    public static void EraseSpaceOfString(ref string strText) => strText = strText.Replace("\t", "").Trim();

    public static bool IsNumber(string? key) => !string.IsNullOrEmpty(key) && key.All(char.IsAsciiDigit);

    public static bool IsValidTabString(string? str) => !string.IsNullOrEmpty(str) && str != "-1";

    public static string[] StringSplit(string strSource, string strSplit) => strSource.Split(strSplit);

    // How many digits name a value that is there.
    private static int Placeholder(ReadOnlySpan<char> text, object?[] param)
    {
        int longest = 0;
        for (int length = 1, number = 0; length <= text.Length && char.IsAsciiDigit(text[length - 1]); length++)
        {
            number = number * 10 + text[length - 1] - '0';
            if (number == 0 || number > param.Length) break;
            if (param[number - 1] != null) longest = length;
        }
        return longest;
    }
}
