using vorlat.messages;

namespace ClientCore;

/// <summary>Leads the yard to the home of a neighbour.</summary>
public sealed class SCOtherPlayerPetDataHandler : MessageHandler<SCOtherPlayerPetData>
{
    protected override bool Process(NetConnection pConnect, SCOtherPlayerPetData message)
    {
        UIManager.Singleton.OnDateChange(UIWindowType.UI_HOMELAND, HOMELAND_UPDATE_TYPE.GOTO_OTHER_HOME, message);
        return false;
    }
}
