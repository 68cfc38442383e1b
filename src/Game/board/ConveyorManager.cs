namespace ClientCore;

/// <summary>The belts of a level: after each step everything on them moves on by one cell.</summary>
public sealed class ConveyorManager
{
    /// <summary>The belts have moved since the last step.</summary>
    public bool haveMovedThisTurn = true;
    public bool noConveyor = true;

    public void initConveyors() { }

    public void moveConveyor() => haveMovedThisTurn = true;

    public void unlockConveyor() => haveMovedThisTurn = false;
}
