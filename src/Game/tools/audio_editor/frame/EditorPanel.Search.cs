using ClientCore;

namespace AudioEditor;

// Long lists have a field that finds their rows.
public abstract partial class EditorPanel<T>
{
    [Layout] public TextField? m_Search_Content;

    private int[] m_search_list = [];
    private int m_search_index;

    /// <summary>Chooses the first row whose number or description holds the text.</summary>
    public void onSearchClick()
    {
        if (m_Search_Content is not { Text: { Length: > 0 } text }) return;
        m_search_list = [.. m_List.Where(id => LabelOf(m_Dict[id]).Contains(text, StringComparison.OrdinalIgnoreCase))];
        GoTo(0);
    }

    public void onSearchNextClick() => GoTo(m_search_index + 1);

    public void onSearchLastClick() => GoTo(m_search_index - 1);

    private void GoTo(int hit)
    {
        if (hit < 0 || hit >= m_search_list.Length || !m_Dict.ContainsKey(m_search_list[hit])) return;
        m_search_index = hit;
        setCellClick(m_search_list[hit]);
    }
}
