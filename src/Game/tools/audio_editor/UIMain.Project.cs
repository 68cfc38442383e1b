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

    /// <summary>Goes back to the tables before the last save.</summary>
    public void reload() =>
        m_Ask.ask("Go back?", "The tables become what they were before the last save. What has changed since is lost.",
            ("Go back", GoBack));

    private static void GoBack()
    {
        Tables.replaceConfig();
        World.LoadScene(World.SceneName);
    }

    private void Open(string folder)
    {
        Tables.tablePath = Groups.path = folder;
        initConfData();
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
        else m_Ask.ask("Save the changes?", "Some of them are not saved yet.", ("Save", SaveFirst), ("Forget", then));

        void SaveFirst()
        {
            if (Write()) then();
        }
    }
}
