namespace ClientCore;

/// <summary>The lists of friends; empty until a server sends them.</summary>
public sealed class Friend;
