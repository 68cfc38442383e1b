namespace GameTests;

public class GoalTests : BoardTest
{
    private static readonly string[] Field = ["ooooooooo", "ooooooooo", "ooooooooo", "ooooooooo", "ooooooooo"];

    private static LevelGoals Goals => Board.targetManager.goals;

    private static BasePiece Fruit(string colour) =>
        Board.Columns().Select(grid => grid.middlePiece).First(piece => piece is { name: "normal" } && piece.pieceColor == colour)!;

    [Fact]
    public void A_full_animal_makes_room_for_the_next_wish_which_counts_after_two_seconds()
    {
        var level = Draw(Field);
        level.target_common = [new(0, 1, 1), new(0, 2, 5), new(0, 4, 5), new(0, 6, 2)];
        Start(level);
        Settle();
        string[] colours = [.. Goals.Wishes.Select(wish => wish.Name)];
        Goals.Count(Fruit(colours[3]));
        Goals.Count(Fruit(colours[0]));
        Goals.Count(Fruit(colours[0]));
        Assert.Equal(12, Goals.Left);
        for (int i = 0; i < 119; i++) Tick();
        Goals.Count(Fruit(colours[3]));
        Assert.Equal(12, Goals.Left);
        Tick();
        Goals.Count(Fruit(colours[3]));
        Assert.Equal((11, 0), (Goals.Left, Goals.Wishes[3].Place));
    }

    [Theory]
    [InlineData(1, 1, false, false)]
    [InlineData(30, 0, true, true)]
    [InlineData(0, 30, true, false)]
    public void A_duel_ends_when_one_side_has_lost_everything(int player, int rival, bool isOver, bool isWon)
    {
        Start(Draw(Field));
        var duel = new BattleGoals(Board.getLevelConfig()) { Player = player, Rival = rival };
        Assert.Equal((isOver, isWon), (duel.IsMet, duel.IsWon));
    }

    [Fact]
    public void The_helper_of_a_boss_throws_in_the_fourth_of_six_steps()
    {
        var level = Draw(Field);
        level.leveltype = "boss";
        level.target_boss = new() { boss = "19", hp = 900, target = [new(0, 1, 1)] };
        Start(level);
        Settle();
        List<int> cupcakes = [];
        for (int step = 1; step <= 10; step++)
        {
            Board.targetManager.addBossRoundNum();
            Settle();
            for (int i = 0; i < 90; i++) Tick();
            cupcakes.Add(Board.Columns().Count(grid => grid.middlePiece is Cupcake));
        }
        Assert.Equal([0, 0, 0, 3, 3, 3, 3, 3, 3, 6], cupcakes);
        Assert.False(Board.dropLock);
    }
}
