using vorlat.messages;

namespace ClientCore;

/// <summary>A state of the server changes nothing here; when it is the answer to a login, the game goes on alone.</summary>
public sealed class SCGameStateHandler : MessageHandler<SCGameState>
{
    public override bool IsFree => true;

    protected override bool Process(NetConnection pConnect, SCGameState message)
    {
        if (pConnect.Answered is CSLoginCheckAccount) UIManager.Singleton.OnDateChange(UIWindowType.UI_BEGIN_GAME);
        return false;
    }
}
