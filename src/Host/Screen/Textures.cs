using Silk.NET.OpenGL;

namespace Host;

/// <summary>The textures that the graphics card holds; each is loaded when it is first drawn.</summary>
internal sealed unsafe class Textures(GL gl)
{
    /// <summary>
    /// Art has two pixels a design unit. A window that shows it at half that size never needs the largest level, which is
    /// three quarters of a page: it is loaded when something is shown larger than this, in pixels of the window a texel.
    /// </summary>
    private const float LargestTexel = 0.8f;

    private const int SecondsAfterScene = 3, SecondsKept = 10;

    private readonly Dictionary<Texture, Page> _pages = [];
    private string _scene = "";
    private double _next;

    private sealed class Page
    {
        public uint Number;
        public int Version;
        public bool Full;
        public double Used;
        public double UsedLarge;
    }

    /// <summary>
    /// Takes a texture for what is drawn next; <paramref name="texel"/> is the size of its pixels in the window.
    /// </summary>
    public void Bind(Texture texture, float texel)
    {
        if (texture is Target target)
        {
            gl.BindTexture(TextureTarget.Texture2D, target.Number);
            return;
        }
        bool known = _pages.TryGetValue(texture, out Page? page);
        if (!known) _pages.Add(texture, page = new Page { Number = gl.GenTexture() });
        page!.Used = Clock.RealTime;
        gl.BindTexture(TextureTarget.Texture2D, page.Number);
        bool full = texel > LargestTexel || texture is not AtlasPage;
        if (full) page.UsedLarge = Clock.RealTime;
        if (known && page.Version == texture.Version && (page.Full || !full)) return;
        (page.Version, page.Full) = (texture.Version, full);
        try { Load(texture, full ? 0 : 1); }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"A picture page cannot be read: {e.Message}");
            Texture.White.Read(Store);
        }
    }

    /// <summary>
    /// Lets go of pages that a picture no longer shows, or no longer shows large: soon after a scene has changed, else after
    /// a while. <paramref name="scale"/> is the size of a design unit in the window.
    /// </summary>
    public void Clear(Painter shown, float scale)
    {
        if (_scene != World.SceneName) (_scene, _next) = (World.SceneName, Clock.RealTime + SecondsAfterScene);
        if (Clock.RealTime < _next) return;
        _next = Clock.RealTime + SecondsKept;
        // What stands still is not drawn again, but needed with the next change beside it.
        foreach (ref readonly Batch batch in shown.Batches)
        {
            if (!_pages.TryGetValue(batch.Texture, out Page? seen)) continue;
            seen.Used = Clock.RealTime;
            if (batch.Texel * scale > LargestTexel) seen.UsedLarge = Clock.RealTime;
        }
        double since = Clock.RealTime - SecondsAfterScene;
        foreach ((Texture texture, Page page) in _pages)
        {
            if (page.Used > since && (!page.Full || page.UsedLarge > since || texture is not AtlasPage)) continue;
            gl.DeleteTexture(page.Number);
            _pages.Remove(texture);
        }
    }

    private void Load(Texture texture, int first)
    {
        if (texture is AtlasPage atlas)
        {
            // Told beforehand, the driver makes room once, and only for these levels.
            Smooth(gl, AtlasPage.Levels - first);
            for (int level = first; level < AtlasPage.Levels; level++) Store(atlas, level, level - first);
            return;
        }
        int levels = 0;
        texture.Read((level, width, height, pixels) =>
        {
            levels = level + 1;
            if (texture is GlyphPage) StoreDistances(width, height, pixels);
            else Store(level, width, height, pixels);
        });
        Smooth(gl, levels);
    }

    /// <summary>Says how the bound texture is read between its pixels and beyond its edges.</summary>
    public static void Smooth(GL gl, int levels)
    {
        Set(TextureParameterName.TextureMaxLevel, levels - 1);
        Set(TextureParameterName.TextureMinFilter, (int)(levels > 1 ? GLEnum.LinearMipmapNearest : GLEnum.Linear));
        Set(TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        Set(TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        Set(TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);

        void Set(TextureParameterName name, int value) => gl.TexParameter(TextureTarget.Texture2D, name, value);
    }

    private void Store(AtlasPage page, int level, int number)
    {
        uint width = (uint)(page.Width >> level);
        Store(number, page.Width >> level, page.Height >> level, 0);
        page.ReadRows(level, (row, rows, pixels) =>
            gl.TexSubImage2D(TextureTarget.Texture2D, number, 0, row, width, (uint)rows,
                PixelFormat.Rgba, PixelType.UnsignedByte, (void*)pixels));
    }

    private void Store(int level, int width, int height, nint pixels) =>
        gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)width, (uint)height, 0,
            PixelFormat.Rgba, PixelType.UnsignedByte, (void*)pixels);

    private void StoreDistances(int width, int height, nint pixels) =>
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.R8, (uint)width, (uint)height, 0,
            PixelFormat.Red, PixelType.UnsignedByte, (void*)pixels);
}
