namespace Brinewake.Engine.Interface;

public sealed class TextInput : Widget, IFocus
{
    public required Text Shown;
    public Call? Change { get; set; }
    public bool Focused { get; private set; }
    public string Value { get => Shown.Value; set { Shown.Value = value; Change?.Run(this, value); } }
    public void OnFocus(bool has) => Focused = has;
    public void OnText(string text) => Value += text;
    public void OnKey(Key key) { if (key == Key.Backspace && Value.Length > 0) Value = Value[..^1]; }
}
