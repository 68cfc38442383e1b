using ClientCore;
using Host;
using vorlat.messages;

namespace App;

/// <summary>F6 in a debug run brings the next day to the neighbours and to the game.</summary>
internal sealed class Tomorrow : Component, IUpdate
{
    public void Update()
    {
        if (!Keys.WentDown(Key.F6) || Neighbourhood.Village is not { } village) return;
        var night = TimeSpan.FromDays(1);
        village.Skip(night);
        SystemTime time = SystemTime.Singleton;
        time.ServerTime += (long)night.TotalMilliseconds;
        NetGSConnection connection = NetworkInterface.Singleton.GetConnection();
        connection.SendMessage(new CSFriendOperator());
        connection.SendMessage(new CSMailOperator());
        Log.Info($"It is {time.GetDateByFormat(time.ServerTime, "d MMMM yyyy")}.");
    }
}
