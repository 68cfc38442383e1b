/*
 * Draws particles without storing them: each picture works out from the clock which numbers may be
 * alive, and a generator seeded with the number gives each the same life, way and look again. Draw
 * picks the turns, DrawTurn the numbers and ages within one, and the inner Draw places a single
 * particle. Only a trail needs memory, a ring of birthplaces that Remember fills and the inner
 * Draw reads by number.
 */
using System.Numerics;

namespace Host;

public sealed partial class Effect
{
    /// <summary>More particles than this are not drawn in one picture.</summary>
    private const int Budget = 2000;

    private const float Degrees = MathF.PI / 180;

    private Vector2[]? _origins;        // where the particles of a trail began, by number
    /// <summary>
    /// How many numbers have a birthplace so far; it runs on past the array's length and is wrapped
    /// on use.
    /// </summary>
    private int _remembered;
    private Vector2 _fall;              // what gravity adds to their speed in a second, as the node sees it

    private float Unit => OnCanvas ? 1 : 1 / Camera.UnitsPerWorld;

    public override void Draw(Painter painter, float alpha)
    {
        if (Frames.Length == 0 || alpha <= 0) return;
        Matrix3x2 plane = Matrix3x2.CreateScale(Unit) * Painter.Flat(Node.Matrix);
        // Set before any turn is drawn, since each particle reads it.
        _fall = Fall(plane);
        double time = _time - Delay, every = Every;
        // Turns whose last particles must be dead are skipped: at time 10 with Every 3, For 1 and
        // Life.Y 2, drawing starts at turn 2.
        if (Every <= 0) DrawTurn(painter, plane, alpha, 0, 0);
        else
            for (int turn = Math.Max(0, (int)((time - For - Life.Y) / every)); turn * every <= time; turn++)
                DrawTurn(painter, plane, alpha, turn * every, turn);
    }

    // Down is down, however the node is turned.
    private Vector2 Fall(in Matrix3x2 plane) => Gravity != 0 && Matrix3x2.Invert(plane, out Matrix3x2 back)
        ? Vector2.Normalize(Vector2.TransformNormal(-Vector2.UnitY, back)) * Gravity
        : Vector2.Zero;

    // One burst with what follows it.
    private void DrawTurn(Painter painter, in Matrix3x2 plane, float alpha, double begun, int turn)
    {
        double time = _time - Delay - begun, stopped = _stopped - Delay - begun;
        if (time < 0) return;
        // A turn that would begin after the stop gives no burst, but particles already born live
        // on.
        if (time < Life.Y && stopped >= 0)
            for (int i = 0; i < Count; i++) Draw(painter, plane, alpha, turn * 1000 + i, (float)time, i);
        if (Rate <= 0) return;
        double end = Math.Min(Math.Min(time, stopped), For > 0 ? For : double.PositiveInfinity);
        // Particle i is born at i / Rate. With Rate 10, Life.Y 2 and time 5, i runs from 30 to 49,
        // the ages from 2 down to 0.1.
        for (int i = Math.Max(0, (int)((time - Life.Y) * Rate)); i < end * Rate; i++)
            Draw(painter, plane, alpha, turn * 1000 + Count + i, (float)(time - i / (double)Rate), Count + i);
    }

