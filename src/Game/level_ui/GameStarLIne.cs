/*
 * updateScore only sets the goal. Update moves the shown score towards it frame by frame and hands
 * each value to setHpProgress, which writes the text, widens the bar and lights the stars it
 * passes. Start reads the star scores first, because positions and widths are measured against the
 * third.
 */
namespace ClientCore;

/// <summary>The score rolls up, the line fills with it, and each star lights when the line has reached it.</summary>
public sealed class GameStarLIne : Component, IUpdate
{
    private const int LeastWidth = 10, TotalWidth = 500, Width = TotalWidth - LeastWidth;

    [Layout] public Rect progress = null!;
    [Layout] public Node[] stars = [];
    [Layout] public Label score = null!;

    private List<int> _scores = [];
    private int _curStar, _hpBegin, _hpEnd;
    private bool _isEqual = true;

    private int full => _scores.Count > 2 ? _scores[2] : 0;

    public void updateScore(int score) => _hpEnd = score;

    protected override void Start()
    {
        _scores = GridManager.Instance().getLevelConfig().getStar();
        // With a third score of 4000, a star at 1000 moves by 10 + 122 = 132. The long keeps the
        // product from overflowing at scores above some 4.38 million.
        for (int i = 0; i < stars.Length && full > 0; i++)
            stars[i].LocalPosition += new Vector3(LeastWidth + (int)((long)Width * _scores[i] / full), 0, 0);
    }

    public void Update()
    {
        if (_hpBegin < _hpEnd)
        {
            _isEqual = false;
            setHpProgress(_hpBegin);
            // A twentieth of the gap, plus 1 so that it never stalls: a gap of 100 moves 6, a gap
            // of 1 closes exactly.
            _hpBegin += (int)((_hpEnd - _hpBegin) / 20f) + 1;
        }
        else if (!_isEqual)
        {
            _isEqual = true;
            _hpBegin = _hpEnd;
            setHpProgress(_hpEnd);
        }
    }

    /// <summary>Shows a score at once.</summary>
    public void setHpProgress(int score)
    {
        this.score.Text = StringUtils.GroupDigits(score);
        progress.Node.Active = score > 0;
        // The third star comes at full width, so from then on only the text changes.
        if (_curStar == 3) return;
        int reached = Math.Min(score, full);
        progress.Size = progress.Size with { X = LeastWidth + (full > 0 ? Width * ((float)reached / full) : 0) };
        while (_curStar < 3 && reached >= _scores[_curStar]) updateStar(++_curStar);
    }

    /// <summary>Lights a star, 1 to 3.</summary>
    public void updateStar(int star)
    {
        RPrefab.Instantiate(RPrefab.kPreFabUIPath, "E_fenshutiao", stars[star - 1]);
        AudioMain.Singleton.eventInit(Sounds.FirstStar + star - 1);
    }
}
