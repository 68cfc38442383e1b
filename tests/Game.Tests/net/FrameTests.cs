/*
 * Checks how requests are framed for the wire and how replies are cut back out of a byte stream. A
 * frame opens with a big-endian length that leaves out its own four bytes; a request then carries
 * a user number and a message number, a reply the message number alone. A test feeds one Decoder
 * read after read, because it keeps an unfinished frame between calls.
 */
using vorlat.messages;

namespace GameTests;

public class FrameTests
{
    private static readonly byte[] Empty = Bytes("00 00 00 04 00 00 03 ED"), Unknown = Bytes("00 00 00 04 00 00 07 D1");

    [Fact]
    public void A_request_says_its_length_whose_it_is_and_what_it_is()
    {
        // 0x12 is 18: four bytes of user, four of message number (1007 is 0x3EF) and ten of body.
        Assert.Equal(Bytes("00 00 00 12 01 02 03 04 00 00 03 EF 00 00 00 00 00 00 00 00 00 00"),
            Encoder.Encode(new byte[10], 1007, 0x01020304));
        Assert.Equal(Bytes("00 00 00 08 00 00 00 07 00 00 04 60"), Encoder.Encode(new CSBindingDataOperator(), 1120, 7));
    }

    /// <summary>Each read, and how many replies it completes.</summary>
    [Theory]
    [InlineData("8", 1)]
    [InlineData("1 7", 0, 1)]
    [InlineData("3 4 1", 0, 0, 1)]
    [InlineData("16", 2)]
    [InlineData("10 6", 1, 1)]
    [InlineData("7 10 7", 0, 2, 1)]
    public void Replies_are_cut_out_of_whatever_arrives(string reads, params int[] replies)
    {
        var decoder = new Decoder();
        // 24 bytes are at hand, so a row's reads may not add up to more, or Dequeue throws. In "7
        // 10 7" the second read brings 17 bytes in, which is two whole frames and one byte of the
        // third.
        Queue<byte> stream = new([.. Empty, .. Empty, .. Empty]);
        int[] heard = [.. reads.Split(' ').Select(int.Parse)
            .Select(count => decoder.Decode([.. Enumerable.Range(0, count).Select(_ => stream.Dequeue())], count).Count)];
        Assert.Equal(replies, heard);
    }

    [Fact]
    public void An_unknown_reply_is_none_and_among_others_it_is_skipped()
    {
        var decoder = new Decoder();
        Assert.Equal([null], decoder.Decode(Unknown, 8));
        Assert.Empty(decoder.Decode([.. Unknown, .. Empty], 16));
        MessagePack pack = decoder.Decode(Empty, 8)[0]!;
        Assert.Equal((1005, 0), (pack.m_eMsgId, ((SCPlayerData)pack.m_Message).serverTime));
    }

    /// <summary>
    /// The number is a rolling hash with factor 31: for "abc" it is 97*31*31 + 98*31 + 99 = 96354.
    /// </summary>
    [Theory]
    [InlineData("abc", "96354")]
    [InlineData("", "0")]
    public void An_account_is_also_known_by_a_number(string account, string id) =>
        Assert.Equal(id, AccountRequests.Login(account).accountId);

    private static byte[] Bytes(string text) => Convert.FromHexString(text.Replace(" ", ""));
}
