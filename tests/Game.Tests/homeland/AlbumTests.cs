/*
 * Uses the pet album as a player does, with taps, tabs, scrolling and pulled lists, and compares
 * the window with the record. The constructor gives two pets and one each of two hats and a pair
 * of glasses, opens the album and lets 60 steps pass until it stands there. Worn reads the record,
 * while Card and the fields of _album show what is on screen. Tests that close the album with
 * ToBack and open it again go on with the same _album.
 */
using System.Numerics;

namespace GameTests;

/// <summary>The album of pets and what they wear.</summary>
public class AlbumTests : WindowStage
{
    private const int Bao = 9, Digby = 10, StrawHat = 3001, PartyHat = 3002, RoundGlasses = 3011, RedBow = 3021;

    private readonly GameManual _album;

    public AlbumTests()
    {
        GameRecord.Pets.obtainPet(Bao);
        GameRecord.Pets.obtainPet(Digby);
        foreach (int dress in (int[])[StrawHat, PartyHat, RoundGlasses]) GameRecord.Items.addItem(dress, 1);
        GameManual.Open(null);
        Steps(60);
        _album = Windows.GetWindow<GameManual>("UIManual")!;
    }

    /// <summary>
    /// One slot for each kind, the hat first and the glasses second, with 0 for an empty slot.
    /// </summary>
    private static int[] Worn(int pet) => GameRecord.Pets.petDict[pet].dressItem;

    /// <summary>
    /// Finds a card by the name written on it, as the cards carry no id here. First throws when the
    /// present tab has no such card.
    /// </summary>
    private Node Card(int dress) =>
        _album.m_DressWrapContent.GetItemList().SelectMany(page => page.Children)
            .First(card => card.Find("name")!.Get<Label>()!.Text == TableDB.Singleton.ItemTable[dress].m_ItemName);

    [Fact]
    public void A_tap_puts_something_on_and_a_second_one_takes_it_off()
    {
        _album.onDressClick(StrawHat);
        _album.onDressClick(RoundGlasses);
        _album.onDressClick(PartyHat);
        // The party hat took the slot of the straw hat, which went back into stock: hence x1 for
        // straw and x0 for party.
        Assert.Equal([PartyHat, RoundGlasses, 0], Worn(Bao));
        Assert.Equal(("x1", "x0"),
            (Card(StrawHat).Find("num")!.Get<Label>()!.Text, Card(PartyHat).Find("num")!.Get<Label>()!.Text));
        // The party hat was tapped last, so this tap only selects the glasses that are already
        // worn. The next one takes them off.
        _album.onDressClick(RoundGlasses);
        Assert.Equal([PartyHat, RoundGlasses, 0], Worn(Bao));
        _album.onDressClick(RoundGlasses);
        Assert.Equal([PartyHat, 0, 0], Worn(Bao));
        // The red bow was never given to the player, so the tap leaves the slots as they are.
        _album.onDressClick(RedBow);
        Assert.Equal([PartyHat, 0, 0], Worn(Bao));
    }

    [Fact]
    public void What_was_tapped_last_has_a_frame_also_behind_another_tab()
    {
        _album.onDressClick(StrawHat);
        // The tab fills the list anew and the frame is hidden until the next tap, which hangs it
        // on the tapped card.
        _album.m_HatToggle.On = true;
        Assert.False(_album.m_DressSelect.ActiveInHierarchy);
        _album.onDressClick(PartyHat);
        Assert.Equal((Card(PartyHat), true), (_album.m_DressSelect.Parent, _album.m_DressSelect.ActiveInHierarchy));
    }

    [Fact]
    public void One_hat_is_worn_by_one_pet()
    {
        _album.onDressClick(StrawHat);
        _album.scrollToNextAnim();
        Steps(100);
        Assert.Equal(Digby, _album.m_LastPetID);
        // There is one straw hat and Bao has it on, so Digby goes without and Bao keeps his.
        _album.onDressClick(StrawHat);
        Assert.Equal((StrawHat, 0), (Worn(Bao)[0], Worn(Digby)[0]));
    }

