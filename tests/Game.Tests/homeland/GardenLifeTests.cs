/*
 * Lets pets talk, roll, meet, eat and be carried in a garden that moves on only with Steps. Most
 * tests put the pets in place by LocalPosition, often after rest, then call a deed or use the
 * Pointer, and look at the outcome after some steps. Three things have to agree throughout:
 * m_AnimDict with the pets in the garden, curPlayList in the record, and m_LastPickAnim, the pet
 * in the hand or null. The last test checks this after random play.
 */
using System.Numerics;

namespace GameTests;

/// <summary>Pets among themselves, and in the hand of the player.</summary>
public class GardenLifeTests : GardenTest
{
    [Theory]
    [InlineData(90, true)]
    [InlineData(-90, false)]
    public void Nobody_speaks_over_the_face_of_a_neighbour(float x, bool isLeft)
    {
        Pet(Bao).Node.LocalPosition = new Vector3(0, -100, 0);
        Pet(Digby).Node.LocalPosition = new Vector3(x, -60, 0);
        _garden.updateAnimTalk(Pet(Bao), HOME_ANIM_TALK_TYPE.NORMAL);
        // A neighbour at 90 stands to the right of Bao, so the left bubble opens, and at -90 the
        // right one. The bubble that is switched is the parent of the label.
        Assert.Equal((!isLeft, isLeft), (Pet(Bao).m_TalkInfo.Node.Parent!.Active, Pet(Bao).m_TalkInfoLeft.Node.Parent!.Active));
    }

    [Fact]
    public void Nobody_speaks_during_a_lesson()
    {
        _garden.onCloseClick();
        Steps(60);
        // Nobody is hungry any more, so they talk.
        (User.collectTimes, User.lastCollectTime, User.lastLikeFoodPet) = (4, SystemTime.Singleton.CurrentDataInt, 0);
        TutorialMain.TutorialFlag = true;
        // With this lesson in the record and a hat to wear, the album's lesson is the one shown
        // when the garden opens.
        User.tutorial.Add((int)LessonSteps.MeetPet);
        GameRecord.Items.addItem(StrawHat, 1);
        Open();
        Steps(400);
        // Makes sure that a lesson is really on, or silence would prove nothing.
        Assert.Equal((int)LessonSteps.OpenAlbum, TutorialMain.Shown?.m_TutorialID);
        Assert.DoesNotContain(_garden.m_AnimDict.Values, pet => pet.IsSpeaking);
    }

    [Fact]
    public void What_a_pet_says_in_the_air_it_says_nowhere_else()
    {
        HomelandAnimCtrl pet = Pet(Digby);
        _garden.updateAnimTalk(pet, HOME_ANIM_TALK_TYPE.NORMAL);
        pet.pickUpAnim();
        string inTheAir = pet.m_TalkInfo.Text;
        Assert.NotEqual("", inTheAir);
        pet.putDownAnim();
        // One try could miss a shared line by luck, so it takes 200.
        for (int times = 0; times < 200; times++)
        {
            _garden.updateAnimTalk(pet, HOME_ANIM_TALK_TYPE.NORMAL);
            Assert.NotEqual(inTheAir, pet.m_TalkInfo.Text);
        }
    }

    [Fact]
    public void The_panda_rolls_over_nobody()
    {
        Pet(Bao).rest();
        Pet(Digby).rest();
        // Digby lies at the same height, 190 to the left, just where a roll would lead.
        Pet(Bao).Node.LocalPosition = new Vector3(180, -150, 0);
        Pet(Digby).Node.LocalPosition = new Vector3(-10, -150, 0);
        // Whose buttons are open stays.
        _garden.onAnimClick(Digby);
        // Each try has 300 steps, time enough to see a roll if one had begun.
        for (int i = 0; i < 5; i++)
        {
            Pet(Bao).wander();
            Steps(300);
            Assert.Equal(180, Pet(Bao).Node.LocalPosition.X);
        }
    }

