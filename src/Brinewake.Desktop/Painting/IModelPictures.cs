using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>Transparent square pictures of models, for item cards, counters and portraits.</summary>
public interface IModelPictures
{
    /// <summary>At least that many pixels wide. Null while there is none yet, or when no model has the name.</summary>
    SKImage? Find(string mesh, int pixels);
}
