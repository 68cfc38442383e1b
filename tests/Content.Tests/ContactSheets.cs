/*
 * Reads the built atlas pages back and draws their pictures, folder by folder, onto PNG sheets for
 * people to look at. Load copies each page once into a bitmap, Rows gives each picture its place,
 * and Draw paints a sheet with names below the pictures. The sheets are drawn in parallel from the
 * same bitmaps, which are disposed only when all is done. At the end the test fails for pictures
 * without a single visible pixel.
 */
using System.Runtime.InteropServices;
using Host;
using SkiaSharp;

namespace ContentTests;

/// <summary>Shows all built pictures side by side in build/sheets/pictures, read back the way the game reads them.</summary>
public class ContactSheets
{
    private const int Wide = 1600, Gap = 12, Caption = 16;

    [Fact]
    public void Every_picture_stands_on_a_sheet()
    {
        var pictures = Pictures.Open(Repository.Data);
        string folder = Path.Combine(Repository.Root, "build", "sheets", "pictures");
        // Old sheets go first, or those of pictures that no longer exist would stay.
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        Directory.CreateDirectory(folder);
        var atlases = pictures.All.Select(frame => frame.Page).Distinct().AsParallel().ToDictionary(page => page, Load);
        try
        {
            Parallel.ForEach(pictures.All.GroupBy(frame => Path.GetDirectoryName(frame.Name)), group =>
            {
                int number = 0;
                foreach (var sheet in Rows(group.OrderBy(frame => frame.Name, StringComparer.Ordinal)))
                    Draw(sheet, atlases, Path.Combine(folder, $"{Path.GetFileName(group.Key)}-{number++}.png"));
            });
            // Comes after the drawing, so the sheets are there to look at even when this fails.
            Assert.Empty(pictures.All.Where(frame => IsEmpty(atlases[frame.Page], frame)).Select(frame => frame.Name));
        }
        finally
        {
            foreach (var atlas in atlases.Values) atlas.Dispose();
        }
    }

    private static SKBitmap Load(Texture page)
    {
        var bitmap = new SKBitmap(page.Width, page.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        page.Read((level, _, _, pixels) =>
        {
            unsafe
            {
                // Only level 0 has the full size that the bitmap was made for. The pointer carries
                // no length, so the page must hold as many bytes as the bitmap, four for each
                // pixel.
                if (level == 0) new ReadOnlySpan<byte>((void*)pixels, bitmap.ByteCount).CopyTo(bitmap.GetPixelSpan());
            }
        });
        bitmap.SetImmutable();
        return bitmap;
    }

    private static bool IsEmpty(SKBitmap atlas, PictureFrame frame)
    {
        // Each pixel is read as one number, which is zero only if all four channels are. In a page
        // 100 wide, a picture at X 5 has its row 2 begin at pixel 205.
        var pixels = MemoryMarshal.Cast<byte, uint>(atlas.GetPixelSpan());
        for (int y = frame.Y; y < frame.Y + frame.Height; y++)
            if (pixels.Slice(y * atlas.Width + frame.X, frame.Width).ContainsAnyExcept(0u)) return false;
        return true;
    }

    /// <summary>Splits pictures into sheets of at most 2000 rows of pixels, each picture with its place.</summary>
    private static IEnumerable<List<(PictureFrame Frame, int X, int Y)>> Rows(IEnumerable<PictureFrame> frames)
    {
        var sheet = new List<(PictureFrame, int, int)>();
        int x = Gap, y = Gap, tall = 0;
        foreach (var frame in frames)
        {
            // Narrow pictures still get 100 pixels, to leave room for the name: one 40 wide takes
            // 112 with its gap.
            int room = Math.Max(frame.Width, 100) + Gap;
            // A row 200 tall that starts at 12 puts the next one at 240, after caption and gap.
            // The first picture of a row never wraps, however wide it is.
            if (x > Gap && x + room > Wide) (x, y, tall) = (Gap, y + tall + Caption + Gap, 0);
            // A picture taller than 2000 stays on a sheet that is still at its first row;
            // otherwise an empty sheet would be returned before it.
            if (y > Gap && y + frame.Height > 2000)
            {
                yield return sheet;
                (sheet, x, y, tall) = ([], Gap, Gap, 0);
            }
            sheet.Add((frame, x, y));
            (x, tall) = (x + room, Math.Max(tall, frame.Height));
        }
        // Groups are never empty, so the last sheet holds at least one picture, which Max in Draw
        // relies on.
        yield return sheet;
    }

    private static void Draw(List<(PictureFrame Frame, int X, int Y)> sheet, Dictionary<Texture, SKBitmap> atlases, string file)
    {
        // Grows beyond 1600 for a picture that is wider than a whole row.
        int width = Math.Max(Wide, sheet.Max(item => item.X + item.Frame.Width + Gap));
        using var bitmap = new SKBitmap(width, sheet.Max(item => item.Y + item.Frame.Height) + Caption + Gap);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColor.Parse("BFE9E8"));
        using var font = new SKFont(SheetCanvas.Typeface, 12);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        foreach (var (frame, x, y) in sheet)
        {
            var source = SKRect.Create(frame.X, frame.Y, frame.Width, frame.Height);
            canvas.DrawBitmap(atlases[frame.Page], source, SKRect.Create(x, y, frame.Width, frame.Height),
                SKSamplingOptions.Default);
            string name = frame.Name[(frame.Name.LastIndexOf('/') + 1)..];
            canvas.DrawText(name, x, y + frame.Height + 12, SKTextAlign.Left, font, ink);
        }
        canvas.Flush();
        using var stream = File.Create(file);
        // A single filter and the lowest compression above none favour speed over small files.
        bitmap.PeekPixels().Encode(stream, new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 1));
    }
}