    /// <summary>There the fence is nearer on both sides than he rolls elsewhere.</summary>
    [Fact]
    public void The_panda_rolls_also_from_the_middle()
    {
        // Digby stands 200 above Bao and is not in the way.
        Pet(Digby).Node.LocalPosition = new Vector3(0, 20, 0);
        Pet(Bao).rest();
        Pet(Bao).Node.LocalPosition = new Vector3(0, -180, 0);
        Pet(Bao).wander();
        Steps(200);
        // He may roll to either side, so only the distance counts.
        Assert.True(MathF.Abs(Pet(Bao).Node.LocalPosition.X) > 150);
    }

    [Fact]
    public void Nobody_stops_before_the_face_of_another()
    {
        Pet(Bao).rest();
        Pet(Bao).Node.LocalPosition = new Vector3(0, -100, 0);
        // Whose buttons are open stays.
        _garden.onAnimClick(Bao);
        // Digby starts from the same place each time, and 20 walks give him many chances to stop
        // badly.
        for (int i = 0; i < 20; i++)
        {
            Pet(Digby).rest();
            Pet(Digby).Node.LocalPosition = new Vector3(100, -140, 0);
            Pet(Digby).wander();
            Steps(90);
            Vector3 way = Pet(Digby).Node.LocalPosition - Pet(Bao).Node.LocalPosition;
            // Too near means both at once: 40 across and 50 up fails, while 60 across passes at
            // any height.
            Assert.False(MathF.Abs(way.X) < 55 && MathF.Abs(way.Y) < 70, $"{way}");
        }
    }

    [Fact]
    public void A_pet_that_is_pulled_comes_along_at_once()
    {
        _garden.onAnimClick(Bao);
        // A point 60 above the place where he stands, so that the finger meets his body.
        Vector2 bao = On(Pet(Bao).Node, 0, 60);
        Pointer.Down(bao);
        Steps(2);
        Pointer.Move(bao + new Vector2(40, 20));
        Steps(2);
        // A pull of about 45 is enough to close his buttons, without holding him first.
        Assert.False(_garden.m_InfoPanel.Active);
        Pointer.Move(bao + new Vector2(160, 60));
        Steps(2);
        // The finger has gone about 171 from the start, so more than 150 means that he hangs on it
        // after two steps.
        Assert.True(Vector2.Distance(On(Pet(Bao).Node, 0, 60), bao) > 150);
        Pointer.Up(bao + new Vector2(160, 60));
        Steps(60);
        Assert.True(Vector2.Distance(On(Pet(Bao).Node, 0, 60), bao) > 100);
    }

    [Fact]
    public void A_pet_that_is_pulled_straight_up_out_of_the_drawer_hangs_straight()
    {
        // Two more pets, so that the drawer has a fifth card, index 4, to pull from.
        foreach (int pet in (int[])[12, 13]) GameRecord.Pets.obtainPet(pet);
        _garden.OnDateChange([HOMELAND_UPDATE_TYPE.OBTAIN_ANIM]);
        Steps(2);
        Vector2 last = On(Card(_garden.m_FriendWrapContent, 4), 63, -90);
        Pointer.Down(last);
        Steps(1);
        Pointer.Move(last + new Vector2(0, 40));
        Steps(1);
        // A carried pet hangs beside the content of the garden and not in it. OfType leaves out
        // the children that have no figure.
        FigureVisual carried = _garden.m_Content.Parent!.Children
            .Select(child => child.Get<FigureVisual>()).OfType<FigureVisual>().First();
        float paws = carried.Where("food").X;
        // Sets the balance to 1 and 0 without letting time pass. If the food point keeps its x,
        // the pet was not leaning before.
        carried.Puppet.Weigh(1, 0);
        carried.Puppet.Advance(0);
        Assert.Equal(carried.Where("food").X, paws, 2);
    }

