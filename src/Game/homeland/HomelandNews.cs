using System.Runtime.CompilerServices;

namespace ClientCore;

/// <summary>What waits in the garden and in the album.</summary>
internal static class HomelandNews
{
    [ModuleInitializer]
    internal static void Add()
    {
        // What a withdrawn pack has taken along waits for nobody.
        RedDots.Add("album",
            static () => GameRecord.User.newDressNotShowInManual.Exists(TableDB.Singleton.ItemTable.ContainsRow));
        RedDots.Add("visit", static () =>
            !SystemTime.Singleton.IsTheSameDay(GameRecord.User.lastEnterFriendHomeTime, SystemTime.Singleton.ServerTime));
        VisitNotices.Add(5, static () => UIManualToDecot.IsDue, static () =>
            UIManualToDecot.Open(UIManager.Singleton.GetWindow<GameMainTop>(UIWindowType.UI_MAIN_TOP)?.m_BtnHomeland));
    }
}
