using System.Numerics;

namespace Host;

/// <summary>
/// A component with panels for developers; its pass draws them and hears of clicks in the same calls, once a picture.
/// </summary>
public interface IDebugPanel
{
    void OnGui(Gui gui);
}

/// <summary>
/// Draws panels for developers over the game. Controls follow one another downwards, or to the right within a row. Sizes
/// count in design units from the upper left corner of the screen, y down.
/// </summary>
public sealed partial class Gui
{
    private const float Gap = 4, WheelStep = 60;

    private static readonly Roster<IDebugPanel> Panels = new();
    private static readonly Gui Current = new();
    private static readonly List<Bounds> Covered = [];
    private static bool _wentDown, _wentUp;
    private static float _wheel;

    private readonly TextLayout _text = new();
    private readonly List<Keys.Stroke> _strokes = [];
    private readonly Stack<Place> _places = new();

    // How much room the controls of each part took in the last picture.
    private readonly Dictionary<string, Vector2> _contents = [];
    private Painter _painter = null!;
    private Place _place;
    private Vector2 _last;
    private string _held = "", _focus = "";

    /// <summary>Where the next control goes, what it must stay within, and how far the controls have come.</summary>
    private record struct Place(Vector2 Corner, Vector2 Next, float RowHeight, bool Row, Bounds Clip, Vector2 Far, string Name);

    public float FontSize { get; set; } = 18;

    /// <summary>Where the pointer is.</summary>
    public Vector2 Pointer => Flip(Host.Pointer.Screen);

    internal static void Add(IDebugPanel panel) => Panels.Add(panel);

    /// <summary>Remembers what the pointer and the keys did: there may be several updates to a picture.</summary>
    internal static void Listen()
    {
        if (Panels.Count == 0) return;
        _wentDown |= Host.Pointer.WentDown;
        _wentUp |= Host.Pointer.WentUp;
        _wheel += Host.Pointer.Wheel;
        Current._strokes.AddRange(Keys.Strokes);
    }

    /// <summary>Whether a panel or one of its controls lies over a point: what is below it, is not touched.</summary>
    internal static bool Covers(Vector2 screen) => Covered.Exists(area => area.Holds(Flip(screen)));

    public static void Draw(Painter painter)
    {
        Covered.Clear();
        if (Panels.Count == 0) return;
        Panels.Compact();
        for (int i = 0; i < Panels.Count; i++)
            if (Panels[i] is Component { Running: true }) Current.Run(Panels[i], painter);
        if (_wentUp) Current._held = "";
        Current._last = Current.Pointer;
        (_wentDown, _wentUp, _wheel) = (false, false, 0);
        Current._strokes.Clear();
    }

    internal static void Reset()
    {
        Panels.Clear();
        Covered.Clear();
    }

    private void Run(IDebugPanel panel, Painter painter)
    {
        _painter = painter;
        _painter.View = new Matrix3x2(1, 0, 0, -1, 0, Camera.Area.Y);
        _places.Clear();
        _place = new Place(Vector2.Zero, Vector2.Zero, 0, false, new Bounds(Vector2.Zero, Camera.Area), Vector2.Zero, "");
        try { panel.OnGui(this); }
        catch (Exception e) { Log.Exception(e); }
        _painter.Clip = new Bounds(Vector2.Zero, Camera.Area);
    }

    /// <summary>Puts the next controls beside each other, until <see cref="EndRow"/>.</summary>
    public void BeginRow() => _place = _place with { Row = true, RowHeight = 0 };

    public void EndRow() =>
        _place = _place with { Row = false, Next = new Vector2(_place.Corner.X, _place.Next.Y + _place.RowHeight + Gap) };

    /// <summary>Leaves room free.</summary>
    public void Space(float size) => Take(new Vector2(size, _place.Row ? 0 : size));

    /// <summary>Begins a panel with a background; its controls stay within, until <see cref="End"/>.</summary>
    public void Begin(Vector2 corner, Vector2 size)
    {
        var area = new Bounds(corner, corner + size);
        Fill(area, new Color(0.1f, 0.1f, 0.15f, 0.8f));
        Open(corner + new Vector2(Gap), area, "");
    }

    /// <summary>
    /// Begins a part of the panel whose controls are moved by <paramref name="scroll"/>; a drag or the wheel moves them,
    /// as far as there is more of them than had room in the last picture.
    /// </summary>
    public void BeginScroll(string name, Vector2 size, ref Vector2 scroll)
    {
        Bounds area = Take(size);
        if (IsHeld(name, area) && !_wentDown) scroll -= Pointer - _last;
        if (IsOver(area)) scroll.Y -= _wheel * WheelStep;
        scroll = Vector2.Max(Vector2.Min(scroll, _contents.GetValueOrDefault(name) - size), Vector2.Zero);
        Open(area.Min - scroll, area, name);
    }

    /// <summary>Ends the panel or the part that was begun last.</summary>
    public void End()
    {
        _contents[_place.Name] = _place.Far - _place.Corner;
        _place = _places.Pop();
        _painter.Clip = Visible(_place.Clip);
    }

    private void Open(Vector2 corner, Bounds clip, string name)
    {
        _places.Push(_place);
        clip = clip.Within(_place.Clip);
        _place = new Place(corner, corner, 0, false, clip, corner, name);
        _painter.Clip = Visible(clip);
    }

    /// <summary>Gives the next control its rectangle and moves on.</summary>
    private Bounds Take(Vector2 size)
    {
        Vector2 corner = _place.Next;
        _place.Far = Vector2.Max(_place.Far, corner + size);
        _place = _place.Row
            ? _place with { Next = corner + new Vector2(size.X + Gap, 0), RowHeight = Math.Max(_place.RowHeight, size.Y) }
            : _place with { Next = corner + new Vector2(0, size.Y + Gap) };
        return new Bounds(corner, corner + size);
    }

    private static Vector2 Flip(Vector2 place) => new(place.X, Camera.Area.Y - place.Y);

    /// <summary>The same part of the screen as the painter counts it, y up.</summary>
    private static Bounds Visible(Bounds area) =>
        new(area.Min with { Y = Camera.Area.Y - area.Max.Y }, area.Max with { Y = Camera.Area.Y - area.Min.Y });
}
