/*
 * Plays feeding, wishes, the drawers, house building and daily limits in the garden that the base
 * class prepares. xUnit creates a new instance for each test, so the base constructor runs again
 * before it. Tests first write the record, the clock or a pet's place directly, then act by
 * pointer gestures or by calling the window's click handlers, and at last compare record and
 * window. The numbers given to Steps matter: some checks fall in the middle of a meal or a
 * celebration, others after its end.
 */
using System.Numerics;

namespace GameTests;

/// <summary>What a garden asks for, and what it gives.</summary>
public class GardenTests : GardenTest
{
    /// <summary>
    /// Three attempts: the wrong food for Bao, the right food for Digby, who has no wish, and then
    /// the right pair. Only the third takes a soup, 5 to 4, and raises collectTimes from 3 to 4.
    /// The count is read again after 300 steps, when the meal is over, to show that its end does
    /// not count a second time.
    /// </summary>
    [Fact]
    public void A_pet_gets_what_it_dreams_of_and_gives_a_present_once()
    {
        // It is the last of today.
        (User.collectTimes, User.lastCollectTime) = (3, SystemTime.Singleton.CurrentDataInt);
        Wish(Bao, Soup);
        int silver = User.silver;
        DragFood(1, Bao);
        Assert.Equal((5, 3, silver), (GameRecord.Items.getItemCount(Cake), User.collectTimes, User.silver));
        DragFood(2, Digby);
        Assert.Equal(5, GameRecord.Items.getItemCount(Soup));
        DragFood(2, Bao);
        Assert.Equal((4, 4), (GameRecord.Items.getItemCount(Soup), User.collectTimes));
        Assert.True(Pet(Bao).m_IsEating);
        Steps(300);
        Assert.False(Pet(Bao).m_IsEating);
        Assert.Equal(4, User.collectTimes);
        Assert.Equal(1, GameRecord.Tasks.getTaskProcess((int)E_TASK_CONDITIONS_TYPE.GET_PET_AWARD, 0));
    }

    /// <summary>
    /// onAnimDeleteClick takes in the pet that m_CurIndex names, so the index is set before each
    /// call. With both pets gone the tap finds no eater, and the drawer of the pets opens instead.
    /// </summary>
    [Fact]
    public void Food_that_is_tapped_in_an_empty_garden_calls_for_somebody_to_come_out()
    {
        foreach (int pet in (int[])[Bao, Digby])
        {
            _garden.m_CurIndex = pet;
            _garden.onAnimDeleteClick();
        }
        TapFood(2);
        Assert.True(_garden.m_FriendToggle.On);
    }

    /// <summary>
    /// The expected lists follow the places of the cards: Bao, Digby, Clover. Veils are read anew
    /// at each call of Pale, so the three checks show the garden at the start, after Digby went in
    /// and after Clover came out.
    /// </summary>
    [Fact]
    public void A_card_is_pale_while_its_pet_is_out()
    {
        Assert.Equal([true, true, false], Pale());
        _garden.m_CurIndex = Digby;
        _garden.onAnimDeleteClick();
        Assert.Equal([true, false, false], Pale());
        // A pull of 300 straight up carries the card out of the drawer and sets Clover in the
        // garden.
        Vector2 clover = On(Card(_garden.m_FriendWrapContent, 2), 63, -90);
        Drag(clover, clover + new Vector2(0, 300));
        Assert.Equal([true, false, true], Pale());

        bool[] Pale() => [.. Enumerable.Range(0, 3).Select(place =>
            Card(_garden.m_FriendWrapContent, place).Get<GameHomelandItem>()!.m_Veil.Active)];
    }

    /// <summary>
    /// Bao is moved to 20 below Digby at the same X, so both cover the point where the food is
    /// dropped. The soup must pass over Bao, who has no wish, and reach Digby.
    /// </summary>
    [Fact]
    public void Food_finds_the_hungry_one_behind_somebody_else()
    {
        Wish(Digby, Soup);
        Pet(Bao).Node.LocalPosition = new Vector3(0, -170, 0);
        DragFood(2, Digby);
        Assert.Equal((4, true), (GameRecord.Items.getItemCount(Soup), Pet(Digby).m_IsEating));
    }

