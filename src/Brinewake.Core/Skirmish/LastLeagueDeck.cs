namespace Brinewake.Core.Skirmish;

/// <summary>What a captain of the last league wants on deck, whatever his ship.</summary>
public sealed class LastLeagueDeck : AbstractTemplate
{
    /// <summary>See <see cref="DeckLayout"/>.</summary>
    [Needed("parts")] public string[] parts = [];

    /// <param name="hulls">The ship's hull upgrades.</param>
    public EquipmentTemplate On(ShipTemplate ship, ICollection<int> hulls, string captain)
    {
        var build = new EquipmentTemplate { id = id, shipTemplateId = ship.id };
        build.ReadData(new Dictionary<string, string>
        {
            [EquipmentTemplate.EQUIPMENT_MAP] = DeckLayout.Fill(ship, hulls, captain, ship.gridSize.y / 2, parts),
            [EquipmentTemplate.UPGRADES] = string.Join(',', hulls),
            [EquipmentTemplate.CAPTAIN] = captain + ",1",
        });
        return build;
    }
}
