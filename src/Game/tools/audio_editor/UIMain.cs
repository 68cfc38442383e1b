using ClientCore;

namespace AudioEditor;

/// <summary>The screen of the sound editor: it leads from panel to panel.</summary>
public sealed partial class UIMain : Component
{
    [Layout] public EditorEvent m_EditorEvent = null!;
    [Layout] public EditorAction m_EditorAction = null!;
    [Layout] public EditorDefine m_EditorDefine = null!;
    [Layout] public EditorBus m_EditorBus = null!;
    [Layout] public EditorGlobal m_EditorGlobal = null!;
    [Layout] public EditorAudio m_EditorAudio = null!;
    [Layout] public TopPanel m_Top_Panel = null!;
    [Layout] public AskPanel m_Ask = null!;
    [Layout] public ToolTip m_Tip = null!;

    /// <summary>The name of the panel on show.</summary>
    public string curEditPanel { get; private set; } = "UIAction";

    public AudioPreview Player => field ??= new(m_Top_Panel);

    private IEditorPanel[] Panels => [m_EditorEvent, m_EditorAction, m_EditorDefine, m_EditorBus, m_EditorGlobal, m_EditorAudio];

    private IEditorPanel Panel => Panels.First(panel => panel.Node.Name == curEditPanel);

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

    // The canvas outlives the scene: a screen that opens anew takes the place of the old one.
    protected override void Awake()
    {
        foreach (Node old in Node.Parent!.Children.Where(node => node != Node && node.Name == Node.Name).ToArray()) old.Destroy();
        Application.Closing += MayClose;
    }

    protected override void Start()
    {
        var screen = Node.Add<ToolScreen>();
        screen.HintChanged = text => m_Tip.ShowAt(this, screen.Hinted, text);
        // Who clicks has read it, and wants to see what lies below.
        screen.Pressed = () => m_Tip.Hide(this);
        readProjectPath();
    }

    protected override void OnDestroy() => Application.Closing -= MayClose;

    private void GoTo(string name)
    {
        Mark(false);
        curEditPanel = name;
        Mark(true);
        Panel.initShow();
    }

    private void Mark(bool on)
    {
        Panel.Node.Active = on;
        Node.Find($"MainBtn/{curEditPanel[2..]}Btn/select")!.Active = on;
    }
}
