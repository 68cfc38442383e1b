/*
 * Lists the files of the chosen sound and lets them be added, replaced, taken away and played.
 * While a row is edited, the entries in the list hold its files and types; the row itself keeps
 * the old ones until ReadFiles() writes both arrays from the entries. A replacement is an addition
 * with _isReplaceFile set, which closeAddFilePanel() resets.
 */
using ClientCore;

namespace AudioEditor;

// The files of a sound, each with a number that says how it is drawn.
public sealed partial class EditorDefine
{
    [Layout] public Node m_File_Content = null!;
    [Layout] public Node m_File_Add_Panel = null!;
    [Layout] public DropDown m_File_Dropdown = null!;
    [Layout] public TextField m_File_Search = null!;

    private SubList _files = null!;
    private IdChoice _offered = null!;
    private bool _isReplaceFile;

    public void openAddFilePanel()
    {
        if (selectIndex == 0) return;
        Open(m_File_Add_Panel);
        _offered.Fill(Store.AudioFile.List, id => $"{id}\t{NameOfFile(id)}");
        _offered.Propose(_files.Chosen);
    }

    public void closeAddFilePanel()
    {
        m_File_Add_Panel.Active = false;
        _isReplaceFile = false;
    }

    /// <summary>Takes the chosen file in, where wished in place of the marked one.</summary>
    public void addNewFile()
    {
        // A file that the list already has is not added twice; the panel only closes.
        if (!_offered.IsEmpty && _files[_offered.Value] == null)
        {
            // The old entry goes first, while it is still the marked one; after that the new one
            // takes the mark.
            if (_isReplaceFile) deleteFile();
            AddNewFileCell(m_Dict[selectIndex], _offered.Value);
            _files.Chosen = _offered.Value;
        }
        closeAddFilePanel();
    }

    public void deleteFile() => _files.RemoveChosen();

    private void ShowFileInfo(TableAudioDefine? row)
    {
        _files.Clear();
        if (row == null) return;
        foreach (int file in row.m_file) AddNewFileCell(row, file);
        _files.Chosen = row.m_file.FirstOrDefault();
    }

    // A file that was taken away by mistake has its number again when it comes back.
    private void AddNewFileCell(TableAudioDefine row, int file)
    {
        // The type is looked up by the place of the file. With m_file [4, 9] and m_type [1, 2],
        // file 9 gets 2; file 7 has place -1 and gets 0, as does a file whose type is missing.
        int type = row.m_type.ElementAtOrDefault(Array.IndexOf(row.m_file, file));
        Node cell = _files.Add(file, $"{file}", NameOfFile(file), () => m_UIMain.show("UIAudio", file));
        cell.Find("type/InputField")!.Get<TextField>()!.Text = $"{type}";
        cell.Get<Button>()!.Clicked = () => _files.Chosen = file;
        cell.Find("play")!.Get<Button>()!.Clicked = () => m_UIMain.Player.PlayFile(file);
        cell.Find("replace")!.Get<Button>()!.Clicked = () =>
        {
            // The mark comes before the panel opens: the panel proposes the marked file, and
            // deleteFile() later removes it.
            _files.Chosen = file;
            openAddFilePanel();
            _isReplaceFile = true;
        };
    }

    private void ReadFiles(TableAudioDefine row)
    {
        // The numbers are read once for both arrays, so the type at a place belongs to the file at
        // the same place.
        int[] ids = _files.Ids;
        row.m_type = [.. ids.Select(id => Number(_files[id]!.Find("type/InputField")!.Get<TextField>()!))];
        row.m_file = ids;
    }

    private static string NameOfFile(int id) => Store.AudioFile.Dict.GetValueOrDefault(id)?.m_audioName ?? "?";
}
