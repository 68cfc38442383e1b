namespace ClientCore;

// The platform's page about what is on, which opens inside the game.
public sealed partial class SDK
{
    private Action? innerBrowseCallback;

    /// <summary>The platform has such a page: the map shows a button for it.</summary>
    public bool isShowInnerBrowse { get; private set; }

    /// <summary>Asks whether there is a page, without opening it.</summary>
    public void checkInnerBrowseDisplay()
    {
        isShowInnerBrowse = false;
        innerBrowseCallback = () => isShowInnerBrowse = true;
        getInnerBrowseActivity();
    }

    /// <summary>Asks for the page; it opens with the answer.</summary>
    public void getInnerBrowseActivity()
    {
    }
}
