namespace ClientCore;

/// <summary>The mail box; empty until a server fills it.</summary>
public sealed class Mail;
