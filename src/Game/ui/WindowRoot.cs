namespace ClientCore;

/// <summary>The node below which all windows stand. It lives for the whole run, so work that outlives a window runs on it.</summary>
public sealed class WindowRoot : WObject
{
    public static WindowRoot? current { get; private set; }

    protected override void Awake()
    {
        current = this;
        UIManager.Singleton.m_gRootTrans = Node;
    }

    protected override void OnDestroy()
    {
        if (current == this) current = null;
    }

    /// <summary>Prepares the message box, the pop-ups and the place where pooled objects of the interface are parked.</summary>
    public void InitRoot()
    {
    }

    /// <summary>The one switch for all input: the last call wins.</summary>
    public void SetEventSystemEnabled(bool bEnabled) => Pointer.Switch = bEnabled;
}
