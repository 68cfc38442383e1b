/*
 * Checks Web requests against a small HTTP server in the same process. The constructor finds a
 * port and starts Serve in the background, the tests send their requests there, and Finished waits
 * until one is done. Serve takes one request after another and sends 100000 bytes, except for
 * /stuck, where it stops halfway.
 */
using System.Net;
using System.Net.Sockets;
using Host;

namespace HostTests;

public sealed class WebTests : IDisposable
{
    private readonly HttpListener _server = new();
    private readonly string _address;

    public WebTests()
    {
        // Port 0 lets the system choose a free one. It is given back before the HttpListener takes
        // it, whose prefix needs the number.
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            free.Start();
            _address = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}/";
        }
        _server.Prefixes.Add(_address);
        _server.Start();
        // Closing the server makes the waiting GetContextAsync throw, which ends the loop; the
        // exception stays in the discarded task.
        _ = Task.Run(Serve);
    }

    public void Dispose() => _server.Close();

    private async Task Serve()
    {
        while (_server.IsListening)
        {
            var context = await _server.GetContextAsync();
            if (context.Request.Url!.AbsolutePath == "/missing") context.Response.StatusCode = 404;
            if (context.Request.Url!.AbsolutePath == "/stuck")
            {
                // Its beginning comes, and then nothing.
                context.Response.ContentLength64 = 100000;
                await context.Response.OutputStream.WriteAsync(new byte[50000]);
                // The flush sends the half that is there. Without a Close the connection stays
                // open, and the client waits for the other 50000 bytes.
                await context.Response.OutputStream.FlushAsync();
                continue;
            }
            // A 404 gets this body too, so the client has to leave Bytes empty because of the
            // status alone.
            await context.Response.OutputStream.WriteAsync(new byte[100000]);
            context.Response.Close();
        }
    }

    private static Web Finished(Web request)
    {
        Assert.True(SpinWait.SpinUntil(() => request.Done, TimeSpan.FromMinutes(1)));
        return request;
    }

    [Fact]
    public void An_answer_arrives_while_the_game_goes_on()
    {
        var request = Finished(Web.Get(_address));
        Assert.Null(request.Error);
        Assert.Equal(100000, request.Bytes.Length);
        Assert.Equal(1, request.Progress);
    }

    [Fact]
    public void A_server_that_falls_silent_in_the_midst_of_it_is_given_up()
    {
        // Patience is static and would shorten the requests of other tests, so it is put back even
        // when the assertion fails.
        TimeSpan usual = Web.Patience;
        Web.Patience = TimeSpan.FromSeconds(0.5);
        try { Assert.NotNull(Finished(Web.Get(_address + "stuck")).Error); }
        finally { Web.Patience = usual; }
    }

    [Fact]
    public void Whatever_goes_wrong_ends_with_an_error_and_no_bytes()
    {
        // All are started before the first is waited for. The limit of 99999 is one byte short of
        // the answer, and the last four name no web server.
        foreach (var request in new[]
                 {
                     Web.Get(_address + "missing"), Web.Get(_address, limit: 99999), Web.Get("http://127.0.0.1:1/"),
                     Web.Get(""), Web.Get("http://"), Web.Get("/HotConfig"), Web.Get("file:///etc/hostname")
                 })
        {
            Finished(request);
            Assert.NotNull(request.Error);
            Assert.Empty(request.Bytes);
        }
    }
}
