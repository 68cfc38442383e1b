namespace ClientCore;

/// <summary>
/// Stands in place of what the server should fill while nobody answers, says so, and lets the player try again.
/// </summary>
public sealed class Silence : Component
{
    private const float Small = 0.9f, Seconds = 0.25f;

    private Action<Action<bool>> _ask = static _ => { };
    private Vector3? _size;

    /// <summary>What it takes the place of. If that speaks of an answer, the layout keeps it off until there is one.</summary>
    [Layout] public Node? instead;

    /// <summary>Told when somebody answers again.</summary>
    public Action? Ended { get; set; }

    /// <summary>Asks now, and once more with every try.</summary>
    /// <param name="ask">Sends the question, and hands on who wants to hear whether an answer came.</param>
    public void Ask(Action<Action<bool>> ask)
    {
        _ask = ask;
        ask(Hear);
    }

    public void Hear(bool isAnswered)
    {
        if (!Node.Alive) return;
        bool wasSilent = Node.Active;
        Node.Active = !isAnswered;
        instead?.Active = isAnswered;
        if (!wasSilent) return;
        if (isAnswered) Ended?.Invoke();
        else Flinch();
    }

    public void OnTryAgainClick() => _ask(Hear);

    // Whoever has tried sees that it was in vain.
    private void Flinch()
    {
        _size ??= Node.Scale;
        Tween.Cancel(Node);
        Node.Scale = _size.Value * Small;
        Tween.Scale(Node, _size.Value, Seconds, Ease.OutBack);
    }
}
