namespace Brinewake.Engine.Interface;

/// <summary>A text that the player can edit.</summary>
public sealed class TextInput : Widget, IFocus, IClick
{
    public required Text Shown;
    /// <summary>Enter begins a new line instead of ending the input.</summary>
    public bool Several { get; set; }
    public Call? Change { get; set; }
    /// <summary>Called on Enter and when the focus goes elsewhere.</summary>
    public Call? Submit { get; set; }
    public event Action<string>? Changed, Submitted;
    /// <summary>Raised when the player starts to edit the text.</summary>
    public event Action? Begun;
    public bool Focused { get; private set; }
    /// <summary>Characters left of the caret.</summary>
    public int Caret { get; private set; }

    public string Value
    {
        get => Shown.Value;
        set => Put(value, value.Length);
    }

    void Put(string text, int caret)
    {
        Caret = Math.Clamp(caret, 0, text.Length);
        if (text == Shown.Value) return;
        Shown.Value = text;
        if (Several) ShowEnd();
        Change?.Run(this, text);
        Changed?.Invoke(text);
    }

    protected internal override void OnCreated() => Shown.Typed = true;

    /// <summary>Moves a text that is too long for the field up, so that its end shows.</summary>
    void ShowEnd() => Shown.Rect.Offset = new(0, Math.Max(0, Shown.Rect.Size.Y + Rect.Pad.Sum(1) - Rect.Size.Y));

    public void OnClick(Pointer pointer) { }

    public void OnFocus(bool has)
    {
        Focused = has;
        Caret = Value.Length;
        if (has)
        {
            Begun?.Invoke();
            return;
        }
        Submit?.Run(this, Value);
        Submitted?.Invoke(Value);
    }

    public void OnText(string text)
    {
        var clean = new string([.. text.Where(letter => !char.IsControl(letter))]);
        Put(Value.Insert(Caret, clean), Caret + clean.Length);
    }

    /// <summary>Some characters, such as emoji, are two chars long and must not be split.</summary>
    int Before => Caret - (Caret > 1 && char.IsLowSurrogate(Value[Caret - 1]) ? 2 : 1);
    int After => Caret + (Caret < Value.Length - 1 && char.IsHighSurrogate(Value[Caret]) ? 2 : 1);

    public bool Takes(Key key) => Several || key is Key.Left or Key.Right;

    public void OnKey(Key key)
    {
        var text = Value;
        switch (key)
        {
            case Key.Enter when Several: Put(text.Insert(Caret, "\n"), Caret + 1); break;
            case Key.Backspace when Caret > 0: Put(text[..Before] + text[Caret..], Before); break;
            case Key.Delete when Caret < text.Length: Put(text[..Caret] + text[After..], Caret); break;
            case Key.Left: Caret = Math.Max(0, Before); break;
            case Key.Right: Caret = Math.Min(text.Length, After); break;
            case Key.Home: Caret = 0; break;
            case Key.End: Caret = text.Length; break;
            case Key.Copy: World.Ui.Clipboard.Text = text; break;
            case Key.Cut: World.Ui.Clipboard.Text = text; Put("", 0); break;
            case Key.Paste: OnText(World.Ui.Clipboard.Text); break;
        }
    }
}
