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
        _searchIndex = -1;
        GoOn(1);
    }

    public void onSearchNextClick() => GoOn(1);

    public void onSearchLastClick() => GoOn(-1);

    // Past rows that were deleted since.
    private void GoOn(int way)
    {
        int hit = _searchIndex + way;
        while (hit >= 0 && hit < _searchList.Length && !m_Dict.ContainsKey(_searchList[hit])) hit += way;
        if (hit < 0 || hit >= _searchList.Length) return;
        setCellClick(_searchList[hit]);
        // A field that can't be read keeps its row.
        if (selectIndex == _searchList[hit]) _searchIndex = hit;
    }
}
