/*
 * Plays with the pointer on a running board and checks which fruit is selected, which swap is made
 * and when the hint shows. The helpers turn cells into screen places, send presses and moves, and
 * let the game tick until something is true. Much depends on a short span after a move in which
 * everything rests and no match is left, but touchLock is still set: what the finger does then has
 * to be kept until the lock opens, or dropped if it no longer fits. Many tests therefore first
 * play a move from AnyMove and wait for that span.
 */
using System.Numerics;

namespace GameTests;

/// <summary>The finger on a board that moves, and on one that waits.</summary>
public class TouchTests : BoardTest
{
    private static readonly string[] Full = [.. Enumerable.Repeat("ooooooooo", 9)];

    private static int Steps => Board.targetManager.getStep();

    /// <summary>
    /// Says nothing about touchLock, which can stay set for some ticks after this has become true.
    /// </summary>
    private static bool IsResting => Board.isAllPieceLanded() && Board.isAllPieceStopTweening();

    private static Vector2 On(Cell cell) => Camera.Main!.ToScreen(Common.getPiecePosition(cell.x, cell.y));

    /// <summary>The first cell and the last one of a move that would match now.</summary>
    private static (Cell From, Cell To) AnyMove()
    {
        // The search for moves runs here, before its list is read, and the test stops if the board
        // has none.
        Assert.False(MoveHelper.checkNoMoves());
        var group = MoveHelper.getGrpahs()[0].getGraph();
        return (group[^1], group[0]);
    }

    /// <summary>
    /// Takes six ticks: one after the press, one after each quarter of the way, and one after the
    /// release.
    /// </summary>
    private void Drag(Cell from, Cell to)
    {
        Pointer.Down(On(from));
        Tick();
        for (int i = 1; i <= 4; i++)
        {
            Pointer.Move(Vector2.Lerp(On(from), On(to), i / 4f));
            Tick();
        }
        Pointer.Up(On(to));
        Tick();
    }

    private void PlayUntil(Func<bool> done)
    {
        // The condition is tested before the first tick, so nothing moves if it holds already.
        // After 2000 ticks the test fails instead of running on.
        for (int ticks = 0; !done(); ticks++)
        {
            Assert.True(ticks < 2000);
            Tick();
        }
    }

    private void Begin()
    {
        Start(Draw(Full));
        Settle();
    }

    /// <summary>Against a cupcake, and off the board.</summary>
    [Theory]
    [InlineData(5, 4)]
    [InlineData(0, -1)]
    public void A_pull_that_leads_nowhere_lets_go_of_the_selected_fruit_and_the_hint_comes_all_the_same(int from, int to)
    {
        var level = Draw(Full);
        // Puts a cupcake in the middle cell, which a fruit can not be swapped with.
        level.piece[1].row[4].col[4] = 121;
        Start(level);
        Settle();
        // Selects a fruit far from the drag, which the failed pull has to release.
        Tap(new(7, 7));
        Drag(new(from, 4), new(to, 4));
        Assert.Null(Board.pieceTouched);
        // A selected fruit is enlarged too. The pause lets it shrink, so that the size checked
        // below comes from the hint.
        for (int ticks = 0; ticks < 30; ticks++) Tick();
        PlayUntil(() => Board.Columns().Any(grid => grid.middlePiece!.m_piece!.Scale.X > 1.01f));
    }

    /// <summary>By a drag, by two taps, and by two double clicks.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void A_swap_that_is_asked_for_while_the_board_comes_to_rest_is_made_as_soon_as_it_may_be(int taps)
    {
        Begin();
        var (from, to) = AnyMove();
        Drag(from, to);
        // The first move has cost its step and everything lies still, but the next line makes sure
        // that the board does not listen yet.
        PlayUntil(() => Steps == 19 && IsResting && Board.m_match.getElemList().Count == 0);
        Assert.True(Board.touchLock);
        (from, to) = AnyMove();
        // Keeps the fruit, to see it arrive in the other cell.
        var moved = Board.m_grids[from.x, from.y].middlePiece;
        // One round taps from, to; two rounds tap from, from, to, to. With zero the loop does
        // nothing and the drag below is used.
        for (int tap = 0; tap < 2 * taps; tap++) Tap(tap < taps ? from : to);
        if (taps == 0)
        {
            // No tick passes between press and release, so the whole drag falls into a single
            // frame.
            Pointer.Down(On(from));
            Pointer.Move(Vector2.Lerp(On(from), On(to), 0.8f));
            Pointer.Up(On(to));
        }
        // Ends when the lock opens, the fruit has moved or a step is gone, whichever is first. The
        // line after it demands that the swap really costs a step.
        PlayUntil(() => !Board.touchLock || Steps < 19 || Board.m_grids[to.x, to.y].middlePiece == moved);
        PlayUntil(() => Steps < 19);
    }

