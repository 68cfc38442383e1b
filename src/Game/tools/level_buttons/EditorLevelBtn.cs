namespace ClientCore;

/// <summary>Lays the buttons of all levels out on their lands and writes where they stand into the table of the map.</summary>
public sealed class EditorLevelBtn : Component
{
    // Buttons count from a little below the picture of their land, the table from its edge.
    private const float Lift = 6;

    /// <summary>One child for each land, the first land last; below it one for each of its levels.</summary>
    [Layout] public Node m_Content = null!;

    [Layout] public Label message = null!;

    private readonly List<TableLevelBtn> _list = [];

    // Since the last save.
    private readonly HashSet<int> _moved = [];
    private bool _isChanged;

    protected override void Awake() => Application.Closing += MayClose;

    protected override void OnDestroy() => Application.Closing -= MayClose;

    protected override void Start()
    {
        Node.Add<ToolScreen>();
        TableDB.Singleton.LoadTables();
        var lands = TableDB.Singleton.BigMapTable;
        for (int land = lands.RowCount(); land > 0; land--) AddLand(lands[land]);
        m_Content.Rect!.Size = m_Content.Rect.Size with { Y = BigMap.MAP_HEIGHT * lands.RowCount() };
    }

    /// <summary>Writes the table as the buttons stand now.</summary>
    public void onBtnClick()
    {
        createList();
        GenerateTable();
    }

    /// <summary>Numbers the buttons along the road; what else the table says of a level goes on.</summary>
    public void createList()
    {
        _list.Clear();
        int land = 0;
        foreach (Node section in m_Content.Children.Reverse())
        {
            land++;
            foreach (Node button in section.Children)
            {
                int level = _list.Count + 1;
                _list.Add(new()
                {
                    m_ID = level,
                    m_Type = RowOf(level)?.m_Type ?? 1,
                    m_MapID = land.ToString(),
                    m_AxisX = button.LocalPosition.X,
                    m_AxisY = button.LocalPosition.Y - Lift,
                });
            }
        }
    }

    public void GenerateTable()
    {
        string before = EditorFileUtils.ReadFile(LevelBtnText.File);
        string? fault = before == ""
            ? $"{Path.GetFileName(LevelBtnText.File)} cannot be read"
            : EditorFileUtils.WriteFile(LevelBtnText.File, LevelBtnText.Write(before, _list.Where(row => IsNew(row, before))));
        _isChanged = fault != null;
        if (fault != null)
        {
            message.Text = $"Nothing is saved. {fault}";
            return;
        }
        _moved.Clear();
        ToolsFunctions.Log("generate succeed");
        message.Text = $"Saved the places of {_list.Count} levels";
    }

    // Moved by hand, or to another land, or without a row so far. All others stay as the table says now, whoever has written it.
    private bool IsNew(TableLevelBtn row, string table) =>
        _moved.Contains(row.m_ID)
        || (RowOf(row.m_ID) is { } known ? known.m_MapID != row.m_MapID : !LevelBtnText.Has(table, row.m_ID));

    private static TableLevelBtn? RowOf(int level) => TableDB.Singleton.LevelBtnTable.Find(level);

    private void AddLand(TableBigMap land)
    {
        var section = new Node(land.m_ID.ToString(), m_Content);
        section.AddRect().Size = m_Content.Rect!.Size with { Y = BigMap.MAP_HEIGHT };
        section.Rect!.AnchorMin = section.Rect.AnchorMax = Vector2.Zero;
        section.Rect.Pivot = new(0, -Lift / BigMap.MAP_HEIGHT);
        section.Rect.Offset = new(0, BigMap.MAP_HEIGHT * (land.m_ID - 1) - Lift);
        section.Add<Picture>().Frame = PrefabPoolManager.Singleton.GetMapSprite(land.m_ID);
        for (int i = 0; i < land.m_LevelCount; i++) AddButton(land.m_InitLevel + i, section, (i + 0.5f) / land.m_LevelCount);
    }

    /// <param name="share">How far up the land a level without a place waits for one.</param>
    private void AddButton(int level, Node section, float share)
    {
        var row = RowOf(level);
        string template = row?.m_Type == LevelBtnEffectCtrl.Big
            ? nameof(MAP_PREFAB_POOL_TYPE.MapLevelButton1)
            : nameof(MAP_PREFAB_POOL_TYPE.MapLevelButton0);
        if (RPrefab.Instantiate(RPrefab.kPreFabMapItemPath, template, section) is not { } node) return;
        // As on the map: no land covers the levels of the next one.
        node.Order = DrawOrder.Default(1);
        node.LocalPosition = row == null
            ? new(section.Rect!.Extent.X / 2, BigMap.MAP_HEIGHT * share, 0)
            : new(row.m_AxisX, row.m_AxisY + Lift, 0);
        var button = node.Get<LevelBtnEffectCtrl>()!;
        button.m_LevelName.Text = level.ToString();
        button.ShowFace(row?.m_Type ?? 1, true);
        button.ShowStars(0);
        node.Add<LevelBtnHandle>().Moved = () =>
        {
            _moved.Add(level);
            _isChanged = true;
        };
    }

    // The first try only warns.
    private bool MayClose()
    {
        if (!_isChanged) return true;
        _isChanged = false;
        message.Text = "The new places are not saved. Close again to forget them.";
        return false;
    }
}

/// <summary>Lets a finger move a button over its land, as far as players see it.</summary>
public sealed class LevelBtnHandle : Component, IDrag
{
    private const float Edge = 40;

    // Where the finger holds the button, which stays there also when the wheel moves the map below it.
    private Vector3 _grip;

    public Action? Moved { get; set; }

    public void OnDragBegin(Touch touch) =>
        _grip = Node.LocalPosition - Node.Parent!.ToLocal(Camera.Main!.ToWorld(touch.From));

    public void OnDrag(Touch touch)
    {
        Vector2 land = Node.Parent!.Rect!.Extent;
        Vector3 place = Node.Parent.ToLocal(touch.World) + _grip;
        float side = (land.X - Camera.Portrait.X) / 2 + Edge;
        place = new(Math.Clamp(place.X, side, land.X - side), Math.Clamp(place.Y, 0, land.Y), 0);
        if (place == Node.LocalPosition) return;
        Node.LocalPosition = place;
        Moved?.Invoke();
    }

    public void OnDragEnd(Touch touch) =>
        Node.LocalPosition = new(MathF.Round(Node.LocalPosition.X), MathF.Round(Node.LocalPosition.Y), 0);
}
