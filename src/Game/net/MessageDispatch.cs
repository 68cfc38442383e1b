using vorlat.messages;

namespace ClientCore;

/// <summary>Acts on one kind of reply. Each stands in a file of its own and is found by the reply that it names.</summary>
public abstract class MessageHandler<T> : MessageHandler where T : Message
{
    public sealed override Type Reply => typeof(T);

    public sealed override bool Process(NetConnection pConnect, Message message) => Process(pConnect, (T)message);

    /// <summary>False lets the connection close, as it should after nearly every reply.</summary>
    protected abstract bool Process(NetConnection pConnect, T message);
}

/// <summary>Acts on replies.</summary>
public abstract class MessageHandler
{
    public abstract Type Reply { get; }

    /// <summary>Whether the server may say this unasked. What changes the player's record has to answer a request.</summary>
    public virtual bool IsFree => false;

    public abstract bool Process(NetConnection pConnect, Message message);
}

/// <summary>Hands every reply to its handler.</summary>
public sealed class MessageDispatch : TSingleton<MessageDispatch>
{
    private readonly Dictionary<Type, MessageHandler> _handlesDic;

    private MessageDispatch() => _handlesDic = typeof(MessageHandler).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(MessageHandler)) && !type.IsAbstract)
        .Select(type => (MessageHandler)Activator.CreateInstance(type)!)
        .ToDictionary(handler => handler.Reply);

    /// <summary>
    /// False when the connection has to close: its handler says so, or nobody understands the reply or has asked for it.
    /// </summary>
    public bool DispatchMessage(NetConnection pConnect, MessagePack? msgPack)
    {
        if (msgPack == null) return false;
        if (!_handlesDic.TryGetValue(msgPack.m_Message.GetType(), out var handler)) return true;
        return (handler.IsFree || pConnect.Answered != null) && handler.Process(pConnect, msgPack.m_Message);
    }
}
