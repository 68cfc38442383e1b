namespace ClientCore;

// What a pet does when nobody asks anything of it: short walks, its own pastime, and joy when it meets another.
public sealed partial class HomelandAnimCtrl
{
    /// <summary>The one that rolls instead of walking.</summary>
    public const int Panda = 9;

    private const float Step = 100, Roll = 200, ShortestRoll = 180, Seconds = 1.3f, Steepest = 30;
    private const int Tries = 40;

    /// <summary>Goes a little way.</summary>
    public void wander()
    {
        if (m_PetID == Panda) roll();
        else if (findStep() is { } step) walk(step);
        else pastime();
    }

    /// <summary>Passes the time as only this pet does, or yawns.</summary>
    public void pastime(bool isTired = false)
    {
        begin(Deed.Play);
        play(isTired ? "sleepy" : "pastime", done: rest);
    }

    /// <summary>Turns to somebody beside it and cheers.</summary>
    public void greet(HomelandAnimCtrl other)
    {
        begin(Deed.Play);
        face(right: false);
        play(other.Node.LocalPosition.X < Node.LocalPosition.X ? "greetL" : "greetR", done: rest);
    }

    private void walk(Vector3 step)
    {
        begin(Deed.Walk);
        face(step.X > 0);
        play("boss_zhengchang_yidong", true);
        Tween.MoveLocal(Node, Node.LocalPosition + step, Seconds).Then(arrive);
    }

    private void roll()
    {
        bool right = Global.Decor.Next(2) == 0;
        if (endOfRoll(right) is null) right = !right;
        if (endOfRoll(right) is not { } end)
        {
            pastime();
            return;
        }
        begin(Deed.Walk);
        face(!right);       // drawn to roll to the right
        play("boss_jiayuan_fangun1", done: () =>
        {
            Tween.MoveLocal(Node, end, m_role.Length("boss_jiayuan_fangun2"));
            m_role.Play("boss_jiayuan_fangun2");
            m_role.Queue("boss_jiayuan_fangun3", done: arrive);
        });
    }

    // From the middle of the garden the fence is a little nearer, on both sides.
    private Vector3? endOfRoll(bool right)
    {
        Vector3 end = m_Homeland.inYard(Node.LocalPosition + new Vector3(right ? Roll : -Roll, 0, 0));
        return MathF.Abs(end.X - Node.LocalPosition.X) < ShortestRoll || m_Homeland.isTaken(end, this) ? null : end;
    }

    private void arrive()
    {
        rest();
        m_Homeland.meet(this);
    }

    // Nearly level, inside the garden, and where no face is hidden.
    private Vector3? findStep()
    {
        for (int i = 0; i < Tries; i++)
        {
            float angle = (Global.Decor.NextSingle() * 2 - 1) * Steepest + 180 * Global.Decor.Next(2);
            (float y, float x) = MathF.SinCos(angle * MathF.PI / 180);
            var step = new Vector3(x * Step, y * Step, 0);
            if (isFree(step)) return step;
        }
        return null;
    }

    private bool isFree(Vector3 step) =>
        m_Homeland.isInYard(Node.LocalPosition + step) && !m_Homeland.isTaken(Node.LocalPosition + step, this);
}
