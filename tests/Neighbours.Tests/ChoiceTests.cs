/*
 * Lets the client meet a second record at the neighbours and checks which of the two is left after
 * a button is pressed. Play leaves a record with the neighbours, Clear empties the client's own,
 * and the next Login, or Bind for a named account, opens the window that Choice looks for.
 * onUseCloudData takes the neighbours' record; onUseLocalData first opens a message box, where
 * OnCancel goes through with it and OnConfirm turns back. Grove shows what the client has
 * afterwards, while a login sent through Ask shows what the neighbours keep.
 */
namespace NeighboursTests;

/// <summary>Two records, one player: a computer that has lost its own, and an account that has one already.</summary>
public class ChoiceTests : VillageTest
{
    private static string Device => GameDevice.Singleton.m_Udid;

    /// <summary>
    /// Null both when there is no window and when it is there but hidden, so it tells whether the
    /// player is being asked at this moment.
    /// </summary>
    private static SettingAsync? Choice =>
        Windows.GetWindow<SettingAsync>(UIWindowType.UI_SETTING_ASYNC) is { Node.Active: true } window ? window : null;

    private static (int, int) Grove => (GameRecord.User.level, GameRecord.User.silver);

    [Theory]
    [InlineData(true, 12, 500)]
    [InlineData(false, 1, 0)]
    public void A_computer_that_has_lost_its_record_may_have_it_back(bool wantsIt, int level, int silver)
    {
        Play(Device, 12, 500);
        GameRecord.Singleton.Clear(clearAccount: true);
        Login(Device);
        // Until a button is pressed nothing is taken over: the level is that of a beginner, and
        // the number is still 0.
        Assert.Equal((1, 0L), (GameRecord.User.level, GameRecord.User.userID));

        if (wantsIt) Choice!.onUseCloudData();
        else
        {
            Choice!.onUseLocalData();
            Assert.Contains("12", WMessageBox.Singleton!.labelText!.Text);
            // The wooden button is the one that loses something.
            WMessageBox.Singleton.OnCancel();
        }
        Frames();
        Assert.Equal((level, silver), Grove);
        Assert.Equal(3, Scene.Singleton.FriendsData.FriendsData.Count);
        // The neighbours must follow the choice too: level 12 if the copy was taken, 1 if the
        // player began again.
        Assert.Equal(level, Ask<SCPlayerData>(AccountRequests.Login(Device), Device).playerData!.userData!.currentLevel);
    }

    /// <summary>The neighbours answer late: somebody has already played for a while.</summary>
    [Theory]
    [InlineData(true, 50)]
    [InlineData(false, 33)]
    public void Hearts_have_grown_since_the_copy_was_made_and_go_on_growing(bool wantsIt, int hearts)
    {
        GameRecord.User.stamina = 2;
        GameRecord.LastSaveTime.Format();
        Play(Device, 12, 500);
        Clock.Date += TimeSpan.FromHours(8);
        GameRecord.Singleton.Clear(clearAccount: true);
        // The two records differ in hearts: the copy has 2 and eight hours behind it, the client's
        // own has 30. After ten minutes more the first stands at 50, the second at 33.
        GameRecord.User.stamina = 30;
        Login(Device);
        if (wantsIt) Choice!.onUseCloudData();
        else
        {
            Choice!.onUseLocalData();
            WMessageBox.Singleton!.OnCancel();
        }
        Clock.Date += TimeSpan.FromMinutes(10);
        TimerManager.Singleton.TimerListUpdate();
        Assert.Equal(hearts, GameRecord.User.stamina);
    }

    /// <summary>He was let in late, and has looked into the shop meanwhile.</summary>
    [Fact]
    public void A_parcel_that_was_sold_out_on_another_day_is_there_again()
    {
        TableGift box = TableDB.Singleton.GiftTable[2];
        // Exactly the price, so that the purchase succeeds and the copy at the neighbours is made
        // with the parcel sold out.
        GameRecord.User.diamond = box.m_CurrentPrice;
        Assert.NotNull(ShopGifts.Buy(box));
        GameRecord.LastSaveTime.Format();
        Play(Device, 12, 500);
        Clock.Date += TimeSpan.FromDays(1);
        GameRecord.Singleton.Clear(clearAccount: true);
        Assert.Equal(1, ShopGifts.Left(box));
        Login(Device);
        Choice!.onUseCloudData();
        Assert.Equal(1, ShopGifts.Left(box));
    }

