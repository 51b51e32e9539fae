/*
 * Holds a gun's shoot point and its special crew places, which are looked up by side.
 */
using System.Diagnostics.CodeAnalysis;

namespace Brinewake.Battle.Weapons;

public class WeaponSettings : ItemSettings
{
    public sealed class CrewPoint : ItemTaskPoint
    {
        public ItemParam param;
    }

    public CrewPoint[] crewSpecialPoints = [];
    public Vector2 shootPoint;

    /// <summary>
    /// The first match wins, and point is null when false is returned.
    /// </summary>
    public bool TryGetCrewPoint(Side side, [NotNullWhen(true)] out CrewPoint? point) =>
        (point = Array.Find(crewSpecialPoints, candidate => candidate.side == side)) != null;
}
