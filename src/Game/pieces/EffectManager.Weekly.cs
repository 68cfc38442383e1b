namespace ClientCore;

/// <summary>The winter road and the last evening of the year.</summary>
public static partial class EffectManager
{
    public static void playZsGiftCrushEffect(Vector3 position) => play(PIECE_EFFCT_TYPE.XMAS_GIFT_CRUSH, position, 0.66f);

    /// <summary>From the reindeer to a fruit that becomes something better.</summary>
    public static void playZsDeerFireEffect(Vector3 from, Vector3 to) =>
        fly(PIECE_EFFCT_TYPE.XMAS_DEER_FIRE, from, to, 0.66f, Ease.Linear, null);

    public static void playZsDeerFlashEffect(Vector3 position) => play(PIECE_EFFCT_TYPE.XMAS_DEER_FLASH, position, 1.2f);

    /// <summary>A fuse that burns on an object; whoever lights it puts it out.</summary>
    public static Node playZsBaozhuPrefireEffect(Vector3 position, Node parent) =>
        hang(PIECE_EFFCT_TYPE.NEWYEAR_BAOZHU_PREFIRE, position, parent);

    /// <summary>The firecracker; whoever throws it takes it back.</summary>
    public static Node playZsBaozhFlyEffect(Vector3 position) => hold(PIECE_EFFCT_TYPE.NEWYEAR_BAOZHU_FLY, position);

    public static Node playZsBaozhuHitEffect(Vector3 position) =>
        play(PIECE_EFFCT_TYPE.NEWYEAR_BAOZHU_HIT, position, 0.6f, sound: Sounds.Firecracker);
}
