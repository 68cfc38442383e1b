/*
 * Runs levels in the started game and checks the target panel, the guests, duels and the way to
 * the result. A test enters a level and waits with Until for the player's turn, since openings
 * lock the board for a while; then it moves pieces, taps or plays effects and steps the world to
 * watch what follows. The moves come from MoveHelper, which lists groups of cells, and swap a
 * group's last cell towards its first.
 */
using System.Numerics;

namespace GameTests;

/// <summary>Each kind of level is played from its opening to its result.</summary>
public class TargetPanelTests : ShippedTest
{
    public TargetPanelTests() => StartGame();

    private static GridManager Board => GridManager.Instance();

    /// <summary>
    /// Both locks must be open: dropLock stays closed while guests come in, even if input is
    /// already on.
    /// </summary>
    private static bool IsPlayersTurn() =>
        IsSceneOpen() && Scene.Singleton.logicMain != null && !Board.touchLock && !Board.dropLock && Pointer.On;

    [Theory]
    [InlineData(913)]
    [InlineData(919)]
    [InlineData(923)]
    public void A_pause_while_the_guests_come_in_holds_only_them(int level)
    {
        Scene.Singleton.EnterLevel(level);
        // The opposite of the usual wait: it stops while the drop is still locked, so the pause
        // falls into the entrance.
        Until(() => Board.dropLock && Pointer.On && !Scene.IsLoading());
        for (int i = 0; i < 30; i++) World.Step();
        var window = UIManager.Singleton.GetWindow<GameWindow>("UIGame")!;
        window.onPauseClick();
        // Lets sounds that had already begun fade before the listening starts.
        Steps(120);
        HashSet<string> heard = [];
        for (int i = 0; i < 480; i++)
        {
            World.Step();
            // Music may go on during a pause, so only the other players are gathered.
            heard.UnionWith(AudioSubject.GetInstance().Players.Where(player => !player.IsMusic).Select(player => player.File));
        }
        Assert.Empty(heard);
        // The dark cover is still up after 600 paused steps, so the entrance was held and not
        // finished behind the pause. It goes only after the return.
        Assert.True(window.m_Black.Active);
        UIManager.Singleton.GetWindow<GamePause>("UIPause")!.ToBack();
        Until(IsPlayersTurn, most: 600);
        Assert.False(window.m_Black.Active);
    }

    [Fact]
    public void A_guest_is_heard_when_it_eats()
    {
        Scene.Singleton.EnterScene(3, 5);
        Until(IsPlayersTurn);
        UIManager.Singleton.GetWindow<GameWindow>("UIGame")!.Node.GetBelow<CommonRoleControl>()!.updateRoleAnim("eating");
        Until(() => AudioSubject.GetInstance().Players.Any(player => player.File.StartsWith("eating_")), "a bite", 600);
    }

    [Fact]
    public void A_guest_that_is_tapped_is_counted_by_its_name()
    {
        TutorialMain.TutorialFlag = false;
        Scene.Singleton.EnterLevel(5);
        Until(IsPlayersTurn);
        Node guest = UIManager.Singleton.GetWindow<GameWindow>("UIGame")!.Node.GetBelow<CommonRoleControl>()!.Node;
        // Aims 100 units above the guest's origin, in its own space, to hit the figure and not the
        // spot where it stands.
        Vector2 face = Camera.Active[^1].ToScreen(guest.ToWorld(new(0, 100, 0)));
        Pointer.Down(face);
        Pointer.Up(face);
        World.Step();
        // The tabs on both sides make the whole field match, not just the beginning of a longer
        // name.
        string counted = $"\t2-Touch_Game_{guest.Name.Replace("(Clone)", "")}\t";
        Assert.Contains(counted, File.ReadAllText(Path.Combine(Files.Persistent, "statistics", "events.log")));
    }

