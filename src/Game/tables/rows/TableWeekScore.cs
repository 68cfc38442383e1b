namespace ClientCore;

/// <summary>A score formula of the weekly match; its users split and convert the texts.</summary>
public sealed class TableWeekScore : TableInterface
{
    public int m_ID;
    public string desc;
    /// <summary>a, b and c: the n-th success brings (a * (n-1)² + b * (n-1) + c) * fix points.</summary>
    [Numbers(3)] public string param;
    [Numbers(1)] public string fix;
    /// <summary>How likely a cracker or a present brings steps, in percent; the next column how often on a map.</summary>
    [Numbers(1)] public string param1;
    [Numbers(1)] public string param2;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref desc);
        s.Parse(ref param);
        s.Parse(ref fix);
        s.Parse(ref param1);
        s.Parse(ref param2);
    }
}
