namespace Brinewake.Engine.Interface;

public interface ITextMeasure
{
    /// <summary>Decides between forms of a character that languages share: "zh-CN", "ja", "ko"; for others it does not matter.</summary>
    string Language { set { } }
    /// <summary>Whether there are fonts for a text. A language that this machine cannot show is better not offered.</summary>
    bool Has(string text) => true;
    Vector2 Measure(string text, float size, float width, Weight weight = Weight.Black);
}
