namespace ClientCore;

/// <summary>Where a step of a lesson is at home.</summary>
public enum TUTORIAL_TYPE
{
    LEVEL = 1,
    MAP,
    HOMELAND,
}
