using ClientCore;

namespace AudioEditor;

/// <summary>The screen of the sound editor: opens a project, leads from panel to panel, saves and goes back.</summary>
public sealed class UIMain : Component
{
    public const string pathKey = "projectPath";

    private const float TipDrop = 24;

    [Layout] public EditorEvent m_EditorEvent = null!;
    [Layout] public EditorAction m_EditorAction = null!;
    [Layout] public EditorDefine m_EditorDefine = null!;
    [Layout] public EditorBus m_EditorBus = null!;
    [Layout] public EditorGlobal m_EditorGlobal = null!;
    [Layout] public EditorAudio m_EditorAudio = null!;
    [Layout] public TopPanel m_Top_Panel = null!;
    [Layout] public AskPanel m_Ask = null!;
    [Layout] public ToolTip m_Tip = null!;
    [Layout] public Node m_Win_ProPath = null!;
    [Layout] public TextField m_Txt_ProPath = null!;

    public string curEditPanel { get; private set; } = "UIAction";

    public AudioPreview Player { get; } = new();

    private static ConfigManager Tables => ConfigManager.Singleton;
    private static TypeDataManager Groups => TypeDataManager.Singleton;

    private IEditorPanel[] Panels => [m_EditorEvent, m_EditorAction, m_EditorDefine, m_EditorBus, m_EditorGlobal, m_EditorAudio];

    /// <summary>Opens the project that was open last, else the game that the editor came with.</summary>
    public void readProjectPath()
    {
        string folder = Store.Player.GetString(pathKey);
        Open(Directory.Exists(folder) ? folder : AudioProject.Own);
    }

    public void updateProjectPath()
    {
        m_Win_ProPath.Active = true;
        m_Txt_ProPath.Text = Tables.tablePath;
        Hint.Text = "";
    }

    public void setProjectPathHandler()
    {
        string folder = m_Txt_ProPath.Text.Trim();
        if (folder != "" && !Directory.Exists(folder))
        {
            Hint.Text = "There is no such folder";
            return;
        }
        closeUpdateProjPathWin();
        if (folder == "" || folder == Tables.tablePath) return;
        AskToSave(() =>
        {
            Store.Player.Set(pathKey, folder);
            Open(folder);
        });
    }

    public void closeUpdateProjPathWin() => m_Win_ProPath.Active = false;

    /// <summary>Reads the project and shows its events.</summary>
    public void initConfData()
    {
        Tables.LoadTables();
        Groups.loadTypesData();
        init();
        GoTo("UIEvent");
        if (Tables.Unreadable is { } fault) m_Top_Panel.showHint(fault);
    }

    public void init()
    {
        foreach (var panel in Panels) panel.initDict();
    }

    /// <summary>Leads to another panel, unless a field of this one can't be read.</summary>
    public void show(string name)
    {
        if (name != curEditPanel && saveCurPanel()) GoTo(name);
    }

    /// <summary>Leads to a row of another panel.</summary>
    public void show(string name, int id)
    {
        show(name);
        if (curEditPanel == name) Panel.setCellClick(id);
    }

    public bool saveCurPanel() => Panel.save();

    /// <summary>Writes tables and groups.</summary>
    public void save() => Write();

    /// <summary>Goes back to the tables before the last save.</summary>
    public void reload() => m_Ask.ask("Go back?", "The tables become what they were before the last save. What has changed since is lost.", ("Go back", () =>
    {
        Tables.replaceConfig();
        World.LoadScene(World.SceneName);
    }));

    protected override void Awake() => Application.Closing += MayClose;

    protected override void Start()
    {
        var screen = Node.Add<ToolScreen>();
        screen.HintChanged = text => ShowTip(screen.Hinted, text);
        readProjectPath();
    }

    protected override void OnDestroy() => Application.Closing -= MayClose;

    private bool IsSaved => saveCurPanel() && !Tables.IsChanged && !Groups.IsChanged;

    private IEditorPanel Panel => Panels.First(panel => panel.Node.Name == curEditPanel);

    private Label Hint => m_Win_ProPath.Find("bg/hint")!.Get<Label>()!;

    private void Open(string folder)
    {
        Tables.tablePath = Groups.path = folder;
        initConfData();
    }

    private void GoTo(string name)
    {
        Mark(false);
        curEditPanel = name;
        Mark(true);
        Panel.initShow();
    }

    // Under what it tells of, or above it at the lower edge.
    private void ShowTip(Node? of, string text)
    {
        if (of == null || text == "")
        {
            m_Tip.Hide(this);
            return;
        }
        Vector2 place = Camera.Main!.ToScreen(of.Position), min = of.Rect!.Min;
        float below = place.Y + min.Y - TipDrop;
        m_Tip.Show(this, text, new(place.X + min.X, below > TipDrop ? below : place.Y + of.Rect.Max.Y + TipDrop));
    }

    private void Mark(bool on)
    {
        Panel.Node.Active = on;
        Node.Find($"MainBtn/{curEditPanel[2..]}Btn/select")!.Active = on;
    }

    private bool Write()
    {
        if (!saveCurPanel()) return false;
        string? fault = Tables.GenerateTable() ?? Groups.save();
        m_Top_Panel.showHint(fault ?? "文件保存成功");
        return fault == null;
    }

    private bool MayClose()
    {
        if (IsSaved) return true;
        AskToSave(Application.Quit);
        return false;
    }

    /// <summary>Goes on at once when nothing has changed, else when somebody has decided about the changes.</summary>
    private void AskToSave(Action then)
    {
        if (IsSaved) then();
        else m_Ask.ask("Save the changes?", "Some of them are not saved yet.", ("Save", () => { if (Write()) then(); }), ("Forget", then));
    }
}
