using Raylib_cs;

namespace Brinewake.Desktop.Windowing;

/// <summary>Applies the window mode and frame rate that the game requests.</summary>
sealed class WindowShape
{
    const int UsualRate = 60, MinimisedRate = 10;

    WindowMode mode;
    (int Width, int Height) plainSize;
    int rate, screenRate, framesUntilAsked;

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
        if (wanted != rate) Raylib.SetTargetFPS(rate = wanted);
    }

    /// <summary>Queried about once a second, as some systems take longer to answer than a frame may last.</summary>
    int ScreenRate()
    {
        if (framesUntilAsked-- > 0) return screenRate;
        framesUntilAsked = UsualRate;
        return screenRate = Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor());
    }
}
