/*
 * Run keeps the items whose type equals the server's text for Ship, builds a ship from each and
 * grants them together.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Developers;

/// <summary>Creates ships for a developer. Other kinds of items are ignored.</summary>
public sealed class CheatEquipmentRequest(params ServerCheatItemData[] items) : DeveloperRequest("CheatEquipmentRequest")
{
    [JsonProperty("items")] public ServerCheatItemData[] items = items;

    [JsonConstructor] CheatEquipmentRequest() : this([]) { }

    protected override BaseResponse Run(SimulatorProfileContainer container) => Grant(
        new() { ships = [.. items.Where(item => item.type == ServerDataConverter.WriteServerEnum(CreateItemType.Ship)).Select(item => CreateShip(item.templateId))] }, container.profile);

    /// <summary>
    /// Throws for an unknown template. The list is built before Grant is called, so one bad id
    /// means that none of the ships are granted.
    /// </summary>
    static ServerShipData CreateShip(string? templateId) => ShipTemplateList.TryGetValue(templateId, out var template)
        ? ServerSimulator.CreateShipBase(template)
        : throw new KeyNotFoundException("Не удалось создать корабль. Шаблон: " + templateId);
}
