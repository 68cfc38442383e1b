/*
 * Edits sounds: their texts, fades, bus, pause, rule and volumes, with the list of files kept by
 * the other half of the class. ShowRow() fills the fields and ReadFields() takes them back, ending
 * with ReadFiles(). The rule decides which volume fields are seen and which are read, so
 * ShowRule() and ReadFields() have to agree on it. New files arrive through addNewDefineAtLast(),
 * which passes the new sound on to the panel of actions.
 */
using ClientCore;

namespace AudioEditor;

/// <summary>The panel of sounds: their files, and how loud, how high and on which bus they play.</summary>
public sealed partial class EditorDefine : EditorPanel<TableAudioDefine>
{
    /// <summary>The names of the buses, by their numbers.</summary>
    public static readonly string[] bus_type = ["音乐", "游戏中音效", "音乐类音效", "障碍物音效", "角色音效", "UI音效", "语音"];

    /// <summary>
    /// Goes with bus_type place by place; Explain() finds the English word by the number of the
    /// bus, so both arrays have to keep the same order and length.
    /// </summary>
    private static readonly string[] BusWords = ["Music", "Board", "Jingles", "Obstacles", "Animals", "Windows", "Voices"];

    public static readonly string[] rule_type = ["music", "sfx"];

    [Layout] public TextField m_Desc = null!, m_Fade_In = null!, m_Fade_Out = null!;
    [Layout]
    public TextField m_Volume = null!, m_Pitch_Max = null!, m_Pitch_Min = null!, m_Volume_Max = null!,
        m_Volume_Min = null!;
    [Layout] public DropDown m_Bus_Dropdown = null!, m_Rule_Dropdown = null!, m_Global_Dropdown = null!;
    [Layout] public Node m_Action_Content = null!;
    [Layout] public Node m_Define_Add_Panel = null!;
    [Layout] public TextField m_Define_ID = null!;

    private SubList _actions = null!;
    private IdChoice _bus = null!, _global = null!;

    protected override AudioTable<TableAudioDefine> Table => Store.AudioDefine;
    protected override (Node, TextField)? Dialog => (m_Define_Add_Panel, m_Define_ID);

    /// <summary>
    /// The lists and choices are made and filled before the base goes on, because ShowRow() sets
    /// values in them.
    /// </summary>
    public override void initDict()
    {
        _actions = new(m_Action_Content, "Action_");
        _files = new(m_File_Content, "File_");
        _offered = new(m_File_Dropdown, search: m_File_Search);
        _global = new(m_Global_Dropdown, withNone: true);
        _bus = new(m_Bus_Dropdown);
        _bus.Fill(Enumerable.Range(0, bus_type.Length), number => Explain(bus_type[number]));
        m_Rule_Dropdown.Changed = _ => ShowRule();
        OfferPauses();
        base.initDict();
    }

    /// <summary>
    /// The pauses are offered anew each time, since their table may have changed since the choice
    /// was last filled.
    /// </summary>
    public override void initShow()
    {
        OfferPauses();
        base.initShow();
    }

    public void openAddDefinePanel() => OpenDialog();
    public void closeAddDefinePanel() => CloseDialog();

    public void play()
    {
        // Saving first makes the player use what the fields say now; if save() returns false,
        // nothing is played.
        if (save() && m_Dict.TryGetValue(selectIndex, out var row)) m_UIMain.Player.PlayDefine(row);
    }

    /// <summary>Makes the sound, the action and the event that play a new file.</summary>
    public void addNewDefineAtLast(int audioID)
    {
        // The file and its type are set as a pair, one of each, before the row goes into the
        // table. The action then gets the number of the sound to link to.
        int id = Table.NextId;
        var row = NewRow();
        (row.m_file, row.m_type) = ([audioID], [0]);
        Insert(id, row);
        m_UIMain.m_EditorAction.addNewActionAtLast(id);
    }

    protected override string LabelOf(TableAudioDefine row) => $"{row.m_ID}\t{row.m_defineDepict}";

