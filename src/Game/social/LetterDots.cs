using System.Runtime.CompilerServices;

namespace ClientCore;

/// <summary>How many letters wait: on the map, at the tab of the letters, and at each of its two halves.</summary>
internal static class LetterDots
{
    private static Mail Box => Scene.Singleton.MailsData;

    [ModuleInitializer]
    internal static void Add()
    {
        RedDots.Add("friends", () => Box.mailCount);
        RedDots.Add("lettersOfFriends", OfFriends);
        RedDots.Add("parcels", Parcels);
        RedDots.Add("letters", () => OfFriends() + Parcels());
    }

    private static int OfFriends() => Count(E_MAIL_UI_SELECT_TYPE.GIVE_ME_ENERGY) + Count(E_MAIL_UI_SELECT_TYPE.UNLOCK);
    private static int Parcels() => Count(E_MAIL_UI_SELECT_TYPE.ADD_FRIEND) + Count(E_MAIL_UI_SELECT_TYPE.SYSTEM);
    private static int Count(E_MAIL_UI_SELECT_TYPE group) => Box.GetMailCountByShowType(group, true);
}
