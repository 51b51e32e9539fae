namespace Brinewake.Lobby.Equipment;

/// <summary>A sailor: beside a gun he stands where he serves it.</summary>
public sealed class CrewItem : BaseItem
{
    protected override Vector2 PlaceIn(EquipmentSlot? slot) => slot?.CrewPlace ?? default;
}
