using ClientCore;

namespace AudioEditor;

/// <summary>
/// A drop-down whose entries stand for rows of a table, and perhaps for none of them. A field may narrow them down.
/// </summary>
public sealed class IdChoice(DropDown box, bool withNone = false, TextField? search = null)
{
    private readonly List<int> _ids = [];

    /// <summary>The number of the chosen row. One that is not there keeps an entry of its own until another is chosen.</summary>
    public int Value
    {
        get => IsEmpty ? AudioMain.NotSet : _ids[box.Position];
        set
        {
            if (!_ids.Contains(value))
            {
                _ids.Add(value);
                box.SetOptions([.. box.Options, $"{value} ?"]);
            }
            box.Position = _ids.IndexOf(value);
        }
    }

    public bool IsEmpty => _ids.Count == 0;

    /// <summary>Offers these rows and shows the first.</summary>
    public void Fill(IEnumerable<int> rows, Func<int, string> text)
    {
        (int Id, string Text)[] all = [.. withNone ? [(AudioMain.NotSet, $"{AudioMain.NotSet}")] : Array.Empty<(int, string)>(),
            .. rows.Select(id => (id, text(id)))];
        Offer(all);
        if (search == null) return;
        search.Text = "";
        search.Focused = true;
        search.Changed = typed => Offer(all.Where(row => row.Text.Contains(typed, StringComparison.OrdinalIgnoreCase)));
    }

    /// <summary>Shows a row where it is offered, else the first.</summary>
    public void Propose(int id) => box.Position = _ids.IndexOf(id);

    private void Offer(IEnumerable<(int Id, string Text)> rows)
    {
        _ids.Clear();
        _ids.AddRange(rows.Select(row => row.Id));
        box.SetOptions(rows.Select(row => row.Text));
        box.Position = 0;
    }
}
