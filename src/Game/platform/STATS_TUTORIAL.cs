namespace ClientCore;

/// <summary>The first steps of a new player, each reported once; the name is the text of the event.</summary>
public enum STATS_TUTORIAL
{
    Open,
    cartoon_1,
    cartoon_2,
    cartoon_skip,
    cartoon_end,
    UI_Start,
    UI_touch_Start,
    Loading_1,
    Loading_m,
}
