/*
 * Runs the workshop on small sound and music recipes in a temporary folder and checks the faults
 * it reports, the files it writes and what the mixer makes of them. Build writes a test's recipes
 * beside the shared band and runs the sound kind alone. A test then reads the workshop's faults,
 * decodes a file below its output, or plays it inside Listen. Play makes the same sound in memory,
 * as the measure for what was written. Listen changes static state of the host, so these tests
 * belong to the collection that runs one after another.
 */
using ContentBuilder;
using ContentBuilder.Sounds;
using Host;
using NVorbis;

namespace ContentTests;

[Collection("Stage")]
public sealed class SoundTests : IDisposable
{
    /// <summary>
    /// Build writes this as sounds/instruments.txt, so recipes can name a kalimba and a flute but
    /// nothing else; 'fiddle' is a fault for that reason.
    /// </summary>
    private const string Band = "kalimba = struck modes=1/0/.3 mallet=3000\nflute = blown harm=0,-6 attack=.05 release=.1\n";
    /// <summary>
    /// The test runner makes a new object for each case, so no case finds what another has built.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("sounds").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("loud -20\nflute : H5", 2, "'H5' is not a note")]
    [InlineData("loud -20\n\nfiddle : C5", 3, "no instrument 'fiddle'")]
    [InlineData("flute swing=2 : C5", 1, "'swing=2'")]
    [InlineData("flute vel=much : C5", 1, "'much' is not a number")]
    [InlineData("loud -20\nflute harm=0,-.6.5 : C5", 2, "'-.6.5' is not a number")]
    [InlineData("loud -20\nflute attack=.1>.2 : C5", 1, "this can't be played: '.1>.2' is not a number")]
    [InlineData("laud -20\nflute : C5", 1, "'laud'")]
    [InlineData("flute : C5\nloud very", 2, "'very' is not a number")]
    [InlineData("files -1\nflute : C5", 1, "'-1' files are none")]
    [InlineData("form A B\n[A]\nchords C\nflute : C5", 1, "no section [B]")]
    [InlineData("form A\n[A]\nchords C | F | G\nflute : C5 | D", 4, "2 bars, its section has 3")]
    [InlineData("form A\n[A]\nchords Cis\nflute : C5", 3, "'Cis' is not a chord")]
    [InlineData("# Nobody plays.\nloud -20", 1, "has no notes")]
    [InlineData("# Sharp.\nloud -3\nkalimba : C5", 2, "too sharp")]
    [InlineData("loud -30\nflute harm=0,0,0,0 : A7", 1, "shrill")]
    [InlineData("form A\nloop no\n[A]\nchords C\nflute : C5+C#5", 1, "notes rub")]
    public void A_fault_names_its_line(string recipe, int line, string message)
    {
        var workshop = Build(("sounds/odd.txt", recipe));

        // One mistake must give exactly one fault; a second one that merely follows from it fails
        // the test too.
        string fault = Assert.Single(workshop.Faults);
        Assert.StartsWith($"sounds/odd.txt:{line}: ", fault);
        Assert.Contains(message, fault);
    }

    [Fact]
    public void A_row_that_names_no_sound_is_a_fault()
    {
        var workshop = Build(("sounds/tap.txt", "kalimba : C5"),
            ("tables/AudioFile.tab", "m_ID\tm_audioName\nINT\tSTRING\n1\ttap\n2\ttop\n"));
        Assert.Equal(["tables/AudioFile.tab:4: there is no sound 'top'"], workshop.Faults);
    }

    [Fact]
    public void A_loop_closes_to_the_sample_and_without_a_click()
    {
        // Two bars of four beats at tempo 120 last 2 * 4 * 60 / 120 = 4 seconds, which is the
        // length asked for below.
        var workshop = Build(("music/round.txt",
            "form A\ntempo 120\n[A]\nchords C | G\nflute : E5 - G - | D - B4 -\nkalimba : . C5 . E | . D . G"));
        Assert.Empty(workshop.Faults);

        using var music = new VorbisReader(Path.Combine(workshop.Output, "Audio/round.ogg"));
        Assert.Equal(4 * Sample.Rate, music.TotalSamples);
        // TotalSamples counts each channel once, while the reader hands out left and right in
        // turn: hence twice as many numbers.
        float[] sound = new float[2 * music.TotalSamples];
        // A read may bring fewer numbers than were asked for, so it goes on from where the last
        // one ended until nothing comes.
        for (int at = 0, read; (read = music.ReadSamples(sound, at, sound.Length - at)) > 0;) at += read;

        // The step from the last left sample to the first is what a listener hears at the seam. It
        // may be little larger than the largest step between neighbours in the first 100 samples
        // of that channel.
        float seam = Math.Abs(sound[0] - sound[^2]), usual = 0;
        for (int n = 0; n < 200; n += 2) usual = Math.Max(usual, Math.Abs(sound[n + 2] - sound[n]));
        Assert.InRange(seam, 0, 1.2f * usual);
        // Silence would close without a click as well, so there must be something to hear.
        Assert.True(sound.Max() > .05f);
    }

