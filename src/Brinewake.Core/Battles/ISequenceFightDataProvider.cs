namespace Brinewake.Core.Battles;

/// <summary>How far both sides have come in a row of fights. A result says whether that ship is still afloat.</summary>
public interface ISequenceFightDataProvider
{
    IReadOnlyList<ShipTemplate> GetPlayerShipsTemplates();
    IReadOnlyList<bool> GetPlayerFightsResult();
    int GetPlayerActiveShipIndex();
    IReadOnlyList<ShipTemplate> GetEnemyShipsTemplates();
    IReadOnlyList<bool> GetEnemyFightsResult();
    int GetEnemyActiveShipIndex();
}
