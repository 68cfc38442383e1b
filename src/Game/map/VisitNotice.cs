namespace ClientCore;

/// <summary>A window that opens by itself when the player comes to the map.</summary>
/// <param name="Place">The one with the lowest place is asked first.</param>
/// <param name="IsDue">Whether it has something to say now. Whoever says so opens.</param>
public sealed record VisitNotice(int Place, Func<bool> IsDue, Action Open);
