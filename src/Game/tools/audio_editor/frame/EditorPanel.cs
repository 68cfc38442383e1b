using System.Globalization;
using ClientCore;

namespace AudioEditor;

/// <summary>
/// What the panels of all tables share: the rows at the left, the fields of the chosen one, and what can be done with a row.
/// A panel says which table it edits and which fields it has.
/// </summary>
public abstract partial class EditorPanel<T> : Component, IEditorPanel where T : TableInterface, new()
{
    [Layout] public ScrollItems m_ScrollRect = null!;
    [Layout] public TopPanel m_Top_Panel = null!;
    [Layout] public UIMain m_UIMain = null!;
    [Layout] public TextField m_ID = null!;

    public Dictionary<int, T> m_Dict => Table.Dict;
    public List<int> m_List => Table.List;

    /// <summary>The number of the chosen row; 0 for none.</summary>
    public int selectIndex { get; private set; }

    protected static ConfigManager Store => ConfigManager.Singleton;
    protected abstract AudioTable<T> Table { get; }

    /// <summary>The rows that the list shows now.</summary>
    protected virtual List<int> Listed => m_List;

    private T? Row => m_Dict.GetValueOrDefault(selectIndex);

    /// <summary>Told once the tables are read.</summary>
    public virtual void initDict()
    {
        m_ScrollRect.Text = name => LabelOf(m_Dict[IdOf(name)]);
        m_ScrollRect.Clicked = onCellClick;
        selectIndex = 0;
        FillList();
        m_ScrollRect.Chosen = "";
        if (m_Search_Content is { } search) search.Changed = _ => onSearchClick();
    }

    /// <summary>Told whenever the panel comes into sight.</summary>
    public virtual void initShow()
    {
        if (selectIndex == 0 && m_List.Count > 0) setCellClick(m_List[0]);
        else updateInfo();
    }

    public void onCellClick(Node cell) => setCellClick(IdOf(cell.Name));

    /// <summary>Chooses another row, unless a field of the one before can't be read.</summary>
    public virtual void setCellClick(int id)
    {
        // Who searches for the chosen row, or comes to it from another panel, may have scrolled it out of sight.
        if (id == selectIndex) m_ScrollRect.Reveal(NameOf(id));
        if (id == selectIndex || !m_Dict.ContainsKey(id) || !save()) return;
        selectIndex = id;
        m_ScrollRect.Chosen = NameOf(id);
        updateInfo();
    }

    /// <summary>Shows the fields of the chosen row.</summary>
    public void updateInfo()
    {
        m_ID.Text = Row == null ? "" : $"{selectIndex}";
        ShowRow(Row);
    }

    /// <summary>Takes what the fields say into the row; false when one of them can't be read.</summary>
    public bool save()
    {
        // A hidden panel was read when it was left: since then others may have changed the row.
        if (!Node.Active || Row is not { } row) return true;
        try { ReadFields(row); }
        catch (FormatException refused)
        {
            m_Top_Panel.showHint("有值未输入或输入格式错误", refused.Message);
            return false;
        }
        m_ScrollRect.Refresh();
        return true;
    }

    protected string NameOf(int id) => $"{Table.Name}_{id}";

    protected int IdOf(string name) => int.Parse(name[(Table.Name.Length + 1)..]);

    protected void FillList() => m_ScrollRect.Fill(Listed.Where(m_Dict.ContainsKey).Select(NameOf));

    /// <summary>What the list says of a row.</summary>
    protected abstract string LabelOf(T row);

    /// <summary>Fills the fields; without a row it empties them.</summary>
    protected abstract void ShowRow(T? row);

    /// <summary>
    /// Takes the fields into the row, one after the other; one that can't be read ends it with a
    /// <see cref="FormatException"/>.
    /// </summary>
    protected abstract void ReadFields(T row);

    protected static int Number(TextField field) =>
        int.TryParse(field.Text, CultureInfo.InvariantCulture, out int number) ? number : throw Refused(field);

    protected static float Fraction(TextField field) =>
        float.TryParse(field.Text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number)
            ? number
            : throw Refused(field);

    // The words that a layout has before a field are its name.
    private static FormatException Refused(TextField field)
    {
        string name = field.Node.Parent!.Children.TakeWhile(node => node != field.Node).Last().Get<Label>()!.Text;
        if (field.Text == "") return new($"{name}: empty");
        string fault = !double.TryParse(field.Text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number) ? "no number"
            : Math.Truncate(number) == number ? "too large" : "no whole number";
        return new($"{name}: \"{field.Text}\" is {fault}");
    }
}

/// <summary>A panel, whatever its table.</summary>
public interface IEditorPanel
{
    Node Node { get; }
    int selectIndex { get; }
    void initDict();
    void initShow();
    void setCellClick(int id);
    bool save();
}
