namespace Brinewake.Core.Armada;

/// <summary>The running chain of fights of one armada.</summary>
public sealed class ArmadaDataManager
{
    public bool IsEnded => true;
    public int EnemyShipsDestroyed { get; set; }
    public int SelectedPlayerShipIndex { get; set; }
    public bool IsReadyForNextBattle => true;
    public BattleParameters NextBattleParameters => UserProfile.battleParameters!;
    public IReadOnlyList<ShipTemplate> PlayerShipTemplates => [];
    public IReadOnlyList<ShipTemplate> EnemyShipTemplates => [];
    public IReadOnlyList<bool> PlayerFightResults => [];
    public IReadOnlyList<bool> EnemyFightResults => [];
    public int PlayerActiveShipIndex => 0;
    public int EnemyActiveShipIndex => 0;
    /// <summary>What the trophy road has granted at the end of the last chain.</summary>
    public Reward? TrophyRoadReward { get; set; }
    public void HandleBattleResult(ArmadaBattleResult result) { }
    public int CalcPower() => 0;
}
