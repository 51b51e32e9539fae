namespace Brinewake.Core.Builds.Generator;

public sealed class EquipLimitSettings : AbstractTemplate
{
    [Needed("position")] public Line position;
    /// <summary>Divisor for the zone's share of the rows: 3 means a third.</summary>
    [Needed("size")] public int size;
}