    [Fact]
    public void A_pet_comes_out_of_the_drawer_is_carried_about_and_goes_inside_again()
    {
        Drag(On(Card(_garden.m_FriendWrapContent, 2), 63, -90), new Vector2(600, 900));
        Assert.Equal([Bao, Digby, Clover], GameRecord.Pets.curPlayList);
        // Let go far up on the right, the pet is set down at the marked corner and not where the
        // finger was.
        Assert.Equal(_garden.m_UpperRightPos.LocalPosition, Pet(Clover).Node.LocalPosition);
        Steps(100);

        Vector2 clover = On(Pet(Clover).Node, 0, 60);
        Pointer.Down(clover);
        // Holding still for 70 steps picks a pet up, too, without a pull.
        Steps(70);
        Assert.Same(Pet(Clover), _garden.m_LastPickAnim);
        Pointer.Move(clover + new Vector2(-200, -100));
        Steps(1);
        Pointer.Up(clover + new Vector2(-200, -100));
        Steps(1);
        Assert.Null(_garden.m_LastPickAnim);
        Assert.InRange(Pet(Clover).Node.LocalPosition.X, 30, 50);

        Steps(100);
        TapPet(Clover);
        Assert.Equal(Clover, _garden.m_CurIndex);
        // The right button on the board sends the pet inside, which has to take it out of the
        // record's list and out of the garden.
        Press(On(_garden.m_InfoPanel.Find("Node/board")!, 98, 8));
        Assert.Equal([Bao, Digby], GameRecord.Pets.curPlayList);
        Assert.Equal([Bao, Digby], _garden.m_AnimDict.Keys);

        // A mere tap on the card brings the pet out as well as a drag does.
        Press(On(Card(_garden.m_FriendWrapContent, 2), 63, -90));
        Assert.Equal([Bao, Digby, Clover], GameRecord.Pets.curPlayList);
        Assert.Equal([Bao, Digby, Clover], _garden.m_AnimDict.Keys);
    }

    [Theory]
    [InlineData("carry", -98)]
    [InlineData("inside", 98)]
    public void A_double_click_does_not_open_the_buttons_of_whoever_stands_there_then(string deed, float button)
    {
        Pet(Bao).Node.LocalPosition = new Vector3(0, -198, 0);
        // Puts Digby under the button that is pressed: 98 * 0.74 is about 73 to that side. When
        // the buttons have gone, the second click lands on him.
        Pet(Digby).Node.LocalPosition = new Vector3(button * 0.74f, -20, 0);
        _garden.onAnimClick(Bao);
        Steps(2);
        DoubleClick(On(_garden.m_InfoPanel.Find("Node/board")!, button, 8));
        // Only "carry" leaves a pet in the hand, and in both cases no buttons are open, as
        // m_CurIndex is 0.
        Assert.Equal((deed == "carry", 0), (_garden.m_LastPickAnim != null, _garden.m_CurIndex));
        Steps(60);
        // Whoever is carried comes to this place.
        DoubleClick(On(_garden.m_Content, -120, -150));
        Assert.Equal((false, 0), (_garden.m_LastPickAnim != null, _garden.m_CurIndex));
        Steps(60);
        // The same for a pet in the hand that is itself clicked twice: the first click puts it
        // down, and the second must not open its buttons.
        Pet(Digby).pickUpAnim();
        DoubleClick(On(Pet(Digby).Node, 0, 60));
        Assert.Equal((false, 0), (_garden.m_LastPickAnim != null, _garden.m_CurIndex));

        static void DoubleClick(Vector2 place)
        {
            Press(place);
            Press(place);
        }
    }

    [Fact]
    public void A_garden_without_pets_shows_how_many_find_room()
    {
        _garden.onCloseClick();
        Steps(60);
        GameRecord.Pets.curPlayList.Clear();
        User.lastCollectTime = SystemTime.Singleton.CurrentDataInt;
        // Emptied, so that the text can only come from opening the garden again.
        _garden.t_PlayAnimCount.Text = "";
        Assert.Equal("0/3", Open().t_PlayAnimCount.Text);
    }

    [Fact]
    public void Two_that_stand_side_by_side_turn_to_each_other_and_cheer()
    {
        Pet(Bao).rest();
        Pet(Digby).rest();
        Pet(Bao).Node.LocalPosition = new Vector3(0, -100, 0);
        Pet(Digby).Node.LocalPosition = new Vector3(90, -90, 0);
        _garden.meet(Pet(Bao));
        // Bao stands on the left and greets to the right, Digby the other way round.
        Assert.Equal(("greetR", "greetL"), (Pet(Bao).m_role.Playing, Pet(Digby).m_role.Playing));
        Steps(100);
        Assert.True(Pet(Bao).IsResting);
    }

