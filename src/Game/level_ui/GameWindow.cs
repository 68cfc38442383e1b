namespace ClientCore;

/// <summary>The window of every level: steps, score, and the panel of its goals.</summary>
public sealed class GameWindow : WWindow, DateDirtyInterface
{
    private const string GamePath = "Prefabs/UI/Game";

    [Layout] public Label m_levelName = null!;
    [Layout] public Label m_step = null!;
    [Layout] public Label score = null!;
    [Layout] public Node bgTop = null!;

    public GameTargetCommon? m_targetCommon;

    private TargetPanel? panel => m_targetCommon;

    protected override void Init()
    {
        base.Init();
        var level = GridManager.Instance().getLevelConfig();
        m_levelName.Text = "Level " + level.levelname;
        updateStep(GridManager.Instance().targetManager.getStep());
        m_targetCommon = RPrefab.Instantiate(GamePath, "TargetCommon", bgTop)?.Get<GameTargetCommon>();
        m_targetCommon?.Show();
    }

    public void updateStep(int step) => m_step.Text = step.ToString();

    /// <summary>The board says what has happened; the first value is a <see cref="GAME_UI_UPDATE_TYPE"/>.</summary>
    public void OnDateChange(object[] os)
    {
        switch (os)
        {
            case [(int)GAME_UI_UPDATE_TYPE.STEP, int step, ..]: updateStep(step); break;
            case [(int)GAME_UI_UPDATE_TYPE.SCORE, int points, ..]: score.Text = points.ToString(); break;
            case [(int)GAME_UI_UPDATE_TYPE.ORDER, BasePiece piece, ..]: panel?.updateOrder(piece); break;
            case [(int)GAME_UI_UPDATE_TYPE.ROUND, ..]: panel?.updateRoleStep(); break;
        }
    }
}
