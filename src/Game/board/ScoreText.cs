namespace ClientCore;

/// <summary>
/// A number that rises over the board and fades: kind 1 for a piece, 2 for a special that is made, 3 for two that meet.
/// </summary>
/// <remarks>
/// It stays inside the window and clear of other numbers; one of a single piece stays out where no room is left.
/// </remarks>
public static class ScoreText
{
    private const float Edge = 3.15f;
    private const int Places = 3;

    // In digits: "60" beside "200" would be one number.
    private const float Gap = 0.5f;

    // Width of a digit and height of a line, by kind.
    private static readonly Vector2[] Sizes = [new(0.24f, 0.32f), new(0.31f, 0.42f), new(0.41f, 0.54f)];

    private static readonly List<(Node Text, Bounds Area)> Shown = [];

    static ScoreText() => Singletons.OnReset(Shown.Clear);

    public static void Show(int score, int kind, Vector3 position)
    {
        if (score < 1 || Room(score, kind, position) is not { } area) return;
        if (PrefabPoolManager.Singleton.SpawnObject($"Text_Score_{kind}", PREFAB_TYPE.TEXTURE, 1) is not { } text) return;
        if (text.GetBelow<Label>() is { } label) label.Text = score.ToString();
        Rise(text, new((area.Min + area.Max) / 2, position.Z), area.Size);
    }

    /// <summary>Lets a text of the pool come up over the board and fade. Numbers that come later leave it room.</summary>
    public static void Rise(Node text, Vector3 position, Vector2 size)
    {
        Vector2 middle = new(position.X, position.Y);
        Shown.Add((text, new(middle - size / 2, middle + size / 2)));
        BoardScene.Place(text, BoardScene.Pieces, position);
        text.Scale = new(0, 0, 1);
        Tween.Scale(text, Vector3.One, 0.5f, Ease.OutQuad);
        Tween.Move(text, position + new Vector3(0, Constants.gap * 0.5f, 0), 0.6f, Ease.OutQuad, 0.4f);
        Tween.Fade(text, 0, 0.3f, Ease.OutQuad, 0.6f).Then(() =>
        {
            PrefabPoolManager.Singleton.DespawnObject(text, PREFAB_TYPE.TEXTURE);
            text.Alpha = 1;
            Shown.RemoveAll(other => other.Text == text);
        });
    }

    /// <summary>The first free place from the wanted one upwards.</summary>
    private static Bounds? Room(int score, int kind, Vector3 position)
    {
        Shown.RemoveAll(other => !other.Text.Alive);
        var half = new Vector2(Sizes[kind - 1].X * (score.ToString().Length + Gap), Sizes[kind - 1].Y) / 2;
        Vector2 middle = new(Math.Clamp(position.X, half.X - Edge, Edge - half.X), position.Y);
        Bounds area = default;
        for (int i = 0; i < Places; i++, middle.Y += 2 * half.Y)
        {
            area = new(middle - half, middle + half);
            if (!Shown.Exists(other => other.Area.Meets(area))) return area;
        }
        return kind == 1 ? null : area;
    }
}
