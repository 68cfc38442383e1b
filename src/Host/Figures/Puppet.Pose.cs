using System.Numerics;

namespace Host;

public sealed partial class Puppet
{
    private const float MixTime = 0.1f;         // a new animation takes over in this time
    private const float Damping = 0.56f;
    private const float SpringStep = 1 / 240f, LongestElapsed = 0.25f;

    private float[] _values = [], _last = [], _from = [];       // one value a channel: now, as last drawn, before the last change
    private (float Place, float Speed, bool On)[] _springs = [];
    private Matrix3x2[] _matrices = [];
    private float[] _opacities = [];
    private float _mix = 1, _elapsed;
    private bool _posed, _isSeen;

    /// <summary>Where the bone of a slot is now, on the plane of the node.</summary>
    public Vector2 Where(string slot)
    {
        Pose();
        int bone = Data.Slot(slot) is >= 0 and var found ? Data.Slots[found].Bone : Data.Rig.Bone(slot);
        return bone < 0 ? Vector2.Zero : Vector2.Transform(Vector2.Transform(Data.Joints[bone], _matrices[bone]), ToNode);
    }

    /// <summary>Nobody has seen its last pose, or remembers it: what it plays next begins at once.</summary>
    public void Appear()
    {
        (_isSeen, _mix) = (false, 1);
        Array.Clear(_springs);
        SetupPose();
    }

    // The drawing looks down (y grows downwards), the node's plane up.
    private Matrix3x2 ToNode => new(Data.Size, 0, 0, -Data.Size, -Data.Origin.X * Data.Size, Data.Origin.Y * Data.Size);

    // Makes room for another drawing.
    private void Fit()
    {
        int bones = Data.Rig.Bones.Count, channels = bones * Rig.Channels.Length;
        (_values, _last, _from) = (new float[channels], new float[channels], new float[channels]);
        _springs = new (float, float, bool)[Data.Rig.Follows.Count];
        (_matrices, _opacities) = (new Matrix3x2[bones], new float[bones]);
        (_shown, _parts) = (new PictureFrame?[Data.Slots.Count], new FigurePart[Data.Slots.Count]);
        _isSeen = false;
        SetupPose();
    }

    // The next poses lead from the present one to what plays then. Before the first there is none to lead from.
    private void Blend()
    {
        _posed = false;
        if (!_isSeen) return;
        _last.CopyTo(_from, 0);
        for (int turn = 2; turn < _from.Length; turn += Rig.Channels.Length) _from[turn] = MathF.IEEERemainder(_from[turn], 360);
        _mix = 0;
    }

    private void Pose()
    {
        if (_posed) return;
        _posed = _isSeen = true;
        Array.Clear(_values);
        SetupPictures();
        foreach (Track track in _tracks)
            if (track.Entries.Count > 0) Apply(track.Entries[0], track.Weight);
        float elapsed = MathF.Min(_elapsed, LongestElapsed);
        _elapsed = 0;
        _mix = MathF.Min(1, _mix + elapsed / MixTime);
        for (int i = 0; i < _values.Length; i++)
            _last[i] = _values[i] = _from[i] + (_values[i] - _from[i]) * _mix;
        for (int i = 0; i < _springs.Length; i++) Follow(Data.Rig.Follows[i], ref _springs[i], elapsed);
        for (int i = 0; i < _matrices.Length; i++) Place(i);
        Collect();
    }

    // Tracks add up.
    private void Apply(Entry entry, float weight)
    {
        FigureMotion motion = entry.Motion;
        float time = motion.Scattered && entry.Loop ? (entry.Time + _phase * motion.Length) % motion.Length : entry.Time;
        foreach (FigureCurve curve in motion.Curves)
            _values[curve.Channel] += weight * curve.At(time, motion.Length, entry.Loop);
        foreach (FigureData.Change change in Data.Changes(motion))
            if (change.Time <= time) _shown[change.Slot] = change.Picture;
    }

    private void Follow(Follow follow, ref (float Place, float Speed, bool On) spring, float elapsed)
    {
        float source = _values[follow.Source];
        if (follow.Frequency == 0)
        {
            _values[follow.Channel] += follow.Gain * source;
            return;
        }
        var (place, speed, on) = spring;
        if (!on) place = source;                // starts at rest on its source
        float pull = follow.Frequency * MathF.Tau;
        for (float left = elapsed; left > 0; left -= SpringStep)
        {
            float step = MathF.Min(left, SpringStep);
            speed += ((source - place) * pull * pull - Damping * pull * speed) * step;
            place += speed * step;
        }
        spring = (place, speed, true);
        _values[follow.Channel] += follow.Gain * (place - source);
    }

    private void Place(int bone)
    {
        // In the order of the channels: x, y, turn, size, stretch, visibility.
        ReadOnlySpan<float> v = _values.AsSpan(bone * Rig.Channels.Length, Rig.Channels.Length);
        Vector2 joint = Data.Joints[bone];
        float size = 1 + v[3] / 100, stretch = 1 + v[4] / 100;
        float width = size / MathF.Pow(stretch, 0.65f), height = size * stretch;
        var (sin, cos) = MathF.SinCos(v[2] * MathF.PI / 180);
        var matrix = new Matrix3x2(cos * width, sin * width, -sin * height, cos * height, 0, 0);
        matrix.Translation = joint + new Vector2(v[0], v[1]) - Vector2.Transform(joint, matrix);
        int parent = Data.Rig.Bones[bone].Parent;
        _matrices[bone] = parent < 0 ? matrix : matrix * _matrices[parent];
        _opacities[bone] = (parent < 0 ? 1 : _opacities[parent]) * Math.Clamp(1 + v[5] / 100, 0, 1);
    }
}
