namespace ClientCore;

/// <summary>The end of a level, and the panel above the board.</summary>
public static partial class EffectManager
{
    public static void playFinishLevelEffect(Vector3 position) => play(PIECE_EFFCT_TYPE.FINISH_LEVEL, position, 3);

    public static void playBonusStartEffect(Vector3 position) =>
        play(PIECE_EFFCT_TYPE.BONUS_START, position, 80 / 60f, sound: 162);

    /// <summary>A step that is left flies to a piece.</summary>
    public static void playStepBonusEffect(Vector3 cur, Vector3 tar, Action action)
    {
        var effect = hold(PIECE_EFFCT_TYPE.SHENGYU_BUSHU, cur, 56);
        BoardScene.Lift(effect);
        Tween.Move(effect, tar, 0.25f).Then(() => FrameScheduler.Instance().add(7, () => finish(effect, action)));
    }

    public static void playSteamCollectEffect(Vector3 position, Action action) =>
        play(PIECE_EFFCT_TYPE.STREAM_COLLECT, position, 1.9f, action, 256);
    public static Node playStreamFlyEffect(Vector3 position) => hold(PIECE_EFFCT_TYPE.STREAM_FLY, position);
    public static void playBattlePlayerWinFullScreenEffect(Vector3 position, Action action) =>
        play(PIECE_EFFCT_TYPE.BATTLE_PLAYER_WIN_FULLSCREEN, position, 0.67f, action);

    /// <summary>The trail of a piece that flies to the panel.</summary>
    public static Node playPieceCollectFollowEffect(Node parent) =>
        hang(PIECE_EFFCT_TYPE.YUANSU_COLLECT_FOLLOW, new(0, 0, 0.1f), parent);

    /// <summary>A piece has come to the panel.</summary>
    public static void playPieceCollectedEffect(Vector3 position) => BoardScene.Lift(play("collected", position, 0.6f));

    /// <summary>The chest is hit.</summary>
    public static void playBossHitEffect(Vector3 position) =>
        play(PIECE_EFFCT_TYPE.BOSS_HIT_EFFECT, position, 1, parent: Canvas);

    /// <summary>A buried rocket goes off; its smoke follows.</summary>
    public static void playWeeklyFireworkExplosiveEffect(Vector3 position)
    {
        position.Z = 0;
        play(PIECE_EFFCT_TYPE.WEEKLY_FIREWORK_EXPLOSIVE, position, 1).Scale = new(0.6f, 0.6f, 1);
        Tween.Delay(life, 0.3f,
            () => play(PIECE_EFFCT_TYPE.WEEKLY_FIREWORK_EXPLOSIVE_SMOKE, position + new Vector3(0, Constants.gap, 0), 0.7f));
    }

    /// <summary>The squirrel swings what she throws onto the board.</summary>
    public static void playThrowEffect(Vector3 position) =>
        play(PIECE_EFFCT_TYPE.SONGSHU_SHANGUANG, position, 1, parent: Canvas);

    /// <summary>The trail of something that is thrown onto the board.</summary>
    public static Node playThrownFollowEffect(Node parent) =>
        hang(PIECE_EFFCT_TYPE.SONGSHU_GENSUI, new(0, 0, 0.1f), parent);

    /// <summary>Something that was thrown onto the board lands.</summary>
    public static void playEffectFankui(Vector3 position) =>
        play(PIECE_EFFCT_TYPE.SONGSHU_FANKUI, position, 1, sound: 499, parent: "GameScene");

    public static void playWeeklyRocketCollectEffect(Vector3 position, bool isFive = false) =>
        play(getFileNameFromPieceEffctTable(PIECE_EFFCT_TYPE.WEEKLY_ROCKET_COLLECT) + (isFive ? "" : "_1"), position, 1);
}
