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
    private Vector3 _place, _lastSeen;
    private bool _isCovered;

    // His own tap has brought it.
    private bool _isExpected;

    /// <summary>The player has done something for it, and it comes a moment later.</summary>
    public void Expect() => _isExpected = true;

    /// <summary>
    /// Takes the last tap, which then means nothing else that is sold here. False when the finger came down before the player
    /// could read the price, or when he taps on in this place since before it came.
    /// </summary>
    public bool TakeTap()
    {
        // The button says something else.
        if (!Running) return true;
        float reading = Hurry.Glance + (_isExpected ? 0 : Surprise);
        if (Pointer.DownAt - _there < reading || Pointer.HasTappedOnSince(_there)) return false;
        // What he owns, such as a bottle of hearts, he may use again at once.
        if (Amount > 0) _there = Clock.RealTime;
        return true;
    }

    public void Update()
    {
        bool hasMoved = Follow();
        bool wasCovered = _isCovered, isFound = Clock.RealTime - _there > Hurry.Glance + Surprise;
        _isCovered = !Pointer.On;
        // He looks on while a window comes up, or goes, for which he has tapped. What is covered for long comes back by itself.
        if (_isCovered && !wasCovered && Pointer.WentUp) Appear(isExpected: true);
        else if (_isCovered && (isFound || !_isExpected)) Appear(isExpected: false);
        // What he has found he moves himself.
        else if (!_isCovered && hasMoved) Appear(isExpected: isFound || _isExpected);
    }

    private void Appear(bool isExpected) => (_there, _isExpected) = (Clock.RealTime, isExpected);

    /// <summary>Notes where it is now; true when that is another place.</summary>
    private bool Follow()
    {
        // What lies beside the middle moves as well when the price grows.
        Vector3 place = Node.ToWorld(Vector3.UnitX * 30);
        bool hasMoved = Vector3.Distance(place, _place) > SamePlace;
        // What springs back to its end comes to rest in steps that are too small to count: that is its place all the same.
        // What a finger pulls stands still between two frames, and has not come to rest.
        if (hasMoved || (place == _lastSeen && Pointer.Fingers == 0)) _place = place;
        _lastSeen = place;
        return hasMoved;
    }
}
