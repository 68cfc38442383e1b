namespace ClientCore;

/// <summary>Shows a present that can be taken: while the present flies, nothing of it is left here.</summary>
public interface IAwardSource
{
    void ShowAward(bool on);
}
