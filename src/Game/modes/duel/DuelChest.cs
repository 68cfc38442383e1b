namespace ClientCore;

/// <summary>
/// The chest beside a duel: it opens once, for good, when the duel is won. Until then, and
/// afterwards, it tells what it holds.
/// </summary>
public sealed class DuelChest : Component
{
    private const int InView = 3;
    private const float Wider = 88, MapCentre = 426, ShowTime = 3;

    [Layout] public Picture m_BoxImage = null!;

    /// <summary>Sparkles while it may be opened.</summary>
    [Layout] public Node quad = null!;

    /// <summary>What is inside: a board with a picture and a count for each thing.</summary>
    [Layout] public Picture board = null!;
    [Layout] public Node template = null!;
    [Layout] public Node bg = null!;

    private BattleMap _map = null!;
    private TableBattleBtn _duel = null!;
    private Node? _effect;

    private static List<int> Opened => GameRecord.User.battleBoxAward;

    private bool IsReady => !Opened.Contains(_duel.m_ID) && GameRecord.Levels.getStar(_duel.m_ID) > 0;

    public void Show(BattleMap map, TableBattleBtn duel)
    {
        (_map, _duel) = (map, duel);
        Node.LocalPosition = new(duel.m_BoxAxisX, duel.m_BoxAxisY, 0);
        if (!Opened.Contains(duel.m_ID) && duel.m_EffectName != "")
            _effect = RPrefab.Instantiate(RPrefab.kPreFabUIPath, duel.m_EffectName, m_BoxImage.Node);
        ShowFace();
        var content = AwardUtils.GetAwardItemForShow(duel.m_BoxAwardID);
        foreach (var (item, count) in content) AddContent(item, count);
        board.Rect.Size += new Vector2(Wider * Math.Max(0, content.Count - InView), 0);
        // The board stays on the screen.
        board.Node.LocalPosition += new Vector3((MapCentre - duel.m_AxisX - duel.m_BoxAxisX) / 2, 0, 0);
    }

    public void onClick()
    {
        if (!Pointer.TakeTap()) return;
        if (IsReady) Open();
        else ShowContent(!bg.Active);
    }

    private void Open()
    {
        Claim.Take(GIVE_AWARD_ORIGIN_TYPE.BATTLE_BOX_AWARD, _duel.m_BoxAwardID, () => Opened.Add(_duel.m_ID), _map);
        ShowFace();
    }

    private void ShowContent(bool on)
    {
        Tween.Cancel(bg);
        bg.Active = on;
        if (!on) return;
        // The button of the next duel does not lie on it.
        Node.Parent!.SetLast();
        Tween.Delay(bg, ShowTime, () => bg.Active = false);
    }

    private void ShowFace()
    {
        m_BoxImage.Frame = ChestPicture.Of(_duel.m_BoxImage, IsReady, Opened.Contains(_duel.m_ID));
        quad.Active = IsReady && _duel.m_EffectName == "";
        if (Opened.Contains(_duel.m_ID)) _effect?.Destroy();
        Node.Get<Clip>()?.Set("ready", IsReady);
    }

    private void AddContent(int item, int count)
    {
        if (RPrefab.Instantiate(template, template.Parent) is not { } thing) return;
        ItemManager.Singleton.getItemSprite(thing.Get<Picture>()!, item, AVATAR_IMAGE_TYPE.SMALL);
        thing.GetBelow<Label>()!.Text = count < 1 ? "x?" : $"x{count}";
        thing.Active = true;
    }
}
