/*
 * Opens the window of a level and works its ranking panel as a player would, with finger, tabs and
 * buttons. Open and Drag run enough frames for movements and answers to end, and the tests read
 * the outcome from the panel: its height, its rows, or the sign that nobody answers. The panel
 * rests at height 0 and stands at 450 when pulled up; Drag relies on it being at one of these ends
 * when the finger comes down.
 */
using System.Numerics;

namespace NeighboursTests;

/// <summary>The ranking below the window of a level: it is pulled up and down, and compares who has played there.</summary>
public class RankingWindowTests : VillageTest
{
    private const int Duel = 20001;

    /// <summary>
    /// Looked up anew at each use; the window must be open, or this throws.
    /// </summary>
    private static RankMainPanel Panel => Windows.GetWindow<GamePrepare>(UIWindowType.UI_GAME_PREPARE)!.rank;
    private static float Height => Panel.Node.LocalPosition.Y;

    private static void Open(int level)
    {
        GamePrepare.Open(level);
        Frames(60);
    }

    // By the board that always shows; in the middle the finger rests for a while.
    private static void Drag(float way)
    {
        Vector2 from = Camera.Active[^1].ToScreen(Panel.Node.ToWorld(new(0, -530, 0)));
        Pointer.Down(from);
        Frames(2);
        Pointer.Move(from + new Vector2(0, way));
        Frames(2);
        // While the finger is down the panel follows it, but not beyond its ends: from 0, a pull
        // of 900 stops at 450, and from 450 a pull of -60 leads to 390.
        Assert.Equal(Math.Clamp(way, way > 0 ? 0 : -450, way > 0 ? 450 : 0), Height - (way > 0 ? 0 : 450), 3f);
        Pointer.Up(from + new Vector2(0, way));
        Frames(30);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(Duel)]
    public void A_ranking_follows_the_finger_and_goes_on_to_where_it_was_pulled(int level)
    {
        Login();
        Open(level);
        // Up and down take turns, because Drag expects the panel at 0 before a pull upwards and at
        // 450 before one downwards. A pull of 60 must be enough to send it the whole way.
        foreach (float way in (float[])[60, -60, 900, -900])
        {
            Drag(way);
            Assert.Equal(way > 0 ? 450 : 0, Height);
        }
        Panel.onRankShowClick();
        Frames(30);
        Assert.Equal(450, Height);
        // It begins at rest again.
        Open(level);
        Assert.Equal(0, Height);
    }

    [Fact]
    public void A_ranking_that_goes_under_the_finger_is_at_rest_when_it_comes_back_and_can_be_pulled()
    {
        Login();
        Open(1);
        Vector2 board = Camera.Active[^1].ToScreen(Panel.Node.ToWorld(new(0, -530, 0)));
        Pointer.Down(board);
        Frames(2);
        Pointer.Move(board + new Vector2(0, 90));
        Frames(2);
        Node panel = Panel.Node;
        // The panel goes while the finger is still down, and the finger is lifted after it has
        // come back. That late release must not move it, nor spoil the next pull.
        panel.Active = false;
        Frames(2);
        panel.Active = true;
        Pointer.Up(board);
        Frames(2);
        Assert.Equal(0, Height);
        Drag(60);
        Assert.Equal(450, Height);
    }

    [Fact]
    public void Without_a_connection_the_ranking_stays_and_says_so()
    {
        Login();
        GameConfig.Singleton.IsNetEnable = false;
        Open(1);
        // In reverse, so that the first tab is the one left on when the connection returns and the
        // player tries again.
        foreach (Toggle tab in Panel.toggle.Reverse())
        {
            tab.On = true;
            Frames(5);
            Assert.True(Panel.silence.Node.ActiveInHierarchy);
            Assert.False(Panel.contentParent.ActiveInHierarchy);
        }
        GameConfig.Singleton.IsNetEnable = true;
        Panel.silence.OnTryAgainClick();
        Frames(10);
        Assert.False(Panel.silence.Node.ActiveInHierarchy);
        Assert.True(Panel.rankItem[0].Node.ActiveInHierarchy);
    }

