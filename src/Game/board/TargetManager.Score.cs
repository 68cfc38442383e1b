namespace ClientCore;

/// <summary>Score and stars.</summary>
public sealed partial class TargetManager
{
    private int _score;
    public int star;

    public int getScore() => _score;

    /// <summary>What a won level brings at least: its feast pays for every step that is left.</summary>
    public int SureScore => _score + _step * Constants.score_bonus_step;

    /// <summary>Adds to the score; with four values (name, kind of text, column, row) the number rises over that cell.</summary>
    public void addScore(int value, params string[] param)
    {
        _score += value;
        checkStar();
        updateScore();
        if (param.Length >= 4)
        {
            var cell = Common.getPiecePosition(int.Parse(param[2]), int.Parse(param[3]));
            ScoreText.Show(value, int.Parse(param[1]), cell + new Vector3(0, Constants.gap, -1));
        }
        if (GridManager.Instance().weeklyMatch is WeeklyMatchXMAS christmas) christmas.addEnergy(value);
    }

    public void checkStar()
    {
        while (star < 3 && _score >= level.getStar()[star]) star++;
    }

    public void updateScore() => GameWindow.Tell(GAME_UI_UPDATE_TYPE.SCORE, _score, star);
}