    [Fact]
    public void Every_round_of_a_loop_is_as_long_as_the_loop()
    {
        var workshop = Build(("music/wheel.txt", "form A\ntempo 120\n[A]\nchords C | G\nkalimba : C5 D E G | G E D C"));
        using var music = new VorbisReader(Path.Combine(workshop.Output, "Audio/wheel.ogg"));
        float[] piece = new float[4096];
        // The second round starts after a jump back to the beginning, as a loop does, and must
        // bring neither more nor fewer samples than the first.
        for (int round = 0; round < 2; round++, music.SeekTo(0))
        {
            long heard = 0;
            for (int read; (read = music.ReadSamples(piece, 0, piece.Length)) > 0;) heard += read;
            Assert.Equal(2 * music.TotalSamples, heard);
        }
    }

    // The mixer plays what was built.
    private static void Listen(Workshop workshop, Action listen)
    {
        // The folder is put back and the mixer reset even when an assertion in listen throws;
        // otherwise the next test of the collection would start with this one's files and sounds.
        string shipped = Files.Shipped;
        (Files.Shipped, Mixer.Heard) = (workshop.Output, true);
        try
        {
            listen();
        }
        finally
        {
            Mixer.Heard = false;
            Mixer.Reset();
            Files.Shipped = shipped;
        }
    }

    [Fact]
    public void Music_plays_round_after_round_without_a_gap()
    {
        // At tempo 480 a beat lasts 1/8 second, so these two bars of four make a loop of one
        // second. One held note leaves any gap at the seam nowhere to hide.
        var workshop = Build(("music/steady.txt",
            "tempo 480\nform A\n[A]\nchords C | C\nflute attack=.2 release=.2 : C5 - - - | - - - -"));
        Assert.Empty(workshop.Faults);
        Listen(workshop, () =>
        {
            var source = new Node("music").Add<SoundSource>();
            (source.Clip, source.Loop) = (SoundClip.Find("Audio/steady"), true);
            Assert.Equal(1, source.Clip!.Length, 3);
            source.Play();

            // Both hold left and right in turn: four chunks for each call of the mixer, and three
            // seconds in all.
            float[] heard = new float[2 * Mixer.Chunk * 4], sound = new float[3 * 2 * Mixer.Rate];
            for (int at = 0; at < sound.Length;)
            {
                Mixer.Mix(heard);
                // Blocks are dropped until one ends in sound. The first that is kept may still
                // begin with silence, which is why the comparison below leaves out the first 2000
                // numbers.
                if (at == 0 && heard[^1] == 0) continue; // the file is still being opened
                // The last block may reach beyond the three seconds; only what fits is copied.
                heard.AsSpan(0, Math.Min(heard.Length, sound.Length - at)).CopyTo(sound.AsSpan(at));
                at += heard.Length;
                Thread.Sleep(1);
            }
            int round = 2 * Mixer.Rate;
            // Each number must come back one second later, so a gap or a shift of a single sample
            // at the seam would show.
            for (int i = 0; i < round; i++) Assert.Equal(sound[i + 2000], sound[(i + round + 2000) % sound.Length], .001);
        });
    }

    [Fact]
    public void A_long_effect_is_packed_and_sounds_as_it_was_made()
    {
        var workshop = Build(("sounds/call.txt", "loud -20\nflute step=.4 : C5 E G C6"));
        Assert.Empty(workshop.Faults);
        Mix made = Play(workshop, "call");
        Listen(workshop, () =>
        {
            var source = new Node("call").Add<SoundSource>();
            source.Clip = SoundClip.Find("Audio/call");
            Assert.Equal(made.Seconds, source.Clip!.Length, 3);
            source.Play();
            // Room for both channels of the whole effect. The loop stops before a block would no
            // longer fit, and what is left of the array stays zero.
            float[] heard = new float[2 * Mixer.Chunk], sound = new float[2 * made.Left.Length];
            for (int at = 0; at < sound.Length - heard.Length;)
            {
                Mixer.Mix(heard);
                if (at == 0 && heard.Max() == 0)
                {
                    Thread.Sleep(1); // it is still being unpacked
                    continue;
                }
                heard.CopyTo(sound, at);
                at += heard.Length;
            }
            double difference = 0, power = 0;
            for (int i = 0; i < made.Left.Length - 500; i++)
            {
                // What is played is read three samples later than what was made: index 6 holds the
                // left sample of frame 3. The last 500 samples are left out.
                difference += Math.Pow(sound[2 * i + 6] - made.Left[i], 2);
                power += Math.Pow(made.Left[i], 2);
            }
            // Packing loses something, so the samples can't be equal: the energy of the difference
            // may be a hundredth of the sound's own.
            Assert.InRange(difference / power, 0, .01);
        });
    }

