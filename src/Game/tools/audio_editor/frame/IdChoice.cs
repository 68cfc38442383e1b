using ClientCore;

namespace AudioEditor;

/// <summary>A drop-down whose entries stand for rows of a table, and perhaps for none of them.</summary>
public sealed class IdChoice(DropDown box, bool withNone = false)
{
    private readonly List<int> ids = [];

    /// <summary>The number of the chosen row. One that is not there keeps an entry of its own until another is chosen.</summary>
    public int Value
    {
        get => ids.Count == 0 ? AudioMain.NotSet : ids[box.Position];
        set
        {
            int place = ids.IndexOf(value);
            if (place < 0)
            {
                place = ids.Count;
                ids.Add(value);
                box.SetOptions([.. box.Options, $"{value} ?"]);
            }
            box.Position = place;
        }
    }

    public bool IsEmpty => ids.Count == 0;

    /// <summary>Offers these rows and shows the first.</summary>
    public void Fill(IEnumerable<int> rows, Func<int, string> text)
    {
        ids.Clear();
        if (withNone) ids.Add(AudioMain.NotSet);
        ids.AddRange(rows);
        box.SetOptions(ids.Select(id => withNone && id == AudioMain.NotSet ? $"{id}" : text(id)));
        box.Position = 0;
    }

    /// <summary>Shows a row where it is offered, else the first.</summary>
    public void Propose(int id) => box.Position = ids.IndexOf(id);
}
