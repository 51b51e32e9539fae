using System.Text;
using Raylib_cs;

namespace Brinewake.Desktop.Windowing;

/// <summary>Passes pointer and keyboard input since the last frame to the game.</summary>
sealed class InputReader : IDisposable
{
    /// <summary>While held, these go on moving and deleting. Others, such as Enter, click only once.</summary>
    static readonly KeyboardKey[] repeating =
    [
        KeyboardKey.Tab, KeyboardKey.Backspace, KeyboardKey.Delete, KeyboardKey.Left, KeyboardKey.Right, KeyboardKey.Up, KeyboardKey.Down,
        KeyboardKey.V,
    ];

    static readonly MouseButton[] buttons = [MouseButton.Left, MouseButton.Right, MouseButton.Middle];

    readonly SystemMouse mouse = SystemMouse.Open();
    readonly KeyQueue typed = new();
    readonly Queue<string> characters = new();
    readonly List<KeyboardKey> struck = [];
    Vector2 pointer = new(-1), window, lastTurn, uncertainTurn;
    int unheard;
    bool wasInside;

    /// <summary>Whether F11 or Alt+Enter was pressed since the last frame.</summary>
    public bool IsModeKeyStruck { get; private set; }
    /// <summary>Whether F12 was pressed since the last frame.</summary>
    public bool IsSnapshotKeyStruck => struck.Contains(KeyboardKey.F12);

    public void Report(Ui ui)
    {
        if (!Raylib.IsWindowMinimized()) ReportPointer(ui);
        else wasInside = false;
        // This list also contains keys that were released within the same frame.
        struck.Clear();
        for (var key = Raylib.GetKeyPressed(); key > 0; key = Raylib.GetKeyPressed()) struck.Add((KeyboardKey)key);
        var isAltHeld = Held(KeyboardKey.LeftAlt, KeyboardKey.RightAlt);
        IsModeKeyStruck = struck.Contains(KeyboardKey.F11) || isAltHeld && struck.Contains(KeyboardKey.Enter);
        var now = Raylib.GetTime();
        // With Alt, keys belong to the window or type characters. On a Polish keyboard one of them would otherwise cut the text.
        if (!isAltHeld) ReadKeys(now);
        ReadCharacters();
        // A method forgets its word when the player switches to another program.
        typed.Report(ui, characters, now, InputMethod.SharesKeys && Raylib.IsWindowFocused());
    }

    void ReadKeys(double now)
    {
        foreach (var key in struck)
        {
            if (Meaning(key) is { } known) typed.Add(known, now);
            if (Types(key) && !IsCommand) typed.Add(char.IsAsciiLetterOrDigit((char)key) ? $"{(char)key}" : "", now);
        }
        foreach (var key in repeating)
            if (Raylib.IsKeyPressedRepeat(key) && Meaning(key) is { } known) typed.Add(known, now);
    }

    void ReadCharacters()
    {
        for (var letter = Raylib.GetCharPressed(); letter > 0; letter = Raylib.GetCharPressed())
            if (Rune.IsValid(letter)) characters.Enqueue(new Rune(letter).ToString());
    }

    Key? Meaning(KeyboardKey key) => key switch
    {
        KeyboardKey.Tab => Held(KeyboardKey.LeftShift, KeyboardKey.RightShift) ? Key.BackTab : Key.Tab,
        KeyboardKey.Enter or KeyboardKey.KpEnter => Key.Enter,
        KeyboardKey.Space => Key.Space,
        KeyboardKey.Escape => Key.Escape,
        KeyboardKey.Backspace => Key.Backspace,
        KeyboardKey.Delete => Key.Delete,
        KeyboardKey.Home => Key.Home,
        KeyboardKey.End => Key.End,
        KeyboardKey.Left => Key.Left,
        KeyboardKey.Right => Key.Right,
        KeyboardKey.Up => Key.Up,
        KeyboardKey.Down => Key.Down,
        KeyboardKey.C when IsCommand => Key.Copy,
        KeyboardKey.X when IsCommand => Key.Cut,
        KeyboardKey.V when IsCommand => Key.Paste,
        _ => null,
    };

