using System.Security.Cryptography;
using System.Text;

namespace ClientCore;

/// <summary>
/// Every text of the content server ends with a signature, in a line that its readers take for a comment. It holds for one
/// address only, so that no text can stand in for another.
/// </summary>
public static class ContentSignature
{
    private const string Mark = "\n#signature=";

    /// <summary>Adds the signature to the text that will lie at an address.</summary>
    public static byte[] Sign(ECDsa key, string address, string text)
    {
        string signature = Convert.ToBase64String(key.SignData(Signed(address, text), HashAlgorithmName.SHA256));
        return Encoding.UTF8.GetBytes($"{text}{Mark}{signature}\n");
    }

    /// <summary>The text without its signature; none when it is not genuine.</summary>
    public static string? Open(string address, byte[] signed)
    {
        try
        {
            string text = Encoding.UTF8.GetString(signed);
            int end = text.LastIndexOf(Mark, StringComparison.Ordinal);
            if (end < 0) return null;
            using var key = ECDsa.Create();
            key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(GameConfig.Singleton.ContentKey), out _);
            byte[] signature = Convert.FromBase64String(text[(end + Mark.Length)..]);
            return key.VerifyData(Signed(address, text[..end]), signature, HashAlgorithmName.SHA256) ? text[..end] : null;
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            return null;
        }
    }

    // The server itself may have any address.
    private static byte[] Signed(string address, string text)
    {
        int server = PathUtils.CombinePath(PathUtils.ContentServer).Length;
        return Encoding.UTF8.GetBytes($"{address[Math.Min(address.Length, server)..]}\n{text}");
    }
}
