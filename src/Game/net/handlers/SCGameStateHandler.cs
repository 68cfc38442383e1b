using vorlat.messages;

namespace ClientCore;

/// <summary>A state of the server changes nothing here; when it is the answer to a login, the game goes on alone.</summary>
public sealed class SCGameStateHandler : MessageHandler<SCGameState>
{
    protected override bool Process(NetConnection pConnect, SCGameState message)
    {
        if (pConnect.Answered is CSLoginCheckAccount) UIManager.Singleton.OnDateChange("BeginGame");
        return false;
    }
}
