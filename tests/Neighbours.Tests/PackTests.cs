/*
 * Takes an installed game through updates and back: a test puts a pack on the server with Offer,
 * runs the game with Start, and then looks at levels, pictures and what the player is told. Change
 * alters content for the next Offer, and Spoil stands between server and game and can alter,
 * withhold or refuse what is fetched. Tests that must stop midway use Launch and count World.Step
 * themselves. Level 5 and the picture "fresh" show which content is in force: Steps and no picture
 * for the shipped game, NewSteps and the picture once a pack is in.
 */
using System.Text;
using Version = ClientCore.Version;

namespace NeighboursTests;

/// <summary>
/// A game that is installed gets new content with its next start, and loses it again, whatever happens on the way.
/// </summary>
public sealed class PackTests : PackStage
{
    [Fact]
    public void A_changed_level_and_a_new_picture_come_with_the_next_start_and_go_again()
    {
        Start();
        Assert.Equal((Steps, null), (StepsNow, Pictures.Named("fresh")));

        Offer();
        Start();
        Assert.Equal(NewSteps, StepsNow);
        int[] sizes = [];
        // The callback adds one width with each call, so the list also shows the order: three
        // sizes of the page, each half as wide as the one before.
        Pictures.Named("fresh")!.Page.Read((_, width, _, _) => sizes = [.. sizes, width]);
        Assert.Equal([64, 32, 16], sizes);
        Assert.NotNull(Pictures.Named("logo"));

        // Once it is there, it needs no server, and is not fetched again.
        Spoil = (address, bytes) => address.EndsWith(".patch") ? throw new InvalidOperationException("it was there") : bytes;
        // Had this start asked for the pack again, Spoil would have thrown and Said would not be
        // empty below. The start after it has no server address at all.
        Start();
        PathUtils.NeighboursURL = null;
        Start();
        Assert.Equal((NewSteps, ""), (StepsNow, Said));

        PathUtils.NeighboursURL = "http://content/";
        Offer(withdraw: true);
        Start();
        Assert.Equal((Steps, null, ""), (StepsNow, Pictures.Named("fresh"), Said));
    }

    [Fact]
    public void A_second_pack_builds_on_the_first_and_can_be_taken_back_alone()
    {
        Offer();
        Start();
        // Empty content stands for a file that is taken away: after the next start level 6 can't
        // be found.
        Change("Levels/6.txt", []);
        // A level has whatever name its maker has given it.
        Change("Levels/Möwe 测试 (2).txt", File.ReadAllBytes(Path.Combine(Built, "Levels", "5.txt")));
        Offer();
        Start();
        Assert.Null(EditorFileManager.getLevelByName("6"));
        Assert.NotNull(EditorFileManager.getLevelByName("Möwe 测试 (2)"));
        // Only the second pack is withdrawn. Level 6 comes back, while level 5 keeps the steps the
        // first pack gave it.
        Offer(withdraw: true);
        Start();
        Assert.NotNull(EditorFileManager.getLevelByName("6"));
        Assert.Equal(NewSteps, StepsNow);
        // The list is read afresh from its file, so this checks what the start has left on the
        // disk.
        Assert.True(new PatchVersion(PathUtils.PatchVersionFile).SizeInKB > 0, "The list no longer says how much room it needs");
    }

    [Fact]
    public void A_file_whose_name_gets_a_capital_letter_stays()
    {
        Offer();
        // The two names differ only in case. On a disk that ignores case they are one file, so a
        // removal carried out after the new file is in place would delete what has just arrived.
        Change("Levels/level_temp.txt", []);
        Change("Levels/Level_temp.txt", File.ReadAllBytes(Path.Combine(Built, "Levels", "5.txt")));
        Offer();
        Start();
        Assert.NotNull(EditorFileManager.getLevelByName("Level_temp"));
    }

    [Fact]
    public void A_window_whose_layout_a_maker_has_moved_to_another_folder_still_opens()
    {
        const string folder = "Prefabs/UI/Setting", old = $"templates/{folder}/About.xml";
        Offer();
        Change("templates/Prefabs/UI/Options/About.xml", File.ReadAllBytes(Path.Combine(Built, old)));
        Change(old, []);
        // Avatar goes without a new place, as a counterpart to About, which has moved. Both
        // buttons are looked up below by the old folder.
        Change($"templates/{folder}/Avatar.xml", []);
        Offer();
        Start();
        Assert.NotNull(UIManager.Singleton.Open<SettingAbout>(UIWindowType.UI_ABOUT));
        // What is moved keeps its button on the map, what is taken away does not.
        Assert.Equal((true, false), (new HubButton("About", folder).IsShown, new HubButton("Avatar", folder).IsShown));
    }

