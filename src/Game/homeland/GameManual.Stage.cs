/*
 * Swaps the figure or picture on the album's stage and fills the texts beside it. changeStage
 * sends the old node off, records the new pet in m_LastPetID, then fetches a pooled animation for
 * an owned pet or copies a picture for one not met. Both nodes slide for the same WalkTime, after
 * which leave disposes of the old one and stand brings the new one to rest. IsOwned is looked up
 * through m_LastPetID, so that field must be set before anything asks about the new pet.
 */
namespace ClientCore;

// The stage: one pet walks off while the next comes in from the other side.
public sealed partial class GameManual
{
    private const int PageSound = 491;
    private const float Size = 100, WalkTime = 0.75f, Hurry = 2;

    [Layout] public Node m_AnimPos = null!;
    /// <summary>
    /// Only the X of this and m_AnimOutPos is used; which one is the entrance depends on the
    /// direction of paging.
    /// </summary>
    [Layout] public Node m_AnimInitPos = null!;
    [Layout] public Node m_AnimOutPos = null!;

    /// <summary>Stands for a pet that the player has not met.</summary>
    [Layout] public Picture m_AnimImageTemplate = null!;

    [Layout] public Label m_NameText = null!;
    [Layout] public Picture m_LevelImage = null!;
    [Layout] public Node m_DescObj = null!;
    [Layout] public Label m_DescTitle = null!;
    [Layout] public Label m_DescText = null!;

    /// <summary>What a friend can do in a duel; in its place, how to meet somebody.</summary>
    [Layout] public Node m_SkillObj = null!;
    [Layout] public Label m_SkillTitle = null!;
    [Layout] public Label m_SkillText = null!;
    [Layout] public Node m_ConditionObj = null!;
    [Layout] public Label m_ConditionTitle = null!;
    [Layout] public Label m_ConditionText = null!;
    [Layout] public Button m_BtnGoTo = null!;

    /// <summary>Who stands on the stage: a figure, or a picture.</summary>
    private Node? _onStage;

    /// <summary>The figure on the stage; none for somebody whom the player has not met.</summary>
    public FigureVisual? m_Role { get; private set; }

    /// <summary>The pet on the stage.</summary>
    public int m_LastPetID { get; private set; }

    /// <summary>Makes the pet on the stage happy.</summary>
    public void onAnimClick()
    {
        // Taps count only while the pet idles, so they can't interrupt a walk or restart the joy.
        // Without a figure the comparison fails too.
        if (m_Role?.Playing != BigmapRoleItem.OwnedIdle) return;
        m_Role.Play(BigmapRoleItem.OwnedJoy);
        m_Role.Queue(BigmapRoleItem.OwnedIdle, true);
    }

    protected override void OnDestroy()
    {
        // The figure hangs below m_AnimPos, so it goes back to the pool before the base class
        // carries on.
        leave(_onStage);
        base.OnDestroy();
    }

    private void changeStage(TablePet pet, bool walks)
    {
        // A lower number reverses the traffic: from pet 5 to pet 3, the new one enters at
        // m_AnimOutPos and the old one leaves towards m_AnimInitPos.
        bool back = pet.m_ID < m_LastPetID;
        float from = (back ? m_AnimOutPos : m_AnimInitPos).LocalPosition.X,
            to = (back ? m_AnimInitPos : m_AnimOutPos).LocalPosition.X;
        if (_onStage is { } old)
        {
            // Must run before m_LastPetID changes, as it needs the number of the pet that is
            // leaving.
            walk(old, m_LastPetID, to);
            Tween.MoveLocalX(old, to, WalkTime).Then(() => leave(old));
        }
        m_LastPetID = pet.m_ID;
        _onStage = IsOwned ? PrefabPoolManager.Singleton.GetAnimation(pet.m_PrefabName, null) : picture(pet);
        m_Role = _onStage?.Get<FigureVisual>();
        if (_onStage is not { } next) return;
        if (IsOwned)
        {
            next.SetParent(m_AnimPos, keepWorld: false);
            next.Scale = new(Size, Size, 1);
        }
        // The middle of the stage is X 0, so the walk in has the direction -from.
        next.LocalPosition = new(walks ? from : 0, 0, 0);
        if (!walks)
        {
            m_Role?.Play(BigmapRoleItem.OwnedIdle, true);
            return;
        }
        AudioMain.Singleton.eventInit(PageSound);
        walk(next, pet.m_ID, -from);
        Tween.MoveLocalX(next, 0, WalkTime).Then(() => stand(next));
    }

