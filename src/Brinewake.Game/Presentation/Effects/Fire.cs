/*
 * Sizes a flame by the radius of its fire and shrinks it with progress until it is removed.
 */
namespace Brinewake.Presentation.Effects;

/// <summary>Flames on a deck.</summary>
public sealed class Fire : Component
{
    public required Effect fx;
    public float shapeRadiusPerNode = 0.4f;

    /// <summary>
    /// The added 1 keeps a fire of radius 0 visible: it gets 0.4, and radius 2 gets 1.2.
    /// </summary>
    public void Init(int nodeRadius) => fx.Size = shapeRadiusPerNode * (nodeRadius + 1);

    public void OnProgressChanged(float progress)
    {
        // At zero or below the whole object is destroyed, so no further progress may be reported
        // to it.
        if (progress <= 0) Object.Destroy();
        else Object.Scale = new(1, 1, progress);
    }
}
