namespace ClientCore;

/// <summary>Tries a list of a few items: fourteen levels.</summary>
public sealed class ScrollTest : WWindow
{
    [Layout] public MonoListManager listManager = null!;

    public static void Open() => UIManager.Singleton.Open<ScrollTest>(UIWindowType.UI_SCROLLTEST, hideFrom: false);
    public static void Sample() => Open();

    protected override void Fill() =>
        listManager.Fill<ScrollTestItem, int>(Enumerable.Range(1, 14), (item, level) => item.Show(level));
}

/// <summary>A level to enter.</summary>
public sealed class ScrollTestItem : Content
{
    private int level;

    [Layout] public Label text = null!;

    public void Show(int level) => text.Text = $"{this.level = level}";

    public void OnButtonClick() => Scene.Singleton.EnterLevel(level);
}
