namespace Brinewake.Engine.Interface;

public interface ITextMeasure { Vector2 Measure(string text, float size, float width, Weight weight = Weight.Black); }
