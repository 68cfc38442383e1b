/*
 * Follows music over time: crossfades, delayed starts, playlists, fanfares that lower the music,
 * and the switches for music and effects. The tests define music and effects, step the world to
 * chosen moments, and compare volumes and the files being played. The moments are derived from the
 * clip lengths, the 500 ms fades and the bus times set in each row, so changing any of these
 * shifts what the assertions should expect.
 */
namespace GameTests;

public class MusicTests : AudioTest
{
    [Fact]
    public void New_music_fades_in_while_the_old_one_fades_out_and_the_same_music_goes_on()
    {
        Define(1, Music("4", "-2"));
        Define(2, Music("5", "-2"));
        Play(1);
        Pass(5);
        Assert.Equal(1, Volume("map"), .01);

        Play(2);
        // Half of the 500 ms fade has passed, so both pieces stand near .5.
        Pass(.25f);
        Assert.Equal(.5, Volume("map"), .05);
        Assert.Equal(.5, Volume("level"), .05);
        // Asking again for the music that is already coming in adds no third player.
        Play(2);
        Assert.Equal(["map", "level"], Heard());

        Play(1); // back before the old map music has gone: it has to be heard again
        Pass(1);
        Assert.Equal(["map"], Heard());
        Assert.Equal(1, Volume("map"), .01);
    }

    [Fact]
    public void Late_music_leaves_the_old_one_alone_until_it_starts()
    {
        Define(1, Music("4", "-2"));
        Define(2, Music("5", "-6"), delay: 2000);
        Play(1);
        Pass(1);
        Play(2);
        // The delay is 2 s, so at 1.9 s the old music is untouched. At 2.3 s it is .3 s into its
        // .5 s fade, near .4, and by 2.8 s it has gone.
        Pass(1.9f);
        Assert.Equal(1, Volume("map"), .01);
        Pass(.4f);
        Assert.InRange(Volume("map"), .3, .7);
        Pass(.5f);
        Assert.Equal(["level"], Heard());
    }

    [Fact]
    public void A_playlist_plays_its_tracks_in_turn_and_another_one_follows_the_current_track()
    {
        Define(1, Music("6|4|5", "0|-1|-1"));
        Define(2, Music("6", "-3"));
        Play(1);
        Pass(.5f);
        string order = "";
        // Looks at the middle of each second. The end track fills 0 to 1 s, map 1 to 3, level 3 to
        // 5, map again 5 to 7: the track with code 0 is heard once, and those with -1 go round.
        for (int i = 0; i < 7; i++, Pass(1)) order += $"{Assert.Single(Heard())} ";
        Assert.Equal("end map map level level map map ", order);

        // It is 7.5 s now, and level runs from 7 to 9. The new list waits for that: at 9.5 s its
        // one-second track plays, and at 10.5 s it is over.
        Play(2);
        Assert.NotEqual(["end"], Heard());
        Pass(2);
        Assert.Equal(["end"], Heard());
        Pass(1);
        Assert.Empty(Heard());
        Play(2); // nothing plays: the list begins at once
        Assert.Equal(["end"], Heard());
    }

    [Fact]
    public void A_fanfare_ends_where_its_scene_is_left_and_the_music_comes_back()
    {
        Define(1, Music("4", "-2"));
        Define(2, Sfx("3", "0"), row => (row.m_busGroup, row.m_busReturn, row.m_busFadeIn, row.m_busFadeOut) = (2, 1, 0, 100));
        Define(3, Sfx("2", "0"));
        Play(1);
        Pass(1);
        Play(2);
        Play(3);
        // Ends the event that has a bus group and leaves the ring alone. After .35 s the fanfare
        // is gone, though its clip lasts 1 s, while the ring still has .15 s to go.
        AudioBusGroups.Singleton.endFanfares();
        Pass(.35f);
        Assert.Equal(["map", "ring"], Heard());
        Pass(.2f);
        Assert.Equal(1, Volume("map"), .01);
    }

