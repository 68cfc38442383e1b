namespace ClientCore;

/// <summary>Score and stars.</summary>
public sealed partial class TargetManager
{
    private int score;
    public int star;

    public int getScore() => score;

    /// <summary>Adds to the score; with four values (name, kind of text, column, row) the number rises over that cell.</summary>
    public void addScore(int value, params string[] param)
    {
        score += value;
        checkStar();
        updateScore();
        if (param.Length >= 4)
        {
            var cell = Common.getPiecePosition(int.Parse(param[2]), int.Parse(param[3]));
            showScoreText(value, int.Parse(param[1]), cell + new Vector3(0, Constants.gap, -1));
        }
        if (GridManager.Instance().weeklyMatch is WeeklyMatchXMAS christmas) christmas.addEnergy(value);
    }

    public void checkStar()
    {
        while (star < 3 && score >= level.getStar()[star]) star++;
    }

    public void updateScore() => tell(GAME_UI_UPDATE_TYPE.SCORE, score, star);

    /// <summary>A number that rises and fades: kind 1 for a piece, 2 for a special that is made, 3 for two that meet.</summary>
    public void showScoreText(int score, int type, Vector3 position)
    {
        if (score < 1 || PrefabPoolManager.Singleton.SpawnObject($"Text_Score_{type}", PREFAB_TYPE.TEXTURE, 1) is not { } text) return;
        if (text.GetBelow<Label>() is { } label) label.Text = score.ToString();
        BoardScene.Place(text, BoardScene.Pieces, position);
        text.Scale = new(0, 0, 1);
        Tween.Scale(text, Vector3.One, 0.5f, Ease.OutQuad);
        Tween.Move(text, position + new Vector3(0, Constants.gap * 0.5f, 0), 0.6f, Ease.OutQuad, 0.4f);
        Tween.Fade(text, 0, 0.3f, Ease.OutQuad, 0.6f).Then(() =>
        {
            PrefabPoolManager.Singleton.DespawnObject(text, PREFAB_TYPE.TEXTURE);
            text.Alpha = 1;
        });
    }
}
