namespace Brinewake.Game.Tests;

/// <summary>A new player who can open the deck of any ship.</summary>
public abstract class FleetTest : CareerTest
{
    protected const float Cell = 60;
    protected static ProfileData Profile => UserProfile.Instance;

    /// <summary>Opens a deck on a flat surface.</summary>
    protected EquipmentGrid Open(Ship ship)
    {
        var grid = Game.Open<EquipmentGrid>("equipment/deck");
        grid.Init(ship.Data.template.gridSize, ship.Slots, [], isPlayer: true, Cell);
        Game.Frames(1);
        return grid;
    }

    protected static BaseItem New(EquipmentGrid grid, string templateId) => BaseItemFactory.Create(ProfileData.GetEquipment(templateId), grid);
}
