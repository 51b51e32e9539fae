using System.Text;
using Raylib_cs;

namespace Brinewake.Desktop.Windowing;

/// <summary>Passes pointer and keyboard input since the last frame to the game.</summary>
sealed class InputReader : IDisposable
{
    static readonly (KeyboardKey From, Key To)[] keys =
    [
        (KeyboardKey.Space, Key.Space), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter), (KeyboardKey.Escape, Key.Escape),
        (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete), (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End),
        (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right), (KeyboardKey.Up, Key.Up), (KeyboardKey.Down, Key.Down),
    ];
    static readonly (KeyboardKey From, Key To)[] withControl = [(KeyboardKey.C, Key.Copy), (KeyboardKey.X, Key.Cut), (KeyboardKey.V, Key.Paste)];

    /// <summary>On many Linux desktops a letter arrives some frames later than its key.</summary>
    const int LetterFrames = 4;

    readonly SystemClicks clicks = SystemClicks.Open();
    readonly List<int> struck = [];
    Vector2 pointer = new(-1);
    int unheard, place, framesLeft;
    bool wasInside;

    /// <summary>Whether F11 or Alt+Enter was pressed since the last frame.</summary>
    public bool IsModeKeyStruck { get; private set; }
    /// <summary>Whether F12 was pressed since the last frame.</summary>
    public bool IsSnapshotKeyStruck => struck.Contains((int)KeyboardKey.F12);

    public void Report(Ui ui)
    {
        if (!Raylib.IsWindowMinimized()) ReportPointer(ui);
        else wasInside = false;
        // This list also contains keys that were released within the same frame.
        struck.Clear();
        for (var key = Raylib.GetKeyPressed(); key > 0; key = Raylib.GetKeyPressed()) struck.Add(key);
        var isAltHeld = Held(KeyboardKey.LeftAlt, KeyboardKey.RightAlt);
        IsModeKeyStruck = struck.Contains((int)KeyboardKey.F11) || isAltHeld && struck.Contains((int)KeyboardKey.Enter);
        // With Alt, keys belong to the window or type characters. On a Polish keyboard one of them would otherwise cut the text.
        if (!isAltHeld) ReportKeys(ui);
        ReportLetters(ui, isAltHeld || IsCommand);
    }

    /// <summary>
    /// A shortcut is the letter or digit that a key types. If it types neither, as on Russian keyboards, or nothing yet, as with many Chinese input
    /// methods, its place on an American keyboard counts. Each press counts only once, however long it lasts.
    /// </summary>
    void ReportLetters(Ui ui, bool hasModifier)
    {
        if (struck.Count > 0) (place, framesLeft) = (hasModifier ? 0 : struck.Find(IsLatin), LetterFrames);
        var letter = Raylib.GetCharPressed();
        if (ui.Focus is TextInput)
            for (framesLeft = 0; letter > 0; letter = Raylib.GetCharPressed())
            {
                if (Rune.IsValid(letter)) ui.Type(new Rune(letter).ToString());
            }
        else if (framesLeft > 0 && (--framesLeft == 0 || letter > 0))
        {
            framesLeft = 0;
            if ((IsLatin(letter) ? letter : place) is > 0 and var sign) ui.Type($"{(char)sign}");
        }
    }

    static bool IsLatin(int letter) => letter < 128 && char.IsAsciiLetterOrDigit((char)letter);

    void ReportKeys(Ui ui)
    {
        ReportKeys(ui, keys);
        if (IsStruck(KeyboardKey.Tab, repeats: true)) ui.Type(Held(KeyboardKey.LeftShift, KeyboardKey.RightShift) ? Key.BackTab : Key.Tab);
        if (IsCommand) ReportKeys(ui, withControl);
    }

    void ReportKeys(Ui ui, (KeyboardKey From, Key To)[] keys)
    {
        foreach (var (from, to) in keys)
            if (IsStruck(from, Repeats(to))) ui.Type(to);
    }

    /// <summary>A held key goes on moving and deleting, but clicks and goes back only once.</summary>
    static bool Repeats(Key key) => key is not (Key.Enter or Key.Space or Key.Escape);

    bool IsStruck(KeyboardKey key, bool repeats) => struck.Contains((int)key) || repeats && Raylib.IsKeyPressedRepeat(key);

    bool IsCommand => Held(KeyboardKey.LeftControl, KeyboardKey.RightControl) || Held(KeyboardKey.LeftSuper, KeyboardKey.RightSuper);

    bool Held(KeyboardKey left, KeyboardKey right) => Held(left) || Held(right);

    /// <summary>On slow machines a key such as Control may already be released by the frame that learns of the key pressed with it.</summary>
    bool Held(KeyboardKey key) => Raylib.IsKeyDown(key) || Raylib.IsKeyReleased(key) || struck.Contains((int)key);

    void ReportPointer(Ui ui)
    {
        // Window coordinates start at the top and may cover several pixels each on high-resolution screens.
        var scale = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight()) / new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var at = Raylib.GetMousePosition() * scale;
        at.Y = ui.Screen.Y - at.Y;
        if (at != pointer) ui.Move(pointer = at);
        ReportShortClick(ui);
        for (var button = MouseButton.Left; button <= MouseButton.Middle; button++)
        {
            if (Raylib.IsMouseButtonPressed(button)) ui.Press((int)button);
            if (Raylib.IsMouseButtonReleased(button)) ui.Release();
        }
        if (Raylib.GetMouseWheelMove() is var turn && turn != 0) ui.Wheel(turn);
    }

    /// <summary>
    /// Reports clicks that began and ended within one frame. The window may receive a press one frame later than the system counts it, so this waits
    /// for one frame.
    /// If the pointer has only just entered the window, the click was meant for something else, such as the title bar.
    /// </summary>
    void ReportShortClick(Ui ui)
    {
        var (told, isInside) = (clicks.Take(), Raylib.IsCursorOnScreen());
        if (Raylib.IsMouseButtonPressed(MouseButton.Left) || Raylib.IsMouseButtonDown(MouseButton.Left)
            || Raylib.IsMouseButtonReleased(MouseButton.Left))
            told = 0;
        else if (unheard > 0 && isInside)
        {
            ui.Press();
            ui.Release();
        }
        unheard = wasInside && isInside ? told : 0;
        wasInside = isInside;
    }

    public void Dispose() => clicks.Dispose();
}
