namespace ClientCore;

/// <summary>Layers that the cameras tell apart.</summary>
public static class LayerManager
{
    public const int Default = 0;
    public const int UI = 5;
    public const int UIHighlight = 15;
}
