/*
 * Turns a text, a key or a number into a MessagePop and hands it to the delegate on the shared
 * instance.
 */
namespace ClientCore;

/// <summary>Shows pop-up texts for code that knows nothing of windows.</summary>
public sealed class DPMessagePop : TSingleton<DPMessagePop>
{
    /// <summary>
    /// While this is null, a call builds no message and the text is lost.
    /// </summary>
    public Action<MessagePop>? show;

    private DPMessagePop() { }

    public static void Show(string text) => Singleton.show?.Invoke(new(text));

    public static void ShowWith(TEXTINFO_TYPE sheet, params object[] values) => ShowWith(sheet.ToString(), values);

    public static void ShowWith(string key, params object[] values) => Singleton.show?.Invoke(MessagePop.Of(key, values));

    public static void ShowWith(int id, params object[] values) => Singleton.show?.Invoke(MessagePop.Of(id, values));
}
