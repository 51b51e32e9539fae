using Newtonsoft.Json;

namespace Brinewake.Core.Items;

/// <summary>Saves the deck as the player has arranged it.</summary>
public sealed class NewEquipRequest(string ship, IEnumerable<ShipSlotInfo> map) : ProfileRequest("EquipNewItemsRequest")
{
    [JsonProperty] public string ship = ship;
    [JsonProperty] public List<ShipSlotInfo> map = [.. map.Where(slot => !slot.IsEmpty).Select(slot => slot.DeepCopy())];

    [JsonConstructor] NewEquipRequest() : this("", []) { }

    public override bool ShouldSaveTutorialProgress() => true;

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        // A stored deck without its ship would make the next login fail.
        if (container.profile.GetShip(ship) != null) container.profile.equipmentMap[ship] = map;
        return new BaseResponse();
    }
}
