using System.Numerics;
using ClientCore;
using Host;
using vorlat.messages;

namespace App;

// Long ways under a finger: the map, and a list of friends.
internal sealed partial class Benchmark
{
    /// <summary>Flicks over the map, up and down; lands are built as they come into view.</summary>
    private void MeasureMap()
    {
        EnterMap();
        MeasureFlicks("map");
    }

    /// <summary>Flicks through the list of somebody whom everybody knows.</summary>
    private void MeasureFriends()
    {
        const int friends = 200;
        Scene.Singleton.FriendsData.FriendsData.AddRange(Enumerable.Range(1, friends).Select(static i => new SCOtherPlayerData
        {
            userId = i,
            userName = $"Friend {i}",
            headId = i % 10,
            currentLevel = i,
            levelStars = 2 * i,
        }));
        FriendMain.Open(UIManager.Singleton.GetWindow(UIWindowType.UI_MAIN_TOP), E_FRIEND_UI_SELECT_TYPE.FRIEND_LIST);
        for (int i = 0; i < 60; i++) World.Step();
        // Here no neighbours answer; the window shows whom it knows as if they just had.
        Scene.Singleton.FriendsData.LastRequiredFriendTime = SystemTime.Singleton.ServerTime;
        UIManager.Singleton.OnDateChange(UIWindowType.UI_FRIEND_MAIN, E_FRIEND_DATE_CHANGE_TYPE.BY_DATA_HANDLER);
        MeasureFlicks($"{friends} friends");
        Scene.Singleton.FriendsData.FriendsData.Clear();
    }

    /// <summary>Two flicks up and two down, and again.</summary>
    private void MeasureFlicks(string name)
    {
        double[] updates = new double[Frames], frames = new double[Frames];
        for (int i = 0; i < Frames; i++)
        {
            Flick(i % 60, up: i / 120 % 2 == 0);
            updates[i] = Time(World.Step);
            frames[i] = updates[i] + Time(display.DrawChanges);
        }
        Tell($"{name} under a flick, longest update, ms", updates.Max(), 16);
        Tell($"{name} under a flick, update and picture, ms", Median(frames), 16.7);
    }

    private static void Flick(int frame, bool up)
    {
        var finger = new Vector2(320, up ? 900 - frame * 70 : 300 + frame * 70);
        if (frame == 0) Pointer.Down(finger);
        else if (frame < 8) Pointer.Move(finger);
        else if (frame == 8) Pointer.Up(finger);
    }
}
