namespace AudioEditor;

// Long lists have a field that finds their rows.
public abstract partial class EditorPanel<T>
{
    [Layout] public TextField? m_Search_Content;

    private int[] _searchList = [];
    private int _searchIndex;
    private string _searched = "";

    /// <summary>
    /// Chooses the first row whose number or description holds the text. Who only leaves the field searches nothing again.
    /// </summary>
    public void onSearchClick()
    {
        string text = m_Search_Content?.Text ?? "";
        bool again = text == _searched && !Keys.WentDown(Key.Return);
        _searched = text;
        if (text == "" || again) return;
        _searchList = [.. m_List.Where(id => LabelOf(m_Dict[id]).Contains(text, StringComparison.OrdinalIgnoreCase))];
        GoTo(0);
    }

    public void onSearchNextClick() => GoTo(_searchIndex + 1);

    public void onSearchLastClick() => GoTo(_searchIndex - 1);

    private void GoTo(int hit)
    {
        if (hit < 0 || hit >= _searchList.Length || !m_Dict.ContainsKey(_searchList[hit])) return;
        _searchIndex = hit;
        setCellClick(_searchList[hit]);
    }
}
