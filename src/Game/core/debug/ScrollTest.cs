namespace ClientCore;

/// <summary>Tries a list of a few items: the test level of the editor, and the first of the road.</summary>
public sealed class ScrollTest : WWindow
{
    [Layout] public MonoListManager listManager = null!;

    public static void Open() => UIManager.Singleton.Open<ScrollTest>(UIWindowType.UI_SCROLLTEST, hideFrom: false);
    public static void Sample() => Open();

    protected override void Fill() =>
        listManager.Fill<ScrollTestItem, int>(Enumerable.Range(0, 14), (item, level) => item.Show(level));
}

/// <summary>A level to enter.</summary>
public sealed class ScrollTestItem : Content
{
    private const int TestLevel = -1;

    private int _level = TestLevel;

    [Layout] public Label text = null!;

    public void Show(int number)
    {
        _level = number == 0 ? TestLevel : number;
        text.Text = number == 0 ? "level_temp" : $"{number}";
    }

    public void OnButtonClick() => Scene.Singleton.EnterLevel(_level);
}
