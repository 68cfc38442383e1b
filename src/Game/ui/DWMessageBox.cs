/*
 * Builds a MessageBox from texts, an enum value or a number and hands it, with an optional
 * callback, to the delegate on the shared instance; the shorter overloads pass through those that
 * invoke it.
 */
namespace ClientCore;

/// <summary>Opens message boxes for code that knows nothing of windows.</summary>
public sealed class DWMessageBox : TSingleton<DWMessageBox>
{
    /// <summary>
    /// While this is null, no box is built, so the callback of that call does not run either.
    /// </summary>
    public Action<MessageBox>? show;

    private DWMessageBox() { }

    public static void Show(int type, MessageBoxCallback? callback, params string[] text) =>
        Singleton.show?.Invoke(new(type, text) { Callback = callback });

    public static void Show(int type, params string[] text) => Show(type, null, text);

    public static void Show(MSG_BOTTON_TYPE type, MessageBoxCallback? callback, params string[] text) =>
        Show((int)type, callback, text);

    public static void Show(MSG_BOTTON_TYPE type, params string[] text) => Show((int)type, null, text);

    public static void ShowWith(MESSAGEBOX_TYPE enumMessageBox, MessageBoxCallback? callback, params object[] values) =>
        Singleton.show?.Invoke(MessageBox.Of(enumMessageBox, callback, values));

    /// <summary>
    /// The explicit null selects the overload with a callback; with the values alone this method
    /// would call itself without end.
    /// </summary>
    public static void ShowWith(MESSAGEBOX_TYPE enumMessageBox, params object[] values) => ShowWith(enumMessageBox, null, values);

    public static void ShowWith(int id, MessageBoxCallback? callback, params object[] values) =>
        Singleton.show?.Invoke(MessageBox.Of(id, callback, values));

    public static void ShowWith(int id, params object[] values) => ShowWith(id, null, values);
}
