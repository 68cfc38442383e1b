namespace ClientCore;

// The short ways to a message box: buttons and texts, or a row of the message table with its values.
public sealed partial class WMessageBox
{
    public static void Sample() => ShowWith(MESSAGEBOX_TYPE.E_LOGOUT_MESSAGE);

    /// <summary>Title, text, captions of confirm and cancel, their small second captions.</summary>
    public static void Show(int type, MessageBoxCallback? callback, params string[] text) =>
        Singleton?.Show(new MessageBox(type, text) { Callback = callback });

    public static void Show(int type, params string[] text) => Show(type, null, text);

    public static void Show(MSG_BOTTON_TYPE type, MessageBoxCallback? callback, params string[] text) =>
        Show((int)type, callback, text);

    public static void Show(MSG_BOTTON_TYPE type, params string[] text) => Show((int)type, null, text);

    public static void ShowWith(MESSAGEBOX_TYPE enumMessageBox, MessageBoxCallback? callback, params object[] values) =>
        Singleton?.Show(MessageBox.Of(enumMessageBox, callback, values));

    public static void ShowWith(MESSAGEBOX_TYPE enumMessageBox, params object[] values) => ShowWith(enumMessageBox, null, values);

    public static void ShowWith(int id, MessageBoxCallback? callback, params object[] values) =>
        Singleton?.Show(MessageBox.Of(id, callback, values));

    public static void ShowWith(int id, params object[] values) => ShowWith(id, null, values);

    /// <summary>Asks a question after which only a yes does something.</summary>
    public static void Ask(MESSAGEBOX_TYPE question, Action yes, params object[] values) => ShowWith(question, (button, _) =>
    {
        if (button == MSG_BOTTON_TYPE.CONFIRM) yes();
    }, values);
}
