/*
 * Tests the send buffer between frames and socket: WriteBuff takes a frame whole or refuses it
 * with -1, growing the buffer if it must, and FlushBuff hands on what the link will take. Slow
 * plays a socket that accepts a limited number of bytes.
 */
namespace GameTests;

public class OutputStreamTests
{
    [Fact]
    public void Bytes_leave_in_their_order_however_little_the_socket_takes()
    {
        var stream = new OutputStream(16, 64);
        var socket = new Slow();
        byte next = 0;
        for (int round = 0; round < 200; round++)
        {
            // Up to 10 bytes go in against room for 4 to 10, so remainders build up and drain
            // again. The values count upwards and wrap at 256, which exposes a lost or swapped
            // byte.
            byte[] data = [.. Enumerable.Range(0, round % 11).Select(_ => next++)];
            Assert.Equal(data.Length, stream.WriteBuff(data, data.Length));
            socket.Room = round % 7 + 4;
            stream.FlushBuff(socket);
        }
        socket.Room = int.MaxValue;
        stream.FlushBuff(socket);
        Assert.Equal(Enumerable.Range(0, socket.Taken.Count).Select(i => (byte)i), socket.Taken);
        // 991 bytes were written, so both sides must be 223.
        Assert.Equal(next, (byte)socket.Taken.Count);
    }

    [Theory]
    [InlineData(65533, 65533)]
    [InlineData(131068, 131068)] // after growing once
    [InlineData(131069, -1)] // one doubling is tried, and no more
    public void A_frame_fits_or_is_refused_as_a_whole(int length, int expected)
    {
        var stream = new OutputStream(65535, 2097120);
        Assert.Equal(expected, stream.WriteBuff(new byte[length], length));
        // A refused frame must leave nothing behind.
        Assert.Equal(Math.Max(expected, 0), stream.Used);
    }

    [Fact]
    public void It_grows_up_to_its_limit()
    {
        var stream = new OutputStream(65535, 2097120);
        int count = 0;
        while (stream.WriteBuff(new byte[60000], 60000) > 0) count++;
        // 34 frames are 2040000 bytes; a 35th would make 2100000 and pass the limit of 2097120.
        Assert.Equal(34, count);
        Assert.Equal(34 * 60000, stream.Used);
    }

    private sealed class Slow : Link
    {
        public int Room { private get; set; }
        public List<byte> Taken { get; } = [];

        public override bool Look() => true;
        public override int Receive(byte[] buffer) => 0;

        public override int Send(ReadOnlySpan<byte> bytes)
        {
            int count = Math.Min(Room, bytes.Length);
            Taken.AddRange(bytes[..count]);
            // Room shrinks across calls, so a second Send within one flush gets only what is left.
            Room -= count;
            return count;
        }

        public override void Close()
        {
        }
    }
}
