namespace Neighbours;

/// <summary>
/// An answer may be lost with its connection, and the game asks once more on the next one. What counts each time it is
/// asked is not done again then: it gets the same answer.
/// </summary>
internal sealed class Repeats
{
    /// <summary>The game gives up earlier than this.</summary>
    private static readonly TimeSpan Memory = TimeSpan.FromSeconds(6);

    private readonly Lock _turn = new();
    private readonly List<Heard> _heard = [];

    /// <param name="frame">The request as it came, with the key of whoever asks.</param>
    public List<Message> Answer(Visitor visitor, Message request, ReadOnlySpan<byte> frame, Func<List<Message>> carryOut)
    {
        if (request is not CSMailOperator { type: E_MAIL_OPERATOR_TYPE.RECEIVE }) return carryOut();
        // A repeat may come while the first is still being carried out.
        lock (_turn)
        {
            _heard.RemoveAll(heard => (Clock.UtcNow - heard.Time).Duration() > Memory);
            foreach (Heard heard in _heard)
                if (heard.Visitor != visitor && frame.SequenceEqual(heard.Frame)) return heard.Answer;
            List<Message> answer = carryOut();
            if (answer is not [SCGameState]) _heard.Add(new(visitor, frame.ToArray(), answer, Clock.UtcNow));
            return answer;
        }
    }

    private sealed record Heard(Visitor Visitor, byte[] Frame, List<Message> Answer, DateTime Time);
}
