namespace ClientCore;

/// <summary>The message boxes that code opens by name; name and value are string id and row id of the message table.</summary>
public enum MESSAGEBOX_TYPE
{
    E_TEST_MESSAGE = 1001,
    E_LOGOUT_MESSAGE = 1002,
    E_BINDACCOUNT_MESSAGE = 1003,
    E_ACCOUNT_USERDENIAL_MESSAGE = 1004,
    E_SHOP_ITEM_BUY_MESSAGE = 1005,
    E_SHOP_TICKET_BUY_MESSAGE = 1006,
    E_DRESS_NONE = 1007,
    E_BATTLE_TICKET_NONE = 1008,
    E_SHOW_BINDING = 1009,
    E_SHOW_CHANGE_NAME = 1010,
    E_DEL_SYSTEM_MAIL = 1011,
    E_DEL_GIFT_MAIL = 1012,
    MAIL_RECIEVE_NOTICE = 1013,
    E_SHOP_TICKET_ADD_BUY_MESSAGE = 1014,

    E_START_FAILED = 11001,
    E_ALREADY_OPEN = 11002,
    E_SAVE_FAILED = 11003,
    E_RECORD_MENDED = 11004,
    E_RECORD_LOST = 11005,
}
