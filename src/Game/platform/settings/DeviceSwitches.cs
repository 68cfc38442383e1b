/*
 * Sends each switch through turn, which takes the tap, reports the button, changes the setting,
 * plays a sound and redraws. The state stays in the device's settings; the nodes only mirror it.
 */
namespace ClientCore;

/// <summary>Three switches of this device, for any window: music, sounds, and reminders while the game rests.</summary>
public sealed class DeviceSwitches : Component
{
    /// <summary>They lie over the switches that are off.</summary>
    [Layout] public Node closeMusic = null!, closeSfx = null!, closeRemind = null!;

    private static SystemSetting Device => GameRecord.System;

    public void MusicSwitch() => turn(GameStatsButton.Setting_Music, AudioGlobal.Singleton.mSetMusicOnOff, Device.IsMusicOn);
    public void SfxSwitch() => turn(GameStatsButton.Setting_SFX, AudioGlobal.Singleton.mSetSfxOnOff, Device.IsEffectMusicOn);

    public void RemindSwitch()
    {
        turn(GameStatsButton.Setting_Notice, () => Device.SetNotifyToggle(!Device.IsNotifyOn()), Device.IsNotifyOn);
        // Asked after the change, so switching reminders off also cancels those already scheduled.
        if (!Device.IsNotifyOn()) SDK.Singleton.cancelAllNotification();
    }

    protected override void OnEnable() => show();

    /// <summary>
    /// The state comes as a function because it must be read after the change, to pick the sound
    /// for the new state.
    /// </summary>
    private void turn(GameStatsButton button, Action change, Func<bool> isOn)
    {
        // A tap that is not granted leaves setting, statistics and sound untouched.
        if (!Pointer.TakeTap()) return;
        GameStats.buttonClick(button, "");
        change();
        AudioMain.Singleton.eventInit(isOn() ? Sounds.SwitchOn : Sounds.SwitchOff);
        show();
    }

    private void show()
    {
        closeMusic.Active = !Device.IsMusicOn();
        closeSfx.Active = !Device.IsEffectMusicOn();
        closeRemind.Active = !Device.IsNotifyOn();
    }
}
