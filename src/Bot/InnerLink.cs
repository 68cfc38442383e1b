namespace Bot;

/// <summary>A connection without a socket: whoever stands at its other end puts down what the game is to hear.</summary>
public abstract class InnerLink : Link
{
    public byte[] Words { protected get; set; } = [];

    public override bool Look() => true;

    public override int Receive(byte[] buffer)
    {
        int count = Math.Min(Words.Length, buffer.Length);
        Words.AsSpan(0, count).CopyTo(buffer);
        Words = Words[count..];
        return count;
    }

    public override void Close()
    {
    }
}