    private void Draw(Painter painter, in Matrix3x2 plane, float alpha, int number, float age, int place)
    {
        // The order of the rolls is part of the look: adding, moving or skipping one changes all
        // that follow for that particle. So some are rolled even when their result goes unused.
        var dice = new Dice(_seed + (uint)number * 0x85EBCA6B);
        float share = age / dice.Between(Life);
        if (share is < 0 or >= 1 || painter.Particles >= Budget) return;
        painter.Particles++;

        float random = dice.Next();
        // Even gives each place its own slot: with Count 4 and Aim 0 to 360, place 1 lies between
        // 90 and 135 degrees.
        float angle = float.Lerp(Aim.X, Aim.Y, Even ? (place + (Count > 2 ? random / 2 : 0)) / Count : random) * Degrees;
        var way = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        // Speed fading by exp(-Drag * age), summed over the age; with Drag 2 the way never exceeds
        // half the starting speed.
        float speed = dice.Between(Speed), gone = Drag > 0 ? (1 - MathF.Exp(-Drag * age)) / Drag : age;
        Vector2 at = new Vector2(dice.Next() * 2 - 1, dice.Next() * 2 - 1) * Area + way * (dice.Between(Radius) + speed * gone);
        at += _fall * age * age / 2;
        float swing = dice.Next() * MathF.Tau;
        // Subtracting the swing at birth keeps the particle from jumping aside at age 0.
        if (Sway != 0) at.X += Sway * (MathF.Sin(swing + age * 5) - MathF.Sin(swing));

        float height = dice.Between(Height) * Grow.At(share), turn = dice.Between(Angle) + dice.Between(Spin) * age;
        if (Along)
        {
            // The speed at this age, from drag and gravity but without the sway, turns the picture
            // along its path.
            Vector2 now = way * speed * (Drag > 0 ? MathF.Exp(-Drag * age) : 1) + _fall * age;
            turn += MathF.Atan2(now.Y, now.X) / Degrees;
        }
        PictureFrame frame = Frames[(int)(dice.Next() * Frames.Length)];
        Color color = Into is { } end ? Color.Lerp(Color, end, share) : Color;
        uint tint = Shining(Vertex.Pack(color with { A = color.A * alpha * Fade.At(share) }));

        var half = new Vector2(height * frame.Size.X / frame.Size.Y * Wide.At(share), height * Long.At(share)) / 2;
        Matrix3x2 matrix = Matrix3x2.CreateRotation(turn * Degrees);
        matrix.Translation = at;
        matrix *= plane;
        // Drawn before its first update, it still is where it began.
        if (_origins is not null) matrix.Translation += _origins[number % _origins.Length] - plane.Translation;
        painter.Quad(frame.Page, matrix, -half, half, frame.TopLeft, frame.BottomRight, tint);
    }

    // Colours are multiplied with their opacity, so light is what keeps its colour without covering as much.
    private uint Shining(uint tint) => tint & 0xFFFFFF | (uint)((tint >> 24) * (1 - Light)) << 24;

    // A trail keeps the places of all particles that may still live.
    private void Remember()
    {
        Vector3 here = Node.Position;
        var place = new Vector2(here.X, here.Y);
        int born = Count + Math.Max(0, (int)((_time - Delay) * Rate) + 1);
        if (_origins is null)
        {
            // Slots are reused once their particles are past Life.Y: with Count 0, Rate 20 and
            // Life.Y 1 there are 24, so number 30 replaces number 6.
            _origins = new Vector2[Count + (int)(Rate * Life.Y) + 4];
            Array.Fill(_origins, place);
            _remembered = 0;
        }
        Vector2 before = _origins[Math.Max(0, _remembered - 1) % _origins.Length];
        int first = _remembered;
        // Several births in one update are spread between the last place and this one, so a fast
        // trail shows no clumps: four get shares 0.25, 0.5, 0.75 and 1.
        for (; _remembered < born; _remembered++)
            _origins[_remembered % _origins.Length] = Vector2.Lerp(before, place, (_remembered - first + 1f) / (born - first));
    }

    /// <summary>Random numbers that always are the same for the same particle.</summary>
    private struct Dice(uint seed)
    {
        private uint _state = seed | 1;

        public float Next()
        {
            _state = _state * 747796405 + 2891336453;
            uint word = (_state >> (int)((_state >> 28) + 4) ^ _state) * 277803737;
            // 24 bits fit a float exactly, so the result stays below 1 and can pick an index.
            return ((word >> 22 ^ word) & 0xFFFFFF) / (float)0x1000000;
        }

        public float Between(Vector2 range) => float.Lerp(range.X, range.Y, Next());
    }
}
