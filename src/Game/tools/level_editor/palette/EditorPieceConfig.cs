namespace ClientCore;

/// <summary>The pieces that the palettes offer, and the level to open next.</summary>
public static class EditorPieceConfig
{
    public static readonly string[] piece_colors = ["red", "yellow", "orange", "blue", "green", "purple", "random"];
    public static readonly string[] piece_specials =
        ["", "_fish", "_striped_h", "_striped_v", "_striped_fish", "_wrapped", "_wrapped_fish"];
    public static readonly int[] piece_specials_id = [0, 40, 10, 20, 50, 30, 60];
    public static readonly string[] piece_additional =
        ["random", "random_1", "random_2", "random_3", "random_4", "random_5", "random_6", "bomb"];
    public static readonly int[] piece_additional_id = [-10, -11, -12, -13, -14, -15, -16, 7];

    /// <summary>Obstacles and tools with their numbers, in the order of the palette; each editor begins the lists anew.</summary>
    public static readonly List<string> obstacles = [];
    public static readonly List<int> obstacles_id = [];
    public static readonly Dictionary<string, int> obstacle_layer = [];

    /// <summary>The level with which the editor opens; empty begins a new one.</summary>
    public static string lastLevel = "";

    static EditorPieceConfig() => Singletons.OnReset(() => lastLevel = "");

    public static void initBasic(EditorPieceManager manager)
    {
        obstacles.Clear();
        obstacles_id.Clear();
        obstacle_layer.Clear();
        manager.registerPieceNames("clear", "清", "Empty the current layer of a cell");
        manager.registerPieceNames("floor", "开关", "Ground on or off");
        initFromTable();
    }

    public static void initFromTable()
    {
        TableDB.Singleton.LoadTables();
        foreach (var row in TableDB.Singleton.ObstacleTable.Rows)
            if (row.m_ObstacleLayer <= EditorLayer.Floor) add(row.m_ObstaclePath, row.m_ID, row.m_ObstacleLayer);
    }

    /// <summary>One more thing for the palette of obstacles; of two with one name the first says the layer.</summary>
    public static void add(string name, int id, int layer)
    {
        obstacles.Add(name);
        obstacles_id.Add(id);
        obstacle_layer.TryAdd(name, layer);
    }
}
