namespace ClientCore;

/// <summary>Obstacles and what belongs to the board.</summary>
public static partial class EffectManager
{
    private const int CakeSound = 42, ChocolateSound = 140, JamSound = 141;
    private const float CrumbTime = 0.7f;

    public static void playChessCrushEffect(Vector3 position, Action action) =>
        play(PIECE_EFFCT_TYPE.BLOCK_CHESS, position, 0.6f, action, CakeSound);

    /// <summary>A cake loses a layer; hp counts those that are left.</summary>
    public static void playCakeCrushEffect(Vector3 position, int hp) =>
        play(PIECE_EFFCT_TYPE.CAKE_CRUSH_1 + hp, position - new Vector3(0, 0, 0.1f), 1, sound: CakeSound);

    /// <summary>A cupcake loses a layer; hp counts the one that is hit.</summary>
    public static void playCupcakeCrushEffect(Vector3 position, int hp, Action action)
    {
        if (hp < 1) return;
        const string whole = "E_zhangaiwu_shitou_6", corners = "E_zhangaiwu_shitou_sijiao", burst = "E_baopoxiaoguo";
        var effect = hold(getFileNameFromPieceEffctTable(PIECE_EFFCT_TYPE.CUPCAKE_CRUSH) + hp, position, CakeSound);
        show(whole);
        Tween.Delay(life, 0.2f, () => show(hp == 6 ? [whole, corners, burst] : [whole, burst]));
        Tween.Delay(life, 0.25f, action);
        Tween.Delay(life, 0.6f, () => remove(effect));

        void show(params string[] parts)
        {
            foreach (var child in effect.Children) child.Active = parts.Contains(child.Name);
        }
    }

    public static Node playWifiCrushEffect(Vector3 position, int hp, Action action) =>
        crumble(PIECE_EFFCT_TYPE.COCONUT_CRUSH_1 + hp, position, hp == 0 ? 0.18f : 0.52f, action);

    public static void playBiscuitCrushEffect(Vector3 position, int hp, Action action) =>
        crumble(PIECE_EFFCT_TYPE.BISCUIT_CRUSH_1 + hp, position, 0.3f, action);
    public static Node playStrawberryCrushEffect(Vector3 position, Action action) =>
        play(PIECE_EFFCT_TYPE.FENPINGZI, position, 0.8f, action, JamSound);
    public static void playJamGoneEffect(Vector3 position) => play(PIECE_EFFCT_TYPE.JAM_GONE, position, 0.7f, sound: JamSound);
    public static void playStrawberryFlyEffect(Vector3 from, Vector3 to, Action action) =>
        fly(PIECE_EFFCT_TYPE.PIGMENT, from, to, 0.8f, Ease.InOutQuad, action);
    public static void playJamLandsEffect(Vector3 position) => play("jam_lands", position, 0.7f, sound: JamSound);

    public static Node playCoomIdleEffect(Vector3 position) => hold(PIECE_EFFCT_TYPE.COOM_IDLE, position);
    public static Node playCoomLv2IdleEffect(Vector3 position) => hold(PIECE_EFFCT_TYPE.COOM_LV2_IDLE, position);
    public static void playCoomJumpEffect(Vector3 from, Vector3 to, Action action) =>
        fly(PIECE_EFFCT_TYPE.COOM_JUMP, from, to, 0.3f, Ease.Linear, action);
    public static void playCoomDisappearEffect(Vector3 position, Action action) =>
        play(PIECE_EFFCT_TYPE.COOM_DISAPPEAR, position, 1, action);
    public static void playCoomLv2CrushEffect(Vector3 position) => play(PIECE_EFFCT_TYPE.COOM_LV2_CRUSH, position, 0.9f);
    public static void playCoomLv2CrushSmokeEffect(Vector3 position) =>
        play(PIECE_EFFCT_TYPE.COOM_LV2_CRUSH_SMOKE, position, 0.67f);

    public static Node playCoomBreathEffect(Node piece, Vector3 position, Action action)
    {
        var effect = hang(PIECE_EFFCT_TYPE.COOM_BREATH, position, piece);
        Tween.Delay(effect, 1, () => finish(effect, action));
        return effect;
    }

    public static Node playChocolateBreathEffect(Vector3 position) => hold(PIECE_EFFCT_TYPE.CHOCOLATE_BREATH, position);
    public static void playChocolateDisappearEffect(Vector3 position, Action action) =>
        crumble(PIECE_EFFCT_TYPE.CHOCOLATE_DESAPPEAR, position, 0.42f, action, ChocolateSound);
    public static void playChocolateSplitEffect(Vector3 position, Vector3 turn, Action action) =>
        creep(PIECE_EFFCT_TYPE.CHOCOLATE_SPLIT, position, turn, action);

    public static Node playWhitechocBreathEffect(Vector3 position, int hp) =>
        hold(hp == 1 ? PIECE_EFFCT_TYPE.WHITECHOC_BREATH : PIECE_EFFCT_TYPE.WHITECHOC_L2_BREATH, position);
    public static void playWhitechocDisappearEffect(Vector3 position, Action action) =>
        crumble(PIECE_EFFCT_TYPE.WHITECHOC_DISEAPPER, position, 0.42f, action, ChocolateSound);
    public static void playWhitechocSplitEffect(Vector3 position, Vector3 turn, Action action) =>
        creep(PIECE_EFFCT_TYPE.WHITECHOC_SPLIT, position, turn, action);
    public static void playWhitechocChangeEffect(Vector3 position, bool upgrade, Action action) =>
        play(upgrade ? PIECE_EFFCT_TYPE.WHITECHOC_L1_TO_L2 : PIECE_EFFCT_TYPE.WHITECHOC_L2_TO_L1, position, 0.67f, action,
            upgrade ? 0 : ChocolateSound);
    public static void playWhitechocSmokeEffect(Vector3 position) => play(PIECE_EFFCT_TYPE.WHITECHOC_SMOKE, position, 0.67f);