    // Drawn looking to the left, except for the panda, who rolls to the right.
    private static void walk(Node node, int pet, float direction)
    {
        // Pictures have no figure to animate; they only slide with the tween.
        if (node.Get<FigureVisual>() is not { } figure) return;
        // Moving right (direction above 0) turns an ordinary pet by 180 and leaves the panda at 0;
        // moving left does the opposite.
        node.Angles = new(0, direction > 0 != (pet == HomelandAnimCtrl.Panda) ? 180 : 0, 0);
        figure.Speed = Hurry;
        figure.Play(pet == HomelandAnimCtrl.Panda ? "boss_jiayuan_fangun2" : "boss_zhengchang_yidong", true);
    }

    private static void stand(Node node)
    {
        if (node.Get<FigureVisual>() is not { } figure) return;
        (node.Angles, figure.Speed) = (Vector3.Zero, 1);
        figure.Play(BigmapRoleItem.OwnedIdle, true);
    }

    private static void leave(Node? node)
    {
        // Accepts null, so an empty stage needs no check by the caller.
        if (!node.Exists()) return;
        if (node.Get<FigureVisual>() is not { } figure)
        {
            node.Destroy();
            return;
        }
        // The pool may hand this figure out again, and a pet placed without walking never sets its
        // speed, so Hurry must not stay on it.
        figure.Speed = 1;
        figure.Clear();
        PrefabPoolManager.Singleton.DesSpawnAnimation(node);
    }

    /// <summary>
    /// Copies the template beside itself; the copy belongs to the stage, and leave destroys it
    /// instead of pooling it.
    /// </summary>
    private Node? picture(TablePet pet)
    {
        Node node = RPrefab.Instantiate(m_AnimImageTemplate.Node, m_AnimImageTemplate.Node.Parent)!;
        Picture picture = node.Get<Picture>()!;
        picture.Frame = RTexture.LoadSprite(pet.m_LockedManualShow);
        picture.SetNativeSize();
        node.Active = true;
        return node;
    }

    /// <summary>
    /// Call it once m_LastPetID is this pet's number, because IsOwned chooses between skill and
    /// condition by that field.
    /// </summary>
    private void describe(TablePet pet)
    {
        m_NameText.Text = pet.m_Name;
        m_LevelImage.Frame = RTexture.LoadSprite($"illus_anilevel_0{pet.m_Level}");
        m_DescTitle.Text = TDictionary.SGetString(TEXTINFO_TYPE.ANIM_DESC_TITLE);
        m_DescText.Text = pet.m_Desc;
        (m_SkillObj.Active, m_ConditionObj.Active) = (IsOwned, !IsOwned);
        m_SkillTitle.Text = TDictionary.SGetString(TEXTINFO_TYPE.SKILL_DESC_TITLE);
        m_SkillText.Text = pet.m_BattleSkillDesc;
        m_ConditionTitle.Text = TDictionary.SGetString(TEXTINFO_TYPE.OBTAIN_CONDITION);
        // A positive value is a level and goes into the text, -1 and -2 have sentences of their
        // own, and 0 or anything else leaves the text empty. Only a level gives m_BtnGoTo
        // somewhere to lead.
        m_ConditionText.Text = pet.m_ObtainLevel switch
        {
            > 0 => TDictionary.SGetString(TEXTINFO_TYPE.OBTAIN_CONDITION_DESC, [pet.m_ObtainLevel]),
            -1 => TDictionary.SGetString(TEXTINFO_TYPE.OBTAIN_BY_SEVEN_SIGN),
            -2 => TDictionary.SGetString(TEXTINFO_TYPE.OBTAIN_BY_BUY_GIFT),
            _ => "",
        };
        m_BtnGoTo.Node.Active = pet.m_ObtainLevel > 0;
    }
}
