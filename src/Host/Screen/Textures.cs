using Silk.NET.OpenGL;

namespace Host;

/// <summary>The textures that the graphics card holds; each is loaded when it is first drawn.</summary>
internal sealed unsafe class Textures(GL gl)
{
    private readonly Dictionary<Texture, (uint Number, int Version)> _loaded = new(ReferenceEqualityComparer.Instance);

    public void Bind(Texture texture)
    {
        if (texture is Target target)
        {
            gl.BindTexture(TextureTarget.Texture2D, target.Number);
            return;
        }
        bool known = _loaded.TryGetValue(texture, out var loaded);
        if (!known) loaded.Number = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, loaded.Number);
        if (known && loaded.Version == texture.Version) return;
        _loaded[texture] = loaded with { Version = texture.Version };
        try { Load(texture); }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"A picture page cannot be read: {e.Message}");
            Texture.White.Read(Store);
        }
    }

    private void Load(Texture texture)
    {
        int levels = 0;
        texture.Read((level, width, height, pixels) =>
        {
            levels = Math.Max(levels, level + 1);
            if (texture is GlyphPage) StoreDistances(width, height, pixels);
            else Store(level, width, height, pixels);
        });
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, levels - 1);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)(levels > 1 ? GLEnum.LinearMipmapNearest : GLEnum.Linear));
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
    }

    private void Store(int level, int width, int height, nint pixels) =>
        gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, (void*)pixels);

    private void StoreDistances(int width, int height, nint pixels) =>
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.R8, (uint)width, (uint)height, 0, PixelFormat.Red, PixelType.UnsignedByte, (void*)pixels);
}
