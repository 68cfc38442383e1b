namespace Host;

// Who keeps input off.
public static partial class Pointer
{
    private static readonly List<ILife> Locks = [];

    /// <summary>Input is on while nobody keeps it off.</summary>
    public static bool On => !Locks.Exists(static owner => owner.Alive);

    /// <summary>A panel for developers is open: the game takes no touches.</summary>
    public static bool IsHeldByPanel => Locks.Exists(static owner => owner.Alive && owner is IDebugPanel);

    /// <summary>Keeps input off until its owner, and nobody else, gives it back or ends.</summary>
    public static void Lock(ILife owner)
    {
        if (!Locks.Contains(owner)) Locks.Add(owner);
        DropPresses();
    }

    /// <summary>Keeps input off for some seconds of game time.</summary>
    public static void Lock(ILife owner, float seconds)
    {
        Lock(owner);
        Tween.Delay(owner, seconds, () => Unlock(owner));
    }

    public static void Unlock(ILife owner) => Locks.Remove(owner);

    /// <summary>Whether this owner keeps input off now.</summary>
    public static bool IsLockedBy(ILife owner) => Locks.Contains(owner);

    /// <summary>Input is off, and not only because a panel for developers is open.</summary>
    internal static bool IsHeldByGame => Locks.Exists(static owner => owner.Alive && owner is not IDebugPanel);

    /// <summary>Takes the input back from everything in the game that keeps it off.</summary>
    internal static void Free() => Locks.RemoveAll(static owner => owner is not IDebugPanel);
}
