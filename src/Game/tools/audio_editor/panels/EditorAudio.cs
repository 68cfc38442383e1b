using ClientCore;

namespace AudioEditor;

/// <summary>The panel of files. Its rows follow the sounds that the project has.</summary>
public sealed class EditorAudio : EditorPanel<TableAudioFile>
{
    [Layout] public TextField m_Audio_Name = null!;
    [Layout] public Node m_Define_Content = null!;

    private SubList _defines = null!;

    protected override AudioTable<TableAudioFile> Table => Store.AudioFile;

    public override void initDict()
    {
        _defines = new(m_Define_Content, "Define_");
        base.initDict();
    }

    /// <summary>
    /// Takes new sounds in, each with all that it takes to be heard, and asks before it drops rows without a sound.
    /// </summary>
    public void reloadFileList()
    {
        // The second half of a double click finds nothing new, and would say so in place of what the first has found.
        if (!Pointer.TakeTap()) return;
        List<string> names = getNewFileList();
        if (names.Count == 0)
        {
            m_Top_Panel.showHint("There are no sounds in this project");
            return;
        }
        int[] gone = [.. m_List.Where(id => !names.Remove(m_Dict[id].m_audioName))];
        foreach (string name in names) addNewEvent(name);
        updateInfo();
        m_Top_Panel.showHint(names.Count == 0 ? "Nothing is new" : $"New: {AskPanel.List(names)}");
        if (gone.Length > 0)
            m_UIMain.m_Ask.ask("These sounds are gone", AskPanel.List([.. gone.Select(id => m_Dict[id].m_audioName)]),
                new("Drop them", "Take them out of the sounds that play them, too", () => delete(gone)));
    }

    public List<string> getNewFileList() => Store.Project.SoundNames();

    /// <summary>Plays the file alone, as it is.</summary>
    public void play()
    {
        if (m_Dict.ContainsKey(selectIndex)) m_UIMain.Player.PlayFile(selectIndex);
    }

    protected override string LabelOf(TableAudioFile row) => $"{row.m_ID}\t{row.m_audioName}";

    protected override void ShowRow(TableAudioFile? row)
    {
        m_Audio_Name.Text = row?.m_audioName ?? "";
        _defines.Clear();
        foreach (var user in row == null ? [] : Store.AudioDefine.Where(user => user.m_file.Contains(row.m_ID)))
            _defines.Add(user.m_ID, $"Define_{user.m_ID}", EditorDefine.Explain(user.m_busDepict),
                () => m_UIMain.show("UIDefine", user.m_ID));
    }

    // Number and name come from the project.
    protected override void ReadFields(TableAudioFile row) { }

    protected override TableAudioFile NewRow() => new();

    protected override IEnumerable<string> UsersOf(int id) => Store.AudioDefine.NamesWhere(row => row.m_file.Contains(id));

    private void addNewEvent(string name)
    {
        int id = Table.NextId;
        Insert(id, new() { m_audioName = name });
        m_UIMain.m_EditorDefine.addNewDefineAtLast(id);
    }

    private void delete(int[] gone)
    {
        foreach (int id in gone)
        {
            foreach (var define in Store.AudioDefine.Dict.Values) removeFileFromDefine(define, id);
            Table.Remove(id);
        }
        initDict();
        initShow();
    }

    // Every file has its type beside it.
    private static void removeFileFromDefine(TableAudioDefine define, int file)
    {
        if (!define.m_file.Contains(file)) return;
        define.m_type = [.. define.m_type.Where((_, place) => place >= define.m_file.Length || define.m_file[place] != file)];
        define.m_file = [.. define.m_file.Where(other => other != file)];
    }
}
