using System.Net;
using System.Net.Sockets;
using vorlat.messages;

namespace ClientCore;

/// <summary>A connection that opens when something has to be sent, and is served once a frame. It never waits.</summary>
public abstract class NetConnection
{
    private readonly byte[] _inputStream = new byte[65535];
    private readonly OutputStream _outputStream = new(65535, 2097120);
    private readonly Decoder _decoder = new();
    private int _syncKey = ToolsFunctions.String2Hash(GameDevice.Singleton.m_Udid);
    private Link? _socket;

    /// <summary>Sets whose requests these are: the device or an account.</summary>
    public void SetSyncKey(string key) => _syncKey = ToolsFunctions.String2Hash(key);

    public int GetSyncKey() => _syncKey;

    /// <summary>The request that the reply at hand answers; none when the server speaks unasked.</summary>
    public Message? Answered { get; protected set; }

    protected bool IsOpen => _socket != null;

    /// <summary>Whether everything that was written has left.</summary>
    protected bool IsSent => _outputStream.Used == 0;

    /// <summary>Whether what was written may leave now.</summary>
    protected abstract bool MaySend { get; }

    protected void Connect(IPEndPoint place) => _socket = Link.Open(place);

    protected bool Write(byte[] frame) => _outputStream.WriteBuff(frame, frame.Length) >= 0;

    /// <summary>Reads and writes what can be read and written now; a connection that has broken raises an error.</summary>
    protected void Serve()
    {
        if (_socket?.Look() != true) return;
        int count = _socket.Receive(_inputStream);
        if (count > 0) Recv(_decoder.Decode(_inputStream, count));
        if (_socket != null && MaySend) _outputStream.FlushBuff(_socket);
    }

    /// <summary>Takes what has come in one read; the connection may close meanwhile.</summary>
    protected abstract void Recv(List<MessagePack?> packs);

    protected void Close()
    {
        try
        {
            _socket?.Close();
        }
        catch (SocketException error)
        {
            ToolsFunctions.Log($"Closing a connection: {error.Message}");
        }
        _socket = null;
        _decoder.Clear();
        _outputStream.Reset();
    }
}
