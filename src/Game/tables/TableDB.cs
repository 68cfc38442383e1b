/*
 * Holds one Table per file and fills it from the client table folder. The constructor gathers the
 * tables into All, through which LoadTables reaches them, while the smaller methods load one table
 * or one group by itself; TDictionary calls two of these for its texts and message boxes. The
 * Table objects stay the same, since a reload swaps the rows inside them: a table that a caller
 * holds shows the new rows, but a row he holds is still the old object.
 */
namespace ClientCore;

/// <summary>All tables of the game, in the order in which they load. One that does not load stays empty and says why.</summary>
public sealed class TableDB : TSingleton<TableDB>
{
    /// <summary>
    /// The text is both the file's name in the table folder and the Name that LoadTables returns on
    /// failure.
    /// </summary>
    public readonly Table<TableAudioEvent> AudioEventTable = new("AudioEvent.tab");
    public readonly Table<TableAudioAction> AudioActionTable = new("AudioAction.tab");
    public readonly Table<TableAudioDefine> AudioDefineTable = new("AudioDefine.tab");
    public readonly Table<TableAudioFile> AudioFileTable = new("AudioFile.tab");
    public readonly Table<TableAudioBus> AudioBusTable = new("AudioBus.tab");
    public readonly Table<TableAudioGlobal> AudioGlobalTable = new("AudioGlobal.tab");
    public readonly Table<TableDownLoadMessage> DownLoadMessageTable = new("DownloadMessage.tab");
    public readonly Table<TableChannel> ChannelTable = new("Channel.tab");
    /// <summary>
    /// TDictionary looks texts up by the names of TEXTINFO_TYPE, so m_StringID must match them
    /// exactly; a name that is not found gives an empty text.
    /// </summary>
    public readonly Table<TableRowClientTextInfo> ClientTextInfoTable = new("ClientTextInfo.tab");
    public readonly Table<TableAboutConfig> AboutConfigTable = new("About.tab");
    public readonly Table<TableGameConfig> GameCofnigTable = new("GameConfig.tab");
    public readonly Table<TableRowLoading> LoadingTable = new("LoadingConfig.tab");
    public readonly Table<TableRowSceneConfig> SceneConfigTable = new("Scene.tab");
    public readonly Table<TableRowUIConfig> UIConfigTable = new("UIConfig.tab");
    public readonly Table<TableItem> ItemTable = new("Item.tab");
    /// <summary>
    /// Message boxes are found by the names of MESSAGEBOX_TYPE: without a row whose m_StringID is
    /// E_DRESS_NONE, GetMessageBoxId gives -1 for that box.
    /// </summary>
    public readonly Table<TableRowMessage> MessageTable = new("Message.tab");
    public readonly Table<TableSignOld> SignOldTable = new("SignOld.tab");
    public readonly Table<TableSignNew> SignNewTable = new("SignNew.tab");
    public readonly Table<TableStarAward> StarAwardTable = new("StarAward.tab");
    public readonly Table<TablePiece> PieceTable = new("Piece.tab");
    public readonly Table<TableObstacle> ObstacleTable = new("Obstacle.tab");
    public readonly Table<TablePieceEffect> PieceEffctTable = new("PieceEffect.tab");
    public readonly Table<TablePet> PetTable = new("Pet.tab");
    public readonly Table<TableHomeland> HomelandTable = new("Homeland.tab");
    public readonly Table<TableEasyLevel> EasyLevelTable = new("EasyLevelConfig.tab");
    public readonly Table<TableTask> TaskTable = new("Tasks.tab");
    public readonly Table<TableAchievement> AchievementTable = new("Achievement.tab");
    public readonly Table<TableGuideTask> GuideTaskTable = new("GuideTask.tab");
    public readonly Table<TableAward> AwardTable = new("Award.tab");
    public readonly Table<TableAwardItemGroup> AwardItemGroup = new("AwardItemGroup.tab");
    public readonly Table<TableBigMap> BigMapTable = new("BigMapConfig.tab");
    public readonly Table<TableLevelBtn> LevelBtnTable = new("LevelBtn.tab");
    public readonly Table<TableBattleBtn> BattleBtnTable = new("BattleLevelBtn.tab");
    public readonly Table<TableGoods> GoodsTable = new("Goods.tab");
    public readonly Table<TableGift> GiftTable = new("Gift.tab");
    public readonly Table<TablePetTalk> PetTalkTable = new("PetTalk.tab");
    public readonly Table<TableTutorial> TutorialTable = new("Tutorial.tab");
    public readonly Table<TableTutorialHintBoard> TutorialHintBoardTable = new("TutorialHintBoard.tab");
    public readonly Table<TableWeekMatch> WeekMatchTable = new("WeekMatch.tab");
    public readonly Table<TableRobot> RobotTable = new("Robot.tab");
    public readonly Table<TableSevenDaySign> SevenDaySignTable = new("SevenDaySign.tab");
    public readonly Table<TableRoulette> RouletteTable = new("Roulette.tab");
    public readonly Table<TableWeekScore> WeekScoreTable = new("WeekScore.tab");
    public readonly Table<TablePointGoods> PointGoodsTable = new("PointGoods.tab");
    public readonly Table<TableLevelDifficult> LevelDifficult = new("Difficulty.tab");
    public readonly Table<TableEveryDayTask> EveryDayTaskTable = new("EveryDayTask.tab");
    public readonly Table<TableEveryDayTaskChest> EveryDayTaskChestTable = new("EveryDayTaskChest.tab");
    public readonly Table<TableAiBattleScore> AiBattleScoreTable = new("AiBattle.tab");
    public readonly Table<TableAvatar> AvatarTable = new("Avatar.tab");
    public readonly Table<TableFriendInvitation> FriendInvitationTable = new("FriendInvitation.tab");
    public readonly Table<TableGiftCode> GiftCodeTable = new("GiftCode.tab");

