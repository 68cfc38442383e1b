/*
 * Copies a gate's level and help count into the level record, saves it, then notifies the unlock
 * window.
 */
using vorlat.messages;

namespace ClientCore;

/// <summary>Keeps how many friends have helped with a gate.</summary>
public sealed class SCLevelDataHandler : MessageHandler<SCLevelData>
{
    protected override bool Process(NetConnection pConnect, SCLevelData message)
    {
        // A reply without a level saves nothing and notifies no window.
        if (message.level is not { } gate) return false;
        GameRecord.Levels.setLevel(gate.level);
        GameRecord.Levels.setHelpCount(gate.helpCount);
        GameRecord.Singleton.SaveLevel();
        UIManager.Singleton.OnDateChange(UIWindowType.UI_LEVEL_UNLOCK);
        return false;
    }
}
