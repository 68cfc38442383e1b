namespace ClientCore;

/// <summary>Matches, specials and tools.</summary>
public static partial class EffectManager
{
    private const int FlySound = 14;

    /// <summary>A fruit bursts; type 1 to 6 is its colour.</summary>
    public static void playNormalCrushEffect(int pieceType, Vector3 position)
    {
        if (pieceType is >= 1 and <= 6)
            play($"{checkEffectNameNeedChange(PIECE_EFFCT_TYPE.PUTONG_XIAO)}_{word(pieceType)}", position, 0.8f);
    }

    public static void playCreateSpecialEffect(Vector3 position) =>
        play(PIECE_EFFCT_TYPE.TESHU_QIZI_HECHENG, position, 1, sound: Sounds.Special);

    /// <summary>The best that a match can make has a light of its own.</summary>
    public static void playBombMadeEffect(Vector3 position) => play(PIECE_EFFCT_TYPE.BOMB_MADE, position, 1, sound: 500);

    public static Node playStripedEffect(Vector3 position, bool vertical, int type, Action? action) =>
        play($"{checkEffectNameNeedChange(PIECE_EFFCT_TYPE.HENGXIAO)}_{word(type)}", position, 1, action, 10, vertical ? 0 : 90);

    public static Node playTwoStripedEffect(Vector3 position, Action? action) =>
        play(PIECE_EFFCT_TYPE.STRIPED_COMBINE, position, 1, action, 16);

    public static void playWrappedEffect(Vector3 position) =>
        play(checkEffectNameNeedChange(PIECE_EFFCT_TYPE.BAOZHA), position, 1, sound: 13);

    public static void playDoubleWrappedEffect(Vector3 position) =>
        play(PIECE_EFFCT_TYPE.BAOZHA_55, position - new Vector3(0, 0, 0.1f), 1, sound: 195);

    /// <summary>One of the two beams of an x-shaped piece.</summary>
    public static void playXshapeEffect(Vector3 position, bool vertical) =>
        play(PIECE_EFFCT_TYPE.GAOJIEQIZI_2, position, 1, sound: 10, angle: vertical ? 135 : 45);

    public static void playDoubleBombEffect(Vector3 position) => play(PIECE_EFFCT_TYPE.QUANPING_XIAO, position, 2.5f, sound: 181);

    /// <summary>The place from which a wave of flights starts; paint stirs in its colour.</summary>
    public static void playBombStartEffect(Vector3 position, float time, Action? action, bool isColoring, string color) =>
        play(isColoring ? $"{getFileNameFromPieceEffctTable(PIECE_EFFCT_TYPE.LIUGE_YUANSU_XIAO_1)}_{color}"
            : getFileNameFromPieceEffctTable(PIECE_EFFCT_TYPE.WUGE_YUANSU_XIAO_01), position, time, action);

    public static Node playBombEndEffect(Vector3 position) =>
        play(PIECE_EFFCT_TYPE.WUGE_YUANSU_XIAO_03, position, 0.5f, sound: Sounds.LightLands);

    /// <summary>What sent a wave of flights goes off itself, after the last one.</summary>
    public static void playBombGoneEffect(Vector3 position) => play(PIECE_EFFCT_TYPE.BOMB_GONE, position, 1, sound: 496);

    /// <summary>How long a flight of a wave takes, in seconds.</summary>
    public static float FlightTime(Vector3 from, Vector3 to) => Vector3.Distance(from, to) / 5;

    /// <summary>One flight of a wave; on arrival the action runs.</summary>
    public static void playBombFlyingEffect(Vector3 from, Vector3 to, Action action, bool isColoring, string color)
    {
        var type = isColoring ? PIECE_EFFCT_TYPE.LIUGE_YUANSU_XIAO_2 : PIECE_EFFCT_TYPE.WUGE_YUANSU_XIAO_02;
        var effect = hold($"{getFileNameFromPieceEffctTable(type)}_{color}", from, FlySound);

        // The way swings out away from its end before it turns there.
        float height = from.Y + (from.Y > to.Y ? 2 : -2) * Constants.gap;
        float side = Math.Abs(from.X - to.X) > 0.01f ? to.X : Global.Decor.Next(2) == 0 ? Constants.gap : -Constants.gap;
        float seconds = FlightTime(from, to);
        Tween.Follow(effect, new(from, new(from.X, height, 0), new(side, height, 0), to), seconds, Ease.InQuad);
        Tween.Delay(life, seconds, () =>
        {
            action();
            // Only its trail fades where it was: the fruit that it has reached is to be seen.
            effect.Find("head")?.Active = false;
            Tween.Delay(effect, 0.4f, () => remove(effect));
        });
    }

    /// <summary>Marks a piece for the swap tool; type 0 to 5 is its colour.</summary>
    public static Node playItemExchangeEffect(Vector2 position, int type) =>
        hold(PIECE_EFFCT_TYPE.ITEM_EXCHANGE_BLUE + type, new(position, 0));

    public static void playHammerEffect(Vector3 position) => play(PIECE_EFFCT_TYPE.ITEM_HAMMER, position, 0.4f);

    /// <summary>A tool has brought a fruit to another place, or a pet has made something of it.</summary>
    public static void playMovedByToolEffect(Vector3 position) => play("tool_moved", position, 0.8f);

    /// <summary>One of many fruits that were mixed has come to its place.</summary>
    public static void playMixedEffect(Vector3 position) => play("mixed", position, 0.8f);

    private static string word(int colorType) => Constants.normal_colors_in_effects[colorType - 1];
}
