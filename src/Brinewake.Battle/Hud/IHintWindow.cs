namespace Brinewake.Battle.Hud;

/// <summary>The scene's tooltip, as used by the battle.</summary>
public interface IHintWindow
{
    bool IsShown { get; }
    void Show(string hintId, Rect target);
    void Show(string title, string description, Rect target);
    void ShowExactKey(string fullKey, Rect target);
    /// <summary>Places it to the left or right of its target.</summary>
    void PutBeside();
    void SetAutohide(float time);
    void Hide(bool withAnimation);
}
