using vorlat.messages;

namespace ClientCore;

/// <summary>A state of the server changes nothing here.</summary>
public sealed class SCGameStateHandler : MessageHandler<SCGameState>
{
    protected override bool Process(NetConnection pConnect, SCGameState message) => false;
}
