/*
 * Reads short XML layouts through the base class's Read and checks the running copy it returns,
 * along with the Faults noted on the way. The nested components stand in for a game's own: a
 * layout names them in class, fills their [Layout] members by attribute or bind, and reaches their
 * methods through click. Look at Faults after Read, because reading is what fills the list.
 */
using System.Numerics;
using Host;

namespace HostTests;

public class LayoutTests : LayoutTest
{
    public sealed class Shop : Component
    {
        [Layout] public bool showBlur;
        [Layout] public Node?[] m_shelf = [];
        [Layout] public Node? goItemPrefab;
        [Layout] public WindowTween[] showTweeners = [];
        public readonly List<string> Heard = [];
        public void Buy(int what, string how) => Heard.Add($"{what} {how}");
    }

    public sealed class Knob : Component
    {
        [Layout] public LayoutCall? Click { get; set; }
        [Layout] public Node? m_lamp;
    }

    public sealed class Door : Component
    {
        /// <summary>
        /// Not nullable, so a thorough read reports it when nothing binds to it; m_bell is nullable
        /// and may stay empty.
        /// </summary>
        [Layout] public Node m_handle = null!;
        [Layout] public Node? m_bell;
    }

    [Fact]
    public void A_window_comes_with_its_fields_calls_tweens_and_templates()
    {
        Node window = Read("""
            <Window class="Shop" size="640 1136" showBlur="true">
              <Node name="board" at="0 -22" size="520 580">
                <Tween of="scale" from="0.7" to="1" time="0.25" curve="backOut" bind="showTweeners[0]"/>
                <Node name="apple" bind="m_shelf[1]" class="Knob" click="Buy(3, 'now')" m_lamp="#lamp"/>
                <Node name="lamp" anchor="1 1" at="-10 -10" active="false"/>
                <Template bind="goItemPrefab"><Node name="row"/></Template>
              </Node>
            </Window>
            """)!;
        Assert.Empty(Faults);
        var shop = window.Get<Shop>()!;
        Node apple = window.Find("board/apple")!;
        Assert.True(shop.showBlur);
        // Binding index 1 alone gives an array of two, with null at place 0.
        Assert.Equal([null, apple], shop.m_shelf);
        Assert.Null(window.Find("board/row"));
        Assert.Equal("row", shop.goItemPrefab!.Copy(window, "row").Name);
        Assert.Same(window.Find("board/lamp"), apple.Get<Knob>()!.m_lamp);
        // From its middle the board reaches 260 right and 290 up; the lamp sits 10 inside that
        // corner, at (250, 280), and the board itself stands 22 lower.
        Assert.Equal(new Vector3(250, 280 - 22, 0), window.Find("board/lamp")!.Position);

        apple.Get<Knob>()!.Click!.Invoke();
        Assert.Equal(["3 now"], shop.Heard);

        shop.showTweeners[0].Play();
        Assert.Equal(0.7f, window.Find("board")!.Scale.X, 3);
        // The tween takes 0.25 s, which is 15 updates at 60 a second, so 16 carry it past its end.
        Steps(16);
        Assert.Equal(1, window.Find("board")!.Scale.X, 3);
        Assert.False(shop.showTweeners[0].IsPlaying);
    }

    public sealed class Card : Component
    {
        public int Taps;
        public void OnClick() => Taps++;
    }

    [Fact]
    public void A_button_calls_what_it_stands_in_never_itself()
    {
        Node card = Read("""<Node class="Card"><Button name="face" click="OnClick"/></Node>""")!;
        // Button has an OnClick as well; the name in the layout must lead to the Card above it, or
        // Taps would stay 0.
        card.Find("face")!.Get<Button>()!.OnClick(null!);
        Assert.Equal(1, card.Get<Card>()!.Taps);
    }

    [Fact]
    public void A_thorough_look_finds_fields_that_nothing_fills()
    {
        Read("""
            <Node>
              <Node class="Door"><Node bind="m_handle"/></Node>
              <Node class="Door"/>
            </Node>
            """, thorough: true);
        Assert.Equal(["3: nothing fills Door.m_handle"], Faults);
    }

    [Fact]
    public void Faults_name_their_line_and_the_rest_still_stands()
    {
        Node window = Read("""
            <Window class="Shop Till">
              <Node name="a" colour="red" bind="m_door"/>
              <Knob/>
              <Node name="b" class="Knob" click="Sell" m_lamp="#none"/>
              <Label style="nowhere"/>
            </Window>
            """)!;
        Assert.Equal(["a", "b", "Label"], window.Children.Select(child => child.Name));
        Assert.Equal(["1", "2", "2", "3", "4", "4", "5"], Faults.Select(fault => fault.Split(':')[0]).Order());
    }
}