    /// <summary>
    /// Field initializers run before this body, so the tables already exist here. GetFields sees
    /// public fields only: a new table needs no entry elsewhere, but a private field or a property
    /// would be left out of LoadTables. A public field that is not an ITable would make the cast
    /// throw.
    /// </summary>
    private TableDB() => All = [.. typeof(TableDB).GetFields().Select(field => (ITable)field.GetValue(this)!)];

    public IReadOnlyList<ITable> All { get; }

    public void LoadDownloadMessage() => Load(DownLoadMessageTable);
    public void LoadChannelTable() => Load(ChannelTable);
    public void LoadLoadingTable() => Load(LoadingTable);
    /// <summary>
    /// TDictionary keeps its own map from names to row ids. Loading this table alone does not renew
    /// that map; ReInit does both.
    /// </summary>
    public void LoadClientTextInfoTable() => Load(ClientTextInfoTable);
    public void LoadMessageTable() => Load(MessageTable);

    /// <summary>
    /// Each result is dropped, so an audio table that fails does not keep the next from being read.
    /// </summary>
    public void LoadAudioTable()
    {
        Load(AudioEventTable);
        Load(AudioActionTable);
        Load(AudioDefineTable);
        Load(AudioFileTable);
        Load(AudioBusTable);
        Load(AudioGlobalTable);
    }

    /// <summary>
    /// Loads every table; those that the start has read are read again, since an update may have replaced them.
    /// </summary>
    /// <returns>The names of those that cannot be read.</returns>
    public string[] LoadTables() => [.. All.Where(table => !Load(table)).Select(table => table.Name)];

    /// <summary>
    /// The table is cleared before its file is opened, so a failed reload loses the former rows,
    /// too. A file without rows also counts as failed. Where ids stop rising, the rows before the
    /// break remain although the result is false: ids 1, 2, 2 leave two rows.
    /// </summary>
    private static bool Load(ITable table) =>
        table.Load(PathUtils.CombinePath(PathUtils.ClientTableWWWPath, table.Name));
}