    [Fact]
    public void What_a_maker_changes_back_is_changed_back_for_players()
    {
        Offer();
        Start();
        // Nothing is withdrawn here. The second pack carries the shipped level 5 and has to win
        // over the first pack's, so the steps are the old ones again.
        Change("Levels/5.txt", File.ReadAllBytes(Path.Combine(Built, "Levels", "5.txt")));
        Offer();
        Start();
        Assert.Equal((Steps, ""), (StepsNow, Said));
    }

    /// <summary>
    /// Each fault must leave the shipped game whole and playable. All but the wrong version happen
    /// on the way, so the server still has a good pack for the next start.
    /// </summary>
    [Theory]
    [InlineData("cut")]
    [InlineData("changed")]
    [InlineData("mixed up")]
    [InlineData("for another version")]
    [InlineData("silent")]
    public void What_does_not_arrive_whole_changes_nothing_and_is_said(string fault)
    {
        Offer();
        // Latin-1 turns each byte into one character and back, so the rest of the pack survives
        // the replacement; UTF-8 would spoil bytes that aren't valid text. This fault sits in the
        // offered pack itself, which is why Spoil lets it pass below.
        if (fault == "for another version")
            Reissue(pack => Encoding.Latin1.GetBytes(Encoding.Latin1.GetString(pack).Replace(Version.GetAppVersion(), "1.0.14")));
        // "cut" keeps the first half, 500 of 1000 bytes. "changed" keeps the length and raises
        // only the ninth byte from the end, so a check of the size alone would miss it. "mixed up"
        // is a whole file, but another one.
        Spoil = (address, bytes) => !address.EndsWith(".patch") ? bytes : fault switch
        {
            "cut" => bytes[..(bytes.Length / 2)],
            "changed" => [.. bytes[..^9], (byte)(bytes[^9] + 1), .. bytes[^8..]],
            "mixed up" => File.ReadAllBytes(Path.Combine(Built, "pictures.index")),
            "silent" => null!,
            _ => bytes,
        };
        Start();
        Assert.Equal((Steps, null), (StepsNow, Pictures.Named("fresh")));
        Assert.Contains("You can play all the same", Said);

        Spoil = static (_, bytes) => bytes;
        // This pack is as wrong on the server as it was on arrival, so a second start could not
        // bring the new steps.
        if (fault == "for another version") return;
        Start();
        Assert.Equal((NewSteps, ""), (StepsNow, Said));
    }

    [Fact]
    public void A_list_or_settings_that_nobody_has_signed_are_not_taken()
    {
        Offer();
        Sign(PathUtils.HotConfigDownloadURL, "SevenDaySignVersion=2\n");
        Start();
        Assert.Equal((NewSteps, 2), (StepsNow, GameConfig.Singleton.SevenDaySignVersion));
        // Without this the second start would find the pack of the first in place and prove
        // nothing.
        Installation.Clear();
        // The pack passes untouched; only the texts are changed after they were signed. Version 2
        // becomes 9, and a size of 250 would become 1250.
        Spoil = (address, bytes) => address.EndsWith(".patch")
            ? bytes
            : Encoding.UTF8.GetBytes(Encoding.UTF8.GetString(bytes)
                .Replace("SignVersion=2", "SignVersion=9").Replace("Size=", "Size=1"));
        Start();
        // The 1 is neither the signed 2 nor the altered 9: the altered settings are dropped as a
        // whole.
        Assert.Equal((Steps, 1), (StepsNow, GameConfig.Singleton.SevenDaySignVersion));
    }

    [Fact]
    public void A_game_that_ends_in_the_midst_of_it_is_old_or_new_but_never_both()
    {
        Offer();
        var seen = new HashSet<int>();
        for (int updates = 0; updates < 12; updates++)
        {
            Installation.Clear();
            Launch();
            for (int i = 0; i < updates; i++) World.Step();
            // The second launch has no server, so it can only finish or drop what the first has
            // left on the disk after 0 to 11 steps.
            Launch(server: null);
            Assert.Equal(StepsNow == NewSteps, Pictures.Named("fresh") is not null);
            seen.Add(StepsNow);
        }
        // Both outcomes must have come up, or the loop has not reached across the moment of
        // change. If an update comes to need more steps, the 12 has to grow.
        Assert.Equal(2, seen.Count);
    }

