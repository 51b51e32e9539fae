namespace Brinewake.Core.Armada;

/// <summary>
/// The running armada: the player's ships fight those of one opponent, one after another. The winner of a battle enters the next one as damaged as
/// she is.
/// </summary>
public sealed class ArmadaDataManager(string[] ships) : ISequenceFightDataProvider
{
    /// <summary>The player's active ship before the armada, restored at its end.</summary>
    string selectedShipBackup = "";
    ProfileData enemy = null!;

    static ProfileData Player => UserProfile.Instance;

    public IReadOnlyList<string> ShipsId => ships;
    public SavedShipData? savedShipData { get; set; }
    public int SelectedPlayerShipIndex { get; private set; }
    public BattleParameters NextBattleParameters { get; private set; } = null!;
    public bool IsReadyForNextBattle { get; private set; }
    public bool IsEnded { get; private set; }
    public int EnemyShipsCount { get; private set; }
    /// <summary>Also the index of the next enemy ship.</summary>
    public int EnemyShipsDestroyed { get; private set; }
    public int OwnShipsLost { get; private set; }
    public int EnemyRating => enemy.armada.rating;
    /// <summary>Granted by the trophy road at the end.</summary>
    public Reward? TrophyRoadReward { get; set; }

    public void SetMMEnemy(ProfileData profile) => (enemy, EnemyShipsCount) = (profile, profile.ships.Count);

    public void InitForBattle()
    {
        NextBattleParameters = new() { enemyProfile = enemy, playerProfile = Player };
        SelectedPlayerShipIndex = 0;
        selectedShipBackup = Player.activeShip;
        Player.SetActiveShip(ships[0]);
        MarkReadyForBattle();
    }

    public void MarkReadyForBattle() => IsReadyForNextBattle = true;

    // ---- after each battle

    public void HandleBattleResult(ArmadaBattleResult result)
    {
        if (result.isWinBattle) EnemyShipsDestroyed++;
        else OwnShipsLost++;
        (SelectedPlayerShipIndex, IsEnded) = (result.playerShipIndex, result.stopSequence);
        NextBattleParameters.showResultScreen = IsEnded;
        if (IsEnded) End(result.isWinSequence);
        else if (result.isWinBattle) enemy.SetActiveShip(EnemyShipsDestroyed);
        else Player.SetActiveShip(ships[SelectedPlayerShipIndex]);
        MarkReadyForBattle();
    }

    void End(bool isWon)
    {
        Player.SetActiveShip(selectedShipBackup);
        UserProfile.CountArmada(EnemyRating, isWon);
        if (isWon)
        {
            Player.armadaNextPredefinedEnemyIndex++;
            ServerConnection.SendBuildForMatchMaking(Player.name, Player.avatarId, GenerateDataForQuickMM(), Player.armada.rating,
                CalcPower(), MMGamemode.Armada);
        }
        if (!enemy.IsFakeProfile) ServerConnection.UpdateBuildFromMatchMaking(enemy.internalSkirmishId, !isWon, MMGamemode.Armada);
    }

    /// <summary>The fleet in the form sent to matchmaking for other players.</summary>
    public string GenerateDataForQuickMM() => MMBuildsPacker.Pack(Player, ships);
    public int CalcPower() => ships.Sum(ship => Player.CalcBuildPowerForMM(ship, MMGamemode.Armada));

    // ---- for the screens

    public IReadOnlyList<ShipTemplate> GetPlayerShipsTemplates() => Array.ConvertAll(ships, ship => Player.GetShip(ship)!.template);
    public IReadOnlyList<bool> GetPlayerFightsResult() => GetFightsResult(ships.Length, SelectedPlayerShipIndex);
    public int GetPlayerActiveShipIndex() => SelectedPlayerShipIndex;
    public IReadOnlyList<ShipTemplate> GetEnemyShipsTemplates() => enemy.ships.ConvertAll(ship => ship.template);
    public IReadOnlyList<bool> GetEnemyFightsResult() => GetFightsResult(EnemyShipsCount, EnemyShipsDestroyed);
    public int GetEnemyActiveShipIndex() => EnemyShipsDestroyed;

    static bool[] GetFightsResult(int count, int lost) => [.. Enumerable.Range(0, count).Select(index => index >= lost)];
}
