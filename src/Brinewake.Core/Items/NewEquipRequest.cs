using Newtonsoft.Json;

namespace Brinewake.Core.Items;

/// <summary>Keeps a deck as the player has laid it out.</summary>
public sealed class NewEquipRequest(string ship, IEnumerable<ShipSlotInfo> map) : ProfileRequest("EquipNewItemsRequest")
{
    [JsonProperty] public string ship = ship;
    [JsonProperty] public List<ShipSlotInfo> map = [.. map.Where(slot => !slot.IsEmpty).Select(slot => slot.DeepCopy())];

    [JsonConstructor] NewEquipRequest() : this("", []) { }

    public override bool ShouldSaveTutorialProgress() => true;

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        // A deck without its ship would keep the player out at the next login.
        if (container.profile.GetShip(ship) != null) container.profile.equipmentMap[ship] = map;
        return new BaseResponse();
    }
}
