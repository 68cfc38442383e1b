namespace ClientCore;

// Plays a record again: the same level from the same seed, one move whenever the board is at rest.
public sealed partial class OperationLogger
{
    private const int Head = 2;

    private List<OperationItem>? _replay;
    private int _tried;

    static OperationLogger() => Singletons.OnReset(() => Next = null);

    /// <summary>The record that the next level plays again.</summary>
    public static List<OperationItem>? Next { get; set; }

    public bool IsReplaying => _replay != null;

    /// <summary>The last level in a text of records; raises a <see cref="FormatException"/> that says what is wrong.</summary>
    public static List<OperationItem> LoadOperation(string text)
    {
        string[] lines = text.Split('\n');
        int last = Array.FindLastIndex(lines, static line => line.StartsWith($"{(int)GAME_RECORD_ITEM_TYPE.MOVE}|"));
        int start = last < 0 ? -1
            : Array.FindLastIndex(lines, last, static line => line.StartsWith($"{(int)GAME_RECORD_ITEM_TYPE.SEED}|"));
        List<OperationItem> items = start < 0 ? [] : OperationItem.LoadFromString(string.Join('\n', lines[start..(last + 1)]));
        if (items.Count <= Head || items[1].type != GAME_RECORD_ITEM_TYPE.LEVEL || !items.Skip(Head).All(IsMove))
            throw new FormatException("it holds no moves of a level");
        return items;
    }

    private static bool IsMove(OperationItem item) => item.type == GAME_RECORD_ITEM_TYPE.MOVE
        && Math.Abs(item.direction.x) + Math.Abs(item.direction.y) == 1;

    /// <summary>
    /// Makes the next move of the record. Every move of it has crushed something: one that can't, or crushes nothing, ends
    /// the replay.
    /// </summary>
    public void PlayOperation()
    {
        var board = GridManager.Instance();
        // A rival moves by himself.
        if (_replay is not { } record || board.ai_battle.m_turn == AI_BATTLE_TURN.AI) return;
        if (board.itemLock || GameWindow.Current is { HasBegun: false })
        {
            // Nobody can move yet: the board asks again in a second.
            MainState_Idle.Instance().idleCount = 1;
            return;
        }
        int next = operation_list.Count;
        if (next >= record.Count)
        {
            ToolsFunctions.Log("The record ends here");
            _replay = null;
            return;
        }
        if (next > _tried && !board.targetManager.isEnd)
        {
            _tried = next;
            board.exchangePiece(record[next].position.x, record[next].position.y, record[next].direction, true);
            if (board.touchLock) return;
        }
        ToolsFunctions.LogError($"Move {next - Head + 1} of {record.Count - Head} is impossible here: the replay ends. "
            + "Tools, boosters and earlier losses are in no record.");
        _replay = null;
    }
}
