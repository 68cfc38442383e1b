namespace ClientCore;

/// <summary>Where something is bought.</summary>
public enum ITEM_BUY_ORIGIN_TYPE
{
    SHOP_ITEM,
    SHOP_PET_FOOD,
    SHOP_SILVER,
    SHOP_DIAMOND,
    STAMINA_ITEM_BUY_MIDDLE,
    STAMINA_ITEM_BUY_BIG,
    STAMINA_RECHARGE,
    POINT_SHOP_DECOR,
    SHOP_BATTLE_TICKET,
    GAME_FRONT_ITEM,
}

/// <summary>Why single items are added.</summary>
public enum ITEM_ADD_ORIGIN_TYPE
{
    ITEM_MANAGER,
    GAME_OVER_WIN,
    PET_FOOD_TRANS,
}

/// <summary>Why an award is given; the name in lower case is its source in the statistics.</summary>
public enum GIVE_AWARD_ORIGIN_TYPE
{
    OBTAIN_ANIM,
    MAIL_GIVE_ME_STAMINA_ELEMENT,
    MAIL_SYSTEM_ELEMENT,
    MAIL_GIVE_ME_STAMINA_PANEL,
    MAIL_SYSTEM_PANEL,
    EASY_LEVEL,
    FULL_STAR,
    HOMELAND_ANIM_CTRL,
    MISSION,
    SIGN,
    TUTORIAL_GIFT,
    SHOP_GIFT,
    EVENT_EVERY_WEEK,
    EVENT_NEW_PLAYER,
    EVENT_SEVEN_DAY_SIGN,
    EVENT_ROULETTE = 16,
    GIFT_STAMINA,
    GIFT_TIME_LIMIT,
    GIFT_ITEMS,
    GIFT_FEEDBACK,
    GIFT_DIAMOND_TIME_LIMIT,
    GUIDE_TASK,
    ACHIEVEMENT,
    SHARE_AWARD,
    CHRISTMAS,
    FEED_OTHER_PET,
    ADD_PET_LIKE,
    NEW_VERSION,
    HOME_BOX_AWARD,
    GIFT_TEMP,
    EXCHANGE_NUM,
    EVERY_DAY_TASK,
    SHOP_ITEM_PACKAGE,
    SHOP_DECOR_PACKAGE,
    BATTLE_BOX_AWARD,
    X9,
    EVENT_LUXURY,
    CHEST_BOX,
    GIFT_REBACK,
    FRIEND_INVITATION,
}

/// <summary>The currency in an event of the statistics; gold is the game's silver.</summary>
public enum STATS_CURRENCY_TYPE
{
    GOLD,
    DIAMOND,
    TICKET,
    BATTLE_TICKET,
}