    [Fact]
    public void A_swap_that_still_waits_as_the_last_step_is_gone_takes_none_of_those_that_are_bought()
    {
        Begin();
        // Leaves one of the 20 steps, which the next drag uses up.
        Board.targetManager.useStep(19);
        var (from, to) = AnyMove();
        Drag(from, to);
        PlayUntil(() => Steps == 0 && IsResting && Board.m_match.getElemList().Count == 0);
        (from, to) = AnyMove();
        // Asked for with no step left and the lock still set, so this swap can only wait.
        Drag(from, to);
        PlayUntil(() => Board.targetManager.isEnd);
        Board.targetManager.addStepCallback(5);
        for (int ticks = 0; ticks < 60; ticks++) Tick();
        // All five bought steps must be there; the waiting swap would have taken one.
        Assert.Equal(5, Steps);
    }

    [Fact]
    public void A_fruit_that_is_tapped_before_others_burst_is_selected_after_it()
    {
        Begin();
        var (from, to) = AnyMove();
        // Chosen out of reach of the match. From column 3 a move ends in column 4 at most, and a
        // run goes two cells further, to 6, so column 8 is untouched. In the lowest row it can not
        // fall either.
        var tapped = Board.m_grids[from.x < 4 ? 8 : 0, 0];
        var fruit = tapped.middlePiece;
        Drag(from, to);
        // The match is still under way, so the tap has to be remembered.
        Tap(new(tapped.x, tapped.y));
        PlayUntil(() => Board.m_match.getElemList().Count == 0 && !Board.touchLock);
        Assert.Same(fruit, Board.pieceTouched);
    }

    [Fact]
    public void Whoever_taps_on_as_the_board_comes_to_rest_keeps_his_fruit()
    {
        Begin();
        var (from, to) = AnyMove();
        Drag(from, to);
        PlayUntil(() => Steps == 19 && IsResting && Board.m_match.getElemList().Count == 0);
        Tap(new(4, 8));
        // Pressed before the lock opens and released after it. This second press must not undo the
        // selection that the first tap asked for.
        Pointer.Down(On(new(4, 8)));
        PlayUntil(() => !Board.touchLock);
        Pointer.Up(On(new(4, 8)));
        Tick();
        Assert.Same(Board.m_grids[4, 8].middlePiece, Board.pieceTouched);
    }

    [Fact]
    public void A_tapped_fruit_that_falls_on_is_swapped_where_it_has_landed()
    {
        // The fixed seed gives a first move that has a cell above its target and one to the right
        // of it, and after which the fruit above comes down to the target.
        Start(Draw(Full), seed: 3);
        Settle();
        var (from, to) = AnyMove();
        var fruit = Board.m_grids[to.x, to.y + 1].middlePiece!;
        Drag(from, to);
        // Taps the fruit where it is before the fall. The selection has to follow the fruit and
        // not the cell.
        Tap(new(fruit.x, fruit.y));
        PlayUntil(() => fruit.y == to.y && fruit.isLanded);
        // The neighbour of the place where it has landed, so the two taps together make a swap.
        Tap(new(to.x + 1, to.y));
        PlayUntil(() => !Board.touchLock || fruit.x != to.x);
        Assert.Equal(to.x + 1, fruit.x);
    }

    [Fact]
    public void A_tap_on_something_that_stays_takes_none_from_the_fruit_beside_it()
    {
        var level = Draw(Full);
        level.piece[1].row[4].col[4] = 121;
        Start(level);
        Settle();
        var (from, to) = AnyMove();
        Drag(from, to);
        PlayUntil(() => Steps == 19 && IsResting && Board.m_match.getElemList().Count == 0);
        // The cupcake can not be selected. If the tap on it were kept, the next one would count as
        // the second half of a swap.
        Tap(new(4, 4));
        Tap(new(3, 4));
        PlayUntil(() => !Board.touchLock);
        Assert.Same(Board.m_grids[3, 4].middlePiece, Board.pieceTouched);
    }

