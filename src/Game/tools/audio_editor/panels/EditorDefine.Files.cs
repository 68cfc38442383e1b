using ClientCore;

namespace AudioEditor;

// The files of a sound, each with a number that says how it is drawn.
public sealed partial class EditorDefine
{
    [Layout] public Node m_File_Content = null!;
    [Layout] public Node m_File_Add_Panel = null!;
    [Layout] public DropDown m_File_Dropdown = null!;
    [Layout] public TextField m_File_Search = null!;

    private SubList files = null!;
    private IdChoice offered = null!;
    private bool isReplaceFile;

    public void openAddFilePanel()
    {
        if (selectIndex == 0) return;
        HintOf(m_File_Add_Panel).Text = "";
        m_File_Add_Panel.Active = true;
        offered.Fill(Store.AudioFile.List, id => $"{id}\t{NameOfFile(id)}");
        offered.Propose(files.Chosen);
    }

    public void closeAddFilePanel()
    {
        m_File_Add_Panel.Active = false;
        isReplaceFile = false;
    }

    /// <summary>Takes the chosen file in, where wished in place of the marked one.</summary>
    public void addNewFile()
    {
        if (!offered.IsEmpty && files[offered.Value] == null)
        {
            if (isReplaceFile) deleteFile();
            addNewFileCell(offered.Value, 0);
            files.Chosen = offered.Value;
        }
        closeAddFilePanel();
    }

    public void deleteFile() => files.RemoveChosen();

    private void showFileInfo(TableAudioDefine? row)
    {
        files.Clear();
        if (row == null) return;
        foreach (var (place, file) in row.m_file.Index()) addNewFileCell(file, row.m_type.ElementAtOrDefault(place));
        files.Chosen = row.m_file.FirstOrDefault();
    }

    private void addNewFileCell(int file, int type)
    {
        Node cell = files.Add(file, $"{file}", NameOfFile(file), () => m_UIMain.show("UIAudio", file));
        cell.Find("type/InputField")!.Get<TextField>()!.Text = $"{type}";
        cell.Get<Button>()!.Clicked = () => files.Chosen = file;
        cell.Find("play")!.Get<Button>()!.Clicked = () => m_UIMain.Player.PlayFile(file);
        cell.Find("replace")!.Get<Button>()!.Clicked = () =>
        {
            files.Chosen = file;
            openAddFilePanel();
            isReplaceFile = true;
        };
    }

    private void ReadFiles(TableAudioDefine row)
    {
        int[] ids = files.Ids;
        row.m_type = [.. ids.Select(id => Number(files[id]!.Find("type/InputField")!.Get<TextField>()!))];
        row.m_file = ids;
    }

    private static string NameOfFile(int id) => Store.AudioFile.Dict.GetValueOrDefault(id)?.m_audioName ?? "?";
}
