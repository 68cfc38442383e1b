using System.Numerics;

namespace Host;

/// <summary>
/// What <see cref="Figure"/> and <see cref="FigurePicture"/> have in common: a puppet and the calls that play on it. The
/// game plays on track 0, postures lie on track 1; tracks add up.
/// </summary>
public abstract class FigureVisual : Visual, IAnimated
{
    public Puppet Puppet { get; } = new(FigureData.Missing(""));

    /// <summary>The drawing and its animations, see <see cref="FigureLibrary"/>.</summary>
    [Layout("figure")]
    public FigureData Data
    {
        get => Puppet.Data;
        set => Puppet.Data = value;
    }

    /// <summary>What it plays whenever it appears with nothing else to play; nothing when empty.</summary>
    [Layout("play")]
    public string StartAnimation { get; set; } = "";

    [Layout]
    public bool Loop { get; set; } = true;

    [Layout]
    public float Speed
    {
        get => Puppet.Speed;
        set => Puppet.Speed = value;
    }

    /// <summary>The name now playing on track 0; empty when there is none.</summary>
    public string Playing => Puppet.Playing();

    /// <summary>What plays on track 0 begins again at its end.</summary>
    public bool Repeats => Puppet.Repeats;

    /// <summary>What it does once, such as eating, is no rest.</summary>
    public override bool AlwaysMoves => Repeats;

    /// <summary>Called at every end of an animation and every turn of a loop, with its name.</summary>
    public event Action<string> Completed
    {
        add => Puppet.Completed += value;
        remove => Puppet.Completed -= value;
    }

    /// <summary>Called after every step.</summary>
    public event Action Moved
    {
        add => Puppet.Moved += value;
        remove => Puppet.Moved -= value;
    }

    /// <summary>Ends what a track plays and has in its queue, without any completion.</summary>
    public void Clear(int track = 0) => Puppet.Clear(track);

    /// <summary>Back to the drawing as it is, with the dress that all of its kind wear by now.</summary>
    public void SetupPose() => Puppet.SetupPose();

    /// <summary>Plays an animation at once in place of everything on the track.</summary>
    public void Play(string name, bool loop = false, Action? done = null, int track = 0) => Puppet.Play(name, loop, done, track);

    /// <summary>
    /// Plays an animation after those before it; <paramref name="done"/> is called at its end, or at every turn.
    /// </summary>
    public void Queue(string name, bool loop = false, Action? done = null, int track = 0) =>
        Puppet.Queue(name, loop, done, track);

    /// <summary>The length of an animation in seconds at speed 1.</summary>
    public float Length(string name) => Puppet.Length(name);

    /// <summary>Where the bone of a slot is now, in the space of the node.</summary>
    public Vector2 Where(string slot) => Puppet.Where(slot) * Unit;

    /// <summary>Design units in the space of the node.</summary>
    protected abstract float Unit { get; }

    public void Advance(float seconds) => Puppet.Advance(seconds, mayRest: World.Frame % 2 == 1);
    public void Report() => Puppet.Report();

    public override void Draw(Painter painter, float alpha)
    {
        Matrix4x4 plane = Matrix4x4.CreateScale(Unit) * Node.Matrix;
        foreach (ref readonly FigurePart part in Puppet.Parts)
        {
            Matrix4x4 matrix = new Matrix4x4(part.Matrix) * plane;
            Vector2 min = -part.Picture.Pivot * part.Picture.Size;
            painter.Picture(part.Picture, matrix, min, min + part.Picture.Size,
                Color with { A = Color.A * alpha * part.Opacity });
        }
    }

    // Its kind may be dressed otherwise by now. What the game has begun to play meanwhile goes on.
    protected override void OnEnable()
    {
        Puppet.Appear();
        if (StartAnimation != "" && (Playing == "" || Playing == StartAnimation)) Puppet.Play(StartAnimation, Loop);
    }
}
