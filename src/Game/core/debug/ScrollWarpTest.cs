namespace ClientCore;

/// <summary>Tries a list that makes only the rows in view: a hundred numbers.</summary>
public sealed class ScrollWarpTest : WWindow
{
    [Layout] public UIWarpContent warpContent = null!;

    public static void Open() => UIManager.Singleton.Open<ScrollWarpTest>(UIWindowType.UI_SCROLLWARPTEST, hideFrom: false);
    public static void Sample() => Open();

    protected override void Fill() => warpContent.Fill<ScrollWarpTestItem>(100, (item, row) => item.testText.Text = $"{row}");
}

/// <summary>A numbered row.</summary>
public sealed class ScrollWarpTestItem : Component
{
    [Layout] public Label testText = null!;
}
