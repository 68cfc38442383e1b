namespace ClientCore;

/// <summary>The window of every level: steps, score, tools, and the panel of its goals.</summary>
public sealed class GameWindow : WWindow, DateDirtyInterface
{
    public GameTargetCommon? m_targetCommon;

    public void OnDateChange(object[] os)
    {
        switch (os)
        {
            case [(int)GAME_UI_UPDATE_TYPE.ORDER, BasePiece piece]: m_targetCommon?.updateOrder(piece); break;
            case [(int)GAME_UI_UPDATE_TYPE.ROUND]: m_targetCommon?.updateRoleStep(); break;
        }
    }
}
