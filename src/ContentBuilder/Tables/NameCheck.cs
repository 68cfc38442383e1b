using Host;

namespace ContentBuilder.Tables;

/// <summary>Names in tables are names of files: looks for each picture, figure, effect, layout and sound that a row asks for.</summary>
public sealed class NameCheck(TableKind tables) : IKind
{
    private const string Pictures = "Prefabs/Textures/", Pieces = "Prefabs/Objects/";

    // Table, column, the folder in which the game looks.
    private static readonly (string Table, string Column, string Folder)[] Names =
    [
        ("Avatar", "m_UserAvatar", Pictures),
        ("Avatar", "m_UserAvatarFlameBig", Pictures),
        ("Avatar", "m_UserAvatarFlameMiddle", Pictures),
        ("Avatar", "m_UserAvatarFlameSmall", Pictures),
        ("BigMapConfig", "m_Image", Pictures),
        ("EasyLevelConfig", "m_LockedImage", Pictures),
        ("EasyLevelConfig", "m_UnLockImage", Pictures),
        ("Gift", "m_GiftImage", Pictures),
        ("Goods", "m_SpecialImage", Pictures),
        ("Homeland", "m_HouseImage", Pictures),
        ("Item", "m_ItemImage", Pictures),
        ("LoadingConfig", "m_AniName", Pictures),
        ("LoadingConfig", "m_SpriteName", Pictures),
        ("Obstacle", "m_ObstaclePath", Pieces),
        ("Pet", "m_BattleImage", Pictures),
        ("Pet", "m_LockedAvatar", Pictures),
        ("Pet", "m_LockedManualShow", Pictures),
        ("Pet", "m_LockedTexture", Pictures),
        ("Pet", "m_PrefabName", "Prefabs/Animations/shizhuang/"),
        ("Pet", "m_ReadyImage", Pictures),
        ("Pet", "m_UnlockTexture", Pictures),
        ("Pet", "m_UnlockedAvatar", Pictures),
        ("Piece", "m_PiecePrefab", Pieces),
        ("PieceEffect", "m_PieceEffectName", "Prefabs/Effects/"),
        ("Tutorial", "m_ButtonImage", Pictures),
        ("Tutorial", "m_FlyImage", Pictures),
        ("Tutorial", "m_HintBubble", Pictures),
        ("Tutorial", "m_MaskImage1", Pictures),
        ("Tutorial", "m_SpecialImage", Pictures),
        ("UIConfig", "m_Name", "Prefabs/UI/"),
    ];

    public string Name => "names";

    public void Build(Workshop workshop)
    {
        if (workshop.Faults.Count > 0) return;
        foreach (var (name, column, folder) in Names)
        {
            TableSource table = tables.Tables[name + ".tab"];
            foreach (TableSourceRow row in table.Rows)
            {
                string thing = table.Cell(row, column);
                if (thing.EndsWith('_')) thing += "1"; // One of a family, which code counts.
                if (thing != "" && !Template.Exists(folder + thing)) workshop.Fault(table.File, row.Line, $"there is no {folder}{thing}");
            }
        }

        TableSource sounds = tables.Tables["AudioFile.tab"];
        foreach (TableSourceRow row in sounds.Rows)
            if (!SoundClip.Endings.Any(ending => File.Exists(Path.Combine(workshop.Output, "Audio", sounds.Cell(row, "m_audioName") + ending))))
                sounds.Fault(row.Line, $"there is no recipe for {sounds.Cell(row, "m_audioName")}");
    }
}
