using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Gridlume.Desktop;

/// <summary>Puts the stage into the window: through OpenGL or, where there is none, as pixels drawn in memory.</summary>
abstract unsafe class Display : IDisposable
{
    const SDL_WindowFlags Flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN;

    public static Display Open(string title, int width, int height, out SDL_Window* window)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        window = SDL_CreateWindow(title, width, height, Flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window is not null)
        {
            if (GlDisplay.Open(window) is { } display) return display;
            SDL_DestroyWindow(window);
        }
        window = SDL_CreateWindow(title, width, height, Flags);
        var renderer = window is null ? null : SDL_CreateRenderer(window, (byte*)null);
        if (renderer is null) throw new NoDisplayException($"{title} can't open a window here ({SDL_GetError()}).");
        return new PlainDisplay(renderer);
    }

    /// <summary>Shows the stage as it is now, if that has changed.</summary>
    public abstract void Show(Stage stage);

    public abstract void Dispose();
}

sealed unsafe class GlDisplay : Display
{
    const uint Rgba8 = 0x8058;
    const long ImageMemory = 192 << 20;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    readonly GRContext skia;
    readonly SKPaint whole = new() { BlendMode = SKBlendMode.Src };
    GRBackendRenderTarget? target;
    SKSurface? surface, picture;
    SKSizeI size;

    GlDisplay(SDL_Window* window, SDL_GLContextState* context, GRContext skia)
    {
        this.window = window;
        this.context = context;
        this.skia = skia;
        skia.SetResourceCacheLimit(ImageMemory);
        SDL_GL_SetSwapInterval(1);
    }

    public static GlDisplay? Open(SDL_Window* window)
    {
        var context = SDL_GL_CreateContext(window);
        if (context is null) return null;
        // Asked for an EGL function on GLX, the loader answers with something that crashes when called.
        using var functions = GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        if (functions is not null && GRContext.CreateGl(functions) is { } skia) return new(window, context, skia);
        SDL_GL_DestroyContext(context);
        return null;
    }

    public override void Show(Stage stage)
    {
        if (surface is null || size != stage.Window) Resize(stage);
        // The window's own buffer is lost with every swap, so the picture is kept beside it.
        if (!stage.Draw(picture!.Canvas)) return;
        picture.Draw(surface!.Canvas, 0, 0, whole);
        skia.Flush();
        SDL_GL_SwapWindow(window);
    }

    public override void Dispose()
    {
        picture?.Dispose();
        surface?.Dispose();
        target?.Dispose();
        whole.Dispose();
        skia.Dispose();
        SDL_GL_DestroyContext(context);
    }

    void Resize(Stage stage)
    {
        picture?.Dispose();
        surface?.Dispose();
        target?.Dispose();
        size = stage.Window;
        target = new(size.Width, size.Height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(skia, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        picture = SKSurface.Create(skia, true, new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        stage.Redraw();
    }
}

sealed unsafe class PlainDisplay(SDL_Renderer* renderer) : Display
{
    SDL_Texture* texture;
    SKSurface? surface;

    public override void Show(Stage stage)
    {
        if (surface is null || surface.Canvas.DeviceClipBounds.Size != stage.Window) Resize(stage);
        if (!stage.Draw(surface!.Canvas)) return;
        using var pixels = surface.PeekPixels();
        SDL_UpdateTexture(texture, null, pixels.GetPixels(), pixels.RowBytes);
        SDL_RenderTexture(renderer, texture, null, null);
        SDL_RenderPresent(renderer);
    }

    public override void Dispose()
    {
        surface?.Dispose();
        SDL_DestroyRenderer(renderer);
    }

    void Resize(Stage stage)
    {
        surface?.Dispose();
        if (texture is not null) SDL_DestroyTexture(texture);
        surface = SKSurface.Create(new SKImageInfo(stage.Window.Width, stage.Window.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        texture = SDL_CreateTexture(renderer, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, SDL_TextureAccess.SDL_TEXTUREACCESS_STREAMING, stage.Window.Width, stage.Window.Height);
        stage.Redraw();
    }
}
