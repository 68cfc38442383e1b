namespace ClientCore;

// What the tools show: the light round the armed one, the strike, the fifth tool, the mix that was bought before the level.
public sealed partial class GameItemManager
{
    private const float Wide = 90, Narrow = 40;

    [Layout] public LayoutGroup m_ItemLayoutGroup = null!;

    /// <summary>The mix that was bought before the level, on its way to its place.</summary>
    [Layout] public Node m_TempRefreshItem = null!;

    private bool _hasMixArrived;
    private FigurePicture? _itemUseAinm;

    private Node FifthSlot => itemImage[FiveSteps].Node.Parent!;

    /// <summary>Strikes a cell with the hammer or the wand.</summary>
    public void showItemUseAnim(Item_Type tool, int x, int y)
    {
        _itemUseAinm ??= MakeStrike();
        if (_itemUseAinm is not { } strike) return;
        strike.Node.Active = true;
        strike.Node.Position = Common.getPiecePosition(x, y);
        strike.SetupPose();
        strike.Play(tool == Item_Type.CROSS ? "mofabang" : "chuizi");
    }

    /// <summary>Few steps are left: the tools move together, and five more steps are offered.</summary>
    public void showAddFiveStepItem()
    {
        if (FifthSlot.Active || !IsUnlocked(FiveSteps)) return;
        ShowCount(FiveSteps);
        FifthSlot.Active = true;
        Space(Wide, Narrow, 1);
    }

    public void hideAddFiveStepItem()
    {
        if (!FifthSlot.Active) return;
        FifthSlot.Active = false;
        Space(Narrow, Wide, -1);
    }

    /// <summary>The mix that was bought before the level flies to its place among the tools.</summary>
    public void showTempRefreshItemAnim(Action done)
    {
        m_TempRefreshItem.Active = true;
        var light = MakeLight(m_TempRefreshItem);
        Tween.Scale(m_TempRefreshItem, new(1.1f, 1.1f, 1), 0.2f).Loop(1, thereAndBack: true);
        Tween.Delay(this, 1, () => AudioMain.Singleton.eventInit(Sounds.ThingFlies));
        Tween.Move(m_TempRefreshItem, itemImage[Refresh].Node.Position, 0.7f, Ease.OutQuad, 1).Then(() =>
        {
            AudioMain.Singleton.eventInit(Sounds.ThingLands);
            light?.Destroy();
            m_TempRefreshItem.Active = false;
            _hasMixArrived = true;
            ShowCount(Refresh);
            var landing = MakeLight(itemImage[Refresh].Node.Parent!);
            Tween.Delay(this, 0.2f, () =>
            {
                landing?.Destroy();
                done();
            });
        });
    }

    private void ShowSelectAnim(int index)
    {
        if (index >= 0) _itemSelectAnim ??= MakeLight(Node);
        if (_itemSelectAnim is not { } light) return;
        light.Active = index >= 0;
        if (index >= 0) light.Position = itemImage[index].Node.Parent!.Position;
    }

    private static Node? MakeLight(Node parent) => RPrefab.Instantiate(RPrefab.kPreFabUIPath, "E_goumaidaojuxiaoguo", parent);

    private FigurePicture? MakeStrike()
    {
        var strike = RPrefab.Instantiate(RPrefab.kPreFabUIPath, "chuizi", Node)?.Get<FigurePicture>();
        if (strike != null) strike.Completed += _ => strike.Node.Active = false;
        return strike;
    }

    // One more or less shifts the others by half a place: they set out from where they stood.
    private void Space(float from, float to, int added)
    {
        Node row = m_ItemLayoutGroup.Node;
        float shift = added * (m_ItemLayoutGroup.Cell.X + from) / 2;
        arrange(0);
        Tween.Value(this, 0, 1, 0.3f, arrange, Ease.OutQuad);

        void arrange(float way)
        {
            m_ItemLayoutGroup.Spacing = float.Lerp(from, to, way);
            row.LocalPosition = row.LocalPosition with { X = shift * (1 - way) };
        }
    }
}
