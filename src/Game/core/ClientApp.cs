namespace ClientCore;

/// <summary>The start component: starts the game step by step and drives it.</summary>
public sealed class ClientApp : Component
{
}
