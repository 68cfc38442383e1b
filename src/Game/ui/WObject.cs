namespace ClientCore;

/// <summary>Base of all that stands in a window: a one-time set-up, then showing and hiding.</summary>
public abstract class WObject : Component
{
    private static readonly Vector3 Away = new(32767, 32767, 32767);

    private Vector3 _position;

    protected bool start { get; private set; }

    public bool activeInHierarchy => Node.ActiveInHierarchy;

    protected bool IsStart() => start;

    /// <summary>Runs once, before the first change of activation.</summary>
    protected virtual void Init()
    {
        start = true;
        _position = Node.LocalPosition;
    }

    public void SetActive(bool bActive)
    {
        if (!start) Init();
        Node.Active = bActive;
    }

    public void Display(bool visible) => SetActive(visible);

    public virtual void Show() => SetActive(true);
    public virtual void Hide() => SetActive(false);

    /// <summary>Shows or hides without touching the activation: a hidden object stands far away.</summary>
    public void SetActiveForPosition(bool bActive)
    {
        if (!start) Init();
        Node.LocalPosition = bActive ? _position : Away;
    }

    /// <summary>The plain sum of the local positions of a node and all above it.</summary>
    public static Vector3 GetAbsPosition(Node node)
    {
        Vector3 sum = default;
        for (Node? step = node; step is not null; step = step.Parent) sum += step.LocalPosition;
        return sum;
    }
}
