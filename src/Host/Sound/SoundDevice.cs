using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Host;

/// <summary>The loudspeakers. Without any, the game runs on in silence.</summary>
public static unsafe class SoundDevice
{
    private const int MillisecondsBetweenLooks = 3000, LongestParting = 500;

    private const int ChunksAtOnce = 16;

    private static readonly float[] Samples = new float[2 * Mixer.Chunk * ChunksAtOnce];
    private static SDL_AudioStream* _stream;
    private static string? _driver;
    private static long _nextLook;
    private static int _delivered;
    private static Task _parting = Task.CompletedTask;

    /// <summary>Opens the default device; what is played from now on is heard.</summary>
    public static bool Open()
    {
        if (_stream != null) return true;
        // 46 ms: less runs dry while others compile, with more a tap and its sound fall apart.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "2048");
        if (OperatingSystem.IsLinux() && !Directory.Exists("/dev/snd"))
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "pipewire,pulseaudio"); // without a card, ALSA would only complain
        if (!Connect())
        {
            Log.Info($"There is no sound: {SDL_GetError()}");
            return false;
        }
        _driver = SDL_GetCurrentAudioDriver();
        _nextLook = Environment.TickCount64 + MillisecondsBetweenLooks;
        Mixer.Heard = true;
        Application.Paused += Pause;
        Application.Quitting += Close;
        return true;
    }

    /// <summary>
    /// Finds the sound server again when it was started anew or has stood still. To be called with every picture; it looks
    /// now and then.
    /// </summary>
    public static void Look()
    {
        if (_driver == null) return;
        if (_stream == null) PlayUnheard();
        if (Environment.TickCount64 < _nextLook || !_parting.IsCompleted) return;
        _nextLook = Environment.TickCount64 + MillisecondsBetweenLooks;
        if (_stream == null) Reconnect();
        else if (Interlocked.Exchange(ref _delivered, 0) == 0 || !HasDevice) Part();
    }

    private static bool HasDevice
    {
        get
        {
            int count;
            SDL_free(SDL_GetAudioPlaybackDevices(&count));
            return count > 0;
        }
    }

    private static bool Connect()
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Deliver, 0);
        if (_stream == null) return false;
        if (OperatingSystem.IsLinux()) Task.Run(HurryMessenger);
        return SDL_ResumeAudioStreamDevice(_stream);
    }

    private static void Reconnect()
    {
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        // Only the same way as before: another one might take the card from the server that is about to come back.
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, _driver, SDL_HintPriority.SDL_HINT_OVERRIDE);
        Connect();
    }

    // A server that stands still lets nobody go until it moves again.
    private static void Part()
    {
        SDL_AudioStream* stream = _stream;
        _stream = null;
        _parting = Task.Run(() => SDL_DestroyAudioStream(stream));
    }

    // As much as one picture lasts: else all would be heard at once later.
    private static void PlayUnheard()
    {
        Span<float> part = stackalloc float[2 * Mixer.Chunk];
        for (int samples = 0; samples < Mixer.Rate * Clock.RealDelta; samples += Mixer.Chunk) Mixer.Mix(part);
    }

    /// <summary>
    /// The mixer's thread is served first wherever the system allows it, but not the one that takes its samples to the sound
    /// server: left alone, that one comes late whenever the computer is busy.
    /// </summary>
    private static void HurryMessenger()
    {
        const int priority = -10;
        foreach (string thread in Directory.GetDirectories("/proc/self/task"))
        {
            try
            {
                if (File.ReadAllText(thread + "/comm").StartsWith("PulseMainloop"))
                    SDL_SetLinuxThreadPriority(long.Parse(Path.GetFileName(thread)), priority);
            }
            catch (IOException) { } // it has just ended
        }
    }

    // Everything that plays goes on where it was when the window comes back.
    private static void Pause(bool paused)
    {
        if (paused) SDL_PauseAudioStreamDevice(_stream);
        else SDL_ResumeAudioStreamDevice(_stream);
        _nextLook = Environment.TickCount64 + MillisecondsBetweenLooks;
    }

    private static void Close()
    {
        Mixer.Heard = false;
        Application.Paused -= Pause;
        Application.Quitting -= Close;
        _driver = null;
        if (_stream != null) Part();
        _parting.Wait(LongestParting);
        Mixer.Reset();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Deliver(nint user, SDL_AudioStream* stream, int wanted, int total)
    {
        Interlocked.Increment(ref _delivered);
        const int ChunkBytes = 2 * Mixer.Chunk * sizeof(float);
        for (int chunks = (wanted + ChunkBytes - 1) / ChunkBytes; chunks > 0; chunks -= ChunksAtOnce)
        {
            Span<float> part = Samples.AsSpan(0, 2 * Mixer.Chunk * Math.Min(chunks, ChunksAtOnce));
            try { Mixer.Mix(part); }
            catch (Exception e) // nothing may leave this call
            {
                Log.Exception(e);
                Mixer.Reset();
            }
            fixed (float* samples = part) SDL_PutAudioStreamData(stream, (nint)samples, part.Length * sizeof(float));
        }
    }
}
