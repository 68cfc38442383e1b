using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace ClientCore;

/// <summary>The form in which data files are shipped: DES, written as Base64. It is a file format, not protection.</summary>
public static class EncryptUtil
{
    private const int RealKeySize = 8;
    private const string EncryptKey = "apples-and-acorns!";
    private const int SwitchKey = 0x2B1D;
    private const byte Substitute = 0x5A;

    private static byte[]? _realKey;

    public static void InitKey() => GetKey();

    /// <summary>The 8 bytes that are both key and start value.</summary>
    public static byte[] GetKey()
    {
        if (_realKey != null) return _realKey;
        byte addend = NotZero(SwitchKey & 0xFF);
        return _realKey = [.. Encoding.UTF8.GetBytes(EncryptKey, 0, RealKeySize).Select(b => NotZero((byte)(b + addend)))];

        static byte NotZero(byte value) => value == 0 ? Substitute : value;
    }

    /// <summary>The plain content, or null when the text was not enciphered with this key.</summary>
    public static MemoryStream? DesDecrypt(MemoryStream buffer) => Decrypt(buffer.ToArray(), "Decrypt Failed:");

    public static MemoryStream? DesDecrypt(byte[] inputBytes) => Decrypt(inputBytes, "DesDecrypt Error:");

    public static MemoryStream? DesEncrypt(byte[] inputByteArray)
    {
        try
        {
            using var des = DES.Create();
            des.Key = GetKey();
            string text = Convert.ToBase64String(des.EncryptCbc(inputByteArray, GetKey()));
            return new MemoryStream(Encoding.ASCII.GetBytes(text));
        }
        catch (CryptographicException error)
        {
            ToolsFunctions.LogError("DesEncrypt Error:" + error.Message);
            return null;
        }
    }

    /// <summary>The plain content of a file that is enciphered or, as while the game is made, plain already.</summary>
    public static MemoryStream? Open(MemoryStream file) => IsEnciphered(file.ToArray()) ? DesDecrypt(file) : file;

    /// <summary>
    /// Whether the bytes can be an enciphered text: whole cipher blocks in Base64. A table of nothing but numbers would
    /// pass for one, if it had no tabs.
    /// </summary>
    public static bool IsEnciphered(ReadOnlySpan<byte> text) =>
        !text.Contains((byte)'\t') && Base64.IsValid(text, out int length) && length > 0 && length % RealKeySize == 0;

    private static MemoryStream? Decrypt(byte[] text, string failed)
    {
        try
        {
            using var des = DES.Create();
            des.Key = GetKey();
            byte[] cipher = Convert.FromBase64String(Encoding.UTF8.GetString(text));
            return new MemoryStream(des.DecryptCbc(cipher, GetKey()));
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            ToolsFunctions.LogError(failed + error.Message);
            return null;
        }
    }
}