    [Fact]
    public void A_fruit_that_was_tapped_before_a_shuffle_is_not_selected_where_it_has_gone()
    {
        Begin();
        // The tap comes while the shuffle is under way, and the fruit it meant may then be in
        // another cell.
        MoveHelper.refreshAllPiece();
        Tap(new(4, 4));
        PlayUntil(() => !Board.touchLock);
        Assert.Null(Board.pieceTouched);
    }

    [Fact]
    public void The_second_click_of_a_swap_begins_no_other()
    {
        Begin();
        var (from, to) = AnyMove();
        var match = MoveHelper.getGrpahs()[0].getGraph();
        Tap(to);
        Tap(from);
        // Kept to compare the object itself: if it is still the same one at the end, no other
        // direction has been set since.
        var last = Board.m_moveDirection;
        for (int ticks = 0; ticks < 9; ticks++) Tick();
        // The late click on the second cell, as in a double click, while the match runs.
        Tap(from);
        PlayUntil(() => Steps == 19 && IsResting && Board.m_match.getElemList().Count == 0);
        // A neighbour of that cell that did not burst. Had the late click selected a fruit there,
        // this tap would start a swap with it.
        Tap(Cell.Sides.Select(side => from + side).First(cell => Board.getGrid(cell.x, cell.y) != null && !match.Contains(cell)));
        PlayUntil(() => !Board.touchLock);
        Tick();
        Assert.Same(last, Board.m_moveDirection);
    }

    [Fact]
    public void A_drag_that_began_on_falling_fruit_moves_nothing_later()
    {
        Begin();
        var (from, to) = AnyMove();
        Drag(from, to);
        BasePiece? falling = null;
        // Waits for a fruit in the middle of its fall; the top row is left out.
        PlayUntil(() =>
            (falling = Board.Columns().Select(grid => grid.middlePiece)
                .FirstOrDefault(piece => piece is { isLanded: false, y: < 8 })) != null);
        var last = Board.m_moveDirection;
        // Takes the place of the picture, since a falling fruit is not at the centre of its cell.
        var finger = Camera.Main!.ToScreen(falling!.m_piece!.Position);
        Pointer.Down(finger);
        Tick();
        Pointer.Move(finger + new Vector2(0, 300));
        PlayUntil(() => !Board.touchLock);
        // The finger stays down and keeps moving after the lock has opened, which must not turn
        // into a drag.
        for (int i = 0; i < 30; i++)
        {
            Pointer.Move(finger + new Vector2(i, 300));
            Tick();
        }
        Assert.Same(last, Board.m_moveDirection);
    }

    /// <summary>Also beside one that is selected or has come from the edge of the board, and below a tap.</summary>
    [Fact]
    public void A_finger_means_the_fruit_in_whose_cell_it_is()
    {
        var level = Draw(Full);
        level.portType[0] = new() { postion = [8, 0], type = 3, pieces = [new(0, 31, 1), new(0, 32, 1), new(0, 34, 1)] };
        Start(level);
        Settle();
        // Exchanges a fruit of the edge column with its neighbour, then sets both pictures to
        // their new cells without a move.
        Board.switchTwoPieces(Board.m_grids[7, 6].middlePiece!, Board.m_grids[8, 6].middlePiece!);
        foreach (int x in new[] { 7, 8 }) Board.m_grids[x, 6].middlePiece!.setPosition(x, 6);
        Tap(new(4, 4));
        for (int ticks = 0; ticks < 30; ticks++) Tick();
        // A finger on it again leaves it large.
        Pointer.Down(On(new(4, 4)));
        for (int ticks = 0; ticks < 30; ticks++) Tick();
        Assert.True(Board.pieceTouched!.m_piece!.Scale.X > 1.2f);
        // The lowest row reaches the tools here.
        foreach (var grid in Board.Columns().Where(grid => grid.y > 0))
            foreach (var corner in new Vector3[] { new(-1, -1, 0), new(-1, 1, 0), new(1, -1, 0), new(1, 1, 0) })
            {
                // A cell reaches half a gap from its centre, so 0.45 is just inside each corner,
                // where an enlarged neighbour could cover it.
                var place = Common.getPiecePosition(grid.x, grid.y) + corner * Constants.gap * 0.45f;
                Assert.Same(grid.middlePiece!.m_piece, Pointer.Hit(Camera.Main!.ToScreen(place)));
            }
    }

