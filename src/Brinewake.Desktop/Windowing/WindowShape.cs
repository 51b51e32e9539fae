using Raylib_cs;

namespace Brinewake.Desktop.Windowing;

/// <summary>Applies the window mode and frame rate that the game requests.</summary>
sealed class WindowShape
{
    const int UsualRate = 60, MinimisedRate = 10;
    // Leaves space for the title bar and the taskbar.
    const float RoomOnScreen = 0.85f;

    WindowMode mode;
    (int Width, int Height, Vector2 Corner) plain;
    int rate, screenRate, framesUntilAsked;
    double begun;
    bool wasFocused;

    /// <summary>Duration of the last frame, including the wait for the frame rate.</summary>
    public float FrameSeconds { get; private set; }

    /// <summary>
    /// Enlarges the window by the display's scale, as far as the screen has room. On a screen too small for it, the window is maximised. macOS
    /// scales windows by itself.
    /// </summary>
    public static void FitToScreen()
    {
        if (OperatingSystem.IsMacOS()) return;
        var monitor = Raylib.GetCurrentMonitor();
        var screen = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var size = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var room = screen * RoomOnScreen / size;
        var growth = Math.Min(Raylib.GetWindowScaleDPI().X, Math.Min(room.X, room.Y));
        if (growth < 1) Raylib.MaximizeWindow();
        if (growth <= 1) return;
        size *= growth;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        var corner = Raylib.GetMonitorPosition(monitor) + (screen - size) / 2;
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    public void Follow(Display display)
    {
        // GNOME never ends the full screen of a borderless window, and on macOS the menu bar and the Dock cover it. An ordinary full screen looks the
        // same there.
        var wanted = !OperatingSystem.IsWindows() && display.Mode == WindowMode.Borderless ? WindowMode.Fullscreen : display.Mode;
        if (wanted != mode) Change(wanted);
        StepAside();
    }

    /// <summary>On Windows and macOS a full screen hides all other programs, so it is minimised when the player switches to one of them.</summary>
    void StepAside()
    {
        var isFocused = Raylib.IsWindowFocused();
        if (wasFocused && !isFocused && mode == WindowMode.Fullscreen && !OperatingSystem.IsLinux()) Raylib.MinimizeWindow();
        wasFocused = isFocused;
    }

    void Change(WindowMode next)
    {
        // Between two full screens it is too late to ask: X11 still reports the size of the first.
        if (mode == WindowMode.Window) plain = (Raylib.GetScreenWidth(), Raylib.GetScreenHeight(), Raylib.GetWindowPosition());
        if (mode == WindowMode.Borderless) Raylib.ToggleBorderlessWindowed();
        if (mode == WindowMode.Fullscreen) Raylib.ToggleFullscreen();
        if (next == WindowMode.Window)
        {
            Raylib.SetWindowSize(plain.Width, plain.Height);
            Raylib.SetWindowPosition((int)plain.Corner.X, (int)plain.Corner.Y);
        }
        if (next == WindowMode.Borderless)
        {
            Raylib.ToggleBorderlessWindowed();
            // raylib puts it above all other programs, even while the player uses them.
            Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
        }
        if (next == WindowMode.Fullscreen)
        {
            var monitor = Raylib.GetCurrentMonitor();
            Raylib.SetWindowSize(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
            Raylib.ToggleFullscreen();
        }
        mode = next;
    }

    /// <summary>Without vertical synchronisation the frame rate is limited to what the screen can show.</summary>
    public void Pace(Display display) =>
        rate = Raylib.IsWindowMinimized() ? MinimisedRate
            : display.FrameRate > 0 ? display.FrameRate
            : Math.Max(UsualRate, ScreenRate()) + 1;

    /// <summary>
    /// Replaces raylib's EndDrawing, which would also react to F12 and Ctrl+F12 with a screenshot or a recording in the working folder.
    /// </summary>
    public void EndFrame()
    {
        Rlgl.DrawRenderBatchActive();
        Raylib.SwapScreenBuffer();
        if (rate > 0 && 1.0 / rate - (Raylib.GetTime() - begun) is > 0 and var early) Raylib.WaitTime(early);
        var now = Raylib.GetTime();
        (FrameSeconds, begun) = ((float)(now - begun), now);
        Raylib.PollInputEvents();
    }

    /// <summary>Queried about once a second, as some systems take longer to answer than a frame may last.</summary>
    int ScreenRate()
    {
        if (framesUntilAsked-- > 0) return screenRate;
        framesUntilAsked = UsualRate;
        return screenRate = Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor());
    }
}
