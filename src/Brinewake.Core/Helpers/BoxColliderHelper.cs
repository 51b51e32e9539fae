namespace Brinewake.Core.Helpers;

public static class BoxColliderHelper
{
    /// <summary>Boxes that merely touch do not overlap.</summary>
    public static bool IntersectsOBB(BoxVolume boxA, BoxVolume boxB) => boxA.Overlaps(boxB);
}
