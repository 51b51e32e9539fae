namespace Brinewake.Core.Armada;

/// <summary>The running chain of fights of one armada.</summary>
public sealed class ArmadaDataManager : ISequenceFightDataProvider
{
    public bool IsEnded => true;
    public int EnemyShipsDestroyed { get; set; }
    public int SelectedPlayerShipIndex { get; set; }
    public bool IsReadyForNextBattle => true;
    public BattleParameters NextBattleParameters => UserProfile.battleParameters!;
    public IReadOnlyList<ShipTemplate> GetPlayerShipsTemplates() => [];
    public IReadOnlyList<bool> GetPlayerFightsResult() => [];
    public int GetPlayerActiveShipIndex() => 0;
    public IReadOnlyList<ShipTemplate> GetEnemyShipsTemplates() => [];
    public IReadOnlyList<bool> GetEnemyFightsResult() => [];
    public int GetEnemyActiveShipIndex() => 0;
    /// <summary>What the trophy road has granted at the end of the last chain.</summary>
    public Reward? TrophyRoadReward { get; set; }
    public void HandleBattleResult(ArmadaBattleResult result) { }
    public int CalcPower() => 0;
}
