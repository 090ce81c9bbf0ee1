using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Gridlume.Desktop;

/// <summary>The stage is drawn straight into the window's pixels, and only what has changed is sent to the screen.</summary>
sealed unsafe class PlainDisplay(SDL_Window* window) : Display
{
    nint pixels;
    SKSizeI size;
    SKSurface? surface;

    public override void Show(Stage stage)
    {
        var current = SDL_GetWindowSurface(window);
        // While the window changes its size, the stage learns of it a moment later.
        if (current is null || current->w != stage.Window.Width || current->h != stage.Window.Height) return;
        if (current->pixels != pixels || size != stage.Window) Open(current, stage);
        if (!stage.Draw(surface!.Canvas)) return;
        var areas = stackalloc SDL_Rect[stage.DrawnAreas.Count];
        for (var i = 0; i < stage.DrawnAreas.Count; i++)
        {
            var area = stage.DrawnAreas[i];
            areas[i] = new() { x = area.Left, y = area.Top, w = area.Width, h = area.Height };
        }
        SDL_UpdateWindowSurfaceRects(window, areas, stage.DrawnAreas.Count);
    }

    public override void Dispose() => surface?.Dispose();

    void Open(SDL_Surface* current, Stage stage)
    {
        surface?.Dispose();
        (pixels, size) = (current->pixels, stage.Window);
        var info = new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        surface = SKSurface.Create(info, current->pixels, current->pitch);
        NativeHeap.KeepFor(info.BytesSize);
        stage.Redraw();
    }
}
