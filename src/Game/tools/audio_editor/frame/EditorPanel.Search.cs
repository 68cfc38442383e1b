namespace AudioEditor;

// Long lists have a field that finds their rows.
public abstract partial class EditorPanel<T>
{
    [Layout] public TextField? m_Search_Content;

    private int[] m_search_list = [];
    private int m_search_index;
    private string searched = "";

    /// <summary>
    /// Chooses the first row whose number or description holds the text. Who only leaves the field searches nothing again.
    /// </summary>
    public void onSearchClick()
    {
        string text = m_Search_Content?.Text ?? "";
        bool again = text == searched && !Keys.WentDown(Key.Return);
        searched = text;
        if (text == "" || again) return;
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
