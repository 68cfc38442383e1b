/*
 * Sets up an installed game in a folder of its own and a server folder from which its next start
 * may fetch content. Offer builds and signs a pack, Change alters what goes into it, and Reissue
 * and Spoil tamper with it afterwards. Start then launches the game and steps until its button is
 * active. Served files come from Serve through Web.Answer. That hook, the server address and the
 * template folder are static, so Dispose puts them back for the tests that follow.
 */
using System.Security.Cryptography;
using System.Text;
using ContentBuilder.Packs;
using GameTests;

namespace NeighboursTests;

/// <summary>A game that is installed, whose next start may find new content on a server.</summary>
public abstract class PackStage : GameTest
{
    protected const int NewSteps = 77;

    /// <summary>
    /// Made anew for each stage. Its public half goes into the installed Channel file and its
    /// private half signs the packs, so the game accepts what this stage offers.
    /// </summary>
    private readonly ECDsa _key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
    /// <summary>
    /// The content of the next pack. It holds a full hash list but only those files that differ
    /// from the built ones.
    /// </summary>
    private readonly string _next;

    protected PackStage()
    {
        // Read before anything is offered, so it is the number that later starts are compared
        // with.
        Steps = StepsNow;
        (Installed, _next, Server) = (Path.Combine(Folder, "installed"), Path.Combine(Folder, "next"),
            Path.Combine(Folder, "packs", FileHashData.NameOf(PatchVersion.HashList(Built))));
        Directory.CreateDirectory(_next);
        // The shipped data with a key of its own.
        Directory.CreateDirectory(Path.Combine(Installed, "Config"));
        // Everything but Config is linked to save copying. Config is copied because Channel is
        // overwritten below, and writing through a link would change the built data itself.
        foreach (string entry in Directory.GetFileSystemEntries(Built).Where(entry => Path.GetFileName(entry) != "Config"))
            File.CreateSymbolicLink(Path.Combine(Installed, Path.GetFileName(entry)), entry);
        foreach (string file in Directory.GetFiles(Path.Combine(Built, "Config")))
            File.Copy(file, Path.Combine(Installed, "Config", Path.GetFileName(file)));
        File.WriteAllText(Path.Combine(Installed, "Config", "Channel"),
            $"ChannelID=1\nContentKey={Convert.ToBase64String(_key.ExportSubjectPublicKeyInfo())}\n");

        LayoutReader.Learn(typeof(ClientApp).Assembly);
        PathUtils.NeighboursURL = "http://content/";
        Web.Answer = Serve;
    }

    /// <summary>The folder of the game's data, and that of the server.</summary>
    protected string Installed { get; }
    protected string Server { get; }

    /// <summary>
    /// Null as long as the window is not open.
    /// </summary>
    protected static BeginGame? Begin => UIManager.Singleton.GetWindow<BeginGame>("BeginGame");
    /// <summary>
    /// Reads level 5 from the content in use: Steps before an update, NewSteps once the pack is in.
    /// </summary>
    protected static int StepsNow => EditorFileManager.getLevelByName("5")!.step;
    protected static string Said => string.Join(' ', PMessagePop.Singleton!.Messages.Select(message => message.m_sText));

    /// <summary>The steps of level 5 as it is built.</summary>
    protected int Steps { get; }

    /// <summary>Changes what the server sends.</summary>
    protected Func<string, byte[], byte[]> Spoil { get; set; } = static (_, bytes) => bytes;

    public override void Dispose()
    {
        Web.Answer = null;
        PathUtils.NeighboursURL = null;
        Template.Folder = Path.Combine(Built, "templates");
        RBundleManager.ReadAnew();
        _key.Dispose();
        base.Dispose();
    }

    private byte[]? Serve(string address)
    {
        // Only the path of the address counts; it is looked up below the server folder. A missing
        // file gives null, and what is found passes through Spoil first.
        string file = Path.Combine(Server, new Uri(address).AbsolutePath.TrimStart('/'));
        return File.Exists(file) ? Spoil(address, File.ReadAllBytes(file)) : null;
    }

    /// <summary>Starts the game anew, up to its button.</summary>
    protected void Start()
    {
        Launch();
        GoOn();
    }

    /// <summary>Waits for the button of the start.</summary>
    protected static void GoOn()
    {
        // A missing window counts as not ready. After 300 steps the test fails instead of waiting
        // for ever.
        for (int i = 0; Begin is not { guestButton.Active: true }; i++)
        {
            Assert.True(i < 300, "The start has stopped");
            World.Step();
        }
    }

