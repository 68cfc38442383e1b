namespace ClientCore;

/// <summary>Who pays has read the price before his finger came down: that amount, on that button, in that place.</summary>
public sealed partial class Price
{
    /// <summary>Seconds in which he finds what he has not tapped for. Then he reads it.</summary>
    private const float Surprise = 0.35f;

    /// <summary>Units of the world by which it may move and is still in its place: a card gives way under a finger.</summary>
    private const float SamePlace = 0.25f;

    // Since when this amount stands in this place, and could have been touched.
    private double _there;
    private Vector3 _place;
    private bool _wasCovered;

    // None while his own tap has brought it.
    private float _surprise;

    /// <summary>The player has done something for it, and it comes a moment later.</summary>
    public void Expect() => _surprise = 0;

    /// <summary>
    /// Takes the last tap, which then means nothing else that is sold here. False when the finger came down before the player
    /// could read the price, or when he taps on in this place since before it came.
    /// </summary>
    public bool TakeTap()
    {
        // The button says something else.
        if (!Running) return true;
        if (Pointer.DownAt - _there < Hurry.Glance + _surprise || Pointer.HasTappedOnSince(_there)) return false;
        // What he owns, such as a bottle of hearts, he may use again at once.
        if (Amount > 0) _there = Clock.RealTime;
        return true;
    }

    public void Update()
    {
        // What lies beside the middle moves as well when the price grows.
        Vector3 place = Node.ToWorld(Vector3.UnitX * 30);
        bool isCovered = !Pointer.On, moves = Vector3.Distance(place, _place) > SamePlace;
        if (moves) _place = place;
        // He looks on while a window comes up, or goes, for which he has tapped.
        if (isCovered && !_wasCovered && Pointer.WentUp) Appear();
        _wasCovered = isCovered;
        if (!isCovered && !moves) return;
        bool isFound = Clock.RealTime - _there > Hurry.Glance + Surprise;
        if (isCovered && _surprise == 0 && !isFound) return;
        if (isCovered) _surprise = Surprise;
        // What he has found he moves himself.
        else if (isFound) _surprise = 0;
        _there = Clock.RealTime;
    }

    private void Appear() => (_there, _surprise) = (Clock.RealTime, Pointer.WentUp ? 0 : Surprise);
}
