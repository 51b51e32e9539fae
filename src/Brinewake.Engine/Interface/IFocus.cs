namespace Brinewake.Engine.Interface;

/// <summary>Can hold the keyboard: Tab and the arrows lead to it, a click takes it.</summary>
public interface IFocus
{
    void OnFocus(bool has);
    /// <summary>Keys that it needs for itself; other arrows lead on to the next widget.</summary>
    bool Takes(Key key) => false;
    void OnKey(Key key);
    void OnText(string text);
}
