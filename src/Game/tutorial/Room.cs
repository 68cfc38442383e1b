namespace ClientCore;

/// <summary>Looks for room on a screen: of several places the one that covers least of what is shown.</summary>
public sealed class Room(Bounds screen)
{
    private const float Outside = 10;

    private readonly List<(Bounds Area, float Weight)> _taken = [];

    /// <summary>Something is shown here.</summary>
    /// <param name="weight">How much it matters to see it.</param>
    public void Take(Bounds area, float weight = 1) => _taken.Add((area, weight));

    /// <summary>How much would be hidden, or outside the screen.</summary>
    public float Hidden(Bounds place) =>
        (place.Area - Common(place, screen)) * Outside + _taken.Sum(thing => Common(place, thing.Area) * thing.Weight);

    private static float Common(Bounds one, Bounds other) => one.Within(other) is { Empty: false } both ? both.Area : 0;
}