    [Fact]
    public void Food_flies_after_a_tap_to_whoever_dreams_of_it_and_the_shop_offers_what_is_missing()
    {
        Wish(Digby, Soup);
        // Nobody dreams of cake, so the tap may not use one up: still 5 after 60 steps.
        TapFood(1);
        Steps(60);
        Assert.Equal(5, GameRecord.Items.getItemCount(Cake));
        TapFood(2);
        Steps(60);
        Assert.Equal((4, true), (GameRecord.Items.getItemCount(Soup), Pet(Digby).m_IsEating));

        Steps(300);
        // Digby ate one of five; using the other four leaves none, which makes the next tap open
        // the panel for buying.
        GameRecord.Items.useItem(Soup, 4);
        TapFood(2);
        Steps(60);
        Windows.GetWindow<GameShopItemBuyPanel>("GameShopItemBuyPanel")!.onBuyClick();
        // The record is ticked by hand and the card is read without a step in between. From zero
        // it must already show the 3 that were bought.
        GameRecord.Singleton.TickSaveRecord();
        Assert.Equal("3", Card(_garden.m_FoodWrapContent, 2).Get<GameHomelandFoodItem>()!.m_ItemNum.Text);
        // It comes to its card. A bag would lie on the others.
        Steps(20);
        Assert.False(Windows.GetWindow<GameGetAward>("UIGetAward")!.m_Bag.Active);
        // Nothing of it still lies there when it is used.
        Steps(40);
        Assert.Null(Windows.GetWindow<GameGetAward>("UIGetAward"));
    }

    /// <summary>
    /// The soup is added while the food drawer is closed, so its card must show the new number when
    /// the drawer opens: 5 from the constructor and 7 more make 12.
    /// </summary>
    [Fact]
    public void Food_that_came_while_the_pets_were_in_view_is_counted()
    {
        ItemManager.Singleton.addItem(ITEM_ADD_ORIGIN_TYPE.ITEM_MANAGER, Soup, 7);
        GameRecord.Singleton.TickSaveRecord();
        _garden.m_FoodToggle.On = true;
        Steps(1);
        Assert.Equal("12", Card(_garden.m_FoodWrapContent, 2).Get<GameHomelandFoodItem>()!.m_ItemNum.Text);
    }

    /// <summary>
    /// Twenty steps into the meal it is broken off in one of three ways. The soup stays used, the
    /// present is counted once, the wish is cleared, and the window with the present is up at once,
    /// before another step runs.
    /// </summary>
    [Theory]
    [InlineData("lifted")]
    [InlineData("taken inside")]
    [InlineData("garden closed")]
    public void A_meal_that_is_cut_short_was_eaten(string how)
    {
        Wish(Bao, Soup);
        DragFood(2, Bao);
        Steps(20);
        switch (how)
        {
            case "lifted": Pet(Bao).pickUpAnim(); break;
            // The index goes first, since onAnimDeleteClick works on the pet it names; the discard
            // only makes the pair complete.
            case "taken inside": (_garden.m_CurIndex, _) = (Bao, 0); _garden.onAnimDeleteClick(); break;
            default: _garden.onCloseClick(); break;
        }
        Assert.True(Windows.GetWindowActive("UIGetAward"));
        Steps(60);
        Assert.Equal((4, 1, 0), (GameRecord.Items.getItemCount(Soup), User.collectTimes, User.lastLikeFoodItem));
        // _garden still holds the reference from the constructor, so the checks below rely on the
        // reopened window being the same object.
        if (how == "garden closed") Open();
        Assert.Equal(how != "taken inside", _garden.m_AnimDict.ContainsKey(Bao));
        if (how == "lifted") Pet(Bao).putDownAnim();
        // Neither a pet that was put down nor one in a reopened garden may take up the old meal
        // again.
        Steps(200);
        Assert.All(_garden.m_AnimDict.Values, pet => Assert.False(pet.m_IsEating));
    }

    /// <summary>
    /// The first step up costs silver: 50000 less 15000 leaves 35000, and the room grows from three
    /// pets to four. The next one is tried with 199 diamonds, which are too few, and a refusal must
    /// change neither the level nor the diamonds.
    /// </summary>
    [Fact]
    public void The_house_costs_what_it_says_and_gives_room()
    {
        Assert.Equal("2/3", _garden.t_PlayAnimCount.Text);
        _garden.onUpdateClick();
        Assert.Equal("15000", _garden.m_HomelandUpgrade.m_Num.Text);
        _garden.m_HomelandUpgrade.onUpgradeClick();
        Assert.Equal((3, 35000), (User.homelandLevel, User.silver));
        Assert.Equal("2/4", _garden.t_PlayAnimCount.Text);
        Steps(200);
        _garden.m_HomelandUpgrade.onBlankClick();
        User.diamond = 199;
        _garden.onUpdateClick();
        _garden.m_HomelandUpgrade.onUpgradeClick();
        Assert.Equal((3, 199), (User.homelandLevel, User.diamond));
    }

