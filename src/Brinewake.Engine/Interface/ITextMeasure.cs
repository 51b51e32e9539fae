namespace Brinewake.Engine.Interface;

public interface ITextMeasure
{
    /// <summary>Selects the regional form of characters that languages share: "zh-CN", "ja" or "ko". Other languages make no difference.</summary>
    string Language { set { } }
    /// <summary>Whether this machine has fonts for a text, so that the game offers only languages it can show.</summary>
    bool Has(string text) => true;
    Vector2 Measure(string text, float size, float width, Weight weight = Weight.Black);
}
