namespace ClientCore;

/// <summary>What the window "UIMainTop" is told about; other windows that show amounts hear the same codes.</summary>
public enum MAIN_UI_UPDATE_TYPE
{
    TASK,
    FRIEND,
    SHOP,
    HOMELAND,
    STARLEVEL,
    SIGN,
    BAG,
    EVENT,
    GUIDE_TASK,
    AFFICHE,
    BATTLE_MATCH,
    SILVER,
    STAMINA,
    DIAMOND,
    TICKET,
    BATTLE_TICKET,
    HINT,
    MAIL,
}
