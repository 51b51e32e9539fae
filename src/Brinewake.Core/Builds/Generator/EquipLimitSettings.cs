namespace Brinewake.Core.Builds.Generator;

public sealed class EquipLimitSettings : AbstractTemplate
{
    [Needed("position")] public Line position;
    /// <summary>The zone has this share of the rows: 3 is a third.</summary>
    [Needed("size")] public int size;
}
