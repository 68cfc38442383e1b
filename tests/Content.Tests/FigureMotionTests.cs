/*
 * Checks the figures of the repository's data against the names by which they are asked for. One
 * test goes from the level files to the animals that they wish for. The other takes a figure with
 * a list of animations and plays each of them on a puppet, sixty updates a second, to see that no
 * picture jumps. Fastest does the playing and returns a distance, which the test holds against its
 * limit. Everything is read from Repository.Data and Repository.Content, so the data has to be
 * there before these tests run.
 */
using System.Numerics;
using ClientCore;
using Host;

namespace ContentTests;

/// <summary>What the figures of the game can do, as the game asks for it by name; a star marks what it plays in a loop.</summary>
public class FigureMotionTests
{
    /// <summary>
    /// Static, because xUnit makes a new object of the class for each case: so the library is
    /// opened once for all of them.
    /// </summary>
    private static readonly FigureLibrary Figures =
        new(Path.Combine(Repository.Data, "figures"), Pictures.Open(Repository.Data).Find);

    /// <summary>
    /// Exactly one space stands between two names. The test splits at each space, so a second one
    /// would make an empty name, which would then be looked for among the motions.
    /// </summary>
    private const string Guest = "stand* happy hungry jumpup jumpdown movein* moveout* eat relax lookLeft lookRight";
    private const string Friend =
        "boss_xuruo_zhanli* boss_xuruo_ele boss_xuruo_kaixin boss_xuruo_chidongxi boss_zhengchang_zhanli* "
            + "boss_zhengchang_ele boss_zhengchang_kaixin boss_zhengchang_chidongxi boss_chibao*";

    [Fact]
    public void Whatever_a_level_asks_for_is_asked_for_by_an_animal()
    {
        // Nothing is read here yet: the files are opened one by one when the assertion below runs
        // through the wishes.
        var levels = Directory.GetFiles(Path.Combine(Repository.Content, "levels"), "*.json")
            .Select(file => LevelText.Read(File.ReadAllText(file)));
        var wishes = levels.Where(level => level.leveltype == "common").SelectMany(level => level.target_common)
            .Select(wish => wish.piece).Distinct();
        // An enum value without a name is written as its number. A piece that PET_TYPE doesn't
        // know thus asks for a path that ends in digits, and is listed in the failure if no figure
        // lies there.
        Assert.Empty(wishes.Where(piece => Figures.Find($"Prefabs/Animations/{(PET_TYPE)piece}") == null));
    }

    [Theory]
    [InlineData("Animations/tuzi", Guest)]
    [InlineData("Animations/niao", Guest)]
    [InlineData("Animations/gou", Guest)]
    [InlineData("Animations/mao", Guest)]
    [InlineData("Animations/huli", Guest)]
    [InlineData("Animations/houzi", Guest)]
    [InlineData("Animations/cangshu_da", Guest + " cangshu_zhanli* cangshu_kaixin")]
    [InlineData("Animations/121", Guest)]
    [InlineData("Animations/cangshu_xiao",
        "xiaocangshu_tiaoxiaqu xiaocangshu_zhanli* xiaocangshu_ele xiaocangshu_kaixin xiaocangshu_moduzi "
        + "xiaocangshu_baobinggun1 xiaocangshu_baobinggun2 xiaocangshu_baobinggun3 "
        + "xiaocangshu_tianbinggun1* xiaocangshu_tianbinggun2* xiaocangshu_tianbinggun3*")]
    [InlineData("Animations/dongwu_wan", "dongwu_tiaoshang dongwu_tiaoxia")]
    [InlineData("Animations/shiwu_lan", "shiwuzengzhang_1jie shiwuzengzhang_2jie shiwuzengzhang_3jie3 shiwuxiaoshi")]
    [InlineData("Animations/shizi_end", "shizi_tiaoshanglai shizi_shengli* shizi_dajiepai*")]
    [InlineData("Animations/shizi_game",
        "shizi_zhanli* shizi_jinzhang shizi_jinzhang_zhanli* shizi_kaixin shizi_kunle shizi_xiuxian")]
    [InlineData("Animations/xiong",
        "xiong_jinzhang1 xiong_jinzhang2* xiong_kaixin xiong_ele xiong_xiuxian xiong_zhanli* xiong_tiaoshanglai "
        + "xiong_tiaoxiaqu xiong_yidong* xiong_chidongxi")]
    [InlineData("Animations/xiaozhu",
        "xiaozhu_baoqilai xiaozhu_baoqilai_tiaoxiaqu xiaozhu_ele xiaozhu_jinzhang1 xiaozhu_jinzhang2* xiaozhu_kaixin "
        + "xiaozhu_tiaoshanglai xiaozhu_xiuxian xiaozhu_yidong* xiaozhu_zhanli*")]
    [InlineData("Animations/songshu", "songshu_zuanchulai songshu_taodongxi_zhanli* songshu_taodongxi* songshu_rengdongxi")]
    [InlineData("Animations/youxitishi", "youxitishi")]
    [InlineData("Animations/shengli", "shengli_changge* shengli_changge2* shengli_changge3*")]
    [InlineData("Animations/shizhuang/xiongmao", Friend)]
    [InlineData("Animations/shizhuang/yanshu", Friend)]
    [InlineData("Animations/shizhuang/shulan", "boss_shouji boss_siwang boss_yun* boss_zhanli* boss_baoxiangdoudong*")]
    [InlineData("UI/jupaizi", "jupaizi_3bu jupaizi_5bu jupaizi_5bu_jia")]
    [InlineData("UI/chuizi", "chuizi mofabang")]
    [InlineData("UI/goumaidaoju_01", "paopao_huxi* paopao_baopo paopao_doudong")]
    [InlineData("UI/shizi_shibai",
        "shizi_shibai_1* shizi_shibai_2 shizi_shibai_3* shizi_shibai_kaixin_1 shizi_shibai_kaixin_2 shizi_shibai_kaixin_zhanli*")]
    [InlineData("UI/naozhong", "naozhong_doudong naozhong_huxi* naozhong_huaidiao")]
    [InlineData("UI/pingzi", "pingzi_zengzhang")]
    [InlineData("Animations/yanshubaozhu", "yanshu_huxi* yanshu_maochulai yanshu_rengbaozhu yanshu_zhuanjinqu")]
    [InlineData("UI/yu", "yu_youdong*")]
    [InlineData("UI/haiou", "haiou_fei*")]
    [InlineData("Effects/tap_drip", "xiaoshuimu_shengchan xiaoshuimu_huxi*")]
    public void A_figure_has_every_animation_that_is_played_and_none_of_them_jumps(string name, string animations)
    {
        // Without the exception a mistyped figure would only show as a null reference further
        // down, and not by its name.
        FigureData data = Figures.Find("Prefabs/" + name) ?? throw new FileNotFoundException(name);
        // A slot can hold null in the place of a picture; one such entry fails the case before
        // anything is played.
        Assert.DoesNotContain(data.Slots, slot => slot.Pictures.Values.Contains(null));
        foreach (string word in animations.Split(' '))
        {
            // "stand*" becomes "stand", so the two differ and it is played in a loop; "happy"
            // stays as it is and is played once.
            string animation = word.TrimEnd('*');
            Assert.Contains(animation, data.Rig.Motions.Keys);
            // Each animation gets a puppet of its own, so nothing is left over from the one played
            // before.
            float fastest = Fastest(new Puppet(data), animation, word != animation);
            // An update is a sixtieth of a second, so the limit of 60 units means a speed of 3600
            // units a second.
            Assert.True(fastest < 60, $"{animation} moves something by {fastest:0} in one update");
        }
    }

