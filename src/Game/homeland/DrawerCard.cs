namespace ClientCore;

/// <summary>
/// A card in the drawer below a garden. A drag along it moves the drawer; one out of it takes along what the card shows.
/// </summary>
public abstract class DrawerCard : Component, IDrag
{
    private bool _isScrolling, _isCarrying;

    /// <summary>Whose drag it is: another finger on the card changes nothing.</summary>
    private Touch? _held;

    protected GameHomeland garden { get; set; } = null!;

    protected abstract ScrollView? Drawer { get; }

    /// <summary>Something is on its way from the card, and a tap on it means nothing.</summary>
    protected bool IsCarrying => _isCarrying;

    public virtual void OnDragBegin(Touch touch)
    {
        if (_isScrolling || _isCarrying) return;
        _held = touch;
        Vector2 way = touch.Screen - touch.From;
        // What a lesson points at stays where it is.
        _isScrolling = TutorialMain.Shown is null && MathF.Abs(way.X) > 2 * MathF.Abs(way.Y);
        if (_isScrolling) Drawer?.OnDragBegin(touch);
        else _isCarrying = take();
    }

    public void OnDrag(Touch touch)
    {
        if (touch != _held) return;
        if (_isScrolling) Drawer?.OnDrag(touch);
        else if (_isCarrying) carry(touch.World);
    }

    public virtual void OnDragEnd(Touch touch)
    {
        if (touch != _held) return;
        if (_isScrolling) Drawer?.OnDragEnd(touch);
        else if (_isCarrying) drop(isLost: false);
        _isScrolling = _isCarrying = false;
    }

    /// <summary>Something leaves the card; false when it may not.</summary>
    protected abstract bool take();

    protected abstract void carry(Vector3 place);

    /// <summary>It was let go. Lost is what nobody holds any more, because the drawer has closed meanwhile.</summary>
    protected abstract void drop(bool isLost);

    protected override void OnDisable()
    {
        // A card that leaves the drawer under the finger lets go of it.
        if (_isScrolling) Drawer?.OnDragEnd(_held!);
        else if (_isCarrying) drop(isLost: true);
        _isScrolling = _isCarrying = false;
    }
}
