namespace ClientCore;

/// <summary>The start component: starts the game step by step and drives it.</summary>
public sealed class ClientApp : Component
{
    /// <summary>The platform has answered that it has started.</summary>
    public bool bSDKInit;

    /// <summary>A channel with a picture of its own has shown it.</summary>
    public bool m_bShowSpecial;

    /// <summary>Shows the start window.</summary>
    public void ShowBeginPanel()
    {
    }
}
