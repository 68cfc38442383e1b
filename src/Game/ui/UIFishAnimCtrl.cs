namespace ClientCore;

/// <summary>A school of fish that swims by now and then.</summary>
public sealed class UIFishAnimCtrl : Component, IUpdate
{
    private const int LongestSwim = 5;
    private const float Pause = 0.1f;

    /// <summary>Each of its children is the place of a fish.</summary>
    [Layout] public Node? m_AnimPosParent;

    /// <summary>Seconds from the end of a swim to the next.</summary>
    [Layout] public int m_IntervalTime;

    [Layout] public string m_AnimName = "yu_youdong";

    private readonly List<FigureVisual> _school = [];
    private int _startedAt;

    public void Update()
    {
        if (_school is not [{ Alive: true } first, ..]) Gather();
        else if (!first.Enabled && SystemTime.Singleton.ServerTimeSecond - _startedAt > m_IntervalTime + LongestSwim) Swim();
    }

    // Made anew when the school comes back from a pool, which keeps only what its template holds.
    private void Gather()
    {
        _school.Clear();
        foreach (Node place in m_AnimPosParent?.Children ?? [])
            if (RPrefab.Instantiate(RPrefab.kPreFabUIPath, "yu", place)?.Get<FigureVisual>() is { } fish) _school.Add(fish);
        Swim();
    }

    private void Swim()
    {
        _startedAt = SystemTime.Singleton.ServerTimeSecond;
        foreach (FigureVisual fish in _school)
        {
            fish.Enabled = true;
            fish.Play(m_AnimName, loop: false, () => Tween.Delay(Node, Pause, () => fish.Enabled = false));
        }
    }
}
