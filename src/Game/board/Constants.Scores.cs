/*
 * Sets the points for pieces, obstacles, bonus steps and swapped specials. The obstacle table
 * starts at index 0, so an obstacle with three hit points is worth entry 2, which is 50. All other
 * values are compile-time constants: another assembly that uses one keeps the old number until it
 * is rebuilt.
 */
namespace ClientCore;

public static partial class Constants
{
    public const int score_normal_piece = 20;
    public const int score_special_fish = 200;
    public const int score_special_striped = 200;
    public const int score_special_xshape = 240;
    public const int score_special_wrapped = 240;
    public const int score_special_bomb = 300;
    public const int score_special_coloring = 400;

    /// <summary>Score of an obstacle with one to six hit points.</summary>
    public static readonly int[] score_obstacle = [20, 30, 50, 80, 100, 150];

    public const int score_obstacle_per_hp = 20;
    public const int score_bonus_step = 3000;
    public const int score_collect_drop_out = 5000;
    public const int score_bear_per_piece = 500;

    // Two specials swapped with each other.
    public const int score_combian_fish_fish = 500;
    /// <summary>
    /// Each pair stands here once, named in the order fish, striped, xshape, wrapped, bomb,
    /// coloring, whichever piece was moved.
    /// </summary>
    public const int score_combian_fish_striped = 500;
    public const int score_combian_fish_xshape = 1000;
    public const int score_combian_fish_wrapped = 1000;
    public const int score_combian_fish_bomb = 2000;
    public const int score_combian_fish_coloring = 2400;
    public const int score_combian_striped_striped = 500;
    public const int score_combian_striped_xshape = 1000;
    public const int score_combian_striped_wrapped = 1000;
    public const int score_combian_striped_bomb = 2000;
    public const int score_combian_striped_coloring = 2400;
    /// <summary>
    /// In all pairs xshape scores like wrapped, and fish like striped; change such twins together
    /// to keep that.
    /// </summary>
    public const int score_combian_xshape_xshape = 1500;
    public const int score_combian_xshape_wrapped = 1500;
    public const int score_combian_xshape_bomb = 2500;
    public const int score_combian_xshape_coloring = 2800;
    public const int score_combian_wrapped_wrapped = 1500;
    public const int score_combian_wrapped_bomb = 2500;
    public const int score_combian_wrapped_coloring = 2800;
    /// <summary>
    /// A pair has its own score, not the sum of its two: two bombs give 5000, not 300 + 300.
    /// </summary>
    public const int score_combian_bomb_bomb = 5000;
    public const int score_combian_bomb_coloring = 6000;
    public const int score_combian_coloring_coloring = 8000;
}
