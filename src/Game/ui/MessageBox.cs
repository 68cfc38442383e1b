namespace ClientCore;

/// <summary>Hears which button of a message box was pressed, and the values with which the box was filled.</summary>
public delegate void MessageBoxCallback(MSG_BOTTON_TYPE buttonType, object[] param);

/// <summary>What a message box says and which buttons it has, from given texts or from a row of the message table.</summary>
public sealed class MessageBox : MessagePop
{
    public string m_sTitle = "";
    public string m_sConfirm = "";
    public string m_sCancel = "";
    public string m_sConfirmSmall = "";
    public string m_sCancelSmall = "";

    /// <summary>The sum of its buttons.</summary>
    public int m_iType;

    /// <summary>1 lets a tap beside the box close it.</summary>
    public int m_ClickToBack;

    public object[] m_Values = [];
    public MessageBoxCallback? Callback;

    public MessageBox() { }

    /// <summary>
    /// Title, text, then the captions of confirm and cancel, large and small; what is missing is left to the usual.
    /// </summary>
    public MessageBox(int type, params string[] text)
    {
        string Given(int i, string otherwise) => text.ElementAtOrDefault(i) is { Length: > 0 } given ? given : otherwise;
        m_iType = type;
        m_sTitle = Given(0, "");
        m_sText = Given(1, "");
        m_sConfirm = Given(2, ConfirmText);
        m_sCancel = Given(3, CancelText);
        m_sConfirmSmall = Given(4, "");
        m_sCancelSmall = Given(5, "");
    }

    /// <summary>A row of the message table, by its kind or number, with its values.</summary>
    public static MessageBox Of(MESSAGEBOX_TYPE kind, MessageBoxCallback? callback, object[] values)
    {
        var box = new MessageBox { Callback = callback };
        box.InitWith(kind, values);
        return box;
    }

    public static MessageBox Of(int id, MessageBoxCallback? callback, object[] values)
    {
        var box = new MessageBox { Callback = callback };
        box.InitWith(id, values);
        return box;
    }

    private static string ConfirmText => TDictionary.SGetString(TEXTINFO_TYPE.CONFIRM);
    private static string CancelText => TDictionary.SGetString(TEXTINFO_TYPE.CANCEL);

    public void InitWith(MESSAGEBOX_TYPE sheet, params object[] values) => InitWith(sheet.ToString(), values);

    public override void InitWith(string key, params object[] values)
    {
        m_sKey = key;
        m_iId = TDictionary.Singleton.GetMessageBoxId(key);
        if (m_iId >= 0) InitWith(m_iId, values);
        else m_sText = StringUtils.TransformString(ErrorMsg(key, values));
    }

    public override void InitWith(int id, params object[] values)
    {
        m_iId = id;
        if (TableDB.Singleton.MessageTable.Find(id) is { } row) Fill(row, values);
        else m_sText = StringUtils.TransformString(ErrorMsg(id.ToString(), values));
    }

    private void Fill(TableRowMessage row, object[] values)
    {
        string Filled(string? text, string otherwise) =>
            string.IsNullOrEmpty(text) ? otherwise : values.Length > 0 ? StringUtils.FormatString(text, values) : text;
        m_iType = row.m_Type;
        m_ClickToBack = row.m_ClickToBack;
        m_Values = values;
        m_sTitle = row.m_Title ?? "";
        m_sText = Filled(StringUtils.TransformString(row.m_Content ?? ""), "");
        m_sConfirm = Filled(row.m_Confirm, ConfirmText);
        m_sCancel = Filled(row.m_Cancel, CancelText);
        m_sConfirmSmall = Filled(row.m_ConfirmSmall, "");
        m_sCancelSmall = Filled(row.m_CancelSmall, "");
    }
}
