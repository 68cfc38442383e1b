namespace ClientCore;

/// <summary>
/// A window that shows something of the player's record. While it is open it hears of every change, once a frame at most,
/// after all of that frame are stored; most windows answer with their Fill.
/// </summary>
public interface IRecordListener
{
    void OnRecordChange();
}
