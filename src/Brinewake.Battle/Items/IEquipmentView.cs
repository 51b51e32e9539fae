namespace Brinewake.Battle.Items;

/// <summary>An element of a screen that represents an item.</summary>
public interface IEquipmentView
{
    AbstractEquipment EquipmentModel { get; }
}
