using System.Net;
using System.Net.Sockets;

namespace Host;

/// <summary>A connection to a server that never makes the game wait. Errors are <see cref="SocketException"/>s.</summary>
public abstract class Link
{
    /// <summary>
    /// Stepped runs play the server themselves, in the same thread. Without one, their connections are refused.
    /// </summary>
    public static Func<IPEndPoint, Link>? Answer { get; set; }

    /// <summary>Begins to connect; <see cref="Look"/> tells when it has worked, or raises why it did not.</summary>
    public static Link Open(IPEndPoint place)
    {
        if (Answer != null) return Answer(place);
        if (Clock.Date != null) throw new SocketException((int)SocketError.ConnectionRefused);
        return new Tcp(place);
    }

    /// <summary>Whether the connection stands.</summary>
    public abstract bool Look();

    /// <summary>Takes what has arrived, which may be nothing.</summary>
    public abstract int Receive(byte[] buffer);

    /// <summary>Sends as much as can go at once, which may be nothing.</summary>
    public abstract int Send(ReadOnlySpan<byte> bytes);

    public abstract void Close();

    private sealed class Tcp : Link
    {
        private readonly Socket _socket;
        private readonly Task _connecting;

        public Tcp(IPEndPoint place)
        {
            _socket = new Socket(place.AddressFamily, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
            _connecting = _socket.ConnectAsync(place);
        }

        public override bool Look()
        {
            if (!_connecting.IsCompleted) return false;
            _connecting.GetAwaiter().GetResult();
            _socket.Blocking = false;
            return true;
        }

        public override int Receive(byte[] buffer)
        {
            int count = _socket.Receive(buffer, SocketFlags.None, out SocketError error);
            // Nothing at all means that the server has hung up.
            return Moved(count, count == 0 && error == SocketError.Success ? SocketError.ConnectionReset : error);
        }

        public override int Send(ReadOnlySpan<byte> bytes) =>
            Moved(_socket.Send(bytes, SocketFlags.None, out SocketError error), error);

        // What was sent still arrives.
        public override void Close() => _socket.Dispose();

        private static int Moved(int count, SocketError error) => error switch
        {
            SocketError.Success => count,
            SocketError.WouldBlock => 0,
            _ => throw new SocketException((int)error),
        };
    }
}