    [Fact]
    public void Whoever_has_something_new_to_wear_finds_a_pet_for_it_wherever_the_album_was_closed()
    {
        // The first pet in the album that the player doesn't have.
        int stranger = Array.FindIndex(_album.m_List, pet => !GameRecord.Pets.petDict.ContainsKey(pet));
        // He has none of these.
        _album.m_DecorateToggle.On = true;
        _album.onBtnSwitchClick();
        _album.onItemClick(stranger);
        // Taps that still reach the card of a dress.
        _album.onDressClick(StrawHat);
        Steps(100);
        _album.ToBack();
        Steps(60);
        GameManual.Open(null);
        Steps(60);
        // It was closed on the stranger, with the pets showing and another tab chosen. It opens on
        // Bao, with the dresses in view and the straw hat first in the list.
        Assert.Equal((Bao, 0f, StrawHat), (_album.m_LastPetID, _album.m_DressPanel.LocalPosition.Y, _album.m_DressList[0]));
        _album.onDressClick(StrawHat);
        Assert.Equal(StrawHat, Worn(Bao)[0]);
    }

    [Fact]
    public void Whoever_was_a_shadow_stands_there_in_person_once_he_has_moved_in()
    {
        // Two turns lead past Digby to a pet that the player doesn't have: its condition is shown
        // and there is no figure in m_Role.
        _album.scrollToNextAnim();
        Steps(100);
        _album.scrollToNextAnim();
        Steps(100);
        int pet = _album.m_LastPetID;
        Assert.Equal((true, null), (_album.m_ConditionObj.Active, _album.m_Role));
        _album.ToBack();
        Steps(60);
        // The pet is obtained while the album is closed. Opening has to notice this, although the
        // pet on the stage stays the same.
        GameRecord.Pets.obtainPet(pet);
        GameManual.Open(null);
        Steps(100);
        Assert.Equal((pet, false, true), (_album.m_LastPetID, _album.m_ConditionObj.Active, _album.m_SkillObj.Active));
        _album.onDressClick(StrawHat);
        Assert.Equal(StrawHat, Worn(pet)[0]);
    }

    [Fact]
    public void Hurry_leaves_one_pet_on_the_stage()
    {
        // The fixed seed repeats the same 300 deeds, so a failure can be repeated, too.
        var random = new Random(5);
        for (int i = 0; i < 300; i++)
        {
            switch (random.Next(5))
            {
                case 0: _album.scrollToNextAnim(); break;
                case 1: _album.scrollToPreAnim(); break;
                case 2: _album.onItemClick(random.Next(_album.m_List.Length)); break;
                case 3: _album.onBtnSwitchClick(); break;
                case 4: _album.onAnimClick(); break;
            }
            // Between 0 and 29 steps, so that many deeds fall into the movement of the one before.
            Steps(random.Next(30));
        }
        // The last movement has to end first, as two figures may be on the stage while pets
        // change.
        Steps(100);
        Assert.Single(_album.m_AnimPos.Children, pet => pet.Active);
        Assert.Equal(_album.m_Role is null, !GameRecord.Pets.petDict.ContainsKey(_album.m_LastPetID));
        Assert.Equal(TableDB.Singleton.PetTable[_album.m_LastPetID].m_Name, _album.m_NameText.Text);
    }

    [Fact]
    public void A_list_that_is_pulled_comes_to_rest_on_a_page_and_its_dots_follow()
    {
        _album.onBtnSwitchClick();
        Steps(30);
        // Pulling by -300 turns to page 2, 100 is too short to turn back, and 300 returns to page
        // 1.
        foreach (var (pull, page) in new[] { (-300, 2), (100, 2), (300, 1) })
        {
            Pointer.Down(on(0));
            // The finger moves in ten equal parts, one a step, and then rests before it lets go,
            // so the distance decides and not a flick.
            for (int i = 1; i <= 10; i++)
            {
                Steps(1);
                Pointer.Move(on(pull * i / 10));
            }
            Steps(20);
            Pointer.Up(on(pull));
            Steps(90);
            // The position counts pages from 0: page 2 rests at 1.
            Assert.Equal(page - 1, _album.m_ScrollRect.Position.X, 0.01f);
            // Dots that are not in use are inactive and have to be left out, or the index would
            // not match the page.
            Node[] dots = [.. _album.m_PetDot.Parent!.Children.Where(dot => dot.Active)];
            Assert.Equal(page - 1, Array.FindIndex(dots, dot => dot.Get<Picture>()!.Frame == RTexture.LoadSprite("dot_setting")));
        }

        Vector2 on(float x) => Camera.Active[^1].ToScreen(_album.m_ScrollRect.Node.ToWorld(new(x, 0, 0)));
    }