    /// <summary>
    /// Bao is put at the upper right limit of the garden, or at its mirror image on the left when
    /// side is -1. His wish hangs above him, where the window's buttons are.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_wish_in_a_far_corner_keeps_clear_of_the_buttons(int side)
    {
        Wish(Bao, Soup);
        Pet(Bao).Node.LocalPosition = _garden.m_UpperRightPos.LocalPosition * new Vector3(side, 1, 1);
        Steps(60);
        Node food = Pet(Bao).m_FoodLikeTarget.Node;
        Assert.True(food.ActiveInHierarchy);
        // The difference of two screen points gives a length on the screen, here half the width of
        // the wish.
        Vector2 top = On(food, 0, food.Rect!.Extent.Y / 2), width = On(food, food.Rect.Extent.X / 2) - On(food);
        foreach (Button button in (Button[])[_garden.btnShop, _garden.btnManual, _garden.btnSwitch])
        {
            // This points from the middle of the button to its lower right corner, so half.Y is
            // negative and middle.Y + half.Y is the lower edge. With a middle at 500 and a half
            // height of 40 the limit is 460. The wish must end below that, or be at least both
            // half widths away to the side.
            Vector2 half = On(button.Node, button.Node.Rect!.Extent.X / 2, -button.Node.Rect.Extent.Y / 2) - On(button.Node);
            Vector2 middle = On(button.Node);
            Assert.True(top.Y <= middle.Y + half.Y || MathF.Abs(top.X - middle.X) >= half.X + width.X);
        }
    }

    /// <summary>
    /// Opening the buttons of Bao hides the wish above him and hands its picture to the dish
    /// through Instead. For Digby, who has no wish, Instead goes back to null. Feeding closes the
    /// buttons.
    /// </summary>
    [Fact]
    public void The_buttons_of_a_hungry_pet_show_its_wish_and_those_of_others_a_bowl()
    {
        Wish(Bao, Soup);
        Steps(2);
        Assert.True(Pet(Bao).m_FoodLikeTarget.Node.ActiveInHierarchy);
        _garden.onAnimClick(Bao);
        Steps(2);
        Assert.False(Pet(Bao).m_FoodLikeTarget.Node.ActiveInHierarchy);
        Assert.Equal(Pet(Bao).m_FoodLikeTarget.Frame, _garden.m_Dish.Instead);
        _garden.onAnimClick(Digby);
        Steps(2);
        Assert.Null(_garden.m_Dish.Instead);
        DragFood(2, Bao);
        Assert.False(_garden.m_InfoPanel.Active);
    }

    [Fact]
    public void A_wish_has_no_bubble_and_nobody_walks_behind_it()
    {
        Wish(Bao, Soup);
        // The talk about food is asked for directly, and still neither the right nor the left
        // bubble may show, as the wish itself is the sign.
        _garden.updateAnimTalk(Pet(Bao), HOME_ANIM_TALK_TYPE.FOOD);
        Pet(Bao).Node.LocalPosition = new Vector3(0, -190, 0);
        Steps(2);
        Assert.False(Pet(Bao).m_TalkInfo.Node.ActiveInHierarchy || Pet(Bao).m_TalkInfoLeft.Node.ActiveInHierarchy);
        // Whose buttons are open stays.
        _garden.onAnimClick(Bao);
        // Each round puts Digby back to the right of Bao and a little higher, then lets him walk
        // for 90 steps. Staying beyond X 50 keeps him from going behind the wish. Twenty rounds
        // give a wrong path many chances to appear.
        for (int i = 0; i < 20; i++)
        {
            Pet(Digby).rest();
            Pet(Digby).Node.LocalPosition = new Vector3(100, -80, 0);
            Pet(Digby).wander();
            Steps(90);
            Assert.True(Pet(Digby).Node.LocalPosition.X > 50);
        }
    }

