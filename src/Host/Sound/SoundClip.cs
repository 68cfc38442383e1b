using System.Runtime.InteropServices;
using NVorbis;

namespace Host;

/// <summary>A sound that can be played: an effect kept in memory, or music that is read from its file while it plays.</summary>
public sealed class SoundClip
{
    /// <summary>How the files end: music is read while it plays, effects are kept in memory.</summary>
    public const string Music = ".ogg", PackedEffect = ".effect.ogg", PlainEffect = ".wav";

    public static readonly string[] Endings = [Music, PackedEffect, PlainEffect];

    /// <summary>Seconds for which an effect stays unpacked that nobody hears.</summary>
    private const double Kept = 120;

    private static readonly Dictionary<string, SoundClip?> Known = [];

    private Task<short[]>? _samples;
    private double _heard;

    private SoundClip(string name, string file, float length)
    {
        Name = name;
        File = file;
        Length = length;
    }

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    internal string File { get; }

    internal bool IsEffect => !File.EndsWith(Music) || File.EndsWith(PackedEffect);

    /// <summary>The whole effect, left and right in turn. Whoever asks first has it unpacked; until then there is none.</summary>
    internal short[]? Samples
    {
        get
        {
            _heard = Clock.RealTime;
            Task<short[]> samples = _samples ??= Task.Run(() => Unpack(File));
            return samples.IsCompleted ? samples.Result : null;
        }
    }

    /// <summary>The sound at a resource path such as "Audio/swap_1"; none, and a log line, when there is none.</summary>
    public static SoundClip? Find(string path)
    {
        if (Known.TryGetValue(path, out SoundClip? clip)) return clip;
        string file = Path.Combine(Files.Shipped, path);
        try
        {
            clip = Files.Read(file + PlainEffect, found => ReadPlain(path, found))
                ?? Files.Read(file + PackedEffect, found => ReadPacked(path, found))
                ?? Files.Read(file + Music, found => ReadPacked(path, found))
                ?? throw new FileNotFoundException("no file has this name");
        }
        catch (Exception e) when (e is IOException or InvalidDataException or ArgumentException)
        {
            Log.Warning($"There is no sound {path}: {e.Message}");
        }
        return Known[path] = clip;
    }

    /// <summary>Forgets what was read, so that changed files are heard.</summary>
    public static void Forget() => Known.Clear();

    /// <summary>Lets go of effects that were not heard for a while: unpacked, all of them take 40 MB.</summary>
    public static void Tidy()
    {
        foreach (SoundClip? clip in Known.Values)
            if (clip?.File.EndsWith(PackedEffect) == true && Clock.RealTime - clip._heard > Kept) clip._samples = null;
    }

    /// <summary>Only the end is read now: the last page of an Ogg file tells how many samples there are.</summary>
    private static SoundClip ReadPacked(string path, string file)
    {
        const int LongestPage = 1 << 16;
        using FileStream music = System.IO.File.OpenRead(file);
        byte[] end = new byte[Math.Min(music.Length, LongestPage)];
        music.Position = music.Length - end.Length;
        music.ReadExactly(end);
        int page = end.AsSpan().LastIndexOf("OggS"u8);
        if (page < 0 || page + 14 > end.Length) throw new InvalidDataException("it is no Ogg file");
        return new SoundClip(path, file, (float)BitConverter.ToInt64(end, page + 6) / Mixer.Rate);
    }

    private static short[] Unpack(string file)
    {
        try
        {
            using var effect = new VorbisReader(file);
            short[] samples = new short[2 * effect.TotalSamples];
            float[] piece = new float[4096];
            for (int at = 0, read; (read = effect.ReadSamples(piece, 0, Math.Min(piece.Length, samples.Length - at))) > 0;)
                foreach (float sample in piece.AsSpan(0, read))
                    samples[at++] = (short)(Math.Clamp(sample, -1, 1) * short.MaxValue);
            return samples;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return [];
        }
    }

    /// <summary>Plain 16-bit WAV, as the content is built.</summary>
    private static SoundClip ReadPlain(string path, string file)
    {
        ReadOnlySpan<byte> bytes = System.IO.File.ReadAllBytes(file);
        if (bytes.Length < 44 || !bytes.StartsWith("RIFF"u8)) throw new InvalidDataException("it is no WAV file");
        var format = MemoryMarshal.Cast<byte, short>(bytes[20..36]);
        int rate = MemoryMarshal.Read<int>(bytes[24..]), length = MemoryMarshal.Read<int>(bytes[40..]);
        if (format[0] != 1 || format[1] != 2 || format[7] != 16 || rate != Mixer.Rate || !bytes[36..].StartsWith("data"u8))
            throw new InvalidDataException($"effects have two sides and {Mixer.Rate} samples a second of 16 bit");
        short[] samples = MemoryMarshal.Cast<byte, short>(bytes.Slice(44, Math.Min(length, bytes.Length - 44) & ~3)).ToArray();
        return new SoundClip(path, file, samples.Length / 2f / Mixer.Rate) { _samples = Task.FromResult(samples) };
    }
}
