namespace Brinewake.Battle.Items;

/// <summary>Whatever stands for an item on a screen.</summary>
public interface IEquipmentView
{
    AbstractEquipment EquipmentModel { get; }
}
