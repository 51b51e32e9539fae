namespace Brinewake.Battle.Ships.AbilityModels;

/// <summary>Where something thrown from the other ship hits the side of a hull.</summary>
static class HullAim
{
    public static BoxVolume[] Side(ShipObject ship, bool left) => [.. ship.Object.Find<ShipColliders>()?.GetSideColliders(left) ?? []];

    /// <summary>The nearest point of the side, at the height of its upper edge.</summary>
    public static Vector3 NearestEdge(BoxVolume[] side, Vector3 from)
    {
        if (side.MinBy(box => box.Distance(from)) is not { } nearest) return Vector3.Zero;
        var top = Vector3.Transform(nearest.Centre + nearest.Size.Y / 2 * Vector3.UnitY, nearest.Object.ToWorld).Y;
        return nearest.Nearest(from) with { Y = top };
    }
}
