/*
 * Wraps a texture in a framebuffer, so that a picture can be drawn once and then sampled or
 * copied. After Begin, drawing lands in the texture until another framebuffer is bound; Number
 * then binds the result for reading. The constructor and both copies leave the window's
 * framebuffer bound but do not touch the viewport, so whoever draws in the window after Begin must
 * set it again.
 */
using Silk.NET.OpenGL;

namespace Host;

/// <summary>A texture that can be drawn into.</summary>
internal sealed unsafe class Target : Texture
{
    private readonly GL _gl;
    private readonly uint _frame;

    public Target(GL gl, int width, int height) : base(Math.Max(1, width), Math.Max(1, height))
    {
        _gl = gl;
        Number = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, Number);
        // Null only reserves the room: the content is undefined until something is drawn.
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)Width, (uint)Height, 0,
            PixelFormat.Rgba, PixelType.UnsignedByte, null);
        // OpenGL's default filter wants smaller levels, which this texture lacks; without this
        // call it would count as incomplete.
        Textures.Smooth(gl, levels: 1);
        _frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
        gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Number, 0);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    public uint Number { get; }

    /// <summary>Until the next call everything is drawn into this texture.</summary>
    public void Begin()
    {
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
        _gl.Viewport(0, 0, (uint)Width, (uint)Height);
    }

    /// <summary>Copies a part of what is drawn in the window, scaled.</summary>
    public void CopyWindow(Bounds area)
    {
        _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        _gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, _frame);
        _gl.BlitFramebuffer(
            (int)area.Min.X, (int)area.Min.Y, (int)area.Max.X, (int)area.Max.Y, 0, 0, Width, Height,
            ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Linear);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    /// <summary>Puts the whole picture into the window, at its own size.</summary>
    public void CopyToWindow(Bounds area)
    {
        int left = (int)area.Min.X, bottom = (int)area.Min.Y;
        _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _frame);
        _gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        // The far corner comes from the texture's own size, not from area, so pixels map one to
        // one. Blits obey the scissor test, which Renderer turns off before it calls this.
        _gl.BlitFramebuffer(
            0, 0, Width, Height, left, bottom, left + Width, bottom + Height,
            ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    public void Free()
    {
        _gl.DeleteFramebuffer(_frame);
        _gl.DeleteTexture(Number);
    }

    /// <summary>
    /// Textures.Bind takes a Target by its Number and returns before it would load anything, so it
    /// does not come here.
    /// </summary>
    public override void Read(Action<int, int, int, nint> level) => throw new NotSupportedException();
}