    /// <summary>He stuffs his cheeks with lunch to pass the time.</summary>
    [Fact]
    public void What_the_hamster_was_fed_is_gone_when_he_eats_his_own_food()
    {
        const int crumb = 19;
        GameRecord.Pets.obtainPet(crumb);
        _garden.addNewAnim(crumb);
        Wish(crumb, Soup);
        Pet(crumb).beg();
        Pet(crumb).eatFood(TableDB.Singleton.ItemTable[Soup]);
        Assert.True(HoldsSoup());
        Steps(200);
        Pet(crumb).pastime();
        // His own food has to take the place of the soup from the meal before.
        Assert.False(HoldsSoup());

        bool HoldsSoup()
        {
            // The steps let the pose change before the parts are read, so each call also moves the
            // garden on.
            Steps(20);
            return Pet(crumb).m_role.Puppet.Parts.ToArray().Any(part => part.Picture.Name.EndsWith("food_soup"));
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Nothing_that_a_hasty_player_does_confuses_a_pet(int seed)
    {
        var random = new Random(seed);
        int food = Foods(), meals = 0;
        for (int deed = 0; deed < 400; deed++)
        {
            // At a higher count nobody is hungry, and the feeding below would come to an end.
            if (User.collectTimes > 2) User.collectTimes = 0;
            HomelandAnimCtrl[] pets = [.. _garden.m_AnimDict.Values];
            HomelandAnimCtrl? pet = pets.Length > 0 ? pets[random.Next(pets.Length)] : null;
            // A case whose condition fails falls to the default, which only lets time pass.
            // Closing the garden comes up in about one deed of 40.
            switch (random.Next(10))
            {
                case 0 when pet != null: TapPet(pet.m_PetID); break;
                case 1 when pet != null: pet.pickUpAnim(); break;
                case 2: _garden.onAnimDeleteClick(); break;
                case 3: _garden.onFeedHintClick(); break;
                case 4 when pet != null && _garden.activeInHierarchy:
                    Wish(pet.m_PetID, Soup);
                    DragFood(2, pet.m_PetID);
                    break;
                case 5: Press(new Vector2(random.Next(640), random.Next(280, 900)), random.Next(1, 90)); break;
                case 6:
                    Drag(new Vector2(random.Next(640), random.Next(40, 700)),
                        new Vector2(random.Next(640), random.Next(40, 900)));
                    break;
                case 7 when Pointer.On: _garden.onMoveClick(); break;
                case 8 when random.Next(4) == 0 && _garden.activeInHierarchy: _garden.onCloseClick(); break;
                default: Steps(random.Next(40)); break;
            }
            // The next deed needs an open garden, whichever deed closed it.
            if (!_garden.activeInHierarchy) Open();
            meals = GameRecord.Tasks.getTaskProcess((int)E_TASK_CONDITIONS_TYPE.USE_PET_FOOD, 0);
            // Each meal takes exactly one food: of 30, four meals leave 26. Checking after every
            // deed shows which one broke the count.
            Assert.Equal(food - meals, Foods());
        }
        // Puts down whoever is still carried, and the steps let everybody come to rest before the
        // last checks.
        Press(new Vector2(320, 300));
        Steps(400);
        // Without a single meal the count above would hold for no good reason.
        Assert.InRange(meals, 1, 400);
        // Sorted on both sides, since only the same pets are asked for and not the same order.
        Assert.Equal(GameRecord.Pets.curPlayList.Order(), _garden.m_AnimDict.Keys.Order());
        Assert.Null(_garden.m_LastPickAnim);
        Assert.All(_garden.m_AnimDict.Values, pet => Assert.True(_garden.isInYard(pet.Node.LocalPosition)));
        // No interrupted deed may leave the pointer switched off, or the player could do nothing
        // more.
        Assert.True(Pointer.On);

        static int Foods() => new[] { 59, 61, 62, 63, 64, 65 }.Sum(GameRecord.Items.getItemCount);
    }
}
