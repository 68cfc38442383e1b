/*
 * Checks how GameRecord writes the player's data and gets it back after kills, failed writes and
 * damaged texts. Changes are queued by the Save methods, EndFrame or ForceSave writes them, and
 * Restart drops the singletons and loads only what was written. Damage is made by putting broken
 * texts into PlayerPrefsSystem under the record's own keys. The store keeps an older copy beside
 * the current one, so the number of saves before a restart decides which copies are spoilt.
 * GameRecord.Singleton.Found then tells what the load came upon.
 */
namespace GameTests;

public class GameRecordTests : RecordTest
{
    [Fact]
    public void A_new_player_has_defaults_and_still_has_them_after_a_kill()
    {
        // The first round sees a fresh record and the second reads what the first wrote. The
        // stamina of 30 comes from m_InitStamina in the table.
        for (int start = 0; start < 2; start++)
        {
            Assert.Equal((1, 30, 0), (User.recordLevel, User.stamina, User.diamond));
            Assert.True(GameRecord.Account.isNewAccount);
            EndFrame();
            Restart();
        }
    }

    [Fact]
    public void A_kill_loses_only_the_frame_that_is_not_yet_written()
    {
        for (int diamonds = 1; diamonds <= 5; diamonds++)
        {
            User.diamond = diamonds;
            GameRecord.Items.addItem(6, 1);
            GameRecord.Singleton.SaveUser(true);
            GameRecord.Singleton.SaveItem();
            EndFrame();
            // Queued but never written, because Restart comes before the next EndFrame. The
            // diamonds and the items of the frame before must come back together: after round 3
            // both are 3.
            User.diamond = 99;
            GameRecord.Singleton.SaveUser(true);
            Restart();
            Assert.Equal((diamonds, diamonds), (User.diamond, GameRecord.Items.getItemCount(6)));
        }
    }

    [Fact]
    public void A_change_that_nobody_queued_is_found_within_a_second()
    {
        // Writes whatever is pending first, so that signID is the only difference left to find.
        EndFrame();
        User.signID = 7;
        // No save is called for signID. The record has to notice the change by itself within these
        // 62 steps, and it reports the forgotten save as a fault that names the field.
        for (int frame = 0; frame < 62; frame++) World.Step();
        EndFrame();
        Assert.Contains("\"signID\":7", Stored(GameRecord.kUserSettingKey));
        Assert.Contains("signID", Assert.Single(Faults.Found));
        Faults.Found.Clear();
    }

    [Fact]
    public void Only_play_scenes_queue_the_user_record()
    {
        foreach (string scene in (string[])["LoginScene", "LevelEditor"])
        {
            // RecordTest starts in MainScene, where saving does queue, so the scene has to change
            // before SaveUser is called.
            Enter(scene);
            GameRecord.Singleton.SaveUser(true);
            EndFrame();
            Assert.Equal("", Stored(GameRecord.kUserSettingKey));
        }
    }

    [Fact]
    public void The_time_of_saving_tells_when_the_record_was_last_written()
    {
        GameRecord.Singleton.SaveItem();
        EndFrame();
        int first = GameRecord.LastSaveTime.GetLastSaveTime();
        Pass(TimeSpan.FromSeconds(90));
        // With false, the call leads to no write, so the time must stay at the first save although
        // 90 seconds have passed.
        GameRecord.Singleton.SaveUser(false);
        EndFrame();
        Assert.Equal(first, GameRecord.LastSaveTime.GetLastSaveTime());

        GameRecord.Singleton.SaveLevel();
        // A real write moves the time by exactly those 90 seconds, both in memory and in the text
        // stored under kSaveTimeKey.
        GameRecord.Singleton.ForceSave();
        Assert.Equal(first + 90, GameRecord.LastSaveTime.GetLastSaveTime());
        Assert.Equal((first + 90).ToString(), Stored(GameRecord.kSaveTimeKey));
    }