    [Fact]
    public void New_things_are_marked_once()
    {
        // The list of new things is empty as soon as the album has opened, while the card keeps
        // its mark for this visit. The next visit no longer shows it.
        Assert.Empty(GameRecord.User.newDressNotShowInManual);
        Assert.True(Card(StrawHat).Find("isCheck")!.Active);
        _album.ToBack();
        GameManual.Open(null);
        Steps(60);
        Assert.False(Card(StrawHat).Find("isCheck")!.Active);

        // Whoever sees only the pets has not seen what is new.
        _album.onBtnSwitchClick();
        _album.ToBack();
        GameRecord.User.isDecorateDressed = 1;
        GameRecord.Items.addItem(RedBow, 1);
        GameManual.Open(null);
        Steps(60);
        Assert.NotEqual(0, RedDots.Count("album"));
        // The album opened on the pets again, so the bow was still unseen. Turning to the dresses
        // puts out the red dot.
        _album.onBtnSwitchClick();
        Assert.Equal(0, RedDots.Count("album"));

        // It came with a pack and has gone with it.
        GameRecord.User.newDressNotShowInManual.Add(3999);
        GameRecord.Singleton.SaveUser(true);
        Assert.Equal(0, RedDots.Count("album"));
    }

    [Fact]
    public void What_is_new_on_the_next_page_waits_until_somebody_turns_to_it()
    {
        // With five more dresses these two no longer fit on the first page.
        const int Garland = 3024, Medal = 3025;
        foreach (int dress in (int[])[3003, 3004, 3005, Garland, Medal]) GameRecord.Items.addItem(dress, 1);
        for (int visit = 0; visit < 2; visit++)
        {
            _album.ToBack();
            Steps(60);
            GameManual.Open(null);
            Steps(60);
            // Two visits to the first page leave exactly these two unseen.
            Assert.Equal([Garland, Medal], GameRecord.User.newDressNotShowInManual);
        }
        _album.m_DressWrapContent.OnTurnToNextPage();
        Steps(10);
        Tap(Card(Garland));
        Steps(60);
        // The tap clears the mark of the garland alone. The medal keeps its mark, though the red
        // dot is out, since the page has been seen.
        Assert.Equal((false, true), (Card(Garland).Find("isCheck")!.Active, Card(Medal).Find("isCheck")!.Active));
        Assert.Equal(0, RedDots.Count("album"));
    }

    [Fact]
    public void A_double_click_on_the_switch_turns_to_the_pets_and_stays_there()
    {
        // The lesson is over.
        _album.onDressClick(StrawHat);
        Steps(60);
        // The second tap comes 8 steps after the first, while the album is still turning. If it
        // counted, the dresses would be back.
        for (int click = 0; click < 2; click++)
        {
            Tap(_album.m_BtnSwitchImage.Node);
            Steps(8);
        }
        Assert.True(_album.ShowsPets);
        Steps(30);
        // It rocks now and then.
        Node sign = _album.m_BtnSwitchImage.Node;
        // Waits until the sign leans by 5 or more, so that the tap meets it in mid-swing. It has
        // to stand straight at once.
        for (int i = 0; i < 100 && MathF.Abs(sign.Angle) < 5; i++) Steps(1);
        Tap(sign);
        Assert.Equal((false, 0), (_album.ShowsPets, sign.Angle));
    }

    [Fact]
    public void The_next_pet_shows_all_that_it_can_wear()
    {
        // The tab for hats shortens the list. The next pet has to go back to the tab for
        // everything, or its other things would seem to be missing.
        _album.m_HatToggle.On = true;
        int hats = _album.m_DressList.Length;
        _album.scrollToNextAnim();
        Steps(100);
        Assert.Equal((Digby, true), (_album.m_LastPetID, _album.m_TotalToggle.On));
        Assert.True(_album.m_DressList.Length > hats);
    }

    [Fact]
    public void The_album_opens_on_the_page_of_the_pet_on_its_stage()
    {
        // Only the list is turned, Bao stays on the stage. On opening, the list has to go back to
        // his page, the first, at position 0.
        _album.m_PetWrapContent.OnTurnToNextPage();
        Steps(60);
        Assert.Equal(2, _album.m_PetWrapContent.getCurPage());
        _album.ToBack();
        Steps(30);
        GameManual.Open(null);
        Steps(30);
        Assert.Equal((1, 0f), (Windows.GetWindow<GameManual>("UIManual")!.m_PetWrapContent.getCurPage(), _album.m_ScrollRect.Position.X));
    }
}
