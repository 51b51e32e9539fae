/*
 * Reports a chain that is over and ready, with empty ship and result lists, zero indices and zero
 * power. Loading, saving and applying damage change nothing. Only the destroyed count and the
 * selected index keep what is written to them.
 */
namespace Brinewake.Lobby.Modes;

/// <summary>The running chain of fights of one armada.</summary>
public sealed class ArmadaDataManager
{
    public bool IsEnded => true;
    public int EnemyShipsDestroyed { get; set; }
    public int SelectedPlayerShipIndex { get; set; }
    public bool IsReadyForNextBattle => true;
    /// <summary>
    /// Read from the profile on each access, without a check: if nothing is set there, the caller
    /// receives null.
    /// </summary>
    public BattleParameters NextBattleParameters => UserProfile.battleParameters!;
    public IReadOnlyList<ShipTemplate> PlayerShipTemplates => [];
    public IReadOnlyList<ShipTemplate> EnemyShipTemplates => [];
    public IReadOnlyList<bool> PlayerFightResults => [];
    public IReadOnlyList<bool> EnemyFightResults => [];
    public int PlayerActiveShipIndex => 0;
    public int EnemyActiveShipIndex => 0;
    public int CalcPower() => 0;
    public void LoadData(Ship ship) { }
    public void SaveData(Ship ship, List<ShipDamageInfo> holes) { }
    public void ApplyShipDamageToLogic(Ship ship, SimpleBattleLogic rules) { }
}
