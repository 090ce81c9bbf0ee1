using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Gridlume.Desktop;

sealed unsafe class GlDisplay : Display
{
    const uint Rgba8 = 0x8058, Renderer = 0x1F01;

    /// <summary>Bytes for a window of usual size. A larger one gets the second figure times its own bytes.</summary>
    const long ImageMemory = 192 << 20, WindowsOfMemory = 16;

    static readonly string[] Emulations = ["llvmpipe", "softpipe", "SwiftShader"];

    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    readonly GRContext skia;
    GRBackendRenderTarget? target;
    SKSurface? surface;
    SKSizeI size;

    GlDisplay(SDL_Window* window, SDL_GLContextState* context, GRContext skia)
    {
        this.window = window;
        this.context = context;
        this.skia = skia;
        SDL_GL_SetSwapInterval(1);
    }

    public override string Name { get; } = CardName() ?? "";

    public static GlDisplay? Open(SDL_Window* window)
    {
        var context = SDL_GL_CreateContext(window);
        if (context is null) return null;
        if (!IsEmulated())
        {
            // Asked for an EGL function on GLX, the loader answers with something that crashes when called.
            using var functions = GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
            if (functions is not null && GRContext.CreateGl(functions) is { } skia) return new(window, context, skia);
        }
        SDL_GL_DestroyContext(context);
        return null;
    }

    public override void Show(Stage stage)
    {
        if (!stage.IsChanged && surface is not null && size == stage.Window) return;
        if (surface is null || size != stage.Window) Resize(stage.Window);
        // What the window's buffer held is lost with every swap, and a card draws the whole scene in no time.
        stage.Draw(surface!.Canvas, always: true);
        skia.Flush();
        SDL_GL_SwapWindow(window);
    }

    public override void Dispose()
    {
        surface?.Dispose();
        target?.Dispose();
        skia.Dispose();
        SDL_GL_DestroyContext(context);
    }

    static bool IsEmulated() => CardName() is not { } name || Emulations.Any(name.Contains);

    static string? CardName()
    {
        var getString = (delegate* unmanaged[Cdecl]<uint, nint>)SDL_GL_GetProcAddress("glGetString");
        return getString is null ? null : Marshal.PtrToStringUTF8(getString(Renderer));
    }

    void Resize(SKSizeI window)
    {
        surface?.Dispose();
        target?.Dispose();
        size = window;
        skia.SetResourceCacheLimit(Math.Max(ImageMemory, WindowsOfMemory * new SKImageInfo(size.Width, size.Height).BytesSize64));
        target = new(size.Width, size.Height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(skia, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }
}
