namespace Brinewake.Engine.Interface;

/// <summary>Can hold the keyboard: Tab moves on, a click takes it.</summary>
public interface IFocus { void OnFocus(bool has); void OnKey(Key key); void OnText(string text); }
