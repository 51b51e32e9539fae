namespace Brinewake.Core.Battles;

/// <summary>Both sides' progress in a series of battles. Each result says whether that ship is still afloat.</summary>
public interface ISequenceFightDataProvider
{
    IReadOnlyList<ShipTemplate> GetPlayerShipsTemplates();
    IReadOnlyList<bool> GetPlayerFightsResult();
    int GetPlayerActiveShipIndex();
    IReadOnlyList<ShipTemplate> GetEnemyShipsTemplates();
    IReadOnlyList<bool> GetEnemyFightsResult();
    int GetEnemyActiveShipIndex();
}
