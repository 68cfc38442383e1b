namespace ClientCore;

/// <summary>
/// A card in the drawer below a garden. A drag along it moves the drawer; one out of it takes along what the card shows.
/// </summary>
public abstract class DrawerCard : Component, IDrag
{
    private bool isScrolling, isCarrying;

    /// <summary>Whose drag it is: another finger on the card changes nothing.</summary>
    private Touch? held;

    protected GameHomeland garden { get; set; } = null!;

    protected abstract ScrollView? Drawer { get; }

    /// <summary>Something is on its way from the card, and a tap on it means nothing.</summary>
    protected bool IsCarrying => isCarrying;

    public virtual void OnDragBegin(Touch touch)
    {
        if (isScrolling || isCarrying) return;
        held = touch;
        Vector2 way = touch.Screen - touch.From;
        isScrolling = MathF.Abs(way.X) > 2 * MathF.Abs(way.Y);
        if (isScrolling) Drawer?.OnDragBegin(touch);
        else isCarrying = take();
    }

    public void OnDrag(Touch touch)
    {
        if (touch != held) return;
        if (isScrolling) Drawer?.OnDrag(touch);
        else if (isCarrying) carry(touch.World);
    }

    public virtual void OnDragEnd(Touch touch)
    {
        if (touch != held) return;
        if (isScrolling) Drawer?.OnDragEnd(touch);
        else if (isCarrying) drop(isLost: false);
        isScrolling = isCarrying = false;
    }

    /// <summary>Something leaves the card; false when it may not.</summary>
    protected abstract bool take();

    protected abstract void carry(Vector3 place);

    /// <summary>It was let go. Lost is what nobody holds any more, because the drawer has closed meanwhile.</summary>
    protected abstract void drop(bool isLost);

    protected override void OnDisable()
    {
        // A card that leaves the drawer under the finger lets go of it.
        if (isScrolling) Drawer?.OnDragEnd(held!);
        else if (isCarrying) drop(isLost: true);
        isScrolling = isCarrying = false;
    }
}