    // The longest way, in units of the drawing, that any picture goes between two updates: from standing to the
    // animation, two turns of a loop, and back to standing.
    private static float Fastest(Puppet puppet, string animation, bool loop)
    {
        float fastest = 0;
        // Empty at first, so the first update that shows something has nothing to be compared with
        // and counts for no distance.
        List<(string Picture, Vector2 Middle)> before = [];
        // A figure without "stand" is measured in the animation alone: both loops around it then
        // end before their first step.
        bool stands = puppet.Data.Rig.Motions.ContainsKey("stand");
        if (stands) puppet.Play("stand", loop: true);
        // Twelve updates are a fifth of a second, in which the figure gets into its stand before
        // the animation takes over.
        for (int i = 0; stands && i < 12; i++) Step();
        puppet.Play(animation, loop);
        // The second turn of a loop is there for the seam, where the end goes over into the
        // beginning. A loop of one second takes about 120 steps, an animation played once about
        // 60.
        for (float t = 0; t < (loop ? 2 : 1) * puppet.Length(animation); t += 1 / 60f) Step();
        if (stands) puppet.Play("stand", loop: true);
        for (int i = 0; stands && i < 12; i++) Step();
        // The distances were taken behind the matrices of the parts; the division by Size brings
        // them back to units of the drawing, so that one limit serves figures of different sizes.
        return fastest / puppet.Data.Size;

        // Moves the puppet on by one update and raises the outer "fastest" if a picture went
        // further than any before it.
        void Step()
        {
            puppet.Advance(1 / 60f);
            List<(string Picture, Vector2 Middle)> now = [];
            // Parts that can hardly be seen are left out, as a jump of theirs is not noticed. The
            // pivot is a fraction of the picture, so (0.5 - pivot) * size leads from the pivot to
            // the middle: with pivot 0, 0 and 100 x 50 that is 50, 25.
            foreach (FigurePart part in puppet.Parts)
                if (part.Opacity > 0.2f)
                    now.Add((part.Picture.Name,
                        Vector2.Transform((new Vector2(0.5f) - part.Picture.Pivot) * part.Picture.Size, part.Matrix)));
            // When slots appear or vanish the rest can't be told apart by number.
            if (now.Count == before.Count)
                for (int i = 0; i < now.Count; i++)
                    if (now[i].Picture == before[i].Picture)
                        fastest = MathF.Max(fastest, (now[i].Middle - before[i].Middle).Length());
            // Taken over even when the counts differ, so that only this one update goes unmeasured
            // and the next is compared again.
            before = now;
        }
    }
}
