namespace ClientCore;

/// <summary>A bag that falls among the fruits of the winter match: one hit opens it, and it holds steps or points.</summary>
public sealed class ZsPocket : BaseObstacle
{
    public const int Steps = 311, Points = 312;

    private const int CreditMin = 5, CreditMax = 20;

    public ZsPocket(int x, int y, int hp, int id) : base(x, y, hp)
    {
        name = "zspocket";
        layer = "middle";
        moveable = true;
        disappearTime = 0;
        this.id = id;
        showPicture(id == Points ? "zs_yuansu_jf" : "zs_yuansu_add5");
    }

    public override void onNormalAffect() => onCrush("");

    public override void onCrush(string origin)
    {
        if (isCrushing) return;
        // First, so that the score leaves them room.
        if (hp == 1 && id == Points) WeeklyMatchXMAS.earn(ToolsFunctions.GetRandom(CreditMin, CreditMax), x, y);
        base.onCrush(origin);
        if (hp > 0) return;
        isCrushing = true;
        if (id == Steps) WeeklyMatch.addSteps();
        onDisappear();
    }
}
