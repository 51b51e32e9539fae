namespace Brinewake.Lobby.Equipment;

/// <summary>A sailor, who stands beside the gun if he shares its cell.</summary>
public sealed class CrewItem : BaseItem
{
    protected override Vector2 PlaceIn(EquipmentSlot? slot) => slot?.CrewPlace ?? default;
}
