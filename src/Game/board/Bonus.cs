namespace ClientCore;

/// <summary>The feast after a win: the steps that are left become specials, and all of them go off.</summary>
public static class Bonus
{
    /// <summary>The specials that stood on the board have gone off: the steps are next.</summary>
    public static bool needPreBoom;

    public static void init() => needPreBoom = false;

    public static void startBonus() => GridManager.Instance().getMain().GetFSM().ChangeState(MainState_Bonus.Instance());

    public static void showBonusAnimation() { }

    public static void crushPieceInList() { }
}
