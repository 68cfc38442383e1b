using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Host;

/// <summary>The loudspeakers. Without any, the game runs on in silence.</summary>
public static unsafe class SoundDevice
{
    private static readonly float[] Samples = new float[2 * Mixer.Chunk * 16];
    private static SDL_AudioStream* _stream;

    /// <summary>Opens the default device; what is played from now on is heard.</summary>
    public static bool Open()
    {
        if (_stream != null) return true;
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "512"); // 12 ms: a tap and its sound belong together
        if (OperatingSystem.IsLinux() && !Directory.Exists("/dev/snd"))
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "pipewire,pulseaudio"); // without a card, ALSA would only complain
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Deliver, 0);
        if (_stream == null)
        {
            Log.Info($"There is no sound: {SDL_GetError()}");
            return false;
        }
        Mixer.Heard = true;
        Application.Paused += Pause;
        Application.Quitting += Close;
        return SDL_ResumeAudioStreamDevice(_stream);
    }

    // Everything that plays goes on where it was when the window comes back.
    private static void Pause(bool paused)
    {
        if (paused) SDL_PauseAudioStreamDevice(_stream);
        else SDL_ResumeAudioStreamDevice(_stream);
    }

    private static void Close()
    {
        Mixer.Heard = false;
        Application.Paused -= Pause;
        Application.Quitting -= Close;
        SDL_DestroyAudioStream(_stream);
        _stream = null;
        Mixer.Reset();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Deliver(nint user, SDL_AudioStream* stream, int wanted, int total)
    {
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
