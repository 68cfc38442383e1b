using System.Numerics;

namespace Host;

/// <summary>
/// Plays keyed changes of a node and what is below it, from the start whenever the component or its node is switched on.
/// Switches choose among several; at its end one may call a method.
/// </summary>
public sealed class Clip : Component, IAnimated
{
    private readonly HashSet<string> _on = [];
    private (Node Node, ClipTrack Track)[] _targets = [];
    private readonly Dictionary<Node, Rest> _rest = [];
    private ClipData? _playing;
    private string _trigger = "";
    private float _time;
    private bool _due;          // an end has been reached and not yet been told

    /// <summary>All it can play; the first whose switch is on plays.</summary>
    [Layout]
    public ClipData[] Clips { get; set; } = [];

    /// <summary>What each of them calls at its end.</summary>
    [Layout]
    public LayoutCall?[] Finish { get; set; } = [];

    [Layout]
    public float Speed { get; set; } = 1;

    public string Playing => _playing?.Name ?? "";

    /// <summary>Called at every end of a clip and every turn of a loop, with its name.</summary>
    public event Action<string>? Completed;

    /// <summary>Turns a switch on or off; the clip that waits for it begins at once.</summary>
    public void Set(string name, bool on)
    {
        if (on ? _on.Add(name) : _on.Remove(name)) Choose(restart: false);
    }

    /// <summary>Plays the clip that waits for a switch once.</summary>
    public void Trigger(string name)
    {
        _trigger = name;
        Choose(restart: true);
    }

    public void Advance(float seconds)
    {
        if (_playing is null) return;
        bool over = _time >= _playing.Length;
        _time += seconds * Speed;
        if (_time >= _playing.Length)
        {
            _due |= !over;
            if (_playing.Loop) _time %= _playing.Length;
        }
        Apply();
    }

    public void Report()
    {
        if (!_due || _playing is null) return;
        _due = false;
        string name = _playing.Name;
        LayoutCall? call = Finish.ElementAtOrDefault(Array.IndexOf(Clips, _playing));
        if (_trigger != "" && _playing.When == _trigger)
        {
            _trigger = "";
            Choose(restart: false);
        }
        call?.Invoke();
        Completed?.Invoke(name);
    }

    protected override void OnEnable() => Choose(restart: true);

    private void Choose(bool restart)
    {
        ClipData? next = Array.Find(Clips, clip => clip.When != "" && (clip.When == _trigger || _on.Contains(clip.When)))
            ?? Array.Find(Clips, clip => clip.When == "");
        if (next == _playing && !restart) return;

        // The next clip may leave alone what the last one changed.
        foreach (var (node, track) in _targets) _rest[node].Restore(node, track);
        (_playing, _time, _due) = (next, 0, false);
        _targets = [.. from track in next?.Tracks ?? []
                       let node = track.Path == "" ? Node : Node.Find(track.Path)
                       where node is not null
                       select (node, track)];
        foreach (var (node, _) in _targets) _rest.TryAdd(node, Rest.Of(node));
        Apply();
    }

    private void Apply()
    {
        foreach (var (node, track) in _targets) track.Apply(node, _time, _playing!.Length, _playing.Loop);
    }

    // How a node stood before any clip touched it.
    private readonly record struct Rest(Vector3 Place, Vector3 Scale, float Angle, float Alpha, bool Active, PictureFrame? Look)
    {
        public static Rest Of(Node node) =>
            new(node.LocalPosition, node.Scale, node.Angle, node.Alpha, node.Active, ClipTrack.Look(node));

        public void Restore(Node node, ClipTrack track)
        {
            if (track.X is not null || track.Y is not null) node.LocalPosition = Place;
            if (track.Width is not null || track.Height is not null) node.Scale = Scale;
            if (track.Turn is not null) node.Angle = Angle;
            if (track.Alpha is not null) node.Alpha = Alpha;
            if (track.Active.Length > 0) node.Active = Active;
            if (track.Pictures.Length > 0) ClipTrack.Show(node, Look);
        }
    }
}
