/*
 * Checks that panels drawn through Gui catch the pointer before the game below them does. A test
 * sends a press, move or scroll to Pointer, and the next Draw steps the world and runs OnGui,
 * where the panel answers. The results are kept in the fields of Panel and Game between the draws.
 */
using System.Numerics;
using Host;

namespace HostTests;

/// <summary>Panels for developers over a game that goes on below them.</summary>
public class GuiTests : StageTest
{
    private sealed class Panel : Component, IDebugPanel
    {
        public int Clicks;
        public Vector2 Scroll, Other;

        public void OnGui(Gui gui)
        {
            if (gui.Button("press", new(100, 50))) Clicks++;
            gui.Begin(new(0, 100), new(100, 100));
            gui.BeginScroll("lines", new(90, 90), ref Scroll);
            // 250 of content in a window of 90 can be scrolled by 160 at most. The two End calls
            // that follow close the scroll and then the box around it.
            gui.Space(250);
            gui.End();
            gui.End();
            gui.Begin(new(100, 100), new(100, 100));
            gui.BeginScroll("others", new(90, 90), ref Other);
            gui.Space(250);
            gui.End();
            gui.End();
        }
    }

    private sealed class Game : Component, IClick, IScroll
    {
        /// <summary>
        /// Clicks and scrolls share one count, so either of them coming through shows.
        /// </summary>
        public int Heard;
        public void OnClick(Touch touch) => Heard++;
        public void OnScroll(Touch touch, float steps) => Heard++;
    }

    /// <summary>
    /// Panels count y from the top, the pointer from the bottom.
    /// </summary>
    private static Vector2 At(float x, float y) => new(x, Camera.Area.Y - y);

    private static void Draw()
    {
        var painter = new Painter();
        Steps(1);
        Gui.Draw(painter);
    }

    [Fact]
    public void What_lies_below_a_panel_is_not_touched()
    {
        var game = new Node("game");
        game.Add<Area>().Size = new(100, 100);
        Game below = game.Add<Game>();
        Panel panel = new Node("panel").Add<Panel>();
        Draw();
        // 25 lies on the button and 300 below all of the panel, so each side must hear one click.
        // A Draw follows both the press and the release, so that OnGui sees them one by one.
        foreach (float y in (float[])[25, 300])
        {
            Pointer.Down(At(50, y));
            Draw();
            Pointer.Up(At(50, y));
            Draw();
        }
        Assert.Equal((1, 1), (panel.Clicks, below.Heard));
        Pointer.Scroll(At(50, 150), -2);
        Draw();
        // Two steps make 120, so one is 60. Nine more would lead to 660, but the list stops at
        // 160.
        Assert.Equal((120f, 1), (panel.Scroll.Y, below.Heard));
        Pointer.Scroll(At(50, 150), -9);
        Draw();
        Assert.Equal(160, panel.Scroll.Y);
    }

    [Fact]
    public void A_drag_moves_the_one_of_several_lists_on_which_it_began()
    {
        Panel panel = new Node("panel").Add<Panel>();
        Draw();
        Pointer.Down(At(150, 150));
        Draw();
        Pointer.Move(At(150, 130));
        Draw();
        // The pointer went up by 20, so the second list moves on by 20 and the first stays.
        Assert.Equal((0f, 20f), (panel.Scroll.Y, panel.Other.Y));
    }
}
