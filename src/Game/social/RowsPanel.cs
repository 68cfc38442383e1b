namespace ClientCore;

/// <summary>A page with a list. A row leaves to the right when what it shows has gone; then the others move up.</summary>
public abstract class RowsPanel<TItem, TRow> : WPanel where TItem : Component
{
    private const float Pause = 0.3f, Seconds = 0.5f, Away = 900;
    private const int Few = 3;

    [Layout] public UIWarpContent warpContent = null!;

    /// <summary>Fills the room below a list of few rows.</summary>
    [Layout] public Node? goShort;

    private readonly HashSet<long> _leaving = [];
    private List<TRow> _shown = [];

    /// <summary>What there is to show now, in its order.</summary>
    protected abstract List<TRow> Rows { get; }

    protected abstract long IdOf(TRow row);
    protected abstract void Show(TItem item, TRow row, int index);

    /// <summary>Shows what stands round the list, or in its place while it is empty.</summary>
    protected abstract void ShowAround(bool isEmpty);

    protected override void Fill()
    {
        Leave();
        MoveUp();
    }

    /// <summary>The next time the list begins at its top, and nobody is seen to leave who left meanwhile.</summary>
    protected override void OnDisable()
    {
        base.OnDisable();
        _leaving.Clear();
        _shown = [];
        warpContent.Init(0);
        warpContent.SetCurPositionByIndex(0);
    }

    private void Leave()
    {
        HashSet<long> there = [.. Rows.Select(IdOf)];
        // From below: a row that leaves uncovers nothing that leaves after it.
        Node[] gone = [.. warpContent.GetItemList()
            .Where(item => !there.Contains(IdOf(item)) && _leaving.Add(IdOf(item))).OrderByDescending(IndexOf)];
        if (gone.Length == 0) return;
        long[] ids = [.. gone.Select(IdOf)];
        for (int i = 0; i < gone.Length; i++) Tween.MoveLocalX(gone[i], Away, Seconds, Ease.InQuad, Pause + i * Seconds);
        Tween.Delay(warpContent.Node, Pause + gone.Length * Seconds, () =>
        {
            _leaving.ExceptWith(ids);
            if (warpContent.Node.ActiveInHierarchy) Melting.Begin();
            MoveUp();
        });
    }

    private void MoveUp()
    {
        if (_leaving.Count == 0) LayOut();
        ShowAround(_leaving.Count == 0 && _shown.Count == 0);
        if (goShort is not null) goShort.Active = _shown.Count <= Few;
    }

    private void LayOut()
    {
        _shown = Rows;
        warpContent.Fill<TItem>(_shown.Count, (item, index) =>
        {
            Tween.Cancel(item.Node);
            item.Node.LocalPosition = item.Node.LocalPosition with { X = 0 };
            Show(item, _shown[index], index);
        });
    }

    private long IdOf(Node item) => IdOf(_shown[IndexOf(item)]);
    private static int IndexOf(Node item) => StringUtils.StringToInt(item.Name);
}
