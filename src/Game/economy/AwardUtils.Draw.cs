namespace ClientCore;

public static partial class AwardUtils
{
    /// <summary>Draws a position by the rates; -1 when the draw falls beyond their sum.</summary>
    public static int GetRandomIndex(IReadOnlyList<float>? rate)
    {
        if (rate is null) return -1;
        float drawn = ToolsFunctions.GetRandom(0f, 1f), sum = 0;
        for (int i = 0; i < rate.Count; i++)
        {
            sum += rate[i];
            if (drawn <= sum) return i;
        }
        return -1;
    }

    /// <summary>Draws a value by the rates, or -1.</summary>
    public static int GetRandomSource(IReadOnlyList<int>? source, IReadOnlyList<float>? rate)
    {
        if (source is null) return -1;
        int index = GetRandomIndex(rate);
        return index >= 0 && index < source.Count ? source[index] : -1;
    }

    /// <summary>Draws a count as a <see cref="RANDOM_MODEL"/> says it; below 1 when there is none.</summary>
    public static int GetRandomCount(int type, IReadOnlyList<int>? source, IReadOnlyList<float>? rate)
    {
        if (source is null or { Count: 0 } || rate is null or { Count: 0 }) return -1;
        switch ((RANDOM_MODEL)type)
        {
            case RANDOM_MODEL.RANGE:
                return GetRandomInRange(source, rate);
            case RANDOM_MODEL.FIXED:
                int count = GetRandomSource(source, rate);
                if (count <= 0) ToolsFunctions.LogError("GiveAward random fixed item count is less zero");
                return count;
            default:
                ToolsFunctions.LogError("GiveAward random  item random type error");
                return -1;
        }
    }

    private static int GetRandomInRange(IReadOnlyList<int> source, IReadOnlyList<float> rate)
    {
        if (source.Count == 1)
        {
            ToolsFunctions.LogError("GiveAward random range item count is not divisible by 2");
            return -1;
        }
        int least = 2 * GetRandomIndex(rate), most = least + 1;
        if (least < 0 || most >= source.Count || source[least] > source[most])
        {
            ToolsFunctions.LogError("GiveAward random range error");
            return -1;
        }
        int count = ToolsFunctions.GetRandom(source[least], source[most] + 1);
        if (count <= 0) ToolsFunctions.LogError("GiveAward random range item count is less zero");
        return count;
    }
}

/// <summary>How the counts of an award are drawn.</summary>
public enum RANDOM_MODEL
{
    /// <summary>One of several counts.</summary>
    FIXED,

    /// <summary>A number within one of several ranges.</summary>
    RANGE,
}