    [Fact]
    public void A_fruit_of_the_hint_swells_no_more_under_the_finger()
    {
        Begin();
        Node? fruit = null;
        // The hint makes fruits swell and shrink again, so this catches one while it is large.
        PlayUntil(() => (fruit = Board.Columns().Select(grid => grid.middlePiece!.m_piece!)
            .FirstOrDefault(node => node.Scale.X > 1.1f)) != null);
        Pointer.Down(Camera.Main!.ToScreen(fruit!.Position));
        for (int ticks = 0; ticks < 240; ticks++)
        {
            Tick();
            // Holds from the first tick after the press, so the size has to drop at once and stay
            // down for all 240.
            Assert.InRange(fruit.Scale.X, 0.8f, 1);
        }
    }

    [Fact]
    public void A_drag_goes_where_the_finger_goes_from_any_place_on_the_fruit()
    {
        foreach (var way in Cell.Sides)
        {
            // Starts anew for each way, so that no earlier swap has changed the board.
            Begin();
            // Near the side to the right or the left of the way, and a little aslant towards it.
            Vector3 along = new(way.x, way.y, 0), aside = new(way.y, way.x, 0);
            // For the way (1, 0) aside is (0, 1), a right angle to it. The finger starts 0.32 off
            // the centre and drifts to 0.32 + 0.7 * 0.12 = 0.404, while it goes 0.7 along the way.
            var start = Common.getPiecePosition(4, 4) + aside * 0.32f;
            Pointer.Down(Camera.Main!.ToScreen(start));
            for (int i = 1; i <= 10; i++)
            {
                Pointer.Move(Camera.Main!.ToScreen(start + (along + aside * 0.12f) * i * 0.07f));
                Tick();
            }
            Pointer.Up(Camera.Main!.ToScreen(start + along));
            Assert.Equal((way.x, way.y), (Board.m_moveDirection.x, Board.m_moveDirection.y));
        }
    }

    [Fact]
    public void A_finger_that_comes_back_to_where_it_began_swaps_nothing()
    {
        Begin();
        var last = Board.m_moveDirection;
        // Beyond the edge of the board a fruit reaches further.
        var start = Common.getPiecePosition(0, 4) - Vector3.UnitX * 0.43f;
        Pointer.Down(Camera.Main!.ToScreen(start));
        // Goes 0.3 inwards and back to the start without a release. The small way must not be
        // taken for a swap at any of these places.
        foreach (float way in (float[])[0.15f, 0.3f, 0.15f, 0])
        {
            Pointer.Move(Camera.Main!.ToScreen(start + Vector3.UnitX * way));
            Tick();
        }
        Assert.Same(last, Board.m_moveDirection);
    }

    [Fact]
    public void A_fruit_hears_taps_although_the_one_that_had_its_picture_before_burst_below_the_finger()
    {
        Start(Draw(Full), seed: 2);
        Settle();
        var (from, to) = AnyMove();
        // The picture of the fruit that is about to burst. It is looked for again later, when
        // another fruit has taken it over.
        var picture = Board.m_grids[from.x, from.y].middlePiece!.m_piece;
        Pointer.Down(On(from));
        Tick();
        Pointer.Move(On(to));
        PlayUntil(() => Steps == 19 && !Board.touchLock);
        // The finger has been down through the whole burst, and its release must not leave the
        // reused picture deaf.
        Pointer.Up(On(to));
        // Single fails unless exactly one fruit has this picture, so the test also relies on the
        // seed for the reuse.
        var again = Board.Columns().Single(grid => grid.middlePiece!.m_piece == picture);
        Tap(new(again.x, again.y));
        Assert.Same(again.middlePiece, Board.pieceTouched);
    }

    [Fact]
    public void A_stray_tap_ends_the_hint_until_the_player_waits_again()
    {
        Begin();
        // On a resting board only the hint moves pieces, so any tween is taken for it.
        static bool hints() => Board.Columns().Any(grid => grid.middlePiece!.isTweening());
        PlayUntil(hints);
        var (x, y) = (Board.Columns().First(grid => !grid.middlePiece!.isTweening()).x, 4);
        for (int i = 0; i < 2; i++)
        {
            Pointer.Down(On(new(x, y)));
            Pointer.Up(On(new(x, y)));
            for (int ticks = 0; ticks < 40; ticks++) Tick();
        }
        // Eighty ticks have passed since the first tap, and the hint must not be back yet.
        Assert.False(hints());
        PlayUntil(hints);
    }

