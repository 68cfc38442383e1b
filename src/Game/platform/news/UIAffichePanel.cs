using System.Text.RegularExpressions;

namespace ClientCore;

/// <summary>The news: a letter, or a poster when the text names one.</summary>
public sealed partial class UIAffichePanel : WWindow
{
    private const float WidestPoster = 480, HighestPoster = 600;

    [Layout] public Label content = null!;

    /// <summary>What belongs to a letter; a poster covers all of it.</summary>
    [Layout] public Node letter = null!;
    [Layout] public Picture image = null!;

    public static void Open(WPanelInterface? from) =>
        UIManager.Singleton.Open<UIAffichePanel>(UIWindowType.UI_AFFICHE_PANEL, from, hideFrom: false);
    public static void Sample() => Open(null);

    protected override void Fill()
    {
        ShowContent(News.Text);
        if (!News.IsUnread()) return;
        GameRecord.User.afficheLastTime = SystemTime.Singleton.ServerTime;
        GameRecord.Singleton.SaveUser(true);
    }

    public void ShowContent(string text)
    {
        PictureFrame? poster = Poster(text, out Vector2 size);
        (image.Node.Active, letter.Active) = (poster is not null, poster is null);
        content.Text = StringUtils.TransformString(PictureTag().Replace(text, "")).Trim();
        if (poster is null) return;
        image.Frame = poster;
        image.Rect.Size = size * Math.Min(1, Math.Min(WidestPoster / size.X, HighestPoster / size.Y));
    }

    /// <summary>The first picture that a text names: one of the game's own, or one that came with the news.</summary>
    private static PictureFrame? Poster(string text, out Vector2 size)
    {
        var tag = PictureTag().Match(text);
        size = new(Number(tag.Groups[2]), Number(tag.Groups[3]));
        if (!tag.Success || size.X < 1 || size.Y < 1) return null;
        string name = tag.Groups[1].Value;
        return IsSent(name) ? RTexture.LoadFromUrl(PathUtils.GetNewsPicture(name)) : RTexture.LoadSprite(name);
    }

    /// <summary>The pictures that a text names.</summary>
    public static IEnumerable<string> PicturesOf(string text) => PictureTag().Matches(text).Select(tag => tag.Groups[1].Value);

    /// <summary>The addresses of those that have to be fetched.</summary>
    public static IEnumerable<string> SentPictures(string text) => PicturesOf(text).Where(IsSent).Distinct();

    private static bool IsSent(string name) => name.StartsWith("http://") || name.StartsWith("https://");

    private static float Number(Group group) =>
        float.TryParse(group.Value.TrimEnd('%'), System.Globalization.CultureInfo.InvariantCulture,
            out float number) ? number : 0;

    [GeneratedRegex(@"<quad name=(.+?) width=(\d*\.?\d+%?) height=(\d*\.?\d+%?) />", RegexOptions.Singleline)]
    private static partial Regex PictureTag();
}