    [Fact]
    public void Who_starts_again_is_asked_first_and_finds_his_old_grove_in_a_copy()
    {
        // A star and a pet, because level and silver alone would not show whether the whole record
        // is emptied and whether all of it is in the copy.
        GameRecord.Levels.updateLevelData(11, 3, 100, 0, 0);
        GameRecord.Pets.obtainPet(4);
        Play(Device, 12, 500);
        GameRecord.Singleton.Clear(clearAccount: true);
        GameRecord.Singleton.TickSaveRecord();
        // Earlier copies go, so that the single one found below must come from starting again.
        foreach (string copy in Copies) File.Delete(copy);
        Login(Device);
        Choice!.onUseLocalData();
        // Turning back: the window has to return, and the neighbours still have level 12.
        WMessageBox.Singleton!.OnConfirm();
        Frames(60);
        Assert.NotNull(Choice);
        Assert.Equal(12, Ask<SCPlayerData>(AccountRequests.Login(Device), Device).playerData!.userData!.currentLevel);

        Choice!.onUseLocalData();
        WMessageBox.Singleton!.OnCancel();
        Frames();
        Assert.Equal((1, 0), Grove);
        Assert.True(GameRecord.Levels.isEmpty());
        Assert.Empty(GameRecord.Pets.petDict);
        Store.Player.Finish();

        // The client's own record was empty by now, so a copy with level 12 in it holds what the
        // neighbours had.
        string old = Assert.Single(Copies);
        // Everything in memory is dropped before the copy is put in the place of the record; what
        // is read afterwards can only come from that file.
        Singletons.Reset();
        File.Copy(old, Path.Combine(Files.Persistent, "player.json"), overwrite: true);
        Store.Player.Reload();
        Assert.Equal((12, 500), Grove);
        Assert.Equal((3, 4), (GameRecord.Levels.getStar(11), GameRecord.Pets.petDict.Keys.Single()));
    }

    [Fact]
    public void Nobody_starts_again_while_there_is_no_room_for_a_copy()
    {
        Play(Device, 12, 500);
        GameRecord.Singleton.Clear(clearAccount: true);
        GameRecord.Singleton.TickSaveRecord();
        Login(Device);
        // Writing is brought to an end before the way is blocked, so that it is the copy that
        // fails and not an earlier save.
        Store.Player.Finish();
        string blocked = Path.Combine(Files.Persistent, "player.json.new");
        // A folder under the name that a save needs for its new file. No copy can be made, so the
        // neighbours keep level 12 and the player is asked again.
        Directory.CreateDirectory(blocked);
        Choice!.onUseLocalData();
        WMessageBox.Singleton!.OnCancel();
        Frames(60);
        Directory.Delete(blocked);
        Assert.Equal(12, Ask<SCPlayerData>(AccountRequests.Login(Device), Device).playerData!.userData!.currentLevel);
        Assert.NotNull(Choice);
    }

    private static string[] Copies => Directory.GetFiles(Files.Persistent, "player.json.backup-*");

    /// <summary>
    /// The first login left a record without any progress. Such a one is not worth a question: the
    /// number is taken over at once, whereas it stays 0 while a choice is open.
    /// </summary>
    [Fact]
    public void Who_was_killed_in_his_first_minute_has_nothing_to_choose()
    {
        Login(Device);
        GameRecord.Singleton.Clear(clearAccount: true);
        Login(Device);
        Assert.Null(Choice);
        Assert.True(GameRecord.User.userID > 0);
    }

    [Fact]
    public void An_account_keeps_what_the_guest_has_and_thanks_once()
    {
        GameConfig.Singleton.BindAccountAwardID = 547003;
        Play(Device, 12, 500);
        int hammers = GameRecord.Items.getItemCount((int)Item_Type.HAMMER);
        // Changed after Play has sent 500 to the neighbours, so 700 at the end shows that the
        // client's record counted.
        GameRecord.User.silver = 700;
        Bind("mine");
        Assert.Equal((12, 700), Grove);
        // The key of the connection is the hash of the account name and has to change along with
        // it.
        Assert.Equal(("mine", ToolsFunctions.String2Hash("mine")), (GameRecord.Account.strAccount, Connection.GetSyncKey()));
        Assert.True(GameRecord.Items.getItemCount((int)Item_Type.HAMMER) > hammers);

        hammers = GameRecord.Items.getItemCount((int)Item_Type.HAMMER);
        Bind("mine");
        Assert.Equal(hammers, GameRecord.Items.getItemCount((int)Item_Type.HAMMER));
    }

    /// <summary>
    /// Here both records have something in them: 30 and 9000 for the account, 12 and 500 for the
    /// guest. Nothing changes before the answer, and the one that gives way is kept as a copy.
    /// </summary>
    [Fact]
    public void An_account_with_a_grove_of_its_own_asks_first_and_keeps_a_copy_of_the_other()
    {
        Play(PlayerAccount.Name, 30, 9000);
        GameRecord.Singleton.Clear(clearAccount: true);
        Play(Device, 12, 500);
        Bind(PlayerAccount.Name);
        Assert.Equal((12, 500), Grove);
        Choice!.onUseCloudData();
        Frames();
        Assert.Equal((30, 9000), Grove);
        Assert.NotEmpty(Directory.GetFiles(Files.Persistent, "player.json.backup-*"));
    }

    /// <summary>
    /// Logs in first and sets the numbers afterwards, since a login may bring another record; the
    /// save then carries them to the neighbours.
    /// </summary>
    private static void Play(string account, int level, int silver)
    {
        Login(account);
        (GameRecord.User.level, GameRecord.User.silver) = (level, silver);
        GameRecord.Singleton.SaveToServer(null);
        Frames();
    }

    private static void Bind(string account)
    {
        Connection.SendMessage(AccountRequests.Bind(account, E_BIND_ACCOUNT_TYPE.ASK_BIND));
        Frames();
    }
}
