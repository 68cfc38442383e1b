using ClientCore;

namespace AudioEditor;

// Opens and saves the project, and lets no change get lost unasked.
public sealed partial class UIMain
{
    public const string pathKey = "projectPath";

    [Layout] public Node m_Win_ProPath = null!;
    [Layout] public TextField m_Txt_ProPath = null!;

    private static ConfigManager Tables => ConfigManager.Singleton;
    private static TypeDataManager Groups => TypeDataManager.Singleton;

    private Label PathHint => m_Win_ProPath.Find("bg/hint")!.Get<Label>()!;
    private static bool IsClash => Groups.IsChanged && Groups.HasNews;
    private bool IsSaved => saveCurPanel() && !Tables.IsChanged && !Groups.IsChanged;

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
        PathHint.Text = "";
    }

    public void closeUpdateProjPathWin() => m_Win_ProPath.Active = false;

    public void setProjectPathHandler()
    {
        string folder = m_Txt_ProPath.Text.Trim();
        if (folder != "" && !Directory.Exists(folder))
        {
            PathHint.Text = "There is no such folder";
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

    /// <summary>Reads the project and shows its events.</summary>
    public void initConfData()
    {
        Tables.LoadTables();
        Groups.loadTypesData();
        init();
        GoTo("UIEvent");
        if (Tables.Unreadable is { } fault) m_Top_Panel.showHint(fault);
    }

    /// <summary>Writes tables and groups.</summary>
    public void save() => Write();

    /// <summary>Writes the groups alone, unless another program has changed them as well.</summary>
    public void saveGroups()
    {
        if (IsClash) Write();
        else Report(Groups.save());
    }

    /// <summary>Goes back to the tables before the last save.</summary>
    public void reload() =>
        m_Ask.ask("Go back?", "The tables become what they were before the last save. What has changed since is lost.",
            new("Go back", "Bring the earlier tables back", GoBack));

    private static void GoBack()
    {
        Tables.replaceConfig();
        World.LoadScene(World.SceneName);
    }

    private void Open(string folder)
    {
        AudioMain.Singleton.StopAllAudio();
        Tables.tablePath = Groups.path = folder;
        initConfData();
    }

    /// <summary>
    /// Writes what has changed, then goes on. What other programs have written meanwhile is taken in; where both sides have
    /// changed a file, somebody has to say which holds.
    /// </summary>
    private void Write(Action? then = null)
    {
        if (!saveCurPanel()) return;
        string[] tables = [.. Tables.Clashes];
        if (tables.Length > 0)
            AskWhose(IsClash ? [.. tables, Groups.FileName] : tables, "all tables",
                new("Theirs", "Read all tables and groups again: all that you have changed is lost", () => Finish(ReadAgain)));
        else if (IsClash)
            AskWhose([Groups.FileName], "the groups",
                new("Theirs", "Read the groups again: your changes of them are lost", () => Finish(TakeGroups)));
        else Finish(TakeNews);

        void AskWhose(string[] files, string lost, Answer theirs) => m_Ask.ask("Whose changes hold?",
            $"Another program has written {AskPanel.List(files)} meanwhile, and you have changed the same."
            + $" \"Theirs\" reads {lost} again: your changes are lost.",
            new("Mine", "Write yours over the others'", () => Finish(TakeNews)), theirs);

        void Finish(Action take)
        {
            take();
            if (Report(Tables.GenerateTable() ?? Groups.save())) then?.Invoke();
        }
    }

    private void TakeNews()
    {
        bool hasGroups = Groups.HasNews && !Groups.IsChanged;
        if (!Tables.TakeNews() && !hasGroups) return;
        if (hasGroups) Groups.loadTypesData();
        else Groups.findNoneTypeEvents();
        ShowAgain();
    }

    private void TakeGroups()
    {
        Tables.TakeNews();
        Groups.loadTypesData();
        ShowAgain();
    }

    // The rows of one table refer to those of the others: half of somebody's changes would be worse than none.
    private void ReadAgain()
    {
        Tables.LoadTables();
        Groups.loadTypesData();
        ShowAgain();
    }

    private void ShowAgain()
    {
        int chosen = Panel.selectIndex;
        init();
        Panel.initShow();
        Panel.setCellClick(chosen);
    }

    private bool Report(string? fault)
    {
        if (fault == null) m_Top_Panel.showHint("文件保存成功", "Saved");
        else m_Top_Panel.showHint(fault);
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
        else m_Ask.ask("Save the changes?", "Some of them are not saved yet.",
            new("Save", "Write the changes, then go on", () => Write(then)),
            new("Forget", "Go on without saving: the changes are lost", then));
    }
}