    /// <param name="level">The duel that is a lesson, or a level that is still being made.</param>
    [Theory]
    [InlineData(LevelStart.BattleTutorial)]
    [InlineData(-1)]
    public void Nobody_is_compared_where_nobody_else_has_played(int level)
    {
        Login();
        // Opened on an ordinary duel first, so that the panel is surely there and it is Show that
        // takes it away.
        Open(Duel);
        Assert.True(Panel.Node.Active);
        Panel.Show(level);
        Assert.False(Panel.Node.Active);
    }

    [Fact]
    public void Another_ranking_begins_at_its_top()
    {
        Login();
        // Twelve friends with scores 1 to 12 on level 1 give the list something to scroll.
        Scene.Singleton.FriendsData.FriendsData = [.. Enumerable.Range(1, 12)
            .Select(static friend => new SCOtherPlayerData { userId = friend, levelList = { new() { level = 1, score = friend } } })];
        Open(1);
        foreach (Toggle tab in (Toggle[])[Panel.toggle[1], Panel.toggle[0], Panel.toggle[1]])
        {
            tab.On = true;
            Frames(10);
            Assert.Contains(Panel.warpContent.GetItemList(), item => item.Name == "0");
            // Index 99 lies far beyond the twelve friends: the list is left at its lower end, and
            // the next tab must still show row 0.
            Panel.warpContent.SetCurPositionByIndex(99);
            Frames(10);
        }
    }

    [Fact]
    public void The_best_stands_first_and_each_level_has_a_ranking_of_its_own()
    {
        Login();
        int[] Scores(int level)
        {
            Open(level);
            Panel.toggle[(int)E_RANK_TYPE.ALL].On = true;
            Frames(60);
            // Just the digits are kept, so signs that group them do not disturb the parsing. A row
            // without a digit would make int.Parse throw.
            return [.. Panel.rankItem.Select(item => int.Parse(string.Concat(item.scoreText.Text.Where(char.IsDigit))))];
        }
        int[] first = Scores(1), second = Scores(2);
        Assert.Equal(first.OrderDescending(), first);
        Assert.NotEqual(first, second);
    }

    [Fact]
    public void The_player_finds_himself_as_he_is_now_though_the_neighbours_know_him_as_he_was()
    {
        Login();
        (GameRecord.User.obtainAvatarID, GameRecord.User.headWithPetID) = ([1, 2], 1);
        // Nine million points bring the player to the first row, where his picture is checked
        // below.
        GameRecord.Levels.updateLevelData(1, 3, 9_000_000, 1, 0);
        GameRecord.Singleton.SaveToServer(true);
        Frames();
        Village.Book.Write("update player set likes = 9000");
        // Changed after the record was saved: the neighbours still know picture 1 and no pet 9,
        // while the windows must show picture 2 and one pet.
        GameRecord.User.headWithPetID = 2;
        GameRecord.Pets.obtainPet(9);

        Open(1);
        Panel.toggle[(int)E_RANK_TYPE.ALL].On = true;
        Frames(10);
        Assert.Equal(TableDB.Singleton.AvatarTable[2].m_UserAvatar, Path.GetFileName(Panel.rankItem[0].headImage.Frame!.Name));

        GameHomeland.Open(null);
        Frames(60);
        FriendHomePanel homes = Windows.GetWindow<GameHomeland>(UIWindowType.UI_HOMELAND)!.m_FriendHomePanel;
        homes.m_TotalToggle.On = true;
        homes.Node.Parent!.Active = true;
        homes.Refresh();
        Frames(10);
        FriendHomeItem own = homes.Node.GetAll<FriendHomeItem>()
            .Single(home => home.m_HomeNameText.Text == TDictionary.SGetString(TEXTINFO_TYPE.MYSELF));
        Assert.Equal("1", own.m_PetCountText.Text);
    }
}
