using Raylib_cs;

namespace Brinewake.Desktop.Windowing;

/// <summary>Applies the window mode and frame rate that the game requests.</summary>
sealed class WindowShape
{
    const int UsualRate = 60, MinimisedRate = 10;
    // The rest belongs to the window's title and to the bars of the system.
    const float RoomOnScreen = 0.85f;

    WindowMode mode;
    (int Width, int Height) plainSize;
    int rate, screenRate, framesUntilAsked;
    double begun;

    /// <summary>How long the last frame took, with its waiting.</summary>
    public float FrameSeconds { get; private set; }

    /// <summary>
    /// As large on a fine screen as on a coarse one, as far as there is room; where there is none at all, the whole screen. The Mac counts in
    /// points and sees to that itself.
    /// </summary>
    public static void SuitScreen()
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
        var alt = Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt);
        if (Raylib.IsKeyPressed(KeyboardKey.F11) || alt && Raylib.IsKeyPressed(KeyboardKey.Enter)) display.PressModeKey();
        if (display.Mode != mode) Change(display.Mode);
    }

    void Change(WindowMode next)
    {
        if (mode == WindowMode.Borderless) Raylib.ToggleBorderlessWindowed();
        if (mode == WindowMode.Fullscreen)
        {
            Raylib.ToggleFullscreen();
            Raylib.SetWindowSize(plainSize.Width, plainSize.Height);
        }
        if (next == WindowMode.Borderless) Raylib.ToggleBorderlessWindowed();
        if (next == WindowMode.Fullscreen)
        {
            plainSize = (Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
            var monitor = Raylib.GetCurrentMonitor();
            Raylib.SetWindowSize(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
            Raylib.ToggleFullscreen();
        }
        mode = next;
    }

    /// <summary>Without vertical synchronisation the frame rate is limited to what the screen can show.</summary>
    public void Pace(Display display)
    {
        var wanted = Raylib.IsWindowMinimized() ? MinimisedRate
            : display.FrameRate > 0 ? display.FrameRate
            : Math.Max(UsualRate, ScreenRate()) + 1;
        rate = wanted;
    }

    /// <summary>
    /// Shows what was drawn, in place of raylib's EndDrawing: at F12 that also keeps a picture where the program lies, and with Ctrl makes a film.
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
