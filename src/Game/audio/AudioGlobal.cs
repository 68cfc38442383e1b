namespace ClientCore;

/// <summary>The player's two switches: music, and everything else. What is switched off plays on at volume 0.</summary>
public sealed class AudioGlobal : TSingleton<AudioGlobal>
{
    private AudioGlobal() { }

    public void mSetMusicOnOff() => GameRecord.System.SetMusicToggle(!GameRecord.System.IsMusicOn());

    public void mSetSfxOnOff() => GameRecord.System.SetEffectMusicToggle(!GameRecord.System.IsEffectMusicOn());
}