    [Fact]
    public void No_hint_needs_the_fruit_that_the_bomb_of_the_start_has_replaced()
    {
        // Exchanging the middle two makes ggg above ppp, so there are moves before the bomb comes.
        var level = Draw("gpg", "pgp");
        level.portType.Clear();
        Start(level);
        Settle();
        Board.isBuyBombStartItem = true;
        Board.initOpeningByItem();
        var bomb = Board.Columns().Single(grid => grid.middlePiece is Bomb);
        // The list of moves has to be renewed after the bomb is placed, or it would still count on
        // the fruit that was there.
        Assert.DoesNotContain(new(bomb.x, bomb.y), MoveHelper.getGrpahs().SelectMany(move => move.getGraph()));
        Assert.NotEmpty(MoveHelper.getSpecialCombians());
    }

    [Fact]
    public void Fruits_that_are_exchanged_while_they_are_hinted_reach_their_cells()
    {
        Begin();
        new Switch(() => { }).onClickItem();
        Tap(new(3, 4));
        // Makes the hint play on just the two fruits that the tool is about to exchange.
        MoveHelper.setCustomPieces([new(3, 4), new(4, 4)]);
        for (int i = 0; i < 30; i++) Tick();
        var fruit = Board.m_grids[3, 4].middlePiece!.m_piece!;
        Tap(new(4, 4));
        for (int i = 0; i < 23; i++) Tick();
        // The hint also animates these pictures, and it must not keep this one from arriving in
        // its new cell.
        Assert.True((fruit.Position - Common.getPiecePosition(4, 4)).Length() < 0.01f);
    }

    /// <summary>
    /// A record knows only moves that have crushed something. Here a fish leaves its cell at once, and what falls into it
    /// completes four in a row.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_the_finger_has_done_before_a_move_changes_nothing_of_it(bool isSwap)
    {
        string[] calm = play(() => { }), restless = play(() =>
        {
            // The drag matches nothing, so the fruits go back; the tap only selects. Sixty ticks
            // leave time for either to end.
            if (isSwap) Drag(new(3, 8), new(3, 7));
            else Tap(new(2, 8));
            for (int ticks = 0; ticks < 60; ticks++) Tick();
        });
        // Makes sure that the case occurs at all: the g of the top row has dropped into the cell
        // that the fish left, between gg and g.
        Assert.Contains(calm, picture => picture.StartsWith("ry_rp"));
        // Compares the boards tick by tick, so even a delay of one tick is found.
        Assert.Equal(calm, restless);

        string[] play(Action before)
        {
            var level = Draw("rygrp", "ggbgy", "pypry");
            level.portType.Clear();
            Start(level);
            Settle();
            Board.m_grids[2, 7].middlePiece!.ToSpecial("purple_striped_v");
            Board.m_grids[2, 6].middlePiece!.ToSpecial("blue_fish");
            before();
            // Exchanges the striped fruit with the fish below it.
            Swap(2, 7, 0, -1);
            return [.. Enumerable.Range(0, 200).Select(_ =>
            {
                Tick();
                return Picture();
            })];
        }
    }

    private void Tap(Cell cell)
    {
        // Press and release fall into the same tick.
        Pointer.Down(On(cell));
        Pointer.Up(On(cell));
        Tick();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(211)]
    public void The_board_listens_soon_after_everything_rests(int other)
    {
        var level = Draw(Full);
        // Chocolate that is gone by then holds nobody up.
        if (other != 0) level.piece[1].row[0].col[0] = other;
        Start(level);
        Settle();
        // Turns the chocolate into a fruit after the start, so that only what the board remembers
        // of it could hold up the lock.
        if (other != 0) Board.m_grids[0, 0].middlePiece!.ToSpecial("red");
        var (from, to) = AnyMove();
        Swap(from.x, from.y, to.x - from.x, to.y - from.y);
        int still = 0;
        PlayUntil(() =>
        {
            // Counts the ticks of rest in a row and begins again at zero whenever something moves.
            still = IsResting ? still + 1 : 0;
            return Steps == 19 && !Board.touchLock;
        });
        // The lock opens only at rest, and at most 12 ticks after it began.
        Assert.InRange(still, 1, 12);
    }

    [Fact]
    public void Two_taps_swap_neighbours_and_nobody_else()
    {
        Begin();
        Tap(new(3, 4));
        // Lies diagonally to the first, so it becomes the selected fruit instead of a partner.
        Tap(new(4, 5));
        Assert.False(Board.touchLock);
        Assert.Same(Board.m_grids[4, 5].middlePiece, Board.pieceTouched);
        // Directly below the selected one, so now the swap begins and locks the board.
        Tap(new(4, 4));
        Assert.True(Board.touchLock);
    }
}
