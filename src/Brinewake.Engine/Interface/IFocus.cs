namespace Brinewake.Engine.Interface;

/// <summary>Can have the keyboard focus, given by Tab, the arrow keys or a click.</summary>
public interface IFocus
{
    void OnFocus(bool has);
    /// <summary>Arrow keys that it handles itself; the others move the focus to the next widget.</summary>
    bool Takes(Key key) => false;
    void OnKey(Key key);
    void OnText(string text);
}