    /// <summary>
    /// The server text is only tested for null, which starts the game without an address.
    /// </summary>
    protected void Launch(string? server = "same")
    {
        string? address = PathUtils.NeighboursURL;
        if (server is null) PathUtils.NeighboursURL = null;
        // Clears the state of the previous run first and points the game at the installed folder
        // before Installation.Begin, which has to find the paths in place.
        World.Reset();
        Singletons.Reset();
        RBundleManager.ReadAnew();
        Clock.Date = new DateTime(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc);
        Files.Shipped = Installed;
        Template.Folder = Path.Combine(Installed, "templates");
        Installation.Begin();
        World.Begin("Scenes/Always");
        World.LoadScene("LoginScene");
        World.Step();
        // The address was taken away for the launch alone, so later steps have it again.
        PathUtils.NeighboursURL = address;
    }

    /// <summary>Makes a pack with a harder level and a picture that nobody has seen.</summary>
    protected void Offer(bool withdraw = false)
    {
        // The content is built once. A second call keeps it, together with any Change made since,
        // and only renews the offer.
        if (!File.Exists(PatchVersion.HashList(_next)))
        {
            File.Copy(PatchVersion.HashList(Built), PatchVersion.HashList(_next));
            string level = FileUtils.ReadAllText(Path.Combine(Built, "Levels", "5.txt"), true);
            // Without this check a changed notation in the level file would make Replace do
            // nothing, and the pack would carry the old level.
            Assert.Contains($"\"step\":{Steps}", level);
            Change("Levels/5.txt", Encoding.UTF8.GetBytes(level.Replace($"\"step\":{Steps}", $"\"step\":{NewSteps}")));
            var page = new AtlasPage("fresh-1.page", 64, 64);
            Change(page.File, page.Pack(new byte[page.Length]));
            // The index lists all the built pictures and the new one, because it replaces the old
            // index as a whole.
            Change("pictures.index",
                Pictures.Index([.. Pictures.Open(Built).All, new PictureFrame("Prefabs/Textures/fresh", page, 0, 0, 64, 64)]));
        }
        Singletons.Reset();
        new Offer("", _next, Installed, Path.GetDirectoryName(Server)!).Renew(_key, withdraw);
    }

    /// <summary>
    /// Needs the hash list that Offer has put in place, and takes effect with the next Offer. Empty
    /// content drops the path from the list and writes no file.
    /// </summary>
    protected void Change(string path, byte[] content)
    {
        var list = new FileHashData();
        list.ReadFromHashFile(PatchVersion.HashList(_next));
        // The old entry goes first, so that the path is listed with its new hash only, or not at
        // all.
        list.RemoveFileHashPair(path);
        if (content.Length > 0)
        {
            Files.Replace(Path.Combine(_next, path), content);
            list.AddFileHashPair(path, FileUtils.GenMd5Str(Path.Combine(_next, path)));
        }
        list.WriteToHashFile(PatchVersion.HashList(_next));
    }

    /// <summary>Signs a text that is to lie at an address, as whoever has the key could.</summary>
    protected void Sign(string place, string text) => Files.Replace(place, ContentSignature.Sign(_key, place, text));

    /// <summary>Puts a changed pack in the place of the one that is offered.</summary>
    protected void Reissue(Func<byte[], byte[]> change, long size = 0)
    {
        string place = PatchUtils.GetPatchVersionDownloadURL();
        var list = new PatchVersion(Encoding.UTF8.GetBytes(ContentSignature.Open(place, File.ReadAllBytes(place))!));
        // Single demands that exactly one pack is on offer.
        string pack = PatchUtils.GetPatchDownloadURLFromPatchURI(list.PatchFile.Values.Single());
        byte[] changed = change(File.ReadAllBytes(pack));
        File.WriteAllBytes(pack, changed);
        // The new list keeps version and content but carries the SHA-256 of the changed pack, and
        // is signed again. Hash and signature therefore fit, and a game that refuses the pack must
        // have another reason. The size is the caller's, 0 unless given.
        var other = new PatchVersion { Content = list.Content };
        other.AddPatch(list.Version, Convert.ToHexString(SHA256.HashData(changed)));
        other.AddPatchSize(size);
        Sign(place, other.ToString());
    }
}