    [Fact]
    public void Files_that_were_on_their_way_to_their_places_arrive_with_the_next_start()
    {
        const int count = 10;
        string packed = Path.Combine(Folder, "packed");
        // Each round blocks another of the ten places, so the installation breaks off at the first
        // file, at the last and at every one between.
        for (int broken = 0; broken < count; broken++)
        {
            Installation.Clear();
            string Place(int i) => PathUtils.GetArchivePathFromProjectPath($"Assets/StreamingAssets/Levels/{i}.txt");
            // No file can take the place of a folder.
            Directory.CreateDirectory(Place(broken));
            HashSet<string> keys = [];
            for (int i = 0; i < count; i++)
            {
                File.WriteAllText(packed, $"level {i}");
                // The hash is that of the unpacked text and has to be taken now, because the next
                // line packs the file onto itself.
                string hash = FileUtils.GenMd5Str(packed), path = $"Assets/StreamingAssets/Levels/{i}.txt";
                SevenZipCompressor.CompressFileLZMA(packed, packed, SevenZipCompressor.m_BundleAdditionalField);
                Installation.Gather(new(PathUtils.GetPatchBundleKeyFromProjectPath(path), hash, File.ReadAllBytes(packed), path));
                keys.Add(PathUtils.GetPatchBundleKeyFromProjectPath(path));
            }
            var list = new PatchVersion { Content = PatchVersion.ShippedContent };
            list.AddPatch("1");
            Assert.ThrowsAny<Exception>(() => Installation.Complete(list, keys));
            Directory.Delete(Place(broken), true);
            // Nothing is gathered anew. Begin has to carry on from what the failed Complete left
            // behind, and put all ten files in place unpacked.
            Installation.Begin();
            Assert.All(Enumerable.Range(0, count), i => Assert.Equal($"level {i}", File.ReadAllText(Place(i))));
            Assert.Equal("1", Version.GetPatchNum());
        }
    }

    [Fact]
    public void A_second_copy_of_the_game_leaves_the_update_of_the_first_alone_until_that_has_ended()
    {
        Offer();
        // The claim on the record must be given up first, so that another store can take it and
        // play the part of the copy that is already running.
        Store.Player.Release();
        var first = new Store(Path.Combine(Files.Persistent, "player.json"));
        Assert.True(first.Claim());
        // Once a start holds the record it clears both of these away, as the end of the test
        // shows. Until then they may belong to the other copy's update.
        string gathered = PathUtils.CombinePath(PathUtils.ArchivePath, "install", "files"),
            pack = PathUtils.CombinePath(PathUtils.ArchivePath, "0-1.patch");
        Files.Replace(gathered, "fruit"u8);
        Files.Replace(pack, "fruit"u8);
        Launch();
        for (int i = 0; i < 60; i++) World.Step();
        Assert.True(File.Exists(gathered) && File.Exists(pack));

        // Saved after the second copy was launched, so that copy must read the record once it has
        // the claim, not before; otherwise the music would still be on.
        first.Set(GameRecord.kSystemSettingKey, """{"bMusicToggle":false}""");
        first.Save();
        first.Release();
        WMessageBox.Singleton!.OnConfirm();
        GoOn();
        Assert.False(GameRecord.System.IsMusicOn());
        Assert.Equal(NewSteps, StepsNow);
        Assert.False(File.Exists(gathered) || File.Exists(pack));
    }

    [Fact]
    public void What_a_kill_has_left_goes_with_the_next_start_and_what_others_keep_there_stays()
    {
        string unpacked = Guid.NewGuid().ToString();
        string[] left = ["archive/0-1.patch.new", "player.json.new", "player.json.backup-20260301.new", "device.new",
            $"cache/{unpacked}"];
        // These are near misses: a ".new" that isn't one of the game's names, and the same
        // identifier without its dashes.
        string[] foreign = ["letter.new", "cache/shopping list", "cache/" + unpacked.Replace("-", "")];
        string At(string file) => Path.Combine(Files.Persistent, file);
        foreach (string file in left.Concat(foreign))
        {
            Files.Replace(At(file), "fruit"u8);
            // All files get the same age, so only their names can tell them apart.
            File.SetLastWriteTimeUtc(At(file), DateTime.UtcNow.AddDays(-1));
        }
        Launch();
        // The survivors are listed with the leftovers first, so one leftover too many or one
        // foreign file too few breaks the equality.
        Assert.Equal(foreign, left.Concat(foreign).Where(file => File.Exists(At(file))));
    }

    /// <summary>A pack, its files and the one that is being unpacked lie there at the same time.</summary>
    [Fact]
    public void Without_room_to_install_it_nothing_is_fetched()
    {
        Offer();
        // With room for 100, the pack claims 40: two copies would fit with 80, but the three that
        // lie there at once need 120.
        Reissue(static pack => pack, size: (long)(Files.RoomIn(Folder) / 2.5));
        Spoil = (address, bytes) => address.EndsWith(".patch") ? throw new InvalidOperationException("it was fetched") : bytes;
        Start();
        Assert.Contains("too full", Said);
        Assert.Equal(Steps, StepsNow);
    }

