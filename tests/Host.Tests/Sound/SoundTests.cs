/*
 * Checks sound at three places: the state of a SoundSource over world steps, the samples that
 * Mixer.Mix hands out, and the bytes that an SDL audio device gets. Tone and Noise make samples,
 * Write puts them into a WAV file in a temporary folder and finds the clip by name, Source hangs
 * it on a new node, and Listen pulls mixed chunks. Samples are stereo, left and right in turn.
 * Mixer, shipped folder and known clips are static state, so the constructor sets them up for each
 * test and Dispose puts them back.
 */
using Host;

namespace HostTests;

public class SoundTests : StageTest
{
    private readonly string _folder = Directory.CreateTempSubdirectory("sound").FullName;
    private readonly string _shipped = Files.Shipped;

    public SoundTests()
    {
        // Clips are looked up by name in this folder, so it has to be in place before a test asks
        // for one.
        Files.Shipped = _folder;
        SoundClip.Forget();
        Mixer.Heard = true;
    }

    public override void Dispose()
    {
        Mixer.Heard = false;
        Mixer.Reset();
        Files.Shipped = _shipped;
        SoundClip.Forget();
        Directory.Delete(_folder, recursive: true);
        base.Dispose();
    }

    [Fact]
    public void The_loudspeakers_get_what_plays_round_after_round()
    {
        Mixer.Heard = false;
        string file = Path.Combine(_folder, "heard.raw");
        // SDL's disk driver writes into a file what would be played. The hints choose the driver,
        // so they have to come before Open.
        SDL.SDL3.SDL_SetHintWithPriority("SDL_AUDIO_DRIVER", "disk", SDL.SDL_HintPriority.SDL_HINT_OVERRIDE);
        SDL.SDL3.SDL_SetHintWithPriority("SDL_AUDIO_DISK_OUTPUT_FILE", file, SDL.SDL_HintPriority.SDL_HINT_OVERRIDE);
        Assert.True(SoundDevice.Open());
        SoundSource source = Source(Tone(seconds: .1f));
        source.Loop = true;
        source.Play();
        // A FileInfo keeps the state it has once read, so each try needs a new one.
        Assert.True(SpinWait.SpinUntil(() => new FileInfo(file) is { Exists: true, Length: > 100000 }, TimeSpan.FromMinutes(1)));
        // The device is still writing, so the file is shared for writing, and only the length seen
        // at this moment is read.
        using var read = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        byte[] heard = new byte[read.Length];
        read.ReadExactly(heard);
        // Sound in the last 4000 bytes shows that a clip of a tenth of a second is still going
        // round.
        Assert.Contains(heard[^4000..], one => one != 0);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_plays_follows_the_clock_heard_or_not(bool heard)
    {
        Mixer.Heard = heard;
        SoundSource source = Source(Tone(seconds: .5f));
        Assert.False(source.IsPlaying);

        source.Play(delay: .25f);
        // A step is a sixtieth of a second. Delay and tone make .75 s or 45 steps, so the sound
        // lasts through 44 and is over at 46.
        Steps(44);
        Assert.True(source.IsPlaying); // .25 s of waiting, .48 of sound
        Steps(2);
        Assert.False(source.IsPlaying);

        source.Play();
        Steps(20);
        // Pausing after 20 of 30 steps leaves 10: the sound still plays 9 steps after Resume and
        // is over at 11. The 100 steps between use up nothing, though IsPlaying stays true.
        source.Pause();
        Steps(100);
        Assert.True(source.IsPlaying);
        source.Resume();
        Steps(9);
        Assert.True(source.IsPlaying);
        Steps(2);
        Assert.False(source.IsPlaying);

        source.Loop = true;
        source.Pitch = 2;
        source.Play();
        // At double pitch a round takes 15 steps. Once Loop is off, the round under way is played
        // to its end, so 16 steps are enough wherever it stands.
        Steps(1000);
        Assert.True(source.IsPlaying);
        source.Loop = false;
        Steps(16);
        Assert.False(source.IsPlaying);

        source.Play();
        // Switching the node off ends the sound at once, without a step.
        source.Node.Active = false;
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_sound_reaches_the_loudspeakers_as_it_is()
    {
        short[] samples = Noise(1000);
        Source(Write("noise", samples)).Play();

        float[] heard = Listen(8);
        // Noise holds no 0, so the first sample that is not 0 is the clip's first. Clearing the
        // lowest bit, as from 7 to 6, keeps the start on a left sample.
        int start = Array.FindIndex(heard, s => s != 0) & ~1;
        for (int i = 0; i < samples.Length; i++) Assert.Equal(samples[i] / 32768f, heard[start + i], 4);
        Assert.All(heard[(start + samples.Length)..], s => Assert.Equal(0, s));
    }

    [Fact]
    public void Loops_pauses_stops_and_volume_make_no_click()
    {
        // The greatest change from one sample to the next in a 441 Hz sine at half level. What
        // goes beyond it, with 30 % to spare, counts as a click.
        const float Steepest = .5f * 2 * MathF.PI * 441 / Mixer.Rate;
        SoundSource source = Source(Tone(seconds: 1));
        source.Loop = true;
        source.Play();
        List<float> heard = [.. Listen(400)];
        source.Volume = .2f;
        heard.AddRange(Listen(10));
        source.Volume = 1;
        heard.AddRange(Listen(10));
        source.Pause();
        heard.AddRange(Listen(10));
        source.Resume();
        heard.AddRange(Listen(10));
        source.Stop();
        heard.AddRange(Listen(10));

        // Two places back is the sample before on the same side.
        for (int i = 2; i < heard.Count; i += 2)
            Assert.InRange(Math.Abs(heard[i] - heard[i - 2]), 0, 1.3f * Steepest);
        Assert.Equal(0, heard[^1]);
        Assert.InRange(heard.Max(), .49f, .51f);
    }

    [Fact]
    public void A_crowd_of_sounds_stays_below_full_level_and_mixing_allocates_nothing()
    {
        SoundClip tone = Tone(seconds: 1);
        // A hundred tones at .5 could add up to 50. The mix has to come out near full level but
        // not above it.
        for (int i = 0; i < 100; i++) Source(tone).Play();
        float[] heard = new float[2 * Mixer.Chunk * 100];
        Mixer.Mix(heard);
        Assert.InRange(heard.Max(), .8f, 1f);
        // What the runtime itself makes now and then is no sound's.
        Assert.Equal(0, Enumerable.Range(0, 5).Min(_ => Garbage()));

        long Garbage()
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            Mixer.Mix(heard.AsSpan(0, 2 * Mixer.Chunk));
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    [Fact]
    public void A_missing_or_broken_file_is_silence()
    {
        // A file with the right beginning and nothing behind it must give null, just as one that
        // is not there, and Play has to bear a source without a clip.
        File.WriteAllText(Path.Combine(_folder, "broken.wav"), "RIFF and nothing more");
        Assert.Null(SoundClip.Find("missing"));
        Assert.Null(SoundClip.Find("broken"));
        SoundSource source = Source(null);
        source.Play();
        Assert.False(source.IsPlaying);
    }

    private static SoundSource Source(SoundClip? clip)
    {
        var source = new Node("sound").Add<SoundSource>();
        source.Clip = clip;
        return source;
    }

    private static float[] Listen(int chunks)
    {
        float[] heard = new float[2 * Mixer.Chunk * chunks];
        Mixer.Mix(heard);
        return heard;
    }

    /// <summary>A wave of 441 Hz at half level; a second holds a whole number of them.</summary>
    private SoundClip Tone(float seconds)
    {
        // The cast cuts to whole frames before the doubling, so the count stays even. Below, i / 2
        // gives both sides of a frame the same value.
        short[] samples = new short[2 * (int)(seconds * Mixer.Rate)];
        for (int i = 0; i < samples.Length; i++) samples[i] = (short)(16384 * Math.Sin(2 * Math.PI * 441 * (i / 2) / Mixer.Rate));
        return Write($"tone{seconds}", samples);
    }

    private static short[] Noise(int count)
    {
        // The fixed seed repeats the same noise in each run. The lower bound of 1 keeps zeros out,
        // on which the search for the start of the sound relies.
        var random = new Random(1);
        return [.. Enumerable.Range(0, count).Select(_ => (short)random.Next(1, 20000))];
    }

    private SoundClip Write(string name, short[] samples)
    {
        // The block closes the file before Find reads it.
        using (var file = new BinaryWriter(File.Create(Path.Combine(_folder, name + ".wav"))))
        {
            // A WAV header for 16-bit stereo PCM. The RIFF size counts what follows it: 4 bytes
            // for WAVE, 24 for the format chunk, 8 for the head of the data, then the samples. So
            // 1000 samples give 36 + 2000 = 2036.
            file.Write([.. "RIFF"u8, .. BitConverter.GetBytes(36 + samples.Length * 2), .. "WAVEfmt "u8, 16, 0, 0,
                0, 1, 0, 2, 0]);
            // Written in the width of its type, so Mixer.Rate has to be a four-byte integer. The
            // line below gives bytes a second, at 4 for a stereo frame.
            file.Write(Mixer.Rate);
            file.Write(Mixer.Rate * 4);
            file.Write([4, 0, 16, 0, .. "data"u8, .. BitConverter.GetBytes(samples.Length * 2)]);
            foreach (short sample in samples) file.Write(sample);
        }
        return SoundClip.Find(name)!;
    }
}