    /// <summary>Whether a key usually types a character. The window library gives these keys the character codes of an American keyboard.</summary>
    static bool Types(KeyboardKey key) =>
        key is >= KeyboardKey.Space and < KeyboardKey.Escape or >= KeyboardKey.Kp0 and <= KeyboardKey.KpEqual and not KeyboardKey.KpEnter;

    bool IsCommand => Held(KeyboardKey.LeftControl, KeyboardKey.RightControl) || Held(KeyboardKey.LeftSuper, KeyboardKey.RightSuper);

    bool Held(KeyboardKey left, KeyboardKey right) => Held(left) || Held(right);

    /// <summary>On slow machines a key such as Control may already be released by the frame that learns of the key pressed with it.</summary>
    bool Held(KeyboardKey key) => Raylib.IsKeyDown(key) || Raylib.IsKeyReleased(key) || struck.Contains(key);

    void ReportPointer(Ui ui)
    {
        var before = window;
        window = new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        if (window != before) mouse.TellPlace();
        // Window coordinates start at the top and may cover several pixels each on high-resolution screens.
        var scale = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight()) / window;
        var at = Raylib.GetMousePosition() * scale;
        at.Y = ui.Screen.Y - at.Y;
        // By the end of a slow frame, a quick drag has already left its start. This vector leads from there, unless a button was released as well.
        // The rest of the way follows in the next frame, since components look at what lies under the pointer when it is pressed.
        if (buttons.Any(button => Raylib.IsMouseButtonPressed(button)) && !buttons.Any(button => Raylib.IsMouseButtonReleased(button)))
            at -= Raylib.GetGestureDragVector() * new Vector2(1, -1) * ui.Screen;
        if (at != pointer) ui.Move(pointer = at);
        var (clicks, wheel) = mouse.Take();
        ReportShortClick(ui, clicks);
        foreach (var button in buttons)
        {
            if (Raylib.IsMouseButtonPressed(button)) ui.Press((int)button);
            if (Raylib.IsMouseButtonReleased(button)) ui.Release();
        }
        ReportWheel(ui, wheel);
    }

    /// <summary>
    /// The window library only keeps the last turn within a frame. It tells that the window was meant, and whether the player has reversed the wheel.
    /// The system counts all turns, but possibly one frame earlier or later.
    /// </summary>
    void ReportWheel(Ui ui, Vector2? counted)
    {
        var last = Raylib.GetMouseWheelMoveV();
        var direction = last != Vector2.Zero ? last : lastTurn;
        var turn = counted + uncertainTurn ?? last;
        (lastTurn, uncertainTurn) = (last, direction == Vector2.Zero ? counted ?? default : default);
        if (direction == Vector2.Zero || turn == Vector2.Zero) return;
        if (Vector2.Dot(turn, direction) < 0) turn = -turn;
        ui.Wheel(turn.Y, turn.X);
    }

    /// <summary>
    /// Reports clicks that began and ended within one frame. Where the system counts those of the whole screen, the window may receive a press one
    /// frame later, so this waits for one frame. If the pointer has only just entered the window, the click was meant for something else, such as the
    /// title bar.
    /// </summary>
    void ReportShortClick(Ui ui, int told)
    {
        var isInside = Raylib.IsCursorOnScreen();
        if (Raylib.IsMouseButtonPressed(MouseButton.Left) || Raylib.IsMouseButtonDown(MouseButton.Left)
            || Raylib.IsMouseButtonReleased(MouseButton.Left))
            told = 0;
        else if (mouse.IsForThisWindow ? told > 0 : unheard > 0 && isInside)
        {
            ui.Press();
            ui.Release();
        }
        unheard = wasInside && isInside ? told : 0;
        wasInside = isInside;
    }

    public void Dispose() => mouse.Dispose();
}
