namespace ClientCore;

/// <summary>
/// Figures that stand together and, one after the other, do once what each was given to play: so there is always one to
/// look at, and the others don't get in its way.
/// </summary>
public sealed class TakingTurns : Component, IUpdate
{
    private const float SecondsApart = 2.4f;

    private const string Rest = "stand";

    private (FigureVisual Figure, string Part)[] _cast = [];
    private int _next;
    private double _due;

    public void Update()
    {
        if (Clock.Time < _due || _cast.Length == 0) return;
        _due = Clock.Time + SecondsApart;
        var (figure, part) = _cast[_next++ % _cast.Length];
        // Not as something that happens once: then the whole screen would not rest.
        figure.Play(part, loop: true, () => figure.Play(Rest, loop: true));
    }

    protected override void Start()
    {
        _cast = [.. Node.GetAll<FigureVisual>().Select(figure => (figure, figure.StartAnimation))];
        foreach (var (figure, _) in _cast) figure.Play(figure.StartAnimation = Rest, loop: true);
        _due = Clock.Time + SecondsApart / 2;
    }
}