    [Fact]
    public void A_new_house_is_celebrated_once()
    {
        _garden.onUpdateClick();
        _garden.m_HomelandUpgrade.onUpgradeClick();
        Steps(60);
        // Steps(23) runs in the increment, so after the third tap as well. With the two steps
        // inside Press a tap comes every 25 steps, and all three fall into the celebration.
        for (int i = 0; i < 3; i++, Steps(23)) TapPet(Bao);
        Assert.True(_garden.m_HomelandUpgrade.m_FlashPanel.ActiveInHierarchy && _garden.m_InfoPanel.Active);
        // Both are visible at this moment, but a pointer on the pet's buttons must meet the
        // upgrade panel, which covers them.
        Assert.True(Pointer.Hit(On(_garden.m_InfoPanel, 0, 206))!.IsBelow(_garden.m_HomelandUpgrade.Node));
        Steps(60);
        Assert.True(Pointer.On);
        _garden.m_HomelandUpgrade.onBlankClick();
        // Closing and opening again must not start the celebration anew, even 200 steps later.
        _garden.onCloseClick();
        Steps(60);
        Open();
        Steps(200);
        Assert.False(_garden.m_HomelandUpgrade.m_FlashPanel.ActiveInHierarchy);
    }

    /// <summary>
    /// The list of the neighbours and the buttons of Bao are open together and overlap. What the
    /// pointer hits at that point must belong to the list, so the list lies on top.
    /// </summary>
    [Fact]
    public void The_buttons_of_a_pet_lie_below_the_neighbours()
    {
        GameConfig.Singleton.IsNetEnable = true;
        _garden.onSwitchClick();
        Steps(30);
        TapPet(Bao);
        Assert.True(Pointer.Hit(On(_garden.m_InfoPanel.Find("Node/board")!, 98, 8))!.IsBelow(_garden.m_LikeRankPanelCanvas));
    }

    /// <summary>
    /// Starting from level 1 leaves a further house to plan after the first upgrade. The second
    /// plan is opened 60 steps into the celebration, and when that has ended, 200 steps after the
    /// upgrade, its cleanup may not have closed the new panel.
    /// </summary>
    [Fact]
    public void The_next_plan_is_not_taken_away_when_the_dust_of_the_last_house_has_settled()
    {
        User.homelandLevel = 1;
        _garden.onUpdateClick();
        _garden.m_HomelandUpgrade.onUpgradeClick();
        Steps(60);
        _garden.onUpdateClick();
        Steps(140);
        Assert.True(_garden.m_HomelandUpgrade.m_UpdatePanel.ActiveInHierarchy);
    }

    [Fact]
    public void Presents_come_again_with_the_next_day()
    {
        (User.collectTimes, User.lastCollectTime) = (4, SystemTime.Singleton.CurrentDataInt);
        // The record was changed behind the window's back, so the counts are refreshed by hand.
        // Four presents taken leave 0; after midnight a single step must bring back 4 without such
        // a call.
        _garden.showCounts();
        Assert.Equal("0", _garden.t_LeftCollectTime.Text);
        Clock.Date = Clock.Date!.Value.AddDays(1);
        Steps(1);
        Assert.Equal("4", _garden.t_LeftCollectTime.Text);
    }

    /// <summary>
    /// The wish made at the first opening is kept through a closing and 29 minutes, and the same
    /// pet asks for food again. Two more minutes make 31, past the limit, so a newer wish must have
    /// replaced it while the garden stays open.
    /// </summary>
    [Fact]
    public void A_wish_lasts_for_half_an_hour()
    {
        int hungry = User.lastLikeFoodPet;
        Assert.Contains(hungry, _garden.m_AnimDict.Keys);
        _garden.ToBack();
        Clock.Date = Clock.Date!.Value.AddMinutes(29);
        Open();
        Assert.Equal((hungry, HOME_ANIM_TALK_TYPE.FOOD),
            (_garden.m_LastTalkAnim!.m_PetID, _garden.m_LastTalkAnim.m_LastTalkType));
        long made = User.lastLikeFoodTime;
        Clock.Date = Clock.Date.Value.AddMinutes(2);
        Steps(2);
        Assert.True(User.lastLikeFoodTime > made);
    }

