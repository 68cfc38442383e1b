/*
 * Checks the tools that a player can use on the board. Take makes a tool whose callback raises
 * _used, so the tests can tell a tool that was spent from one that still waits. onClickItem takes
 * the tool in hand, and a click on a piece then gives it its cell; only the refresh needs none.
 * Some tests call onClickPiece directly, while Use goes through the camera and the pointer, so
 * that finding the piece under the finger is tested too.
 */
using System.Numerics;

namespace GameTests;

public sealed class ToolTests : BoardTest
{
    /// <summary>
    /// Two by two cells, with (3, 3) at the lower left and (4, 4) at the upper right.
    /// </summary>
    private static readonly Cell[] Tank = [new(3, 3), new(4, 3), new(3, 4), new(4, 4)];

    private int _used;

    private void StartCalm()
    {
        // The two rows are shifted by two letters against each other, so no neighbours are equal
        // and nothing bursts by itself.
        Start(Draw([.. Enumerable.Range(0, 9).Select(row => row % 2 == 0 ? "bgpybgpyb" : "pybgpybgp")]));
        Settle();
    }

    /// <summary>
    /// Any name that is not listed gives a Refresh.
    /// </summary>
    private BaseItem Take(string tool) => tool switch
    {
        "hammer" => new Eraser(() => _used++),
        "cross" => new Cross(() => _used++),
        "switch" => new Switch(() => _used++),
        _ => new Refresh(() => _used++),
    };

    [Theory]
    [InlineData("hammer", 1)]
    [InlineData("cross", 17)]
    [InlineData("switch", 0)]
    [InlineData("refresh", 0)]
    public void A_tool_works_once_and_costs_no_step(string name, int cleared)
    {
        StartCalm();
        // Keeps the pieces themselves, since after the fall a cell may hold another one.
        BasePiece[] before = [.. Board.Columns().Select(grid => grid.middlePiece!)];
        var tool = Take(name);
        tool.onClickItem();
        if (name != "refresh")
        {
            Assert.True(Board.itemLock);
            tool.onClickPiece(4, 4);
            // (6, 4) is no neighbour of (4, 4), while (5, 4) lies beside both. The three clicks
            // together may use the tool once.
            if (name == "switch") tool.onClickPiece(6, 4);
            if (name == "switch") tool.onClickPiece(5, 4);
        }
        for (int i = 0; i < 30; i++) Tick();
        Settle();
        CheckOrder();
        Assert.Equal(1, _used);
        // The level starts with 20 steps, so none was taken.
        Assert.Equal(20, Board.targetManager.getStep());
        Assert.False(Board.itemLock);
        Assert.Null(Board.gameItem);
        // A piece that only fell is still found in some cell and does not count as gone.
        int gone = before.Count(piece => !Board.Columns().Any(grid => grid.middlePiece == piece));
        // A cross clears a row and a column of nine that share a cell, 9 + 9 - 1 = 17. More may go
        // when the falling pieces match.
        Assert.True(gone >= cleared, $"{gone} gone");
    }

    // The second one is a cracker whose mole sleeps.
    [Theory]
    [InlineData("tree")]
    [InlineData("zs_yuansu_ys")]
    public void A_tool_that_can_not_act_waits_and_can_be_put_back(string obstacle)
    {
        StartCalm();
        Board.m_grids[4, 4].middlePiece!.ToSpecial(obstacle);
        var tool = Take("hammer");
        tool.onClickItem();
        tool.onClickPiece(4, 4);
        for (int i = 0; i < 30; i++) Tick();
        // The click on the obstacle leaves the tool in hand, and it is not counted as used.
        Assert.Same(tool, Board.gameItem);
        tool.onItemCanceled();
        Assert.Null(Board.gameItem);
        Assert.False(Board.itemLock);
        Assert.Equal(0, _used);
    }

    [Fact]
    public void A_wrapped_fruit_that_the_hammer_hits_has_gone_off_twice_before_the_next_move()
    {
        StartCalm();
        // Nothing falls after its first blast.
        foreach (var (x, y) in new[] { (7, 8), (7, 7), (8, 7) }) Board.m_grids[x, y].middlePiece!.ToSpecial("cupcake_3");
        Board.m_grids[8, 8].middlePiece!.ToSpecial("red_wrapped");
        // Read only after ToSpecial, so that it is the wrapped fruit that is compared at the end.
        var wrapped = Board.m_grids[8, 8].middlePiece;
        var tool = Take("hammer");
        tool.onClickItem();
        tool.onClickPiece(8, 8);
        while (_used == 0) Tick();
        // The callback has come by now, and settling must be enough for the second blast as well.
        Settle();
        Assert.NotSame(wrapped, Board.m_grids[8, 8].middlePiece);
    }

    private void StartWithTank()
    {
        StartCalm();
        foreach (var cell in Tank) Board.m_grids[cell.x, cell.y].middlePiece!.ToSpecial("zs4grid");
    }

    private void Use(string tool, Cell cell)
    {
        Take(tool).onClickItem();
        // Goes from the cell to the screen, as a finger would, instead of naming the cell to the
        // tool.
        Vector2 place = Camera.Main!.ToScreen(Common.getPiecePosition(cell.x, cell.y));
        Pointer.Down(place);
        Pointer.Up(place);
        for (int i = 0; i < 30; i++) Tick();
    }

    /// <summary>It bursts twice, and nothing around it moves in between.</summary>
    [Fact]
    public void A_hammer_takes_no_turn_in_a_duel_also_on_a_wrapped_fruit_that_stands_alone()
    {
        var level = Draw("gpg....o", "pyp");
        // Without ports nothing new comes in, so the cell of the burst fruit stays empty.
        level.portType.Clear();
        (level.leveltype, level.target_common) = ("battle", [new(20, 161, 15), new(20, 162, 15)]);
        Start(level);
        Settle();
        Board.m_grids[7, 8].middlePiece!.ToSpecial("blue_wrapped");
        var hammer = Take("hammer");
        hammer.onClickItem();
        hammer.onClickPiece(7, 8);
        for (int i = 0; i < 90; i++) Tick();
        Settle();
        Assert.Null(Board.m_grids[7, 8].middlePiece);
        // A turn that was taken would have passed to the other side.
        Assert.Equal(AI_BATTLE_TURN.PLAYER, Board.ai_battle.m_turn);
    }

    [Fact]
    public void A_hammer_finds_a_fish_tank_in_each_of_its_four_cells()
    {
        StartWithTank();
        foreach (var cell in Tank)
        {
            Use("hammer", cell);
            Settle();
        }
        // Four hits in four different cells all count against the one tank, whose hp is read at
        // (3, 3).
        Assert.Equal((4, 1), (_used, Board.m_grids[3, 3].middlePiece!.hp));
    }

    [Fact]
    public void The_beams_of_the_wand_cross_where_the_finger_is_on_a_fish_tank()
    {
        StartWithTank();
        // Both stand right of the tank, in its lower and its upper row. The finger is in the upper
        // one, so only the beam along row 4 may strike.
        var (beside, hit) = (Board.m_grids[5, 3].middlePiece!, Board.m_grids[5, 4].middlePiece!);
        Use("cross", new(4, 4));
        Assert.Equal((false, true), (beside.isCrushing, hit.isCrushing));
    }
}
