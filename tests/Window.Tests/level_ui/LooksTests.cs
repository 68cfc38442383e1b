/*
 * Covers the switchable looks of pieces and effects, where effects are placed in the scene, and
 * how a beaten duellist is animated. Most tests call Enter to open a board, trigger one effect or
 * switch, and then search the nodes under the board or the canvas for the outcome. The switches
 * toggle: a first call brings the other look and a second brings back the usual one, so the tests
 * call them in pairs and leave the usual look behind.
 */
using System.Numerics;

namespace GameTests;

/// <summary>Other looks of fruits and effects, and what figures do that have not learned everything.</summary>
public class LooksTests : LevelRoadTest
{
    private static readonly string[] Colours = Constants.normal_colors_in_effects;

    [Fact]
    public void The_wishes_show_a_fruit_as_the_board_does()
    {
        const int Blue = 1;
        Enter();
        var panel = Shown<GameWindow>("UIGame").m_targetCommon!;
        // The frame is not there at once, and comparing before it is set would fail for the wrong
        // reason.
        Until(() => panel.pieces[0].Frame != null);
        foreach (string look in (string[])["blue_marked", "blue"])
        {
            PieceCreater.switchPiece(Blue);
            panel.refreshTarget(Blue);
            // Same asks for the identical sprite object, so panel, board and loader have to share
            // one loaded picture, not equal copies.
            Assert.Same(RTexture.LoadSprite(RPrefab.kPreFabObjectPath, look), panel.pieces[0].Frame);
            var fruit = Board.Columns().First(grid => grid.middlePiece is { name: "normal", pieceColor: "blue" }).middlePiece!;
            Assert.Same(panel.pieces[0].Frame, fruit.m_piece!.Get<Sprite>()!.Frame);
        }
    }

    [Fact]
    public void A_bomb_on_the_board_has_another_look_too()
    {
        Enter();
        var bomb = PieceCreater.createPieceByConfigName("bomb", 4, 4)!;
        Board.m_grids[4, 4].middlePiece = bomb;
        foreach (string look in (string[])["bomb_marked", "bomb"])
        {
            // The piece already lies on the board, so the switch has to change its node in place
            // and not only pieces made later.
            PieceCreater.switchPiece(bomb.m_type);
            // Cuts a suffix such as "(Clone)" from the node name before comparing.
            Assert.Equal(look, bomb.m_piece!.Name.Split('(')[0]);
        }
    }

    [Fact]
    public void What_lands_on_the_panel_is_large_enough_to_be_seen()
    {
        Enter();
        EffectManager.playBossHitEffect(default);
        foreach (bool isPlayer in (bool[])[true, false]) EffectManager.playBattleStreamCollectEndEffect(isPlayer, default);
        Node[] landed = [.. World.Find("Canvas")!.Children.Where(node => node.Get<PooledObject>() != null)];
        // One boss hit and two stream ends, one for the player and one for the rival, make three.
        Assert.Equal(3, landed.Length);
        Assert.All(landed.SelectMany(node => node.GetAll<Effect>()), effect => Assert.True(effect.OnCanvas));
    }

    [Theory]
    [InlineData(PIECE_EFFCT_TYPE.PUTONG_XIAO, true)]
    [InlineData(PIECE_EFFCT_TYPE.HENGXIAO, true)]
    [InlineData(PIECE_EFFCT_TYPE.BAOZHA, false)]
    public void A_burst_has_another_look_in_every_colour(PIECE_EFFCT_TYPE burst, bool hasColours)
    {
        Enter();
        string own = EffectManager.checkEffectNameNeedChange(burst);
        EffectManager.switchEffect(burst);
        string other = EffectManager.checkEffectNameNeedChange(burst);
        Assert.NotEqual(own, other);
        // A burst with colours needs one effect per colour, named like the other look plus
        // "_blue". One without colours is looked up by the bare name.
        foreach (string name in hasColours ? Colours.Select(colour => $"{other}_{colour}") : [other])
            Assert.NotEmpty(EffectManager.initEffectByName(name)!.GetAll<Effect>());
        EffectManager.switchEffect(burst);
        Assert.Equal(own, EffectManager.checkEffectNameNeedChange(burst));
    }