    [Theory]
    [InlineData(5)]
    [InlineData(31)]
    [InlineData(49)]
    public void What_flies_over_the_board_takes_no_tap_from_the_fruit_below_it(int level)
    {
        TutorialMain.TutorialFlag = false;
        Scene.Singleton.EnterLevel(level);
        Until(IsPlayersTurn);
        // Ripe bushes throw after the first move.
        foreach (var grid in Board.Columns())
            if (grid.middlePiece is Tree bush) bush.hp = 0;
        var panel = UIManager.Singleton.GetWindow<GameWindow>("UIGame")!.Node.GetBelow<TargetPanel>()!;
        for (int moves = 0; moves < 8; moves++)
        {
            var move = MoveHelper.getGrpahs()[0].getGraph();
            var (from, to) = (move[^1], move[0]);
            Board.exchangePiece(from.x, from.y, new(to.x - from.x, to.y - from.y), true);
            // Checks at every step while things fly, and at least once even if the turn comes back
            // immediately.
            do
            {
                World.Step();
                // Cells whose piece is falling or being crushed are left out, as the piece is not
                // at its place then.
                foreach (var grid in Board.Columns())
                    if (grid.getHighestPiece() is { isLanded: true, isCrushing: false }
                        && Pointer.Hit(Camera.Main!.ToScreen(Common.getPiecePosition(grid.x, grid.y)))?.Get<Piece>() is { } hit)
                        Assert.InRange(Math.Abs(hit.x - grid.x) + Math.Abs(hit.y - grid.y), 0, 1);
            }
            while (panel.isReceiving || !IsPlayersTurn());
        }
    }

    [Theory]
    [InlineData(49, 1)]
    [InlineData(73, 0)]
    public void The_squirrel_helps_every_guest_but_herself(int level, int helpers)
    {
        Scene.Singleton.EnterLevel(level);
        Until(IsPlayersTurn);
        var panel = UIManager.Singleton.GetWindow<GameWindow>("UIGame")!.Node.GetBelow<GameTargetBoss>()!;
        // In level 73 the squirrel is the guest, so nobody stands in the helper's place.
        Assert.Equal(helpers, panel.m_SongshuPos.Children.Count);
        Assert.NotEqual(default, ((BossGoals)Board.targetManager.goals).Thrower);
    }

    [Fact]
    public void The_guest_of_the_last_level_shows_all_that_it_eats()
    {
        Scene.Singleton.EnterLevel(120);
        Until(IsPlayersTurn);
        var panel = UIManager.Singleton.GetWindow<GameWindow>("UIGame")!.Node.GetBelow<GameTargetBoss>()!;
        // Counts only pieces visible in the scene, so spare ones that are switched off do not hide
        // a missing wish.
        Assert.Equal(Board.targetManager.goals.Wishes.Count, panel.pieces.Count(piece => piece.Node.ActiveInHierarchy));
    }

    [Fact]
    public void A_hungry_animal_does_not_wear_what_the_friend_wears_who_came_of_it()
    {
        const int panda = 9, strawHat = 3001;
        GameRecord.Pets.obtainPet(panda);
        FigureVisual friend = PrefabPoolManager.Singleton.GetAnimation("xiongmao", null)!.Get<FigureVisual>()!;
        // Dresses the friend first, so that a look shared between figures of this animal would
        // show on the guest.
        DecorUtil.EquipDecor(friend, panda, strawHat, true, false);
        Scene.Singleton.EnterLevel(7);
        Until(IsPlayersTurn);
        FigureVisual guest = UIManager.Singleton.GetWindow<GameWindow>("UIGame")!.Node.GetBelow<GameTargetBoss>()!.m_BossPos
            .GetBelow<FigureVisual>()!;
        Assert.DoesNotContain(guest.Puppet.Parts.ToArray(), part => part.Picture.Name.Contains("/dress/"));
        DecorUtil.UnloadDecor(guest, panda, strawHat);
        GameRecord.Singleton.SavePet();
    }

