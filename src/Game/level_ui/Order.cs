namespace ClientCore;

/// <summary>A wish as the player sees it: the animal that has it, and how full its bowl is.</summary>
internal sealed class Order(Wish wish)
{
    private int _landed;

    public Wish Wish => wish;
    public CommonRoleControl? Role { get; set; }

    /// <summary>Pieces that are still to be seen landing.</summary>
    public int Shown => wish.Count - _landed;

    /// <summary>0 at the start, 1 when the last piece has landed.</summary>
    public float Fullness => (float)_landed / wish.Count;

    /// <summary>Pieces counted since the last step.</summary>
    public int InThisStep { get; set; }

    public void Land() => _landed++;
}