    [Fact]
    public void The_crumbs_of_a_coconut_fly_on_when_its_cell_is_free()
    {
        Enter();
        var cell = Board.m_grids[4, 4];
        var coconut = cell.middlePiece = PieceCreater.createPieceByConfigName("wifi_1", 4, 4)!;
        coconut.onCrush("Special");
        // The crush takes time. Once the cell has let go of the coconut, the crumbs must still
        // hang under the board and not have vanished with the piece.
        Until(() => cell.middlePiece != coconut);
        Assert.Contains(World.Find("board")!.Children, effect => effect.Name == "coconut_crush_1");
    }

    [Theory]
    [InlineData(0, 180, 0, -1, 0)]
    [InlineData(0, 0, 90, 0, 1)]
    [InlineData(0, 0, 270, 0, -1)]
    public void Chocolate_stays_upright_whichever_way_it_grows(int turnX, int turnY, int turnZ, int toX, int toY)
    {
        Enter();
        EffectManager.playChocolateSplitEffect(Vector3.Zero, new(turnX, turnY, turnZ), () => { });
        Node piece = World.Find("board")!.Children.Single(effect => effect.Name == "chocolate_split").GetBelow<Sprite>()!.Node;
        // Lets the piece travel one cell along the turned x axis: 180 about y leads to (-1, 0),
        // and 90 about z leads to (0, 1).
        Steps(25);
        // Differences of world points give the directions in which the picture's own right and top
        // point.
        Vector3 place = piece.Position, side = piece.ToWorld(Vector3.UnitX) - place, top = piece.ToWorld(Vector3.UnitY) - place;
        Assert.Equal((toX, toY), (MathF.Round(place.X), MathF.Round(place.Y)));
        // Had the picture turned with its path, side.X would be negative at 180 about y, and top.Y
        // would be near 0 at 90 about z.
        Assert.True(side.X > 0.5f && top.Y > 0.5f, $"{side} {top}");
    }

    [Fact]
    public void A_fuse_burns_on_what_carries_it()
    {
        Enter();
        var cracker = new Node("cracker", BoardScene.Pieces) { Position = new(1, 2, 0) };
        var fuse = EffectManager.playZsBaozhuPrefireEffect(new(0, 0.5f, 0), cracker);
        // The offset counts from the carrier: (1, 2, 0) plus (0, 0.5, 0) gives (1, 2.5, 0).
        Assert.Equal((cracker, new(1, 2.5f, 0)), (fuse.Parent, fuse.Position));
        Assert.NotEmpty(fuse.GetAll<Effect>());
    }

    [Theory]
    [InlineData(true, "boss_xuruo_ele", "boss_xuruo_ele")]
    [InlineData(false, "boss_shibai_1", "boss_shibai_2")]
    public void Who_has_lost_a_duel_shows_it_as_well_as_he_can(bool hangsHead, string first, string then)
    {
        var place = new Node("podium");
        var rival = new Duellist(10, false, place, new Node("hit", place), new Node("dizzy", place));
        var figure = place.GetBelow<FigureVisual>()!;
        if (!hangsHead)
        {
            // This rig knows only the two animations listed, so the figure lacks boss_xuruo_ele
            // and has to fall back on them, one after the other.
            var rig = new Rig();
            rig.Read("simple", ["anim boss_shibai_1 1", "anim boss_shibai_2 1"]);
            figure.Data = new FigureData("simple", rig, [], []);
        }
        rival.Lose();
        Assert.Equal(first, figure.Playing);
        // Long enough for the first fallback to give way to the second, while the figure that has
        // boss_xuruo_ele must still be playing it.
        Wait(3);
        Assert.Equal(then, figure.Playing);
    }
}
