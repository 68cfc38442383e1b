/*
 * Plays a few moves of a duel, records them, and checks that replaying the record ends on the same
 * board with the same score. The record has to be copied before the duel is left, and handed to
 * OperationLogger.Next before the level is entered again.
 */
namespace GameTests;

public sealed class ReplayTests : ShippedTest
{
    private const int Duel = 20005, PetThatBreaksThings = 10, Moves = 3;

    private static GridManager Board => GridManager.Instance();

    private static bool IsWaiting => GameWindow.Current is { HasBegun: true } && Board is { touchLock: false, gameItem: null }
        && !Board.itemLock && Board.getMain().GetFSM().CurrentState() is MainState_Idle;

    /// <summary>What the pet does before the first move comes first here, too.</summary>
    [Fact]
    public void A_duel_is_played_again_as_it_was()
    {
        StartGame();
        TutorialMain.TutorialFlag = false;
        GameRecord.User.battleHeadID = PetThatBreaksThings;
        // Fixes the chance of the first game, so the test plays the same duel on every run.
        OperationLogger.Seed = 5;
        Scene.Singleton.EnterLevel(Duel);
        for (int move = 0; move < Moves; move++)
        {
            Until(() => IsWaiting, "the player's turn");
            var cells = MoveHelper.getGrpahs()[0].getGraph();
            Board.exchangePiece(cells[^1].x, cells[^1].y, new(cells[0].x - cells[^1].x, cells[0].y - cells[^1].y), true);
        }
        // The last move is followed by the rival's answer, so the board is compared only when the
        // turn is back.
        Until(() => IsWaiting, "the end");
        string end = Look();

        string record = string.Concat(OperationLogger.Singleton.operation_list.Select(item => item + "\n"));
        Scene.Singleton.EnterBattleMap();
        Until(() => GameWindow.Current == null && Scene.Singleton.SceneLoadEnd(), "the map");
        Steps(Clock.Rate);
        OperationLogger.Next = OperationLogger.LoadOperation(record);
        Scene.Singleton.EnterLevel(Duel);
        // Waits for the replay to start first; otherwise the next wait could be met before it has
        // begun.
        Until(() => OperationLogger.Singleton.IsReplaying, "the level");
        Until(() => !OperationLogger.Singleton.IsReplaying && IsWaiting, "the end of the record");
        Assert.Equal(end, Look());
    }

    /// <summary>
    /// Sums up the board as the score and the topmost piece of each cell, with "-" for an empty
    /// one.
    /// </summary>
    private static string Look() => $"{Board.targetManager.getScore()} "
        + string.Join(' ', Board.Columns().Select(grid => grid.getHighestPiece() is { } piece ? piece.name + piece.pieceColor : "-"));
}
