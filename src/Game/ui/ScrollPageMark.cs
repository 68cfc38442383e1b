/*
 * Grows or shrinks a row of toggles to the page count that ScrollPage reports, then switches on
 * the one at the reported index.
 */
namespace ClientCore;

/// <summary>Shows as a row of toggles how many pages there are and which is in view.</summary>
public sealed class ScrollPageMark : Component
{
    [Layout] public ScrollPage? scrollPage;

    /// <summary>The toggles stand below it.</summary>
    [Layout] public ToggleGroup? toggleGroup;

    [Layout] public Node? togglePrefab;

    private readonly List<Toggle> _toggleList = [];

    protected override void Awake()
    {
        // Assigned, not added, so it replaces any listener set before.
        if (scrollPage is not null) scrollPage.OnPageChanged = OnScrollPageChanged;
    }

    /// <summary>
    /// From 3 pages to 5 it makes two toggles; back at 3 it destroys the last two. A null from
    /// CreateToggle ends the first loop, which could otherwise run forever.
    /// </summary>
    private void OnScrollPageChanged(int pageCount, int currentPageIndex)
    {
        while (_toggleList.Count < pageCount && CreateToggle() is { } toggle) _toggleList.Add(toggle);
        while (_toggleList.Count > pageCount)
        {
            _toggleList[^1].Node.Destroy();
            _toggleList.RemoveAt(_toggleList.Count - 1);
        }
        if (currentPageIndex >= 0 && currentPageIndex < _toggleList.Count) _toggleList[currentPageIndex].On = true;
    }

    private Toggle? CreateToggle()
    {
        if (RPrefab.Instantiate(togglePrefab, toggleGroup?.Node)?.Get<Toggle>() is not { } toggle) return null;
        toggle.Node.Active = true;
        toggle.Group = toggleGroup;
        return toggle;
    }
}
