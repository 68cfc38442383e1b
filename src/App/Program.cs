using Silk.NET.OpenGL;
using SDL;
using static SDL.SDL3;

unsafe
{
    Console.WriteLine(SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO) ? "init" : SDL_GetError());
    SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
    var w = SDL_CreateWindow("Pipgrove", 640, 1136, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE);
    var c = SDL_GL_CreateContext(w);
    Console.WriteLine(c == null ? SDL_GetError() : "ctx");
    var gl = GL.GetApi(n => SDL_GL_GetProcAddress(n));
    Console.WriteLine(gl.GetStringS(StringName.Renderer) + " " + gl.GetStringS(StringName.Version));
    for (int i = 0; i < 60; i++)
    {
        gl.ClearColor(0.2f, 0.7f, 0.3f, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        SDL_GL_SwapWindow(w);
    }
}
