namespace ClientCore;

// Things that are drawn from a list of places when the level starts.
public sealed partial class EditorHiddenManager
{
    /// <summary>Takes a corner of one more place; without an open list it asks for one.</summary>
    public void startRandom(EditorGrid grid)
    {
        if (_countrandom == 0)
        {
            showRandomPopup();
            return;
        }
        if (isRefused(grid)) return;
        if (takeCorner(grid) is { } place) _list.Add(place);
        showHiddens();
    }

    /// <summary>Closes the list, if it has a place for each thing. One that was opened by mistake leaves nothing.</summary>
    public bool endRandom()
    {
        if (_countrandom == 0) main.hints.warn("随机开始 opens a list of places");
        else if (_list.Count == 0 && _first == null)
        {
            _countrandom = 0;
            main.hints.tell("The list had no place: nothing is buried");
        }
        else if (_list.Count < _countrandom)
            main.hints.warn($"{_countrandom} things need {_countrandom} places: there are {_list.Count}");
        else
        {
            _hiddens.Add(new() { type = Plain, count = _countrandom, list = [.. _list] });
            _list.Clear();
            _countrandom = 0;
            _first = null;
            showHiddens();
            return true;
        }
        return false;
    }

    private void showRandomPopup()
    {
        var popup = new EditorPopup(main, 400, 300);
        var count = popup.input("数量", "How many things are buried below the places of the list", 60, 120, 0, 20);
        count.getInputFieldComponent().Focused = true;
        popup.button("新建", "Open the list: then click two corners for each place", -40, -100, () =>
        {
            int wanted = count.getNumber();
            if (wanted < 1)
            {
                main.hints.warn("How many things are buried there?");
                return false;
            }
            _countrandom = wanted;
            _first = null;
            showHiddens();
            // The game always digs a single thing up at the first place.
            if (wanted == 1) main.hints.warn("A single thing always lies at the first place");
            return true;
        });
        popup.button("关闭", "Open no list", 40, -100);
    }

    private void showEndRandomPopup() => new EditorPopup(main, 200, 150).button("OK!", "The list of places is closed", 0, 0);
}
