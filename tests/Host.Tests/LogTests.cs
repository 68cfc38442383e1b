/*
 * Checks that Log.Error still reaches the listeners of Log.Written when writing to the console's
 * error stream throws.
 */
using System.Text;
using Host;

namespace HostTests;

public sealed class LogTests
{
    [Fact]
    public void A_console_that_takes_nothing_stops_nobody()
    {
        List<string> heard = [];
        Action<string, string, LogLevel> listen = (message, _, _) => heard.Add(message);
        TextWriter before = Console.Error;
        Console.SetError(new FullDisk());
        Log.Written += listen;
        try
        {
            Log.Error("a fault of this test");
        }
        finally
        {
            // Both are static and outlive the test, so they are put back even if Error throws.
            Log.Written -= listen;
            Console.SetError(before);
        }
        Assert.Contains("a fault of this test", heard);
    }

    private sealed class FullDisk : TextWriter
    {
        public override Encoding Encoding => Encoding.UTF8;

        /// <summary>
        /// The other Write overloads of TextWriter end here, so text fails too.
        /// </summary>
        public override void Write(char value) => throw new IOException("No space left on device");
    }
}
