using SkiaSharp;

namespace Brinewake.Desktop.Overlay;

/// <summary>Pictures of models, rendered once, for cards and buttons.</summary>
public interface IModelPictures
{
    /// <summary>A square picture with a clear ground. Null for now if it is still to be made, or if there is no such model.</summary>
    SKImage? Get(string model, Colour side);
}
