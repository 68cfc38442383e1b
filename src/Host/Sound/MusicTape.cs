/*
 * Streams Vorbis files through one ring of samples for each tape. The shared reader thread sleeps
 * on Wanted, then walks the Open list and fills every ring that has room; Read empties a ring and
 * wakes the thread when less than half is left. Dispose only marks a tape, and the reader thread
 * closes its file.
 */
using NVorbis;

namespace Host;

/// <summary>
/// Music: one thread of its own reads all files ahead, so that neither the game nor the mixer waits for a disk.
/// </summary>
internal sealed class MusicTape : Tape
{
    private const int Ahead = 1 << 17; // samples: a second and a half
    private static readonly List<MusicTape> Open = [];
    private static readonly AutoResetEvent Wanted = new(false);
    private static Thread? _reader;

    private readonly string _file;
    private readonly float[] _ring = new float[Ahead];
    private VorbisReader? _music;
    /// <summary>
    /// Both count samples since the start and do not wrap; the place in the ring is the count
    /// modulo Ahead.
    /// </summary>
    private long _written, _read; // each is moved by one thread only
    private long _seam = -1; // where the last round began
    private volatile bool _atEnd, _closed;

    public MusicTape(string file)
    {
        _file = file;
        lock (Open)
        {
            Open.Add(this);
            if (_reader is null)
            {
                _reader = new Thread(ReadAhead) { IsBackground = true, Name = "music" };
                _reader.Start();
            }
        }
        Wanted.Set();
    }

    /// <summary>
    /// An empty ring alone is no end, since the reader may just be late: the file must be finished,
    /// or looping switched off with the last seam reached.
    /// </summary>
    public override bool Ended => Last() == _read && (_atEnd || !Loop && _read > 0 && _read == Volatile.Read(ref _seam));

    public override int Read(Span<float> target)
    {
        long there = Last() - _read;
        // A read may cross the end of the ring: 256 samples from place 131000 are 72 there and 184
        // from the start.
        int count = (int)Math.Min(target.Length, there), at = (int)(_read % Ahead), first = Math.Min(count, Ahead - at);
        _ring.AsSpan(at, first).CopyTo(target);
        _ring.AsSpan(0, count - first).CopyTo(target[first..]);
        // Moved only after copying, because this frees the space for the reader thread to
        // overwrite.
        Volatile.Write(ref _read, _read + count);
        if (there < Ahead / 2) Wanted.Set();
        return count;
    }

    public override void Dispose()
    {
        _closed = true;
        Wanted.Set();
    }

    // What has been read ahead of a round that is no longer wanted is not played.
    private long Last()
    {
        // With looping off, playing stops at a seam still ahead; once past it, the round already
        // begun plays on.
        long seam = Volatile.Read(ref _seam), written = Volatile.Read(ref _written);
        return !Loop && seam >= _read ? seam : written;
    }

    private static void ReadAhead()
    {
        // Signals that arrive during a pass merge into one, which is enough, as each pass visits
        // the whole list.
        while (Wanted.WaitOne())
            for (int i = 0; Next(ref i) is { } tape;)
                tape.Fill();
    }

    private static MusicTape? Next(ref int i)
    {
        lock (Open)
        {
            while (i < Open.Count && Open[i]._closed)
            {
                // Only this thread uses or removes readers, so none is closed in the middle of
                // Fill, which runs outside the lock.
                Open[i]._music?.Dispose();
                Open.RemoveAt(i);
            }
            return i < Open.Count ? Open[i++] : null;
        }
    }

    private void Fill()
    {
        try
        {
            _music ??= new VorbisReader(_file);
            while (!_atEnd && !_closed && Ahead - (int)(_written - Volatile.Read(ref _read)) is > 0 and var free)
            {
                // Stops at the end of the ring; the loop then goes on from its start.
                int at = (int)(_written % Ahead), count = _music.ReadSamples(_ring, at, Math.Min(free, Ahead - at));
                Volatile.Write(ref _written, _written + count);
                if (count > 0) continue;
                if (Loop)
                {
                    _music.SeekTo(0);
                    Volatile.Write(ref _seam, _written);
                }
                else _atEnd = true;
            }
        }
        catch (Exception e)
        {
            Log.Exception(e);
            // A failure ends this tape alone, and what is already in the ring can still be read.
            _atEnd = true;
        }
    }
}
