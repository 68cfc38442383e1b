using System.Numerics;

namespace Host;

/// <summary>
/// Particles of one kind. They start when the effect is shown and need no storage: where each one is follows from its
/// number and its age. Lengths are design units, angles degrees, two numbers a range. content/effects/README.md shows
/// how to write one.
/// </summary>
public sealed partial class Effect : Visual, IAnimated
{
    /// <summary>What the particles look like; each takes one of these.</summary>
    [Layout("sprite")] public PictureFrame[] Frames { get; set; } = [];

    /// <summary>
    /// 1: adds its light to what lies below; 0: covers it; colours stay visible on pale ground with less than 1.
    /// </summary>
    [Layout] public float Light { get; set; }

    /// <summary>How many begin at once, and how many follow in each second.</summary>
    [Layout] public int Count { get; set; }
    [Layout] public float Rate { get; set; }

    /// <summary>
    /// Seconds before the first, seconds in which others follow (0: for ever), seconds until all begins again (0: never).
    /// </summary>
    [Layout] public float Delay { get; set; }
    [Layout] public float For { get; set; }
    [Layout] public float Every { get; set; }

    [Layout] public Vector2 Life { get; set; } = new(0.5f);

    /// <summary>Half the sides of the rectangle, and the distance from its points, in which they begin.</summary>
    [Layout] public Vector2 Area { get; set; }
    [Layout] public Vector2 Radius { get; set; }

    /// <summary>Where they go: 0 is to the right, 90 up. "Even" spreads a burst evenly, two of them exactly.</summary>
    [Layout] public Vector2 Aim { get; set; } = new(0, 360);
    [Layout] public bool Even { get; set; }
    [Layout] public Vector2 Speed { get; set; }

    /// <summary>How much of the speed is lost, how fast they fall, how far they swing to the sides.</summary>
    [Layout] public float Drag { get; set; }
    [Layout] public float Gravity { get; set; }
    [Layout] public float Sway { get; set; }

    /// <summary>
    /// Height in design units, and its factor in the course of a life; "long" and "wide" are
    /// factors of height and width alone.
    /// </summary>
    [Layout] public Vector2 Height { get; set; } = new(20);
    [Layout] public Course Grow { get; set; } = Course.Constant(1);
    [Layout] public Course Long { get; set; } = Course.Constant(1);
    [Layout] public Course Wide { get; set; } = Course.Constant(1);

    /// <summary>Angle at the start and turn in a second; "along" points them where they go.</summary>
    [Layout] public Vector2 Angle { get; set; }
    [Layout] public Vector2 Spin { get; set; }
    [Layout] public bool Along { get; set; }

    /// <summary>Opacity in the course of a life, and the colour that they end with.</summary>
    [Layout] public Course Fade { get; set; } = Course.Parse("0:1 .6:1 1:0");
    [Layout] public Color? Into { get; set; }

    /// <summary>They stay where they began while the node moves on.</summary>
    [Layout] public bool Trail { get; set; }

    /// <summary>Measured in units of the canvas although it is made in the world.</summary>
    [Layout] public bool OnCanvas { get; set; }

    /// <summary>One that never ends is a part of the scene.</summary>
    public override bool AlwaysMoves => Rate > 0 && For == 0 || Every > 0;

    private static uint _lastSeed;

    private uint _seed;
    private double _time, _stopped;     // floats would stand still after six days

    /// <summary>Lets no more particles begin; those that are there live on.</summary>
    public void Stop() => _stopped = Math.Min(_stopped, _time);

    public void Advance(float seconds)
    {
        _time += seconds;
        if (Trail) Remember();
    }

    public void Report() { }

    protected override void Awake() => OnCanvas |= Node.GetAbove<Canvas>() is not null;

    protected override void OnEnable()
    {
        _seed = _lastSeed += 0x9E3779B9;
        _time = 0;
        _stopped = double.PositiveInfinity;
        _origins = null;
    }
}
