using vorlat.messages;

namespace ClientCore;

/// <summary>
/// The server has done what the debug panel asked. The game had forgotten the player before: whoever plays by now stays.
/// </summary>
public sealed class SCPlayerOperatorHandler : MessageHandler<SCPlayerOperator>
{
    protected override bool Process(NetConnection pConnect, SCPlayerOperator message) => false;
}
