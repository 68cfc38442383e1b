/*
 * Draws the panel anew on each OnGui call and acts on a press within the same pass. The opening
 * button comes first; when open, a scrolling area follows with the groups from Sections, the
 * sliders and the item row. Opening and closing go through Show, which keeps _isShowWindow and the
 * pointer lock in step.
 */
namespace ClientCore;

/// <summary>
/// The panel for developers: buttons in sections that reach into the whole game. While it is open, the game takes no touches.
/// </summary>
public sealed partial class DebugSetting : Component, IDebugPanel
{
    private const float Wide = 148, High = 50, Edge = 12;
    private static readonly Color Heading = new(1, 0.85f, 0.3f);

    private bool _isShowWindow;
    private Vector2 _scroll;
    private string _itemIDToEdit = "itemID";

    public void OnGui(Gui gui)
    {
        gui.BeginRow();
        gui.Space(Camera.Area.X - Wide - ShowLog.ButtonSize.X - Edge);
        if (gui.Button(_isShowWindow ? "CloseSetting" : "OpenSetting", new(Wide, High))) Show(!_isShowWindow);
        gui.EndRow();
        if (!_isShowWindow) return;

        // Leaves room for the button row above and the WFPS box below: at a height of 800 the area
        // starts at 54 and is 642 high, ending at 696, where WFPS begins.
        Vector2 size = new(Camera.Area.X, Camera.Area.Y - High - 4 - WFPS.Size.Y);
        gui.Begin(new(0, High + 4), size);
        gui.BeginScroll("sections", size - new Vector2(8), ref _scroll);
        foreach ((string title, (string Caption, Action Press)[] buttons) in Sections())
        {
            gui.Label(title, Heading);
            foreach ((string Caption, Action Press)[] row in buttons.Chunk(4))
            {
                gui.BeginRow();
                // Guard catches what a press throws, so the calls that close the row, the scroll
                // and the area still run.
                foreach ((string caption, Action press) in row)
                    if (gui.Button(caption, new(Wide, High))) ToolsFunctions.Guard(press);
                gui.EndRow();
            }
            gui.Space(Edge);
        }
        ShowSliders(gui);
        ShowItem(gui);
        // The first End closes the scroll, the second the area around it.
        gui.End();
        gui.End();
    }

    /// <summary>
    /// Closing here also gives back the pointer, which would otherwise stay locked by a hidden
    /// panel.
    /// </summary>
    protected override void OnDisable() => Show(false);

    private void Show(bool open)
    {
        _isShowWindow = open;
        if (open) Pointer.Lock(this);
        else Pointer.Unlock(this);
    }

    private static void ShowSliders(Gui gui)
    {
        gui.Label("TimeScale and CameraGray:", Heading);
        Clock.Scale = gui.Slider("speed", Clock.Scale, 0, 4, new(Wide * 2, High));
        // Cameras may differ, so the strongest grey is shown; with no active camera it is 0.
        float grey = Camera.Active.Select(camera => camera.Grey).DefaultIfEmpty().Max();
        gui.BeginRow();
        float wanted = gui.Slider("grey", grey, 0, 1, new(Wide * 2, High));
        if (gui.Button(grey == 0 ? "gray" : "none", new(Wide, High))) wanted = grey == 0 ? 1 : 0;
        gui.EndRow();
        // Only a change is written, so merely drawing the panel doesn't give the cameras a
        // CameraGray.
        if (wanted != grey) ShowCameraGray(wanted);
        gui.Space(Edge);
    }

    private static void ShowCameraGray(float amount)
    {
        foreach (Camera camera in Camera.Active.ToArray())
        {
            CameraGray grey = camera.Node.GetOrAdd<CameraGray>();
            (grey.grayScaleAmount, grey.Enabled) = (amount, amount != 0);
        }
    }

    private void ShowItem(Gui gui)
    {
        gui.Label("Items:", Heading);
        gui.BeginRow();
        _itemIDToEdit = gui.Field("itemID", _itemIDToEdit, new(Wide, High));
        if (gui.Button("addItem", new(Wide, High)))
            ItemManager.Singleton.addItem(StringUtils.StringToInt(_itemIDToEdit), 1, "debug");
        gui.EndRow();
    }
}
