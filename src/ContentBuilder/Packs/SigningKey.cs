using System.Security.Cryptography;
using ClientCore;
using Host;

namespace ContentBuilder.Packs;

/// <summary>
/// The key that signs what the content server offers. It is made once and stays with whoever makes
/// packs, outside the repository.
/// </summary>
public static class SigningKey
{
    private static string Place =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData, Environment.SpecialFolderOption.Create),
            "pipgrove", "content.key");

    /// <summary>The key, as long as the game knows its public half; else tells what to do.</summary>
    public static ECDsa? Find()
    {
        var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        if (File.Exists(Place)) key.ImportFromPem(File.ReadAllText(Place));
        else Keep(key.ExportPkcs8PrivateKeyPem());
        string known = Convert.ToBase64String(key.ExportSubjectPublicKeyInfo());
        if (known == GameConfig.Singleton.ContentKey) return key;
        Console.Error.WriteLine($"The game that players have does not know the key in {Place}. Put this line in place of the one in "
            + $"content/config/Game.conf, delete {Files.Shipped}, and give players the game anew. It already has all that is "
            + $"changed today: only what changes later needs a pack.\nContentKey={known}");
        return null;
    }

    private static void Keep(string pem)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Place)!);
        using var file = new StreamWriter(new FileStream(Place, new FileStreamOptions
        {
            Mode = FileMode.CreateNew,
            Access = FileAccess.Write,
            UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite,
        }));
        file.Write(pem);
    }
}