    /// <summary>
    /// Destroying the window and clearing the wish makes each Open choose afresh; the clock is not
    /// moved. If both pets are equally likely, twenty rounds miss one of them about once in 500,000
    /// runs.
    /// </summary>
    [Fact]
    public void Each_pet_may_have_the_first_wish_of_a_day()
    {
        HashSet<int> hungry = [];
        for (int day = 0; day < 20; day++)
        {
            Windows.DestroyWindow("UIHomeland");
            (User.lastLikeFoodPet, User.lastLikeFoodItem) = (0, 0);
            Open();
            hungry.Add(User.lastLikeFoodPet);
        }
        Assert.Equal([Bao, Digby], hungry.Order());
    }

    /// <summary>
    /// The pet count is 3, not 2: Clover counts although she is inside.
    /// </summary>
    [Fact]
    public void A_larger_house_and_each_pet_in_it_count_as_deeds()
    {
        _garden.onUpdateClick();
        _garden.m_HomelandUpgrade.onUpgradeClick();
        Assert.Equal((3, 1, 3), (User.homelandLevel, GameRecord.Tasks.getTaskProcess((int)E_TASK_CONDITIONS_TYPE.UPGRADE_HOME, 0),
            GameRecord.Tasks.getTaskProcess((int)E_TASK_CONDITIONS_TYPE.GET_PET_COUNT, 0)));
    }

    /// <summary>
    /// Level 2 has room for three. Two pets are out at the start, so adding Clover reaches the
    /// limit.
    /// </summary>
    [Fact]
    public void Three_pets_fill_a_house_for_three()
    {
        Assert.False(_garden.IsFull);
        _garden.addNewAnim(Clover);
        Assert.True(_garden.IsFull);
    }

    /// <summary>
    /// The box is moved to the very point that TapPet aims at, so one tap falls on pet and box
    /// together and must still find the present. IsDayOver is false once the stored time lies in
    /// the current day.
    /// </summary>
    [Fact]
    public void A_hidden_present_is_found_once_a_day_and_behind_a_pet_as_well()
    {
        Node box = _garden.m_HomeBoxAwardImage.Node.Parent!;
        (box.Active, box.Position) = (true, Pet(Bao).Node.ToWorld(new Vector3(0, 60, 0)));
        TapPet(Bao);
        Assert.False(SystemTime.Singleton.IsDayOver(User.lastFindHomeBoxAwardTime));
    }

    /// <summary>A second finger on the card, or on that of another pet, changes nothing.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void A_pet_that_is_carried_out_stands_in_the_garden_once(int tapped)
    {
        // A fourth pet gives a card at place 3. With 2 the second finger touches the card of
        // Clover, who is being carried; with 3 it touches the newcomer's.
        GameRecord.Pets.obtainPet(12);
        _garden.OnDateChange([HOMELAND_UPDATE_TYPE.OBTAIN_ANIM]);
        Steps(2);
        Vector2 card = Pet(2), other = Pet(tapped);
        Carry(card, () =>
        {
            // The second argument is the number of the finger. Finger 0 keeps holding Clover while
            // finger 1 pulls, lets go and taps.
            Pointer.Down(other, 1);
            Steps(2);
            Pointer.Move(other + new Vector2(0, 60), 1);
            Steps(2);
            Pointer.Up(other + new Vector2(0, 60), 1);
            Steps(2);
            Pointer.Down(other, 1);
            Pointer.Up(other, 1);
            Steps(2);
        });
        Assert.Equal([Bao, Digby, Clover], GameRecord.Pets.curPlayList.Order());
        Assert.Equal([Bao, Digby, Clover], _garden.m_AnimDict.Keys);
        // None that was carried hangs in the air.
        Assert.DoesNotContain(_garden.m_Content.Parent!.Children, child => child.Active && child.Get<FigureVisual>() is not null);

        // Within this test Pet means the screen point of the picture on a card, by place; it hides
        // the Pet of the base class, which takes an id.
        Vector2 Pet(int place) => On(Card(_garden.m_FriendWrapContent, place).Get<GameHomelandItem>()!.m_AnimImage.Node);
    }