    [Theory]
    [InlineData(GameRecord.kUserSettingKey, "{\"level\":12,")]
    [InlineData(GameRecord.kUserSettingKey, "{\"level\":\"twelve\"}")]
    [InlineData(GameRecord.kItemSettingKey, "{\"key\":{\"id\":6,\"getTime\":-1},\"value\":3}|{\"key\":7}|")]
    [InlineData(GameRecord.kLevelSettingKey, "~{\"level\":7")]
    [InlineData(GameRecord.kWeekSettingKey, "[]")]
    [InlineData(GameRecord.kSystemSettingKey, "?")]
    public void An_unreadable_text_is_kept_aside_and_the_rest_loads(string key, string broken)
    {
        // A healthy neighbour: tasks are in none of the rows, so they must load whichever text is
        // broken.
        GameRecord.Tasks.importTaskInfo(8, 7, 1, false, true);
        EndFrame();
        PlayerPrefsSystem.Singleton.SetString(key, broken, true);
        Restart();
        // Writes a fresh text over the broken one. The second restart then shows that the new text
        // is readable, as nothing is put aside under "unreadable2".
        GameRecord.Singleton.ForceSave();
        Restart();

        Assert.Equal(1, GameRecord.Tasks.getTaskProcess(8, 7));
        Assert.Equal(broken, Stored(key + ".unreadable"));
        Assert.NotEqual(broken, Stored(key));
        Assert.Equal("", Stored(key + ".unreadable2"));
    }

    [Fact]
    public void A_damaged_entry_costs_only_itself()
    {
        // Entries are separated by "|", and "~" opens the closing part with the help count. The
        // second entry is cut off, so level 2 has no stars and the total is 3 + 0 + 2 = 5.
        string text = "{\"level\":1,\"star\":3,\"score\":9,\"isUnlocked\":0,\"failedCount\":0}|{\"lev|" +
            "{\"level\":3,\"star\":2,\"score\":9,\"isUnlocked\":0,\"failedCount\":0}|~{\"level\":7,\"helpCount\":2}";
        PlayerPrefsSystem.Singleton.SetString(GameRecord.kLevelSettingKey, text, true);
        Restart();

        LevelSetting levels = GameRecord.Levels;
        Assert.Equal([3, 0, 2], Enumerable.Range(1, 3).Select(levels.getStar));
        Assert.Equal((5, 2), (levels.m_TotalStarCount, levels.getHelpCount(7)));
    }

    [Fact]
    public void What_could_not_be_written_is_written_later()
    {
        string folder = Files.Persistent;
        // A plain file now stands at the folder's path, so both of the saves that follow fail.
        File.WriteAllText(folder, "in the way");
        User.diamond = 5;
        GameRecord.Singleton.SaveUser(true);
        EndFrame();
        GameRecord.Singleton.ForceSave();
        File.Delete(folder);

        // Nothing is queued anew before this call. It can write the 5 only if the failed attempts
        // left the change pending.
        GameRecord.Singleton.ForceSave();
        Restart();
        Assert.Equal(5, User.diamond);
    }

    [Fact]
    public void A_damaged_user_record_comes_from_the_copy_before_or_at_least_from_the_levels()
    {
        for (int level = 1; level <= 6; level++) GameRecord.Levels.updateLevelData(level, 2, 100, 0, 0);
        User.diamond = 7;
        GameRecord.Singleton.ForceSave();
        // Spoils the current user text and restarts. The level must be 7 each time, whether it
        // comes from the older copy or is worked out from the six finished levels.
        void Damage()
        {
            PlayerPrefsSystem.Singleton.SetString(GameRecord.kUserSettingKey, "{\"level\":7,", true);
            Restart();
            Assert.NotEqual(Store.Condition.Good, GameRecord.Singleton.Found);
            Assert.Equal(7, User.recordLevel);
        }
        Damage();
        Assert.Equal(7, User.diamond);
        // A second damaged write before the next one pushes the good text out of the older copy
        // too. The level can still be rebuilt from the levels, but the diamonds are gone.
        PlayerPrefsSystem.Singleton.SetString(GameRecord.kUserSettingKey, "{", true);
        Damage();
        Assert.Equal(0, User.diamond);
    }

