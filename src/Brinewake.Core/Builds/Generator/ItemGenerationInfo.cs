namespace Brinewake.Core.Builds.Generator;

/// <summary>An item that may be placed next, with its possible cells.</summary>
public sealed record ItemGenerationInfo(AbstractEquipmentTemplate itemTemplate, int chance, List<Vector2Int> suitableSlots)
{
    public int slotsCount => ShapeHelper.GetSlotsCount(itemTemplate.shape);
    public int power => itemTemplate.power;
}