    [Fact]
    public void A_card_under_a_finger_shows_all_that_its_pet_gives()
    {
        int[] pictures = [.. Enumerable.Range(0, 3).Select(place =>
        {
            GameHomelandItem card = Card(_garden.m_FriendWrapContent, place).Get<GameHomelandItem>()!;
            card.initInfoPanel();
            return card.m_LeftRewards.Count(picture => picture.Node.Active);
        })];
        // Clover gives a basket on top of the silver.
        Assert.Equal([1, 1, 2], pictures);
        // Whoever has read it has not called her out.
        Press(On(Card(_garden.m_FriendWrapContent, 2), 63, -90), 60);
        Assert.DoesNotContain(Clover, GameRecord.Pets.curPlayList);
    }

    [Fact]
    public void Food_that_is_carried_leaves_no_picture_behind()
    {
        Wish(Digby, Soup);
        _garden.m_FoodToggle.On = true;
        Steps(2);
        // Counted with the drawer already open, so that only a picture left over from carrying can
        // change the number.
        int before = _garden.Node.Children.Count;
        Vector2 card = On(Card(_garden.m_FoodWrapContent, 2), 63, -90);
        // A second finger taps the card while the first carries the soup; then the first goes back
        // and lets go on the card itself, so no soup is used.
        Carry(card, () =>
        {
            Pointer.Down(card, 1);
            Pointer.Up(card, 1);
            Steps(2);
            // Nobody gets it.
            Pointer.Move(card);
            Steps(2);
        }, card);
        Steps(60);
        Assert.Equal((before, 5), (_garden.Node.Children.Count, GameRecord.Items.getItemCount(Soup)));
    }

    /// <summary>
    /// A short pull to the side moves the card without taking it out: the pet counts as looked at
    /// but stays inside.
    /// </summary>
    [Fact]
    public void A_new_pet_is_no_longer_new_when_its_card_was_moved()
    {
        PetSetting.PetData clover = GameRecord.Pets.petDict[Clover];
        clover.isCheckInManual = false;
        Vector2 card = On(Card(_garden.m_FriendWrapContent, 2).Get<GameHomelandItem>()!.m_AnimImage.Node);
        Drag(card, card + new Vector2(-60, 0));
        Assert.True(clover.isCheckInManual);
        Assert.DoesNotContain(Clover, GameRecord.Pets.curPlayList);
    }

    [Fact]
    public void A_drawer_still_moves_after_its_first_card_was_pulled_out_of_it()
    {
        // Five more pets make eight cards, enough for the drawer to scroll.
        foreach (int pet in (int[])[12, 13, 14, 15, 16]) GameRecord.Pets.obtainPet(pet);
        _garden.OnDateChange([HOMELAND_UPDATE_TYPE.OBTAIN_ANIM]);
        Steps(2);
        UIWarpContent drawer = _garden.m_FriendWrapContent;
        Vector2 card = On(Card(drawer, 0), 63, -90);
        Drag(card, card + new Vector2(-220, 0));
        Steps(60);
        // The list drops an item that has slid out of view, so place 0 finds nothing. Pulling 240
        // to the right must bring it back.
        Assert.Null(Card(drawer, 0));
        Drag(card + new Vector2(200, 0), card + new Vector2(440, 0));
        Steps(60);
        Assert.NotNull(Card(drawer, 0));
    }

    // Out of the drawer, and let go above it unless another place is named.
    private static void Carry(Vector2 card, Action meanwhile, Vector2? place = null)
    {
        Pointer.Down(card);
        Steps(1);
        // Ten moves of 30 end 300 above the card. The finger is still down when meanwhile runs.
        for (int i = 1; i <= 10; i++)
        {
            Pointer.Move(card + new Vector2(0, 30 * i));
            Steps(1);
        }
        meanwhile();
        Pointer.Up(place ?? card + new Vector2(0, 300));
        Steps(10);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_comes_back_from_the_shop_finds_the_drawer_as_he_left_it(bool food)
    {
        // Lessons 0 to 149 are entered as told, so that none of them gets between the garden and
        // the shop.
        User.tutorial.AddRange(Enumerable.Range(0, 150));
        (food ? _garden.m_FoodToggle : _garden.m_FriendToggle).On = true;
        Steps(2);
        _garden.onShopClick();
        Steps(60);
        Windows.GetWindow<GameShop>("GameShop")!.ToBack();
        Steps(60);
        Assert.Equal(food, _garden.m_FoodWrapContent.scrollRect!.Node.ActiveInHierarchy);
        Assert.Equal(!food, _garden.m_FriendWrapContent.scrollRect!.Node.ActiveInHierarchy);
    }
}
