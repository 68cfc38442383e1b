namespace ClientCore;

/// <summary>The score rolls up, the line fills with it, and each star lights when the line has reached it.</summary>
public sealed class GameStarLIne : Component, IUpdate
{
    private const int FirstStarSound = 59;
    private const int widthInit = 10, totalWidth = 500, width = totalWidth - widthInit;

    [Layout] public Rect progress = null!;
    [Layout] public Node[] stars = [];
    [Layout] public Label score = null!;

    private List<int> scores = [];
    private int curStar, hpBegin, hpEnd;
    private bool isEqual = true;

    private int full => scores.Count > 2 ? scores[2] : 0;

    public void updateScore(int score) => hpEnd = score;

    protected override void Start()
    {
        scores = GridManager.Instance().getLevelConfig().getStar();
        for (int i = 0; i < stars.Length && full > 0; i++)
            stars[i].LocalPosition += new Vector3(widthInit + (int)((long)width * scores[i] / full), 0, 0);
    }

    public void Update()
    {
        if (hpBegin < hpEnd)
        {
            isEqual = false;
            setHpProgress(hpBegin);
            hpBegin += (int)((hpEnd - hpBegin) / 20f) + 1;
        }
        else if (!isEqual)
        {
            isEqual = true;
            hpBegin = hpEnd;
            setHpProgress(hpEnd);
        }
    }

    /// <summary>Shows a score at once.</summary>
    public void setHpProgress(int score)
    {
        this.score.Text = StringUtils.GroupDigits(score);
        progress.Node.Active = score > 0;
        if (curStar == 3) return;
        int reached = Math.Min(score, full);
        progress.Size = progress.Size with { X = widthInit + (full > 0 ? width * ((float)reached / full) : 0) };
        while (curStar < 3 && reached >= scores[curStar]) updateStar(++curStar);
    }

    /// <summary>Lights a star, 1 to 3.</summary>
    public void updateStar(int star)
    {
        RPrefab.Instantiate(RPrefab.kPreFabUIPath, "E_fenshutiao", stars[star - 1]);
        AudioMain.Singleton.eventInit(FirstStarSound + star - 1);
    }
}
