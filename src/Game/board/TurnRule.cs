namespace ClientCore;

/// <summary>The order in which pieces act by themselves after a turn. The board comes to rest after each.</summary>
public enum TurnMoment
{
    Jump,
    Grow,
    Dye,
}

/// <summary>What a kind of piece does by itself after a turn that took a step.</summary>
/// <param name="Act">
/// Asked once for all of the kind: how many ticks the board waits for them, none when there was nothing to do.
/// </param>
public sealed record TurnRule(TurnMoment Moment, Func<int?> Act);
