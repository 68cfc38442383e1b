using SkiaSharp;

namespace GameTests;

/// <summary>
/// Leaves a picture of each window in build/sheets/windows, and one sheet with all of them; without a screen it leaves none.
/// </summary>
public sealed class WindowSheet : IDisposable
{
    private const int Width = 420, Height = 746, Row = 8;

    private static readonly string Folder = Path.Combine(Files.Shipped, "..", "sheets", "windows");

    private readonly Display? _display = Open();

    public void Take(string name)
    {
        if (_display is null) return;
        Directory.CreateDirectory(Folder);
        _display.DrawNow();
        using SKBitmap picture = _display.Capture();
        picture.Save(Path.Combine(Folder, name + ".jpg"));
    }

    // Above a window in which another test clicks just then it would take the clicks; below those that open later it takes none.
    private static Display? Open()
    {
        using var turn = new HostTests.ScreenTurn();
        return Display.Open("Pipgrove shows its windows", Width, Height);
    }

    public void Dispose()
    {
        _display?.Dispose();
        if (!Directory.Exists(Folder)) return;
        string[] files = [.. Directory.GetFiles(Folder, "*.jpg").Where(file => Path.GetFileName(file) != "all.jpg")
            .Order(StringComparer.Ordinal)];
        using var sheet = new SKBitmap(Math.Min(files.Length, Row) * Width / 2, (files.Length + Row - 1) / Row * Height / 2);
        using var canvas = new SKCanvas(sheet);
        for (int i = 0; i < files.Length; i++)
        {
            using SKBitmap picture = SKBitmap.Decode(files[i]);
            canvas.DrawBitmap(picture, SKRect.Create(i % Row * Width / 2, i / Row * Height / 2, Width / 2, Height / 2),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        sheet.Save(Path.Combine(Folder, "all.jpg"));
    }
}
