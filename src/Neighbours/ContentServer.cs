/*
 * Answers GET requests over a small part of HTTP/1.1. The constructor starts Welcome, which
 * accepts guests until Dispose closes the listener. Each guest gets an Answer that runs beside the
 * others: it hears one request, looks up the file with Find, replies and closes the connection.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Neighbours;

/// <summary>Plays the content server: hands out the files of a folder by GET requests, to this computer alone.</summary>
public sealed class ContentServer : IDisposable
{
    private const int LongestQuestion = 8192;

    /// <summary>
    /// Port 0 lets the system choose a free port, so the real one is known from Address only after
    /// the start.
    /// </summary>
    private readonly TcpListener _door = new(IPAddress.Loopback, 0);
    private readonly string _folder;

    public ContentServer(string folder)
    {
        // The separator at the end makes Find's prefix check stop at the folder's own name:
        // without it "data2" would pass for "data".
        _folder = Path.GetFullPath(folder) + Path.DirectorySeparatorChar;
        _door.Start();
        _ = Welcome();
    }

    public string Address => $"http://{_door.LocalEndpoint}/";

    public void Dispose() => _door.Dispose();

    private async Task Welcome()
    {
        try
        {
            while (true) _ = Answer(await _door.AcceptTcpClientAsync());
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException)
        {
            // The door was closed.
        }
    }

    private async Task Answer(TcpClient guest)
    {
        using TcpClient client = guest;
        try
        {
            NetworkStream wire = client.GetStream();
            string? file = Find(await Hear(wire));
            await using FileStream? content = file is null ? null : File.OpenRead(file);
            string head = content is null ? "404 Not Found" : "200 OK";
            await wire.WriteAsync(Encoding.ASCII.GetBytes(
                $"HTTP/1.1 {head}\r\nContent-Length: {content?.Length ?? 0}\r\nConnection: close\r\n\r\n"));
            if (content is not null) await content.CopyToAsync(wire);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Whoever asked has gone, or will ask again.
        }
    }

    private static async Task<string> Hear(NetworkStream wire)
    {
        byte[] buffer = new byte[LongestQuestion];
        int length = 0;
        // A request may arrive in pieces. Reading stops at the blank line that ends its head, when
        // the guest closes, or when the buffer is full.
        while (length < buffer.Length && !buffer.AsSpan(0, length).EndsWith("\r\n\r\n"u8)
            && await wire.ReadAsync(buffer.AsMemory(length)) is > 0 and var count)
            length += count;
        return Encoding.ASCII.GetString(buffer, 0, length);
    }

    /// <summary>The file that a request names; none outside the folder.</summary>
    private string? Find(string request)
    {
        if (request.Split(' ', 3) is not ["GET", var path, _]) return null;
        string name = Uri.UnescapeDataString(path).TrimStart('/');
        if (name.Contains('\0')) return null;
        // Resolves any ".." before the comparison, so "/../x" ends up outside the folder and gets
        // a 404.
        string file = Path.GetFullPath(Path.Combine(_folder, name));
        return file.StartsWith(_folder, StringComparison.Ordinal) && File.Exists(file) ? file : null;
    }
}
