using ClientCore;
using Host;

namespace App;

/// <summary>Plays one level by itself: its board is made when the level scene is there, then ticks with every update.</summary>
internal sealed class LevelStage : Component, IUpdate
{
    private int _level;
    private LogicMain? _board;

    public static void Open(int level, int? seed)
    {
        TableDB.Singleton.LoadTables();
        LayoutReader.Learn(typeof(ClientApp).Assembly);
        OperationLogger.Seed = seed;
        World.Begin("Scenes/Always");
        World.LoadScene("GameScene");
        var stage = new Node("Level");
        stage.Add<LevelStage>()._level = level;
        World.Survive(stage);
    }

    public void Update()
    {
        if (_board is null)
        {
            _board = new LogicMain(_level);
            UIManager.Singleton.ShowWindow("UIGame");
            GridManager.Instance().initOpeningByItem();
        }
        _board.Tick(0);
    }
}
