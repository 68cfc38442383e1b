namespace AudioEditor;

// New rows, copies, and rows that go.
public abstract partial class EditorPanel<T>
{
    /// <summary>Asks for the number of a new row; none where nobody makes rows by hand.</summary>
    protected virtual (Node Panel, TextField Field)? Dialog => null;

    protected virtual string Taken => "已存在该ID  This number is taken";

    /// <summary>Adds the row whose number the dialog names.</summary>
    public void add()
    {
        if (Dialog is not var (panel, field)) return;
        bool isNumber = int.TryParse(field.Text, out int id) && id > 0;
        if (isNumber && !m_Dict.ContainsKey(id))
        {
            CloseDialog();
            Insert(id, NewRow());
        }
        else
        {
            HintOf(panel).Text = isNumber ? Taken : "请输入ID  Type a whole number from 1 on";
            field.Focused = true;
        }
    }

    /// <summary>Adds a row that says the same as the chosen one.</summary>
    public void copy()
    {
        if (!Pointer.TakeTap() || !save() || Row is not { } row) return;
        var twin = new T();
        foreach (var column in typeof(T).GetFields()) column.SetValue(twin, column.GetValue(row));
        Insert(Table.NextId, twin);
    }

    /// <summary>Takes the chosen row away; asks first when others refer to it.</summary>
    public void delete()
    {
        if (Row == null || !Pointer.TakeTap()) return;
        string[] users = [.. UsersOf(selectIndex)];
        if (users.Length == 0) RemoveRow();
        else m_UIMain.m_Ask.ask($"Delete {NameOf(selectIndex)}?", $"It is used by {AskPanel.List(users)}.",
            new("Delete", "Delete it: those that use it go on without", RemoveRow));
    }

    protected void OpenDialog()
    {
        if (save() && Dialog is var (panel, field)) Open(panel, field, $"{Table.NextId}", add);
    }

    protected static void Open(Node dialog)
    {
        HintOf(dialog).Text = "";
        dialog.Active = true;
    }

    /// <summary>Opens a dialog that asks for a text; the return key answers it.</summary>
    protected static void Open(Node dialog, TextField field, string text, Action answer)
    {
        Open(dialog);
        field.Text = text;
        field.Focused = true;
        field.Ended = _ => { if (Keys.WentDown(Key.Return)) answer(); };
    }

    protected void CloseDialog()
    {
        if (Dialog is var (panel, _)) panel.Active = false;
    }

    protected static Label HintOf(Node dialog) => dialog.GetAll<Label>().First(label => label.Node.Name == "hint");

    /// <summary>Takes a row in and chooses it.</summary>
    protected virtual void Insert(int id, T row)
    {
        Table.Add(id, row);
        m_List.Sort();
        FillList();
        setCellClick(id);
    }

    /// <summary>A row as it begins.</summary>
    protected abstract T NewRow();

    /// <summary>The names of the rows that refer to one.</summary>
    protected abstract IEnumerable<string> UsersOf(int id);

    /// <summary>Takes the references to a row away that may not outlive it.</summary>
    protected virtual void Unlink(int id) { }

    private void RemoveRow()
    {
        int id = selectIndex, place = Listed.IndexOf(id);
        Unlink(id);
        Table.Remove(id);
        selectIndex = 0;
        FillList();
        int[] left = [.. Listed.Where(m_Dict.ContainsKey)];
        if (place >= 0 && left.Length > 0) setCellClick(left[Math.Min(place, left.Length - 1)]);
        else updateInfo();
    }
}
