/*
 * Prepares a game for the tests of whole levels and gives them the moves of a player. The
 * constructor writes a plain board of nine by nine as the level files, starts the game and sets
 * the player to level 5. Enter then opens a level and waits for the turn, Move plays one valid
 * swap, and LoseSteps goes on until the offer of more steps can be clicked.
 */
using System.Text;
using System.Text.Json;

namespace GameTests;

/// <summary>A player who has come to a level without obstacles.</summary>
public abstract class LevelRoadTest : ShippedTest
{
    protected const int Number = 5;

    protected static UserSetting User => GameRecord.User;
    protected static GridManager Board => GridManager.Instance();

    protected LevelRoadTest()
    {
        var level = BoardTest.Draw([.. Enumerable.Repeat("ooooooooo", 9)]);
        level.target_common = [new(0, 1, 12), new(0, 4, 9)];
        Make(level);
        StartGame();
        User.level = Number;
    }

    /// <summary>The level that the player has come to, and the next one.</summary>
    protected static void Make(EditorModelLevel level) => Make(level, $"{Number}", $"{Number + 1}", "level_temp");

    protected static void Make(EditorModelLevel level, params string[] names)
    {
        string text = JsonSerializer.Serialize(level, LevelJson.Default.EditorModelLevel);
        foreach (string name in names)
            FileUtils.WriteAllBytes(PathUtils.GetArchivePathFromProjectPath($"Assets/StreamingAssets/Levels/{name}.txt"),
                Encoding.UTF8.GetBytes(text));
        // Lets the next reading of a level find the new file and not what was read before.
        LevelManager.Singleton.Forget();
    }

    /// <summary>
    /// Sixty frames are one second, and a fraction of a frame is cut off: 0.5 gives 30 frames.
    /// </summary>
    protected static void Wait(float seconds) => Steps((int)(seconds * 60));

    protected static void Enter(int level = Number)
    {
        Scene.Singleton.EnterLevel(level);
        Until(IsPlayersTurn);
    }

    protected static bool IsPlayersTurn() =>
        IsSceneOpen() && Scene.Singleton.logicMain != null && !Board.touchLock && Pointer.On;

    /// <summary>
    /// Swaps the last cell of the first possible move with its first. There has to be such a move,
    /// or the index fails.
    /// </summary>
    protected static void Move()
    {
        var group = MoveHelper.getGrpahs()[0].getGraph();
        Board.exchangePiece(group[^1].x, group[^1].y, new(group[0].x - group[^1].x, group[0].y - group[^1].y), true);
    }

    protected static void LoseSteps()
    {
        // Leaves one step, which the move then plays, so that the level ends as it does in play.
        Board.targetManager.useStep(Board.targetManager.getStep() - 1);
        Move();
        Until(() => Shown<GameOverLose>("UIGameOverLose") != null && Pointer.On);
    }

    /// <summary>
    /// Counted for level 5, whichever level was entered.
    /// </summary>
    protected static int Failures => GameRecord.Levels.getFailedCount(Number);
}
