namespace ClientCore;

public enum TARGET_TYPE
{
    COMMON = 1, HIDDEN, COLLECT, COOKY, BOSS, WEEKLY, STREAM, BATTLE, CHEST,
}

/// <summary>A level as the board plays it: its file, and what follows from it.</summary>
public sealed partial class Level
{
    public EditorModelLevel config = new();
    public readonly string levelname;
    public bool[,] gridMap = new bool[0, 0];
    public List<PortType> ports = [];
    public List<PortalType> portals = [];
    public List<List<Point>> conveyors = [];
    public List<HiddenType> hiddens = [];

    /// <summary>Reads the level from the text, or without one from the file of that name.</summary>
    public Level(string levelname, string jsonStr = "")
    {
        this.levelname = levelname;
        if (jsonStr == "") loadJson();
        else loadJsonFromStr(jsonStr);
        init();
    }

    /// <summary>A level that is made of others.</summary>
    public Level(string levelname, EditorModelLevel config)
    {
        this.levelname = levelname;
        this.config = config;
        init();
    }

    /// <summary>The file of the level cannot be read: this is the test level under its name, and not to be played.</summary>
    public bool IsStandIn { get; private set; }

    private void init()
    {
        initGridMap();
        initTargets();
        initPortals();
        initConveyor();
        initHiddens();
        initPorts();
        initCollect();
    }

    /// <summary>Reads the file again; without a good one the test level stands in.</summary>
    public void loadJson()
    {
        IsStandIn = false;
        if (EditorFileManager.getLevelByName(levelname) is { } level)
        {
            config = level;
            return;
        }
        IsStandIn = true;
        ToolsFunctions.LogWarning("Load level Error! level name " + levelname);
        config = EditorFileManager.getLevelByName("level_temp")
            ?? throw new FileNotFoundException($"neither level {levelname} nor level_temp can be played");
    }

    public void loadJsonFromStr(string jsonStr) => config = EditorFileManager.getLevelByStr(jsonStr)
        ?? throw new InvalidDataException($"the text of level {levelname} cannot be played");

    public int getColumn() => config.column;
    public int getRow() => config.row;

    /// <summary>Is there a playable cell?</summary>
    public bool isValid(int x, int y) => x >= 0 && y >= 0 && x < config.column && y < config.row && gridMap[x, y];

    public int getGridCount() => gridMap.Cast<bool>().Count(playable => playable);

    /// <summary>The piece id of a cell in the top (0), middle (1) or bottom (2) layer; 0 is none.</summary>
    public int getPieceIDForLayer(int layer, int x, int y) => config.piece[layer].row[y].col[x];

    /// <summary>The name from which the factory makes that piece; "none" for an empty cell.</summary>
    public string getPieceForLayer(int layer, int x, int y)
    {
        int id = getPieceIDForLayer(layer, x, y);
        return id == 0 ? "none" : Common.getPiecePrefabNameByID(id);
    }

    public List<PortType> getPortType() => ports;
    public List<PortalType> getPortal() => portals;
    public List<List<Point>> getConveyor() => conveyors;

    /// <summary>The groups of buried items, made anew, so that the caller may use them up.</summary>
    public List<HiddenType> getHidden() => [.. config.hidden.Select(group => new HiddenType
    {
        count = group.count,
        type = group.type,
        list = corners(group),
    })];

    public List<int> getStar() => config.star;
    public EditorModelLevel getRawConfig() => config;

    /// <summary>The steps of the level, with those that the player bought before it.</summary>
    public int getStep()
    {
        int steps = config.step < 1 ? 99 : config.step;
        return GridManager.Instance().isBuyAddStepItem ? steps + TableDB.Singleton.ItemTable[3].m_ItemParameter : steps;
    }

    /// <summary>How often a colour or another kind falls; 0 never.</summary>
    public int getPieceSettingByColor(string color) =>
        config.piece_setting.Find(item => Common.getPiecePrefabNameByID(item.piece) == color)?.count ?? 0;

    /// <summary>The number of the level, -1 for the editor's test level.</summary>
    public int getIntLevelName() => StringUtils.StringToInt(levelname);

    public int getWeeklyNextMap() => config.weekly_next;
    public int getWeeklyType() => config.weekly_type;
    public List<EditorWeeklyParams> getWeeklyParams() => config.weekly_params;
    public bool isOpen() => true;
    public int getSavedStar() => 0;

    private void initGridMap()
    {
        gridMap = new bool[config.column, config.row];
        for (int y = 0; y < config.row; y++)
            for (int x = 0; x < config.column; x++)
                gridMap[x, y] = config.grid[y * config.column + x] == '1';
    }

    public void initPortals() => portals = [.. config.portal.Select(portal => new PortalType
    {
        portal_in = new(portal.in_x, portal.in_y),
        portal_out = new(portal.out_x, portal.out_y),
        isHidden = portal.isHidden,
    })];

    public void initConveyor() =>
        conveyors = [.. config.conveyor.Select(belt => belt.list.ConvertAll(point => new Point(point.x, point.y)))];

    private void initPorts() => ports = [.. config.portType.Select(port => new PortType
    {
        position = new(port.postion[1], port.postion[0]),
        type = port.type,
        pieces = port.pieces.ConvertAll(item => item.piece),
        counts = port.pieces.ConvertAll(item => item.count),
    })];

    private static List<Point> corners(EditorModelHidden group) =>
        [.. group.list.SelectMany(item => new[] { new Point(item.from.x, item.from.y), new Point(item.to.x, item.to.y) })];
}
