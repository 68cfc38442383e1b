namespace ClientCore;

// The steps that are left, and the sign that warns when they are few.
public sealed partial class GameWindow
{
    private const int FewStepsSound = 54;
    private const int Few = 5, AddedAtStart = 3;

    private static readonly Vector3 Large = new(1.5f, 1.5f, 1);

    [Layout] public Label m_step = null!;
    [Layout] public Node m_StepAnimParent = null!;

    /// <summary>Where steps that the player gains fly to.</summary>
    [Layout] public Node m_TutorialStep = null!;

    /// <summary>Carries the steps that were bought before the level to the counter.</summary>
    [Layout] public Node m_OpenAddStepParent = null!;

    private FigurePicture? _stepAnim;
    private Node? _openAddStepAnim;
    private Tween? _counting;
    private bool _isPlayLeftFiveStepAnim;

    private void initStepAinm()
    {
        _stepAnim = RPrefab.Instantiate(RPrefab.kPreFabUIPath, "jupaizi", m_StepAnimParent)?.Get<FigurePicture>();
        if (_stepAnim is not { } sign) return;
        sign.Node.Order = DrawOrder.UI(0);
        sign.Node.Active = false;
        sign.Completed += _ => sign.Node.Active = false;
    }

    /// <summary>Shows how many steps are left; with an animation when some were gained.</summary>
    public void updateStep(int step, bool isPlayAnim)
    {
        if (isPlayAnim)
        {
            count(step, 0.3f);
            endWarning();
        }
        else
        {
            _counting?.Cancel();
            m_step.Text = step.ToString();
            // A duel gives back the step of a clever move.
            if (step > Few && _isPlayLeftFiveStepAnim) endWarning();
        }
        if (step > Few || Board.targetManager.isFinished()) return;

        if (!isPlayAnim && !_isPlayLeftFiveStepAnim)
        {
            _isPlayLeftFiveStepAnim = true;
            panel?.playLeftFiveStepAnim();
            if (!Tween.IsMoving(m_step.Node)) Tween.Scale(m_step.Node, Large, 0.8f, Ease.OutQuad).Loop();
        }
        if (step != Few) return;
        m_itemManager.showAddFiveStepItem();
        if (isPlayAnim) return;
        AudioMain.Singleton.eventInit(FewStepsSound);
        playSign("jupaizi_5bu");
    }

    /// <summary>Steps were gained in the middle of the level.</summary>
    public void showAddStepAnim()
    {
        showButtons(true);
        updateStep(Board.targetManager.getStep(), true);
        AudioMain.Singleton.eventInit(_musicEventID);
        playSign("jupaizi_5bu_jia");

        var effect = EffectManager.playEffectByName("E_bossjinengfasong", m_StepAnimParent.Position, Vector3.Zero, "board");
        AudioMain.Singleton.eventInit(Sounds.StepsFly);
        var counter = m_step.Node.Parent!;
        Tween.Move(effect, counter.Position, 0.8f).Then(() =>
        {
            PrefabPoolManager.Singleton.DespawnObject(effect, PREFAB_TYPE.EFFECT);
            BoardScene.Lift(EffectManager.playBombEndEffect(counter.Position));
        });
    }

    /// <summary>Guests set out.</summary>
    public void callGuests()
    {
        if (panel != null) panel.onStartHintOver();
        else showBoard();
    }

    /// <summary>What was bought before the level comes to its place, one after the other; then the player has his turn.</summary>
    public void playOpening()
    {
        Pointer.Lock(this);
        if (Board.isBuyAddStepItem) showOpenAddStepAnim(openMix);
        else openMix();

        void openMix()
        {
            if (Board.isBuyRefreshItem) m_itemManager.showTempRefreshItemAnim(begin);
            else begin();
        }

        void begin()
        {
            Pointer.Unlock(this);
            HasBegun = true;
            TutorialMain.TutorialStartHint(Level.getIntLevelName());
            showReplay();
        }
    }

    /// <summary>The steps that were bought before the level fly to the counter.</summary>
    public void showOpenAddStepAnim(Action done)
    {
        playSign("jupaizi_3bu");
        Tween.Delay(this, 1, () =>
        {
            _openAddStepAnim ??= RPrefab.Instantiate(RPrefab.kPreFabUIPath, "E_jia3bu", m_OpenAddStepParent);
            showPart("E_jia3bu_gensui", true);
            AudioMain.Singleton.eventInit(Sounds.StepsFly);
            Tween.MoveLocal(m_OpenAddStepParent, Vector3.Zero, 0.5f, Ease.OutQuad).Then(() =>
            {
                showPart("E_jia3bu_gensui", false);
                showPart("E_jia3bu_bao", true);
                AudioMain.Singleton.eventInit(Sounds.LightLands);
                Tween.Scale(m_step.Node, new(1.3f, 1.3f, 1), 0.2f, Ease.OutQuad).Loop(1, thereAndBack: true);
                count(Board.targetManager.getStep(), 0.5f);
                Tween.Delay(this, 0.5f, done);
            });
        });
    }

    private void showPart(string name, bool on)
    {
        if (_openAddStepAnim?.Find(name) is { } part) part.Active = on;
    }

    private void count(int step, float seconds)
    {
        _counting?.Cancel();
        _counting = Tween.Value(this, StringUtils.StringToInt(m_step.Text), step, seconds,
            value => m_step.Text = ((int)value).ToString());
    }

    private void playSign(string animation)
    {
        if (_stepAnim is not { } sign) return;
        sign.Node.Active = true;
        sign.SetupPose();
        sign.Play(animation);
    }

    private void endWarning()
    {
        _isPlayLeftFiveStepAnim = false;
        panel?.playAddFiveStepAnim();
        stopPulse();
    }

    private void stopPulse()
    {
        Tween.Cancel(m_step.Node);
        m_step.Node.Scale = Vector3.One;
    }
}
