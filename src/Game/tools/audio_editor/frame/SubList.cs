namespace AudioEditor;

/// <summary>
/// The short list of a chosen row: what it consists of, or what uses it. The first child of its
/// node is the model of an entry.
/// </summary>
public sealed class SubList(Node content, string key)
{
    /// <summary>The numbers of the entries as they stand.</summary>
    public int[] Ids => [.. content.Children.Skip(1).Select(cell => int.Parse(cell.Name[key.Length..]))];

    /// <summary>The marked entry; 0 for none.</summary>
    public int Chosen
    {
        get;
        set
        {
            Mark(false);
            field = value;
            Mark(true);
        }
    }

    public Node? this[int id] => content.Find(key + id);

    public void Clear()
    {
        foreach (Node cell in content.Children.Skip(1).ToArray()) cell.Destroy();
        Chosen = 0;
    }

    /// <summary>Adds an entry with a button that leads to what it stands for.</summary>
    public Node Add(int id, string text, string description, Action open)
    {
        Node cell = content.Children[0].Copy(content, key + id);
        cell.Find("id")!.Get<Label>()!.Text = text;
        cell.Find("desc")!.Get<Label>()!.Text = description;
        cell.Find("editor")!.Get<Button>()!.Clicked = open;
        cell.Active = true;
        return cell;
    }

    /// <summary>Takes the marked entry away and marks the first that is left.</summary>
    public void RemoveChosen()
    {
        if (Chosen == 0 || !Pointer.TakeTap()) return;
        this[Chosen]?.Destroy();
        Chosen = Ids.FirstOrDefault();
    }

    private void Mark(bool on)
    {
        if (Chosen != 0 && this[Chosen]?.Find("select") is { } mark) mark.Active = on;
    }
}