    [Theory]
    [InlineData(false, 3500)]
    [InlineData(true, 0)]       // in both copies: all but the amount is there
    public void An_amount_with_a_wrong_letter_comes_from_the_copy_before(bool isOlderSpoilt, int silver)
    {
        (User.level, User.diamond, User.silver) = (12, 7, 3500);
        GameRecord.Singleton.ForceSave();
        // "#" is no Base64 letter, so the JSON still parses and only this one amount can't be
        // read.
        string spoilt = Stored(GameRecord.kUserSettingKey).Replace("MzUwMA==", "Mz#wMA==");
        for (int copies = isOlderSpoilt ? 2 : 1; copies > 0; copies--)
        {
            // The spoilt text is the same in both rounds, so this changing value makes the second
            // save differ from the first. Each save moves the text before it into the older copy.
            PlayerPrefsSystem.Singleton.SetString("another", $"{copies}", false);
            PlayerPrefsSystem.Singleton.SetString(GameRecord.kUserSettingKey, spoilt, true);
        }
        Restart();
        Assert.Equal((12, 7, silver), (User.recordLevel, User.diamond, User.silver));
        Assert.NotEqual(Store.Condition.Good, GameRecord.Singleton.Found);
        // What the first start recovered has been written back, so the second finds a good record
        // with the same amount.
        Restart();
        Assert.Equal((silver, Store.Condition.Good), (User.silver, GameRecord.Singleton.Found));
    }

    [Fact]
    public void What_stood_in_for_damaged_texts_is_still_there_however_soon_the_game_ends()
    {
        string[] keys = [GameRecord.kSystemSettingKey, GameRecord.kItemSettingKey, GameRecord.kPetSettingKey];
        GameRecord.Pets.obtainPet(4);
        GameRecord.Items.addItem(6, 2);
        GameRecord.System.SetMusicToggle(false);
        GameRecord.Singleton.ForceSave();
        // Cuts the end off each text without saving. The single Save below puts all three damages
        // into one write, and the older copy keeps the whole texts.
        foreach (string key in keys) PlayerPrefsSystem.Singleton.SetString(key, Stored(key)[..^5], false);
        PlayerPrefsSystem.Singleton.Save();

        // The first start ends before the record is loaded as a whole.
        Singletons.Reset();
        Store.Player.Reload();
        // Reading System alone recovers only that text, and the Save after it writes while items
        // and pets are still damaged. Their good versions must survive this for the next start.
        Assert.False(GameRecord.System.IsMusicOn());
        PlayerPrefsSystem.Singleton.Save();
        foreach (Store.Condition found in (Store.Condition[])[Store.Condition.Older, Store.Condition.Good, Store.Condition.Good])
        {
            Restart();
            Assert.Equal(found, GameRecord.Singleton.Found);
            Assert.Equal((2, false), (GameRecord.Items.getItemCount(6), GameRecord.System.IsMusicOn()));
            Assert.Equal([4], GameRecord.Pets.petDict.Keys);
            PlayerPrefsSystem.Singleton.Save();
        }
    }

    [Fact]
    public void A_logout_leaves_nothing_of_the_player_but_a_backup_and_the_lock()
    {
        User.level = 12;
        User.rewardBindAccountAward = 5;
        GameRecord.Items.addItem(6, 2);
        GameRecord.Levels.updateLevelData(3, 3, 100, 0, 0);
        GameRecord.Pets.obtainPet(4);
        GameRecord.AccountLock.bLocked = true;
        // The lock has its own save call, and it is the one thing that Clear must leave standing
        // in the record.
        GameRecord.Singleton.SaveLockAccount();
        GameRecord.Singleton.ForceSave();

        GameRecord.Singleton.Clear(true);
        EndFrame();
        Restart();

        Assert.Equal((1, 0, 0), (User.recordLevel, User.rewardBindAccountAward, GameRecord.Items.getItemCount(6)));
        Assert.True(GameRecord.Levels.isEmpty());
        Assert.Empty(GameRecord.Pets.petDict);
        Assert.Equal(0, GameRecord.LastSaveTime.GetLastSaveTime());
        Assert.True(GameRecord.AccountLock.bLocked);
        string backup = File.ReadAllText(Assert.Single(Directory.GetFiles(Files.Persistent, "*.backup-*")));
        // The record's JSON lies as a string inside the file's JSON, hence the backslashes before
        // the quotes.
        Assert.Contains("\\\"level\\\":12", backup);
    }

    [Fact]
    public void Who_begins_anew_does_not_get_what_another_has_just_won()
    {
        // This value lives in LevelManager and not in the record, so Clear has to reach beyond its
        // own settings to reset it.
        LevelManager.Singleton.m_ObtainAinmId = 9;
        GameRecord.Singleton.Clear(true);
        Assert.Equal(-1, LevelManager.Singleton.m_ObtainAinmId);
    }
}
