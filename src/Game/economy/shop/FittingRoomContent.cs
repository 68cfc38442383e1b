namespace ClientCore;

/// <summary>
/// Up to six friends below the mirror: a tick for the one who stands there, a cross for those whom it does not fit.
/// </summary>
public sealed class FittingRoomContent : Component
{
    public const int PageSize = 6;

    private const string Tick = "mail_duigou", Cross = "jfshop_anitip_no";

    [Layout] public Node m_ItemPrefab = null!;

    private readonly List<Node> _buttons = [];

    public void Show(UIPointShop shop, int[] friends)
    {
        while (_buttons.Count < friends.Length) _buttons.Add(RPrefab.Instantiate(m_ItemPrefab, Node)!);
        for (int i = 0; i < _buttons.Count; i++)
        {
            _buttons[i].Active = i < friends.Length;
            if (i >= friends.Length) continue;
            int pet = friends[i];
            _buttons[i].Get<Picture>()!.Frame = RTexture.LoadSprite(TableDB.Singleton.PetTable[pet].m_UnlockedAvatar);
            _buttons[i].Get<Button>()!.Clicked = () => shop.tryOn(pet);
            Node mark = _buttons[i].Children[0];
            mark.Active = pet == shop.m_CurShowPetID || !shop.Fits(pet);
            mark.Get<Picture>()!.Frame = RTexture.LoadSprite(shop.Fits(pet) ? Tick : Cross);
        }
    }
}