    [Fact]
    public void A_tap_hurries_a_rival_who_thinks_and_leaves_his_move_as_it_is()
    {
        TutorialMain.TutorialFlag = false;
        Scene.Singleton.EnterScene(3, 20003);
        Until(() => IsPlayersTurn() && !Board.itemLock);
        // First throws if the board offers no group of shape "3", so the test relies on this level
        // having one.
        var move = MoveHelper.getGrpahs().First(move => move.shape == "3").getGraph();
        Board.exchangePiece(move[^1].x, move[^1].y, new(move[0].x - move[^1].x, move[0].y - move[^1].y), true);
        Until(() => Board.ai_battle.IsThinking, "the rival's turn", 600);
        // Lets the rival think for a while, so the tap falls in the middle of it.
        Steps(60);
        Pointer.Down(new(300, 600));
        World.Step();
        Pointer.Up(new(300, 600));
        Assert.True(Clock.Haste > 1);
        Until(() => !Board.ai_battle.IsThinking, "his move", 200);
        // From the end of his thinking until his turn is over or he thinks again, time must run at
        // its normal pace.
        for (World.Step(); Board.ai_battle.m_turn == AI_BATTLE_TURN.AI && !Board.ai_battle.IsThinking; World.Step())
            Assert.Equal(1, Clock.Haste);
    }

    [Fact]
    public void Who_gives_up_a_duel_leaves_behind_what_still_flies()
    {
        Scene.Singleton.EnterScene(3, 20009);
        Until(IsSceneOpen);
        Node canvas = World.Find("Canvas")!;
        EffectManager.playBattleStreamCollectEffect(true, Vector3.Zero, Vector3.One, static () => { });
        // Proves that something is flying before the duel is left; without it the last check could
        // pass on an empty canvas.
        Assert.Contains(canvas.Children, node => node.Get<PooledObject>() != null);
        Scene.Singleton.EnterBattleMap();
        Until(IsSceneOpen);
        Assert.DoesNotContain(canvas.Children, node => node.Get<PooledObject>() != null);
    }

    [Theory]
    [Trait("Speed", "Slow")]
    [InlineData(913)]
    [InlineData(914)]
    [InlineData(915)]
    [InlineData(916)]
    [InlineData(917)]
    [InlineData(918)]
    [InlineData(919)]
    [InlineData(920)]
    [InlineData(921)]
    [InlineData(922)]
    [InlineData(923)]
    [InlineData(924)]
    [InlineData(925)]
    [InlineData(926)]
    public void Every_kind_of_wish_can_be_fulfilled(int level)
    {
        // The seed is set before the level is entered. Together with the Random seeded by the
        // level number, it makes a failing game repeatable.
        OperationLogger.Seed = 7;
        Scene.Singleton.EnterLevel(level);
        Until(IsPlayersTurn);
        // Random moves are wasteful, so the player gets many more steps than the level grants.
        Board.targetManager.addStep(600);
        var goals = Board.targetManager.goals;
        int left = goals.Left;
        Assert.True(left > 0);
        var chance = new Random(level);
        while (!Board.targetManager.isEnd)
        {
            var moves = MoveHelper.getGrpahs();
            // With no group to play, this round makes no move and just waits for the board.
            if (moves.Count > 0)
            {
                var group = moves[chance.Next(moves.Count)].getGraph();
                Board.exchangePiece(group[^1].x, group[^1].y, new(group[0].x - group[^1].x, group[0].y - group[^1].y), true);
            }
            // The last move may end the level, after which the player's turn would not come back,
            // so the end counts too.
            Until(() => IsPlayersTurn() || Board.targetManager.isEnd);
            Assert.True(goals.Left <= left, "more is wanted than before");
            left = goals.Left;
        }
        Assert.True(goals.IsMet, $"{left} left");
        // Leaves two steps, which shortens the finish: of 580 left, 578 are used up.
        Board.targetManager.useStep(Board.targetManager.getStep() - 2);
        var table = UIManager.Singleton.GetWindow<GameWindow>("UIGame")!.Node.GetBelow<GameTargetCommon>();
        // The condition doubles as a check at every step of the wait. The table is null on panels
        // of another kind, and then there is no lion to look for.
        Until(() =>
        {
            bool hasLion = table?.Node.Children.Any(node => node.Active && node.Name.StartsWith("shizi_end")) == true;
            Assert.False(hasLion && table!.Node.GetBelow<CommonRoleControl>() != null, "the lion comes up through a guest");
            return UIManager.Singleton.GetWindow<GameOverWin>("UIGameOverWin") != null && Pointer.On;
        });
        // A level can reach its result and still have logged errors on the way, so both logs must
        // be empty.
        Assert.Equal("", ReadLog(LogLevel.Error) + ReadLog(LogLevel.Exception));
    }
}
