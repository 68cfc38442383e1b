/*
 * Sends raw bytes over TCP to a running ContentServer and checks the status line and body that
 * come back. The constructor writes one file inside the offered folder and one beside it, and
 * Dispose stops the server before it deletes the folder around both.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace NeighboursTests;

public sealed class ContentServerTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("pipgrove-test-").FullName;
    private readonly ContentServer _server;

    public ContentServerTests()
    {
        Files.Replace(Path.Combine(_folder, "offered/pa ck"), "fruit"u8);
        // Its path begins with the same letters as the offered folder, so a check that only
        // compares beginnings would hand it out.
        Files.Replace(Path.Combine(_folder, "offered-not"), "secret"u8);
        _server = new ContentServer(Path.Combine(_folder, "offered"));
    }

    public void Dispose()
    {
        _server.Dispose();
        Directory.Delete(_folder, true);
    }

    [Theory]
    [InlineData("GET /pa%20ck HTTP/1.1\r\nHost: x\r\n\r\n", "fruit")]
    [InlineData("GET /../offered-not HTTP/1.1\r\n\r\n", "")]
    [InlineData("GET /%2e%2e%2Foffered-not HTTP/1.1\r\n\r\n", "")]
    [InlineData("GET //etc/hostname HTTP/1.1\r\n\r\n", "")]
    [InlineData("GET /%00 HTTP/1.1\r\n\r\n", "")]
    [InlineData("GET / HTTP/1.1\r\n\r\n", "")]
    [InlineData("POST /pa%20ck HTTP/1.1\r\n\r\n", "")]
    [InlineData("\r\n\r\n", "")]
    public async System.Threading.Tasks.Task Only_what_lies_in_its_folder_is_handed_out(string question, string content)
    {
        using var client = new TcpClient();
        await client.ConnectAsync(IPEndPoint.Parse(new Uri(_server.Address).Authority));
        await client.GetStream().WriteAsync(Encoding.ASCII.GetBytes(question));
        // Reading ends only when the server closes the connection; a server that kept it open
        // would hang the test here.
        string answer = await new StreamReader(client.GetStream()).ReadToEndAsync();
        Assert.StartsWith(content == "" ? "HTTP/1.1 404" : "HTTP/1.1 200", answer);
        Assert.EndsWith("\r\n\r\n" + content, answer);
    }
}
