using System.Net;
using System.Net.Sockets;
using vorlat.messages;

namespace ClientCore;

/// <summary>A connection that opens when something has to be sent, and is served once a frame. It never waits.</summary>
public abstract class NetConnection
{
    private readonly byte[] m_InputStream = new byte[65535];
    private readonly OutputStream m_OutputStream = new(65535, 2097120);
    private readonly Decoder m_Decoder = new();
    private int m_nSYNKey = ToolsFunctions.String2Hash(GameDevice.Singleton.m_Udid);
    private Link? m_Socket;

    /// <summary>Sets whose requests these are: the device or an account.</summary>
    public void SetSyncKey(string key) => m_nSYNKey = ToolsFunctions.String2Hash(key);

    public int GetSyncKey() => m_nSYNKey;

    /// <summary>The request that the reply at hand answers; none when the server speaks unasked.</summary>
    public Message? Answered { get; protected set; }

    protected bool IsOpen => m_Socket != null;

    /// <summary>Whether everything that was written has left.</summary>
    protected bool IsSent => m_OutputStream.Used == 0;

    /// <summary>Whether what was written may leave now.</summary>
    protected abstract bool MaySend { get; }

    protected void Connect(IPEndPoint place) => m_Socket = Link.Open(place);

    protected bool Write(byte[] frame) => m_OutputStream.WriteBuff(frame, frame.Length) >= 0;

    /// <summary>Reads and writes what can be read and written now; a connection that has broken raises an error.</summary>
    protected void Serve()
    {
        if (m_Socket?.Look() != true) return;
        int count = m_Socket.Receive(m_InputStream);
        if (count > 0) Recv(m_Decoder.Decode(m_InputStream, count));
        if (m_Socket != null && MaySend) m_OutputStream.FlushBuff(m_Socket);
    }

    /// <summary>Takes what has come in one read; the connection may close meanwhile.</summary>
    protected abstract void Recv(List<MessagePack?> packs);

    protected void Close()
    {
        try
        {
            m_Socket?.Close();
        }
        catch (SocketException error)
        {
            ToolsFunctions.Log($"Closing a connection: {error.Message}");
        }
        m_Socket = null;
        m_Decoder.Clear();
        m_OutputStream.Reset();
    }
}
