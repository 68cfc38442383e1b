namespace ClientCore;

/// <summary>Offers running texts to whatever shows them; until something does, they are dropped.</summary>
public sealed class DWMessageBar : TSingleton<DWMessageBar>
{
    public Action<MessageBar>? show;

    private DWMessageBar() { }

    public static void Show(string text) => Singleton.show?.Invoke(new(text));
    public static void Show(string text, int times) => Singleton.show?.Invoke(new(text, times));

    public static void ShowWith(string key, params object[] values)
    {
        var bar = new MessageBar();
        bar.InitWith(key, values);
        Singleton.show?.Invoke(bar);
    }
}