    [Fact]
    public void An_effect_stays_in_memory_until_nobody_has_heard_it_for_a_while()
    {
        // The two differ only in how loud they are, so the peak tells which of them is being
        // played.
        var workshop = Build(("sounds/shout.txt", "loud -20\nflute : C5"),
            ("sounds/whisper.txt", "loud -40\nflute : C5"));
        string file(string name) => Path.Combine(workshop.Output, $"Audio/{name}{SoundClip.PackedEffect}");
        Listen(workshop, () =>
        {
            var source = new Node("shout").Add<SoundSource>();
            source.Clip = SoundClip.Find("Audio/shout");
            float loud = Peak();
            // From here on the file holds the whisper. Hearing the shout means that it came from
            // memory, hearing the whisper that the file was read again.
            File.Copy(file("whisper"), file("shout"), overwrite: true);
            // These waits come to 180 seconds, more than the 121 below, but each ends with the
            // effect being played: what counts is the time since it was last heard, not since it
            // was loaded.
            for (int minutes = 0; minutes < 3; minutes++)
            {
                Wait(60);
                Assert.Equal(loud, Peak());
            }
            Wait(121);
            // Above a hundredth it isn't silence, below half it isn't the shout.
            Assert.InRange(Peak(), loud / 100, loud / 2);

            // Steps the world through so many seconds of its own clock without waiting for them,
            // then has the clips tidied.
            static void Wait(int seconds)
            {
                for (int i = 0; i < seconds * Clock.Rate; i++) World.Step();
                SoundClip.Tidy();
            }

            // Plays the effect to its end and returns its highest sample. The end is the first
            // block without a sample above zero.
            float Peak()
            {
                source.Play();
                float[] heard = new float[2 * Mixer.Chunk];
                // The block that ends this wait is already in heard, so the loop below starts with
                // it and not with the next.
                Assert.True(SpinWait.SpinUntil(() => Next() > 0, TimeSpan.FromMinutes(1))); // it is still being unpacked
                float peak = 0;
                for (float next = heard.Max(); next > 0; next = Next()) peak = Math.Max(peak, next);
                return peak;

                float Next()
                {
                    Mixer.Mix(heard);
                    return heard.Max();
                }
            }
        });
    }

    [Fact]
    public void Every_file_of_an_effect_sounds_different_but_is_the_same_at_each_build()
    {
        var workshop = Build(("sounds/tap.txt", "files 2\nkalimba : C5 E"));
        byte[] one = Read(1), two = Read(2);
        Assert.NotEqual(one, two);

        // The recipe is read and played once more here; equal bytes mean that whatever sets the
        // two files apart doesn't change from one run to the next.
        Assert.Equal(one, OggFile.Of(Play(workshop, "tap")));

        byte[] Read(int file) => File.ReadAllBytes(Path.Combine(workshop.Output, $"Audio/tap_{file}{SoundClip.PackedEffect}"));
    }

    // The first file of an effect, as it is before it is written.
    private static Mix Play(Workshop workshop, string name)
    {
        // The band is read first and needs no instruments itself; the effect's recipe then gets
        // those it defines.
        var band = new Recipe(Path.Combine(workshop.Source, "sounds/instruments.txt"), new Dictionary<string, Instrument>());
        var recipe = new Recipe(Path.Combine(workshop.Source, $"sounds/{name}.txt"), band.Instruments);
        return Mix.Of(new Score(recipe, 1), recipe);
    }

    /// <summary>Builds some recipes for the band.</summary>
    private Workshop Build(params (string Name, string Text)[] files)
    {
        string source = Path.Combine(_folder, "content");
        // The band is written like any other recipe. Names may hold a folder, such as
        // music/round.txt, which is made when it isn't there.
        foreach (var (name, text) in files.Prepend(("sounds/instruments.txt", Band)))
        {
            string file = Path.Combine(source, name);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text);
        }
        var workshop = new Workshop(source, Path.Combine(_folder, "data"));
        workshop.Run(new SoundKind());
        return workshop;
    }
}
