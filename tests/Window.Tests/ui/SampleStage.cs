using System.Net;

namespace GameTests;

/// <summary>The whole game, entered as somebody who has played for a few weeks.</summary>
public abstract class SampleStage : ShippedTest
{
    /// <summary>Starts the game and goes to a level, or with 0 to the map.</summary>
    protected static void Enter(int level)
    {
        // Nobody has answered yet: no window says that there is no connection.
        NetworkInterface.Neighbours = static () => new TaskCompletionSource<IPEndPoint?>().Task;
        StartGame();
        Samples.Become();
        Scene.Singleton.EnterScene(level > 0 ? 3 : 2, level > 0 ? level : -1);
        Until(IsSceneOpen, "the scene does not open");
        if (UIManager.Singleton.GetWindow<BigMap>("BigMap") is { } map) map.IsShowHintBoard = false;
        Until(() => Pointer.On, "the input stays off");
    }
}
