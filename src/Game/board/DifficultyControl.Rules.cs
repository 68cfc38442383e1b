namespace ClientCore;

/// <summary>The stages: each makes the list of what falls in anew from the level's own one.</summary>
public sealed partial class DifficultyControl
{
    private string[] _oldList = [];
    private readonly Dictionary<string, int> _weights = [];
    public string most_color = "", less_color = "";
    /// <summary>What fell in first since the last stage was chosen.</summary>
    public string lastPiece = "";
    public bool lastPieceLock;

    /// <summary>The level's own weights.</summary>
    public void S1Rule()
    {
        if (_oldList.Length == 0) return;
        GridManager.Instance().pieceControl.m_colorsFull = [.. _oldList];
        ToolsFunctions.Log("[S1]重置关卡掉率");
    }

    /// <summary>More of what the board has most of, less of what it has least of.</summary>
    public void S2Rule()
    {
        getColors();
        resetOldDict();
        if (halve(less_color)) ToolsFunctions.Log($"[S2]调整颜色 {less_color} 掉率为设定的一半");
        if (raise(most_color)) ToolsFunctions.Log($"[S2]调整颜色 {most_color} 掉率为设定的1.5倍");
        applyDic();
    }

    /// <summary>The same, and more of what fell in last.</summary>
    public void S3Rule()
    {
        S2Rule();
        if (!raise(lastPiece)) return;
        applyDic();
        ToolsFunctions.Log($"[S3]增加颜色 {lastPiece} 额外50%掉率");
    }

    /// <summary>The other way round; no stage asks for it.</summary>
    public void S0Rule()
    {
        getColors();
        halve(most_color);
        raise(less_color);
        applyDic();
    }

    private bool halve(string name) => change(name, count => Math.Max(count / 2, 1));

    private bool raise(string name) => change(name, count => count * 3 / 2);

    private bool change(string name, Func<int, int> rule)
    {
        if (!_weights.TryGetValue(name, out int count)) return false;
        _weights[name] = rule(count);
        return true;
    }

    public void resetOldDict()
    {
        _weights.Clear();
        foreach (string name in _oldList) _weights[name] = _weights.GetValueOrDefault(name) + 1;
    }

    public void applyDic() => GridManager.Instance().pieceControl.m_colorsFull =
        [.. _weights.SelectMany(entry => Enumerable.Repeat(entry.Key, entry.Value))];

    /// <summary>Finds the most and the least common colour of the board; a fruit that is still wanted goes first.</summary>
    public void getColors()
    {
        Dictionary<string, int> counts = [];
        foreach (var grid in GridManager.Instance().Columns())
        {
            if (grid is not { enabled: true, middlePiece: { name: "normal", pieceColor: { } color } }) continue;
            counts[color] = counts.GetValueOrDefault(color) + 1;
            most_color = less_color = color;
        }
        foreach (var (color, count) in counts)
        {
            if (count > counts[most_color]) most_color = color;
            if (count < counts[less_color]) less_color = color;
        }

        var wanted = GridManager.Instance().targetManager.getFishTargets();
        if (GridManager.Instance().getLevelConfig().m_TargetType != TARGET_TYPE.COMMON || wanted.Count == 0) return;
        most_color = wanted[ToolsFunctions.GetRandom(0, wanted.Count)];
        foreach (string name in wanted)
            if (counts.TryGetValue(name, out int count) && counts.TryGetValue(most_color, out int most) && count >= most)
                most_color = name;
        if (less_color == most_color) less_color = "";
    }

    public void onPieceDrop(string type)
    {
        if (lastPieceLock) return;
        lastPiece = type;
        lastPieceLock = true;
    }
}