    [Fact]
    public void A_fanfare_that_fades_out_is_not_broken_off_by_the_map()
    {
        Define(1, Sfx("3", "0"), row => (row.m_busGroup, row.m_busReturn, row.m_busFadeIn, row.m_busFadeOut) = (2, 1, 0, 100));
        Define(2, Music("4", "-2"));
        Play(1);
        Pass(.1f);
        AudioBusGroups.Singleton.endFanfares();
        // The fanfare is already fading out, and this stop does not cut it short; it still sounds
        // beside the new map music.
        AudioMain.Singleton.StopAllAudio();
        Play(2);
        Assert.Equal(["fanfare", "map"], Heard());
        Pass(.35f);
        Assert.Equal(["map"], Heard());
    }

    [Fact]
    public void A_fanfare_ends_the_one_before()
    {
        Define(1, Sfx("3", "0"), row => (row.m_busGroup, row.m_busReturn, row.m_busFadeIn, row.m_busFadeOut) = (2, 1, 0, 100));
        Play(1);
        Pass(.1f);
        Play(1);
        // The first fanfare is still fading as the second starts. At .45 s it has gone, well
        // before its full second.
        Assert.Equal(["fanfare", "fanfare"], Heard());
        Pass(.35f);
        Assert.Equal(["fanfare"], Heard());
    }

    [Fact]
    public void Music_steps_back_for_a_fanfare_until_it_is_over()
    {
        Define(1, Music("4", "-2"));
        Define(2, Sfx("3", "0"), row => (row.m_busGroup, row.m_busReturn, row.m_busFadeIn, row.m_busFadeOut) = (2, 1, 200, 400));
        Define(3, Sfx("1", "0"), row => row.m_busFadeIn = row.m_busFadeOut = 0); // as a new event has them
        Play(1);
        Pass(1);
        Play(2);
        // Halfway through the 200 ms fade from 1 to .3, which gives .65.
        Pass(.1f);
        Assert.Equal(.65, Volume("map"), .05);
        Pass(.2f);
        Assert.Equal(.3, Volume("map"), .01);
        Play(3); // a short sound in between gives nothing back
        Pass(.3f);
        Assert.Equal(.3, Volume("map"), .01);
        // The time is now 1.2 s after the fanfare began. It ended at 1 s, so the music is about
        // halfway through its 400 ms way back, near .65.
        Pass(.6f);
        Assert.InRange(Volume("map"), .4, .9);
        Pass(.4f);
        Assert.Equal(1, Volume("map"), .01);

        // With effects switched off, the fanfare must not lower the music either.
        AudioGlobal.Singleton.mSetSfxOnOff();
        Play(2); // nobody hears it
        Pass(.3f);
        Assert.Equal(1, Volume("map"), .01);
    }

    [Fact]
    public void The_switches_silence_what_plays_and_hold_over_a_restart()
    {
        Define(1, Music("4", "-2"));
        Define(2, Sfx("3", "0"));
        Play(1);
        Play(2);
        // Long enough for the music to finish its 500 ms fade in, and short enough for the
        // one-second fanfare to be still playing.
        Pass(.6f);
        AudioGlobal.Singleton.mSetMusicOnOff();
        // The switch silences the player without removing it, so both volumes can still be read
        // after a step.
        World.Step();
        Assert.Equal((0, 1), (Volume("map"), Volume("fanfare")));
        AudioGlobal.Singleton.mSetSfxOnOff();
        AudioGlobal.Singleton.mSetMusicOnOff();
        World.Step();
        Assert.Equal((1, 0), (Volume("map"), Volume("fanfare")));
        // The record has to be written before the singletons are reset, since the checks below
        // read the switches from a new GameRecord.
        GameRecord.Singleton.TickSaveRecord();

        Singletons.Reset();
        Assert.True(GameRecord.System.IsMusicOn());
        Assert.False(GameRecord.System.IsEffectMusicOn());
    }

    [Fact]
    public void Stopping_everything_lets_the_same_music_start_at_once()
    {
        Define(1, Music("4|5", "-1|-1"));
        Play(1);
        Pass(1);
        AudioMain.Singleton.PauseAllAudio();
        Pass(3);
        Assert.Equal(["map"], Heard());
        AudioMain.Singleton.StopAllAudio();
        Assert.Empty(Heard());
        // After a full stop there is no current track to wait for, so the list starts at once with
        // its first track.
        Play(1);
        Assert.Equal(["map"], Heard());
    }
}
