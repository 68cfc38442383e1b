namespace ClientCore;

// What flies between the board and the pets.
public sealed partial class GameTargetBattle
{
    private const float FlightTime = 0.8f;

    /// <summary>Shows at the player's pet when it does something for him.</summary>
    [Layout] public Node m_SkillEffect = null!;

    /// <summary>Rises above the player's pet: one step more.</summary>
    [Layout] public Node m_TipAddStep = null!;

    private static void strike(Duellist pet, Vector3 from) => EffectManager.playBattlePlayerCreateSpecialPiece(from,
        () => EffectManager.playBattleBossFlyEffect(from, pet.Head, pet.Strike));

    private void playSkillFlyEffect(Vector3 to) => Tween.Delay(this, 0.2f, () =>
    {
        m_SkillEffect.Active = false;
        m_SkillEffect.Active = true;
        Tween.Delay(this, 0.6f, () => fly(m_SkillEffect.Position, to, () => m_SkillEffect.Active = false));
    });

    private void playPlayerAddOneStepEffect(Vector3 to)
    {
        // Whoever is quick wins the next one before this one has risen.
        var tip = m_TipAddStep.Copy(m_TipAddStep.Parent);
        tip.Active = true;
        Tween.Move(tip, tip.Position + new Vector3(0, 0.8f, 0), 0.8f, Ease.OutCubic).Then(() => Tween.Delay(this, 0.15f, () =>
        {
            var from = tip.Position;
            tip.Destroy();
            AudioMain.Singleton.eventInit(Sounds.StepsFly);
            // The player may be in the shop by then.
            fly(from, to, () => GameWindow.Current?.updateStep(Board.targetManager.getStep(), false));
        }));
    }

    private static void fly(Vector3 from, Vector3 to, Action arrived)
    {
        var light = EffectManager.playEffectByName("E_bossjinengfasong", from, Vector3.Zero, "board");
        BoardScene.Lift(light);
        Tween.Move(light, to, FlightTime).Then(() =>
        {
            PrefabPoolManager.Singleton.DespawnObject(light, PREFAB_TYPE.EFFECT);
            BoardScene.Lift(EffectManager.playBombEndEffect(to));
            arrived();
        });
    }
}
