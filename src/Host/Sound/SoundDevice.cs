using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Host;

/// <summary>The loudspeakers. Without any, the game runs on in silence.</summary>
public static unsafe class SoundDevice
{
    private const int MillisecondsBetweenLooks = 3000;

    private static readonly float[] Samples = new float[2 * Mixer.Chunk * 16];
    private static SDL_AudioStream* _stream;
    private static string? _driver;
    private static long _nextLook;
    private static int _delivered;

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
    /// Finds a sound server again that was started anew. Every picture may call it: it looks only now and then.
    /// </summary>
    public static void Look()
    {
        if (_stream == null || Environment.TickCount64 < _nextLook) return;
        _nextLook = Environment.TickCount64 + MillisecondsBetweenLooks;
        bool plays = Interlocked.Exchange(ref _delivered, 0) > 0;
        if (plays && SDL_GetCurrentAudioDriver() == _driver && HasDevice) return;
        Disconnect();
        // Only the same way as before: another one might take the card from the server that is about to come back.
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, _driver, SDL_HintPriority.SDL_HINT_OVERRIDE);
        if (Connect()) return;
        // Until then, what plays goes on unheard.
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, "dummy", SDL_HintPriority.SDL_HINT_OVERRIDE);
        Connect();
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
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return false;
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Deliver, 0);
        if (_stream == null)
        {
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            return false;
        }
        if (OperatingSystem.IsLinux()) Task.Run(HurryMessenger);
        return SDL_ResumeAudioStreamDevice(_stream);
    }

    private static void Disconnect()
    {
        SDL_DestroyAudioStream(_stream);
        _stream = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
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
        Disconnect();
        Mixer.Reset();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Deliver(nint user, SDL_AudioStream* stream, int wanted, int total)
    {
        Interlocked.Increment(ref _delivered);
        const int ChunkBytes = 2 * Mixer.Chunk * sizeof(float);
        for (int chunks = (wanted + ChunkBytes - 1) / ChunkBytes; chunks > 0; chunks -= 16)
        {
            Span<float> part = Samples.AsSpan(0, 2 * Mixer.Chunk * Math.Min(chunks, 16));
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
