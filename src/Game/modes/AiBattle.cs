namespace ClientCore;

/// <summary>The rival of a battle level; every other level has one that does nothing.</summary>
public sealed class AiBattle
{
    /// <summary>The rival lets his next turn pass.</summary>
    public bool skipIdle;

    public void onIdleState() { }
    public void playBossHitEffect(Vector3 position) { }
    public void playHappy() { }
    public void playStreamCollectEffect(bool isPlayer, Vector3 position) { }
    public void plusStreamCount(int type) { }
    public void minusStreamCount(int type) { }
    public void playPlayerWinEffect() { }
}

/// <summary>What the player's friends do in a battle.</summary>
public static class AiBattlePetSkill
{
    public static void init() { }
    public static void initAfterNoticeBoard() { }
}
