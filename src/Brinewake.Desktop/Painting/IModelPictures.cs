using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>Square pictures of models with transparent backgrounds, for item cards, counters and portraits.</summary>
public interface IModelPictures
{
    /// <summary>A picture to be drawn this many pixels wide. Null if it is not ready yet or the model does not exist.</summary>
    SKImage? Find(string mesh, int pixels);
    /// <summary>Whether a picture was requested and will still be taken.</summary>
    bool Awaits(string mesh, int pixels);
}
