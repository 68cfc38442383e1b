using System.Security.Cryptography;
using ClientCore;
using Host;

namespace ContentBuilder.Packs;

/// <summary>
/// Fills the folder that a content server hands out: packs for those who play with the shipped data, settings and news.
/// It is named after that data, and also keeps the hashes of every state, to tell what the next pack has to change.
/// </summary>
public sealed class Offer
{
    private readonly string _source;
    private readonly string _data;
    private readonly string _server;
    private readonly string _list;

    public Offer(string source, string data, string shipped, string packs)
    {
        Files.Shipped = Path.GetFullPath(shipped);
        (_source, _data, _server) = (source, data, Path.GetFullPath(Path.Combine(packs, PatchVersion.ShippedContent)));
        // Packs for other data are of no use to anybody.
        foreach (string other in Directory.Exists(packs)
            ? Directory.GetDirectories(packs).Where(folder => Path.GetFullPath(folder) != _server)
            : [])
            Directory.Delete(other, true);
        GameConfig.Singleton.ReInit();
        // Addresses below a folder are the places of its files.
        (GameConfig.Singleton.IsNetEnable, GameConfig.Singleton.CDNServerBaseURL) = (true, _server);
        TableDB.Singleton.LoadChannelTable();
        _list = PatchUtils.GetPatchVersionDownloadURL();
    }

    /// <summary>Adds a pack with all that has changed since the last one, or takes the newest back.</summary>
    public void Renew(ECDsa key, bool withdraw)
    {
        PatchVersion list = Read();
        if (withdraw)
        {
            Console.WriteLine(list.PatchFile.Count > 0
                ? $"Pack {list.Version} is taken back."
                : "There is no pack to take back.");
            list = list.WithoutLast();
            // Whoever has not that much room does not fetch them.
            foreach (string pack in list.PatchFile.Values.Select(PatchUtils.GetPatchDownloadURLFromPatchURI).Where(File.Exists))
                list.AddPatchSize(new FileInfo(pack).Length);
        }
        else Add(list);
        Publish(key, _list, list.ToString());
        if (Text("config/HotConfig") is { Length: > 0 } settings) Publish(key, PathUtils.HotConfigDownloadURL, settings);
        Publish(key, PathUtils.UpdateInfoDownloadURL, Text("server/update.txt"));
        Publish(key, PathUtils.AfficheDownloadUrl, Text("server/news.txt"));
        string own = Path.Combine(_source, "server");
        foreach (string picture in Directory.Exists(own) ? Directory.GetFiles(own).Where(file => !file.EndsWith(".txt")) : [])
            File.Copy(picture, Path.Combine(_server, Path.GetFileName(picture)), overwrite: true);
    }

    private PatchVersion Read() =>
        File.Exists(_list) && ContentSignature.Open(_list, File.ReadAllBytes(_list)) is { } text
            && new PatchVersion(System.Text.Encoding.UTF8.GetBytes(text)) is { IsForThisGame: true } list
            ? list : new PatchVersion { Content = PatchVersion.ShippedContent };

    private void Add(PatchVersion list)
    {
        FileHashData before = Hashes(list.PatchFile.Count > 0 ? State(list.Version) : PatchVersion.HashList(Files.Shipped)),
            now = Hashes(PatchVersion.HashList(_data));
        string[] paths = PackWriter.Compare(before, now);
        if (paths.Length == 0)
        {
            Console.WriteLine("No content has changed: players have all of it.");
            return;
        }
        // A number is never used twice: whoever has it has the pack.
        long version = long.Parse(PatchVersion.CurrentVersion);
        while (File.Exists(State($"{version}"))) version++;
        string pack = PatchUtils.GetPatchDownloadURLFromPatchURI(PatchVersion.GetPatchFileName(list.Version, $"{version}"));
        PackWriter.Write(pack, _data, paths);
        Directory.CreateDirectory(Path.GetDirectoryName(State(""))!);
        now.WriteToHashFile(State($"{version}"));
        byte[] content = File.ReadAllBytes(pack);
        list.AddPatch($"{version}", Convert.ToHexString(SHA256.HashData(content)));
        list.AddPatchSize(content.Length);
        foreach (string path in paths) Console.WriteLine(path);
        Console.WriteLine(
            $"Pack {version} has {Math.Ceiling(content.Length / 1e3)} kB; changed files: {paths.Length}. Players find it in {_server}.");
    }

    private string State(string version) => Path.Combine(_server, "states", $"{version}.hash");

    private static FileHashData Hashes(string file)
    {
        var list = new FileHashData();
        list.ReadFromHashFile(file);
        return list;
    }

    private string Text(string file)
    {
        string path = Path.Combine(_source, file);
        return File.Exists(path) ? File.ReadAllText(path) : "";
    }

    private static void Publish(ECDsa key, string place, string text) =>
        FileUtils.WriteAllBytes(place, ContentSignature.Sign(key, place, text));
}
