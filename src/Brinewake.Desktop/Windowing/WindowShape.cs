using Raylib_cs;

namespace Brinewake.Desktop.Windowing;

/// <summary>Applies the window mode and frame rate that the game requests.</summary>
sealed class WindowShape
{
    const int UsualRate = 60, MinimisedRate = 10;
    // Leaves space for the title bar and the taskbar.
    const float RoomOnScreen = 0.85f;

    WindowMode mode;
    (Vector2 Corner, Vector2 Size, (Vector2, Vector2) Monitor) plain;
    int rate, screenRate, framesUntilAsked;
    double begun;
    bool wasFocused;

    /// <summary>Duration of the last frame, including the wait for the frame rate.</summary>
    public float FrameSeconds { get; private set; }

    /// <summary>Enlarges the window by the display's scale. macOS scales windows by itself.</summary>
    public static void FitToScreen()
    {
        if (!OperatingSystem.IsMacOS()) Centre(Size, Raylib.GetWindowScaleDPI().X);
    }

    /// <summary>
    /// Puts the window in the middle of its monitor, enlarged as far as there is room. On a monitor too small for it, the window is maximised.
    /// </summary>
    static void Centre(Vector2 size, float scale)
    {
        var room = Monitor.Size * RoomOnScreen / size;
        var growth = Math.Min(scale, Math.Min(room.X, room.Y));
        // Some desktops do not maximise a window whose minimum size is larger than the monitor.
        if (growth < 1) Raylib.SetWindowMinSize(0, 0);
        Place(Monitor.Corner + (Monitor.Size - size * growth) / 2, size * growth);
        if (growth < 1) Raylib.MaximizeWindow();
    }

    static Vector2 Size => new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());

    static (Vector2 Corner, Vector2 Size) Monitor
    {
        get
        {
            var monitor = Raylib.GetCurrentMonitor();
            return (Raylib.GetMonitorPosition(monitor), new(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor)));
        }
    }

    static void Place(Vector2 corner, Vector2 size)
    {
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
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
        if (mode == WindowMode.Window) plain = (Raylib.GetWindowPosition(), Size, Monitor);
        if (mode == WindowMode.Borderless) Raylib.ToggleBorderlessWindowed();
        var isDoneByDesktop = OperatingSystem.IsLinux() && !Raylib.IsWindowFullscreen() && X11FullScreen.Switch(next != WindowMode.Window);
        if (Raylib.IsWindowFullscreen()) Raylib.ToggleFullscreen();
        if (next == WindowMode.Window) PutBack(isDoneByDesktop);
        if (next == WindowMode.Borderless)
        {
            Raylib.ToggleBorderlessWindowed();
            // raylib puts it above all other programs, even while the player uses them.
            Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
        }
        if (next == WindowMode.Fullscreen && !isDoneByDesktop)
        {
            Raylib.SetWindowSize((int)Monitor.Size.X, (int)Monitor.Size.Y);
            Raylib.ToggleFullscreen();
        }
        mode = next;
    }

    /// <summary>Returns the window to its place, or to the middle if its monitor has been unplugged or has another resolution.</summary>
    /// <param name="isDoneByDesktop">Whether the desktop returns it to its place, which it does even if no monitor is left there.</param>
    void PutBack(bool isDoneByDesktop)
    {
        if (Monitor != plain.Monitor)
        {
            Raylib.RestoreWindow();
            Centre(plain.Size, 1);
        }
        else if (!isDoneByDesktop) Place(plain.Corner, plain.Size);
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
