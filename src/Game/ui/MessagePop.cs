namespace ClientCore;

/// <summary>A short text for the player, given as it is or taken from the text table.</summary>
public class MessagePop
{
    /// <summary>The text's row, when it was chosen by number.</summary>
    public int m_iId = -1;

    /// <summary>The text's name, when it was chosen by name.</summary>
    public string m_sKey = "";

    public string m_sText = "";

    public MessagePop() { }

    public MessagePop(string text) => m_sText = StringUtils.TransformString(text);

    /// <summary>The text with this name or row number.</summary>
    public static MessagePop Of(string key, object[] values)
    {
        var message = new MessagePop();
        message.InitWith(key, values);
        return message;
    }

    public static MessagePop Of(int id, object[] values)
    {
        var message = new MessagePop();
        message.InitWith(id, values);
        return message;
    }

    /// <summary>Takes the text with this row number and fills its placeholders.</summary>
    public virtual void InitWith(int id, params object[] values)
    {
        m_iId = id;
        Take(TDictionary.Singleton.GetString(id, values), id.ToString(), values);
    }

    /// <summary>Takes the text with this name and fills its placeholders.</summary>
    public virtual void InitWith(string key, params object[] values)
    {
        m_sKey = key;
        Take(TDictionary.Singleton.GetString(key, values), key, values);
    }

    public void InitWith(TEXTINFO_TYPE textInfo, params object[] values) => InitWith(textInfo.ToString(), values);

    /// <summary>Stands in for a text that is missing, so that the gap is seen.</summary>
    protected static string ErrorMsg(string key, object[] values) =>
        $"key = {key}," + string.Concat(values.Select((value, i) => $"values[{i}] = {value},"));

    private void Take(string text, string key, object[] values) =>
        m_sText = StringUtils.TransformString(text == "" ? ErrorMsg(key, values) : text);
}
