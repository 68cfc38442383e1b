namespace Host;

/// <summary>A figure in motion: plays its animations on tracks that add up, and tells what is to be drawn where.</summary>
public sealed partial class Puppet
{
    private static float _lastPhase;

    private readonly List<Track> _tracks = [];
    private readonly List<Entry> _ended = [];
    private readonly float _phase = _lastPhase = (_lastPhase + 0.618034f) % 1;

    public Puppet(FigureData data) => Data = data;

    /// <summary>The drawing; another one may take its place while the animations go on by name.</summary>
    public FigureData Data
    {
        get;
        set
        {
            field = value;
            foreach (Track track in _tracks)
                foreach (Entry entry in track.Entries) entry.Motion = value.Motion(entry.Motion.Name);
            Fit();
        }
    }

    public float Speed { get; set; } = 1;

    /// <summary>Called at every end of an animation and every turn of a loop, with its name.</summary>
    public event Action<string>? Completed;

    /// <summary>Called after every step.</summary>
    public event Action? Moved;

    /// <summary>Ends what a track plays and has in its queue, without any completion.</summary>
    public void Clear(int track = 0)
    {
        if (Find(track) is not { Entries.Count: > 0 } found) return;
        Blend();
        found.Entries.Clear();
    }

    /// <summary>Plays an animation at once in place of everything on the track.</summary>
    public void Play(string name, bool loop = false, Action? done = null, int track = 0)
    {
        Clear(track);
        Queue(name, loop, done, track);
    }

    /// <summary>
    /// Plays an animation when the one before it has ended, a loop at its next turn. <paramref name="done"/> is called
    /// at its end, or at every turn when it loops.
    /// </summary>
    public void Queue(string name, bool loop = false, Action? done = null, int track = 0)
    {
        Track found = Find(track) ?? Add(track);
        found.Entries.Add(new Entry(Data.Motion(name), loop, done));
        if (found.Entries.Count == 1) _posed = false;
    }

    /// <summary>How much of what a track plays is added to the others: 1 at first, less than 0 the other way round.</summary>
    public void Weigh(int track, float weight) => (Find(track) ?? Add(track)).Weight = weight;

    /// <summary>The name now playing on a track; empty when there is none.</summary>
    public string Playing(int track = 0) => Find(track) is { Entries: [var entry, ..] } ? entry.Motion.Name : "";

    /// <summary>What plays on track 0 begins again at its end.</summary>
    public bool Repeats => Find(0) is { Entries: [{ Loop: true }] };

    /// <summary>The length of an animation in seconds at speed 1.</summary>
    public float Length(string name) => Data.Motion(name).Length;

    /// <summary>
    /// Moves on. What has ended is told by <see cref="Report"/>, once all figures have moved. Whoever only stands about
    /// may keep its pose for a step: when all do so in the same one, no picture has to be drawn for it.
    /// </summary>
    public void Advance(float seconds, bool mayRest = false)
    {
        seconds *= Speed;
        _elapsed += seconds;
        if (!mayRest || !StandsAbout) _posed = false;
        foreach (Track track in _tracks)
            if (track.Entries.Count > 0) Advance(track.Entries, seconds);
    }

    private void Advance(List<Entry> entries, float seconds)
    {
        Entry entry = entries[0];
        float length = entry.Motion.Length;
        bool over = entry.Time >= length;
        entry.Time += seconds;
        if (entry.Time < length) return;
        if (!over) _ended.Add(entry);
        if (entries.Count > 1)
        {
            entries.RemoveAt(0);
            entries[0].Time = over ? 0 : entry.Time - length;
            Blend();
        }
        else if (entry.Loop)
            entry.Time = length > 0 ? entry.Time % length : 0;
    }

    /// <summary>Calls whoever waits for the ends of animations; the calls may start new ones.</summary>
    public void Report()
    {
        while (_ended is [var entry, ..])
        {
            // First: a call that fails must not come again.
            _ended.RemoveAt(0);
            entry.Done?.Invoke();
            Completed?.Invoke(entry.Motion.Name);
        }
        Moved?.Invoke();
    }

    private bool StandsAbout
    {
        get
        {
            if (_mix < 1) return false;
            foreach (Track track in _tracks)
                if (track.Entries is [var entry, ..] && !(entry.Motion.Scattered && entry.Loop)) return false;
            return true;
        }
    }

    private Track? Find(int number)
    {
        foreach (Track track in _tracks)
            if (track.Number == number) return track;
        return null;
    }

    private Track Add(int number)
    {
        var track = new Track(number);
        _tracks.Add(track);
        return track;
    }

    private sealed class Track(int number)
    {
        public int Number => number;
        public List<Entry> Entries { get; } = [];
        public float Weight { get; set; } = 1;
    }

    private sealed class Entry(FigureMotion motion, bool loop, Action? done)
    {
        public FigureMotion Motion { get; set; } = motion;
        public bool Loop => loop;
        public Action? Done => done;
        public float Time { get; set; }
    }
}
