namespace ClientCore;

/// <summary>The kinds of levels; a name is the picture of the button.</summary>
public enum LEVEL_BTN_IMAGE
{
    levelselect_tip_level_01 = 1,
    levelselect_tip_level_02 = 2,
    levelselect_tip_level_03 = 9,
    levelselect_tip_level_04 = 4,
    levelselect_tip_level_05 = 5,
    levelselect_tip_level_06 = 6,
    levelselect_tip_level_07 = 7,
}
