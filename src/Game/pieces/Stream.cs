namespace ClientCore;

public enum STREAM_TYPES { PLAYER, AI }

/// <summary>Honey under a cell.</summary>
public sealed class Stream : BaseObstacle
{
    public Stream(int x, int y, STREAM_TYPES type, bool noAnimation) : base(x, y, 1)
    {
        name = "stream";
        layer = "bottom";
        id = 161 + (int)type;
        showPicture(type == STREAM_TYPES.PLAYER ? "stream" : "stream_purple");
    }
}
