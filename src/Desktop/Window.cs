using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Gridlume.Desktop;

/// <summary>The game's window: brings it the pointer, the keys and the time, and shows what it draws.</summary>
sealed unsafe class Window : IDisposable
{
    const double UsualRate = 60;

    /// <summary>Share of the screen's height that a new window takes.</summary>
    const float ShareOfScreen = .86f;

    /// <summary>Seconds away after which the audio device is given back. A paused one plays silence, and that keeps some systems awake.</summary>
    const double LongestBreak = 10;

    /// <summary>X's number for the event that tells where a window is now.</summary>
    const int ConfigureNotify = 22;

    readonly SDL_Window* window;
    readonly SDL_Cursor* hand;
    readonly Display display;
    readonly AudioOutput audio = new();
    readonly Stopwatch watch = Stopwatch.StartNew();
    double turnedAt, nextTurn, leftAt;
    Run? played;
    bool isOpen, closing, beginsAnew, hasFocus = true, minimised;

    public Window(string title)
    {
        using var hush = new Hush();
        // With X's newer input events, a click that the window manager also looks at arrives twice.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2", "0");
        // The press that brings the window back acts, too, but where players expect it to do no more than that.
        if (!OperatingSystem.IsMacOS()) SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        // Else a window that is left open, or minimised, keeps the screen lit and the machine awake all night.
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        // Else some desktops turn off the effects of all windows while this one is open.
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new NoDisplayException($"{title} needs a screen to draw on, and found none ({SDL_GetError()}).");
        var height = 1136;
        SDL_Rect screen;
        if (SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &screen)) height = (int)(screen.h * ShareOfScreen);
        display = Display.Open(title, (int)(height * Stage.Width / Stage.Height), height, out window);
        SDL_SetWindowMinimumSize(window, 240, 426);
        hand = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER);
    }

    /// <summary>What draws the window's picture.</summary>
    public string Graphics => display.Name;

    public void Close(bool andBeginAnew = false) => (closing, beginsAnew) = (true, andBeginAnew);

    public void ShowHand(bool shows) => SDL_SetCursor(shows ? hand : SDL_GetDefaultCursor());

    public void AcceptText(bool accepts)
    {
        if (accepts) SDL_StartTextInput(window);
        else SDL_StopTextInput(window);
    }

    /// <summary>Runs the game until it ends. Answers whether another one is to begin in this window.</summary>
    public bool Play(Run run)
    {
        (played, closing, beginsAnew) = (run, false, false);
        using var self = new GCHandle<Window>(this);
        SDL_AddEventWatch(&GoOnWhileHeld, GCHandle<Window>.ToIntPtr(self));
        while (!closing)
        {
            Turn(run);
            Pace(run);
        }
        SDL_RemoveEventWatch(&GoOnWhileHeld, GCHandle<Window>.ToIntPtr(self));
        audio.Pause(true);
        audio.Stop();
        ShowHand(false);
        return beginsAnew;
    }

    /// <summary>One turn of the loop: what the player did, what the game makes of it, and the picture of that.</summary>
    internal void Turn(Run run)
    {
        // Where the stopwatch has counted the leap too, it must not pass twice.
        if (run.FollowDate(DateTimeOffset.Now)) SinceLastTurn();
        if (run.IsResting) run.Rest(SinceLastTurn());
        HandleEvents(run);
        GoOn(run);
    }

    /// <summary>
    /// While the player holds the window by its title bar or an edge, some systems don't come back from the look for events. Then SDL
    /// reports again and again that the window needs its picture, and the game goes on in there.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool GoOnWhileHeld(nint self, SDL_Event* e)
    {
        if (e->Type != SDL_EventType.SDL_EVENT_WINDOW_EXPOSED || e->window.data1 != 1) return true;
        var window = GCHandle<Window>.FromIntPtr(self).Target;
        window.FollowSize(window.played!);
        window.GoOn(window.played!);
        return true;
    }

    void GoOn(Run run)
    {
        // The first pictures are made while the game wakes and the audio device opens.
        if (!isOpen) run.Stage.Prepare(run.Root);
        if (!run.IsResting)
        {
            var seconds = SinceLastTurn();
            run.Frame(seconds);
            if (run.IsAway) run.Sound.Advance(seconds);
            else audio.Play(run.Sound, seconds, mayLook: !run.Pointer.IsDown);
        }
        Show(run);
    }

    internal void Show(Run run)
    {
        display.Show(run.Stage);
        // It opens with the first picture in it. On some screens that picture is lost on the way.
        if (isOpen) return;
        isOpen = true;
        SetIcon();
        SDL_ShowWindow(window);
        run.Stage.Redraw();
        display.Show(run.Stage);
    }

    public void Dispose()
    {
        audio.Dispose();
        display.Dispose();
        // As the window closes, the frame around it may go first. Told of a move, SDL would ask for that, and X ends a program that asks for
        // what is gone.
        SDL_SetX11EventHook(&IgnoreMove, 0);
        SDL_DestroyWindow(window);
        SDL_SetX11EventHook(null, 0);
        SDL_Quit();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool IgnoreMove(nint data, nint e) => *(int*)e != ConfigureNotify;

    void SetIcon()
    {
        const int size = 128;
        using var icon = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Rgba8888));
        icon.Canvas.Translate(size / 2f, size / 2f);
        new WindowIcon(size).Draw(icon.Canvas);
        var info = new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var pixels = stackalloc byte[info.BytesSize];
        if (!icon.ReadPixels(info, (nint)pixels, info.RowBytes, 0, 0)) return;
        var picture = SDL_CreateSurfaceFrom(size, size, SDL_PIXELFORMAT_RGBA32, (nint)pixels, info.RowBytes);
        SDL_SetWindowIcon(window, picture);
        SDL_DestroySurface(picture);
    }

    /// <summary>Waits for the next frame's time. A game that rests waits for its events.</summary>
    void Pace(Run run)
    {
        if (run.IsResting)
        {
            SDL_WaitEventTimeout(null, 100);
            return;
        }
        var now = watch.Elapsed.TotalSeconds;
        nextTurn = Math.Max(nextTurn + FrameTime(), now);
        if (nextTurn > now) SDL_DelayNS((ulong)((nextTurn - now) * 1e9));
    }

    /// <summary>Sixty frames a second, or as few more as the screen shows evenly. At 144 Hz, some of sixty would stay longer than others.</summary>
    double FrameTime()
    {
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        var rate = mode is null ? 0 : mode->refresh_rate;
        // Remote and virtual screens tell none, or make up a low one.
        if (rate < 40) return 1 / UsualRate;
        // Half of what is called 120 Hz may be 59.94.
        return Math.Max(1, (int)(rate / (UsualRate - 1))) / rate;
    }

    double SinceLastTurn()
    {
        var before = turnedAt;
        turnedAt = watch.Elapsed.TotalSeconds;
        return turnedAt - before;
    }

    /// <summary>With Alt it is a letter: some keyboards send their AltGr as Control and Alt.</summary>
    static bool IsPaste(SDL_KeyboardEvent e) =>
        e.key == SDL_Keycode.SDLK_V && (e.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0 && (e.mod & SDL_Keymod.SDL_KMOD_ALT) == 0;

    static Key? KeyOf(SDL_KeyboardEvent e) => e.key switch
    {
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK when !e.repeat => Key.Back,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER when !e.repeat => Key.Enter,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        _ => null,
    };

    void FollowSize(Run run)
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        run.Stage.Resize(width, height);
    }

    internal void HandleEvents(Run run)
    {
        FollowSize(run);
        var density = SDL_GetWindowPixelDensity(window);
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            // Touches come as mouse events too, so that there is one pointer.
            switch (e.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT: closing = true; break;
                case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.button == 1:
                    run.Touch(TouchKind.Down, e.button.x * density, e.button.y * density);
                    break;
                case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                    run.Touch(TouchKind.Move, e.motion.x * density, e.motion.y * density);
                    break;
                case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.button == 1:
                    run.Touch(TouchKind.Up, e.button.x * density, e.button.y * density);
                    // A finger that has been lifted is above nothing any more.
                    if (e.button.which == SDL_TOUCH_MOUSEID) run.Touch(TouchKind.Leave, 0, 0);
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE or SDL_EventType.SDL_EVENT_PEN_PROXIMITY_OUT: run.Touch(TouchKind.Leave, 0, 0); break;
                case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                    run.Wheel(e.wheel.mouse_x * density, e.wheel.mouse_y * density, e.wheel.y, -e.wheel.x);
                    break;
                case SDL_EventType.SDL_EVENT_KEY_DOWN when KeyOf(e.key) is { } key: run.Press(key); break;
                case SDL_EventType.SDL_EVENT_KEY_DOWN when IsPaste(e.key): run.Type(SDL_GetClipboardText() ?? ""); break;
                case SDL_EventType.SDL_EVENT_TEXT_INPUT: run.Type(e.text.GetText() ?? ""); break;
                case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED: run.Stage.Redraw(); break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED: hasFocus = true; break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: hasFocus = false; break;
                case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED: minimised = true; break;
                case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED: minimised = false; break;
                case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED: audio.Leave(e.adevice.which); break;
            }
        }
        var isAway = minimised || !hasFocus && run.Focus.IsNeeded;
        if (isAway != run.IsAway)
        {
            leftAt = turnedAt;
            run.Pause(isAway);
            audio.Pause(isAway);
        }
        if (isAway && turnedAt - leftAt > LongestBreak) audio.Stop();
    }
}
