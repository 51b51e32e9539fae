using Raylib_cs;

namespace Brinewake.Desktop.Windowing;

/// <summary>Gives the window the form and the pace that the game wishes. F11 and Alt+Enter change to the full screen and back.</summary>
sealed class WindowShape(Display display, Preferences preferences)
{
    const string Kept = "window_mode";
    const int UsualRate = 60, MinimisedRate = 10;

    WindowMode mode;
    int rate;

    public void Follow()
    {
        if (Raylib.IsKeyPressed(KeyboardKey.F11) || Raylib.IsKeyDown(KeyboardKey.LeftAlt) && Raylib.IsKeyPressed(KeyboardKey.Enter))
            display.Mode = display.Mode == WindowMode.Window ? WindowMode.Borderless : WindowMode.Window;
        if (display.Mode != mode) Change();
        Pace();
    }

    /// <summary>The form that the player left it in.</summary>
    public void Restore() => display.Mode = (WindowMode)Math.Clamp(preferences.Number(Kept), 0, (int)WindowMode.Fullscreen);

    void Change()
    {
        Toggle(mode);
        Toggle(mode = display.Mode);
        preferences.Set(Kept, (int)mode);
        preferences.Save();
    }

    static void Toggle(WindowMode mode)
    {
        if (mode == WindowMode.Borderless) Raylib.ToggleBorderlessWindowed();
        else if (mode == WindowMode.Fullscreen) Raylib.ToggleFullscreen();
    }

    /// <summary>Where the screen does not set the pace itself, nobody needs more pictures than it can show.</summary>
    void Pace()
    {
        var wanted = Raylib.IsWindowMinimized() ? MinimisedRate
            : display.FrameRate > 0 ? display.FrameRate
            : Math.Max(UsualRate, Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor())) + 1;
        if (wanted != rate) Raylib.SetTargetFPS(rate = wanted);
    }
}