    [Fact]
    public void The_start_window_is_new_in_the_run_that_brings_its_new_words()
    {
        Offer();
        string place = "templates/Prefabs/UI/BeginGame.xml";
        Change(place, Encoding.UTF8.GetBytes(File.ReadAllText(Path.Combine(Built, place)).Replace("\"Play\"", "\"Come in\"")));
        Offer();
        // A single start both fetches the pack and shows the window, so the button must come from
        // the layout that this very run has brought.
        Start();
        Assert.Equal("Come in", Begin!.guestButton.GetAll<Label>().Single().Text);
        Offer(withdraw: true);
        Start();
        Assert.Equal("Play", Begin!.guestButton.GetAll<Label>().Single().Text);
    }

    [Theory]
    [InlineData("manual")]
    [InlineData("1.0.15/assets/streamingassets/levels/5.txt")]
    public void A_disk_that_refuses_a_file_leaves_a_whole_game_and_a_start_that_goes_on(string place)
    {
        Offer();
        Singletons.Reset();
        // The folder appears only when the pack is asked for, and the pack itself arrives whole.
        // What fails is the writing, after the start has begun well.
        Spoil = (address, bytes) =>
        {
            // No file can take the place of a folder.
            if (address.EndsWith(".patch")) Directory.CreateDirectory(PathUtils.CombinePath(PathUtils.ArchivePath, place));
            return bytes;
        };
        Start();
        Assert.Equal((Steps, null), (StepsNow, Pictures.Named("fresh")));
        Assert.Contains("You can play all the same", Said);
    }

    [Fact]
    public void Other_content_that_comes_with_the_same_version_goes_before_old_packs()
    {
        Offer();
        Start();
        Assert.Equal(NewSteps, StepsNow);
        File.Delete(Path.Combine(Installed, "files.hash"));
        // The installed game now lists other content under an unchanged version. The server still
        // offers the pack, yet the shipped level counts: a pack belongs to the content it was made
        // for, not just to a version number.
        File.WriteAllText(Path.Combine(Installed, "files.hash"), "0\tnothing\n");
        Start();
        Assert.Equal((Steps, ""), (StepsNow, Said));
    }

    /// <summary>
    /// The last value is null where no window comes, false where it can be closed, and true where
    /// it holds the start. "2.0", with only two parts, announces nothing even when forced, and
    /// "0.0.404" shows the title for a closed game instead of the one for an update.
    /// </summary>
    [Theory]
    [InlineData("1.0.15", false, "http://shop/", null)]
    [InlineData("1.0.14", false, "http://shop/", null)]
    [InlineData("1.1.0", false, "http://shop/", false)]
    [InlineData("1.1.0", true, "http://shop/", true)]
    [InlineData("1.1.0", false, "", false)]
    [InlineData("0.0.404", true, "http://shop/", true)]
    [InlineData("0.0.404", false, "http://shop/", false)]
    [InlineData("2.0", true, "http://shop/", null)]
    public void A_newer_program_is_announced_and_only_a_forced_one_holds_the_start(string version, bool isForced, string shop,
        bool? holds)
    {
        Offer();
        Sign(PatchUtils.GetPatchVersionDownloadURL(), $"AppVersion={version}\n");
        Sign(PathUtils.HotConfigDownloadURL, $"bFoceUpdate={isForced}\nUpdateApkURL={shop}\n");
        Launch();
        for (int i = 0; i < 60; i++) World.Step();
        var window = UIManager.Singleton.GetWindow<UIUpdateWindow>("UIUpdateWindow");
        Assert.Equal(holds is not null, window is not null);
        Assert.Equal(holds != true, Begin!.guestButton.Active);
        // Even a forced window has to leave the pointer working, or nobody could press its
        // buttons.
        Assert.True(Pointer.On);
        if (window is null) return;
        Assert.Equal(!isForced, window.btnCancel.Active);
        Assert.NotEqual("", window.content.Text);
        if (isForced) Assert.DoesNotContain("You can play", window.content.Text);
        bool isClosed = version == "0.0.404";
        Assert.Equal((isClosed, !isClosed), (window.closedTitle.Active, window.updateTitle.Active));
        // With no shop address there is nowhere to go, and a closed game has no update, so the
        // button is hidden in both cases.
        Assert.Equal(!isClosed && shop != "", window.btnUpdate.Active);
    }

    [Fact]
    public void News_come_with_their_pictures()
    {
        Offer();
        // The bytes need not be a picture, because the test only asks whether a file has arrived
        // under the news picture's name.
        File.Copy(Path.Combine(Built, "pictures.index"), Path.Combine(Server, "poster.png"));
        Sign(PathUtils.AfficheDownloadUrl, "Good morning! <quad name=/poster.png width=10 height=10 />");
        Start();
        Assert.StartsWith("Good morning! <quad name=http://content/poster.png ", News.Text);
        Assert.True(File.Exists(PathUtils.GetNewsPicture("http://content/poster.png")));
        // A new picture is told by its name alone.
        Assert.NotEqual(PathUtils.GetNewsPicture("http://content/春.png"), PathUtils.GetNewsPicture("http://content/夏.png"));
    }
}