    protected override void ShowRow(TableAudioDefine? row)
    {
        m_Desc.Text = row?.m_defineDepict ?? "";
        m_Fade_In.Text = $"{row?.m_fadeIn}";
        m_Fade_Out.Text = $"{row?.m_fadeOut}";
        m_Volume.Text = TextOf(row?.m_volume);
        m_Pitch_Max.Text = TextOf(row?.m_pitchMax);
        m_Pitch_Min.Text = TextOf(row?.m_pitchMin);
        m_Volume_Max.Text = TextOf(row?.m_volumeMax);
        m_Volume_Min.Text = TextOf(row?.m_volumeMin);
        _bus.Value = row?.m_bus ?? 0;
        _global.Value = row?.m_global ?? AudioMain.NotSet;
        // A rule that nobody knows stays until another is chosen.
        string rule = row?.m_rule ?? rule_type[0];
        // An unknown rule joins the options at the end: "loop" would make music, sfx, loop and
        // stand at position 2, while "sfx" leaves two options and stands at 1. ReadFields() can
        // thus write it back unchanged.
        m_Rule_Dropdown.SetOptions(rule_type.Union([rule]));
        m_Rule_Dropdown.Position = m_Rule_Dropdown.Options.ToList().IndexOf(rule);
        // The row may have another rule than the last one shown, so the fields to be seen are
        // chosen again.
        ShowRule();
        ShowFileInfo(row);
        _actions.Clear();
        // An action names its sound, not the other way round, so the users are found by searching
        // the actions.
        foreach (var user in row == null ? [] : Store.AudioAction.Where(user => user.m_defineID == row.m_ID))
            _actions.Add(user.m_ID, $"Action_{user.m_ID}", "", () => m_UIMain.show("UIAction", user.m_ID));
    }

    protected override void ReadFields(TableAudioDefine row)
    {
        row.m_defineDepict = m_Desc.Text;
        row.m_fadeIn = Number(m_Fade_In);
        row.m_fadeOut = Number(m_Fade_Out);
        // What the table says of a bus or a pause stays where they do.
        if (row.m_bus != _bus.Value) (row.m_bus, row.m_busDepict) = (_bus.Value, bus_type[_bus.Value]);
        // Read before the volumes, because the rule just chosen decides which of them are taken.
        // Any rule but "music" takes the four limits, just as ShowRule() shows them; the values of
        // the other kind stay in the row as they were.
        row.m_rule = m_Rule_Dropdown.Options[m_Rule_Dropdown.Position];
        // The fields of the other rule are out of sight: they hold up nobody.
        if (row.m_rule == "music") row.m_volume = Fraction(m_Volume);
        else
        {
            row.m_pitchMax = Fraction(m_Pitch_Max);
            row.m_pitchMin = Fraction(m_Pitch_Min);
            row.m_volumeMax = Fraction(m_Volume_Max);
            row.m_volumeMin = Fraction(m_Volume_Min);
        }
        // m_globalDepict is a copy of the pause's milliseconds, renewed only when another pause is
        // chosen. With no pause it becomes NotSet.
        if (row.m_global != _global.Value)
            (row.m_global, row.m_globalDepict) =
                (_global.Value, Store.AudioGlobal.Dict.GetValueOrDefault(_global.Value)?.m_Millisecond ?? AudioMain.NotSet);
        ReadFiles(row);
    }

    /// <summary>
    /// Highest and lowest are equal, so a new sound plays at one volume and one pitch until
    /// somebody sets them apart. The arrays start empty rather than null, because ShowFileInfo()
    /// walks through m_file at once.
    /// </summary>
    protected override TableAudioDefine NewRow() => new()
    {
        m_defineDepict = "",
        m_bus = 0,
        m_busDepict = bus_type[0],
        m_fadeIn = AudioMain.NotSet,
        m_fadeOut = AudioMain.NotSet,
        m_file = [],
        m_type = [],
        m_global = AudioMain.NotSet,
        m_globalDepict = AudioMain.NotSet,
        m_rule = "sfx",
        m_volume = 10,
        m_pitchMax = 1,
        m_pitchMin = 1,
        m_volumeMax = 10,
        m_volumeMin = 10,
    };

    protected override IEnumerable<string> UsersOf(int id) => Store.AudioAction.NamesWhere(row => row.m_defineID == id);

    /// <summary>
    /// The actions stay and get sound 0, which EditorAction shows as an action without a sound.
    /// </summary>
    protected override void Unlink(int id)
    {
        foreach (var action in Store.AudioAction.Where(row => row.m_defineID == id)) action.m_defineID = 0;
    }

    /// <summary>The name of a bus, with English beside it.</summary>
    public static string Explain(string bus) =>
        Array.IndexOf(bus_type, bus) is >= 0 and var number ? $"{bus}  {BusWords[number]}" : bus;

    private static string TextOf(float? value) => value is { } number ? CellWriter.Text(number) : "";

    private void OfferPauses() =>
        _global.Fill(Store.AudioGlobal.List, id => $"Global_{id} {Store.AudioGlobal.Dict[id].m_Millisecond}");

    // Music has one volume, an effect draws volume and pitch.
    private void ShowRule()
    {
        bool music = m_Rule_Dropdown.Options[m_Rule_Dropdown.Position] == "music";
        m_Volume.Node.Parent!.Active = music;
        foreach (var field in (TextField[])[m_Pitch_Max, m_Pitch_Min, m_Volume_Max, m_Volume_Min])
            field.Node.Parent!.Active = !music;
    }
}
