namespace ClientCore;

/// <summary>A pet in the player's hand hangs from it: its feet stay behind, and swing out when the hand stops.</summary>
public sealed class Dangling : Component, IUpdate
{
    private const string Held = "boss_zhengchang_linqilai", Behind = "behind";
    private const int Track = 1;
    private const float Pull = 9, Friction = 5.5f, LongestStep = 0.05f;

    /// <summary>So far the feet stay behind for the whole posture, in design units, and so many times that at most.</summary>
    private const float Reach = 60, Most = 1.8f;

    private FigureVisual _figure = null!;
    private Node _garden = null!;
    private float _speed;

    /// <summary>Below the hand at first, wherever that has gone since it took the pet out of the drawer.</summary>
    private float? _feet;

    private float Hand => _garden.ToLocal(Node.Position).X;

    /// <summary>Lifts a pet, until it does something else.</summary>
    public static void Lift(FigureVisual figure, Node garden)
    {
        figure.Play(Held, true);
        figure.Puppet.Weigh(Track, 0);
        figure.Play(Behind, true, track: Track);
        Dangling it = figure.Node.Get<Dangling>() ?? figure.Node.Add<Dangling>();
        (it._figure, it._garden, it._speed, it._feet) = (figure, garden, 0, null);
    }

    public void Update()
    {
        if (_figure.Playing != Held)
        {
            _figure.Clear(Track);
            Remove();
            return;
        }
        float step = MathF.Min(Clock.Delta, LongestStep), behind = Hand - (_feet ??= Hand);
        _speed += (behind * Pull * Pull - _speed * Friction) * step;
        _feet += _speed * step;
        float weight = Math.Clamp(behind / Reach, -Most, Most);
        _figure.Puppet.Weigh(Track, _figure.Node.Angles.Y == 0 ? weight : -weight);
    }
}