    public static void playLockDisappearEffect(Vector3 position, Action action) =>
        play(PIECE_EFFCT_TYPE.LOCK_DISAPPEAR, position, 0.61f, action, 45);
    public static void playShieldCrushEffect(Vector3 position, Action action) =>
        play(PIECE_EFFCT_TYPE.SHIELD_CRUSH, position, 0.67f, action);
    public static void playShieldCrushSmokeEffect(Vector3 position) => play(PIECE_EFFCT_TYPE.SHIELD_CRUSH_SMOKE, position, 0.67f);
    public static void playIceCrushEffect(Vector3 position) => play(PIECE_EFFCT_TYPE.ICE_CRUSH, position, 0.6f);
    public static void playIceHitEffect(Vector3 position) => play(PIECE_EFFCT_TYPE.ICE_HIT, position, 0.6f);

    /// <summary>A cloud gives way to the picture of its next stage.</summary>
    public static void playWeeklyRocketCloudEffect(Vector3 position, PictureFrame? cloud)
    {
        var effect = play(PIECE_EFFCT_TYPE.WEEKLY_ROCKET_CLOUD, position, 0.6f);
        if (cloud != null && effect.Find("E_huojianyun/yun_02")?.Get<Sprite>() is { } sprite) sprite.Frame = cloud;
    }

    /// <summary>The fish tank is hit.</summary>
    public static void playTankEffect(Vector3 position) => play("tank_splash", position, 0.8f);

    public static Node playTreeEffect(Vector3 position, Node parent) => hang(PIECE_EFFCT_TYPE.TREE, position, parent);
    public static Node playTreeFlashEffect(Vector3 position, Node parent) => hang(PIECE_EFFCT_TYPE.TREE_FLASH, position, parent);

    /// <summary>Behind what is thrown to change a colour.</summary>
    public static void playColourFlyEffect(Vector3 from, Vector3 to, float seconds) =>
        fly(PIECE_EFFCT_TYPE.YUANSU_BIANGUANGQIU_CHANGE_FLY, from, to, seconds, Ease.OutQuad, null);

    /// <summary>A fruit takes the colour of what was thrown at it.</summary>
    public static void playColourChangeEffect(Vector3 position) =>
        play(PIECE_EFFCT_TYPE.YUANSU_BIANGUANGQIU_CHANGE, position, 0.7f, sound: Sounds.LightLands);

    public static Node playCollectEffect(Node piece) => hang(PIECE_EFFCT_TYPE.COLLECT_EFFECT, Vector3.Zero, piece);

    /// <summary>It has come down, out of the board.</summary>
    public static void playCollectOutEffect(Vector3 position) => play("acorn_out", position, 0.8f);

    /// <summary>Honey spreads under a cell: kind 0 the player's, 1 the rival's.</summary>
    public static void playStreamCreateEffect(Vector3 position, Action action, int kind)
    {
        play(kind == 0 ? PIECE_EFFCT_TYPE.STREAM_CREATE : PIECE_EFFCT_TYPE.STREAM_PURPLE_CREATE, position, 0.8f, action, 310);
        play(kind == 0 ? PIECE_EFFCT_TYPE.STREAM_GUOJIANG : PIECE_EFFCT_TYPE.STREAM_PURPLE_GUOJIANG, position, 0.8f);
    }

    /// <summary>The mark on the cell to which a fish flies.</summary>
    public static Node playFishTargetEffect(Vector3 position) => hold(PIECE_EFFCT_TYPE.FISH_TARGET, position);
    public static Node playConveyorEffect(bool isStraight, Vector3 position) =>
        hold(isStraight ? PIECE_EFFCT_TYPE.CHUANSONGDAI_ZHI : PIECE_EFFCT_TYPE.CHUANSONGDAI_GUAI, position);

    /// <summary>One end of a portal. Every other group of them has the second colour.</summary>
    public static Node playPortalEffect(Vector3 position, bool entry, int group) =>
        hold(getFileNameFromPieceEffctTable(entry ? PIECE_EFFCT_TYPE.CHUANSONGMEN2 : PIECE_EFFCT_TYPE.CHUANSONGMEN)
            + (group % 2 == 0 ? "" : "_2"), position, parent: "board/marks");

    /// <summary>The board goes on after some seconds; the crumbs fly to their end.</summary>
    private static Node crumble(PIECE_EFFCT_TYPE type, Vector3 position, float seconds, Action done, int sound = 0)
    {
        Tween.Delay(life, seconds, done);
        return play(type, position, CrumbTime, sound: sound);
    }

    /// <summary>Grows onto a neighbour: only its way is turned, the piece itself stays upright.</summary>
    private static void creep(PIECE_EFFCT_TYPE type, Vector3 position, Vector3 turn, Action done)
    {
        var effect = play(type, position, 0.45f, done);
        effect.Angles = turn;
        effect.GetBelow<Sprite>()?.Node.Angles = -turn;
    }
}
