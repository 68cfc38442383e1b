namespace ClientCore;

/// <summary>The items buried under the ice of a level.</summary>
public sealed class HiddenManager
{
    private const int PlainItem = 1, RocketItem = 2;

    private List<Bear> _hiddenList = [];

    public HiddenManager() => initHiddens();

    /// <summary>Buries the items of the level: in the only place of their group, or in places drawn from it.</summary>
    public void initHiddens()
    {
        _hiddenList = [];
        foreach (var group in GridManager.Instance().getLevelConfig().getHidden())
            for (int i = 0; i < group.count && group.list.Count > 1; i++)
            {
                int place = group.count == 1 ? 0 : 2 * ToolsFunctions.GetRandom(0, group.list.Count / 2);
                if (createHidden(group.list[place], group.list[place + 1], group.type) is { } item) _hiddenList.Add(item);
                group.list.RemoveRange(place, 2);
            }
    }

    private static Bear? createHidden(Point from, Point to, int type) => type switch
    {
        PlainItem => new Bear(from, to),
        RocketItem => new BearRocket(from, to),
        _ => null,
    };

    public List<Bear> getCurrentHiddens() => _hiddenList;

    /// <summary>The items whose cells are all clear.</summary>
    public List<Bear> getCanCrushHidden() => _hiddenList.FindAll(item => item.canCrush());

    public void crushHiddens()
    {
        if (_hiddenList.Count == 0) return;
        foreach (var item in getCanCrushHidden())
        {
            _hiddenList.Remove(item);
            item.onCrush("");
        }
    }
}
