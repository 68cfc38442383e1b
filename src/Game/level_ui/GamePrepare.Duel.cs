namespace ClientCore;

// Before a duel: the pet that plays for the player, what it can do, and how a duel is won.
public sealed partial class GamePrepare
{
    private const float Grows = 90, Below = 24;

    // Long enough to read it.
    private const float BoardTime = 10;

    /// <summary>Who plays for somebody who has chosen nobody.</summary>
    private const int FirstPet = 9;

    [Layout] public Picture m_BgRect = null!;

    /// <summary>The boosters on their tray.</summary>
    [Layout] public Node m_BgItem = null!;

    /// <summary>What only a duel has; it stands between the boosters and the button.</summary>
    [Layout] public Node m_BattleBg = null!;

    /// <summary>Those who meet.</summary>
    [Layout] public Picture m_SelfImage = null!;
    [Layout] public Picture m_EnemyImage = null!;
    [Layout] public Picture m_SeflHeadImage = null!;
    [Layout] public Label m_PetName = null!;
    [Layout] public Label m_PetSkillDesc = null!;
    [Layout] public Node m_btnChangePet = null!;

    /// <summary>How the player comes by tickets.</summary>
    [Layout] public Label m_TicketHintText = null!;

    [Layout] public Node m_HintBtnObj = null!;
    [Layout] public Node m_HintBoardObj = null!;
    [Layout] public Label m_BattleHintText = null!;

    private bool _isDuel;

    public void onBattleHeadClick() => BattleHeadSelect.Open(this);

    /// <summary>Tells how a duel is won, or no longer.</summary>
    public void onBtnHintClick()
    {
        if (!Pointer.TakeTap()) return;
        m_BattleHintText.Text = SettingText.Read("battleMatch.conf");
        Tween.Cancel(m_HintBoardObj);
        m_HintBoardObj.Active = !m_HintBoardObj.Active;
        if (m_HintBoardObj.Active) Tween.Delay(m_HintBoardObj, BoardTime, () => m_HintBoardObj.Active = false);
    }

    private void ShowDuel(Level level)
    {
        bool on = level.m_TargetType == TARGET_TYPE.BATTLE;
        m_BattleBg.Active = m_HintBtnObj.Active = on;
        m_HintBoardObj.Active = false;
        Grow(on);
        if (!on) return;

        if (!TableDB.Singleton.PetTable.ContainsRow(GameRecord.User.battleHeadID))
        {
            // He came with a pack that has gone, or with a newer version.
            GameRecord.User.battleHeadID = FirstPet;
            GameRecord.Singleton.SaveUser(true);
        }
        int pet = AiBattlePetSkill.PetFor(_level);
        TablePet own = TableDB.Singleton.PetTable[pet];
        m_btnChangePet.Active = _level != LevelStart.BattleTutorial;
        m_SeflHeadImage.Frame = RTexture.LoadSprite(TableDB.Singleton.AvatarTable[pet].m_UserAvatar);
        DecorUtil.Portray(m_SelfImage, own, own.m_BattleImage);
        m_EnemyImage.Frame = RTexture.LoadSprite(TableDB.Singleton.PetTable[AiBattle.RivalOf(pet, level)].m_BattleImage);
        m_PetName.Text = own.m_Name;
        m_PetSkillDesc.Text = own.m_BattleSkillDesc;
        ShowTicketsWon();
    }

    private void ShowTicketsWon()
    {
        int most = TableGameConfig.Row.m_MaxGetBattleTicketTime;
        m_TicketHintText.Text =
            $"{TDictionary.SGetString(TEXTINFO_TYPE.TODAY_OBTAIN_BATTLE_TICKET)}{GameRecord.User.TicketsWonToday}/{most}";
    }

    // The window reaches further down, and its button with it; a line stands below that.
    private void Grow(bool on)
    {
        if (_isDuel == on) return;
        _isDuel = on;
        float more = on ? Grows : -Grows;
        m_BgRect.Rect.Size += new Vector2(0, more + (on ? Below : -Below));
        playButton.Node.LocalPosition -= new Vector3(0, more, 0);
        m_BgItem.LocalPosition += new Vector3(0, more / 8, 0);
    }
}
