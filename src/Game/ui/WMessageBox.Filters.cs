namespace ClientCore;

// Filters let one box of a kind open and hold further ones back.
public sealed partial class WMessageBox
{
    private readonly List<MessageBoxFilter> _filters = [];

    /// <summary>Lets one more box of the kind open, then none; false when it has a filter already.</summary>
    public bool AppendFilter(MESSAGEBOX_TYPE messageBoxEnum)
    {
        if (Filter((int)messageBoxEnum) is not null) return false;
        _filters.Add(new(messageBoxEnum));
        return true;
    }

    public bool RemoveFilter(MESSAGEBOX_TYPE messageBoxEnum) =>
        _filters.RemoveAll(filter => filter.m_EMessageBox == messageBoxEnum) > 0;

    public void RemoveFilters() => _filters.Clear();

    /// <summary>Lets one more box of the kind open; false when it has no filter.</summary>
    public bool ResetFilter(MESSAGEBOX_TYPE messageBoxEnum)
    {
        if (Filter((int)messageBoxEnum) is not { } filter) return false;
        return filter.first = true;
    }

    private MessageBoxFilter? Filter(int id) => _filters.Find(filter => filter.m_iId == id);

    // Only boxes opened by their kind have a key.
    private bool Passes(MessageBox box)
    {
        if (box.m_sKey == "" || Filter(box.m_iId) is not { } filter) return true;
        bool first = filter.first;
        filter.first = false;
        return first;
    }
}

/// <summary>Holds back the boxes of a kind after the first.</summary>
public sealed class MessageBoxFilter(MESSAGEBOX_TYPE kind)
{
    public MESSAGEBOX_TYPE m_EMessageBox = kind;

    /// <summary>The next box of the kind may still open.</summary>
    public bool first = true;

    public int m_iId => (int)m_EMessageBox;
}
