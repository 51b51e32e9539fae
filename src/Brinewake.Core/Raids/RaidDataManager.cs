/*
 * Runs a raid on top of the RaidData in the player's profile, which holds the progress, while this
 * class adds the enemies of the level and the ship that fights next. CollectShips gathers the
 * fleet, then PrepareForNextBattle is called before each battle: it books the result of the last
 * one from the shared UserProfile state and, unless the raid has ended, builds the two profiles
 * for the next. The remaining methods handle order, amulets and hired ships, and describe both
 * sides for the screens. Whatever changes the fleet must be followed by UpdateNextPlayerShip.
 */
namespace Brinewake.Core.Raids;

/// <summary>The running raid: which ships are left, who fights next, and against whom.</summary>
public sealed class RaidDataManager : ISequenceFightDataProvider
{
    const string EnemyAvatar = "clerk";

    readonly ProfileData playerProfile;
    readonly List<EquipmentTemplate> enemies;
    /// <summary>
    /// The last result of UpdateNextPlayerShip, not a live value; null when no ship can fight.
    /// </summary>
    RaidShipData? nextPlayerShip;

    public event Action<RaidShipData>? onMercenaryHired;

    /// <summary>Another event starts a new run, one level higher if the previous one was cleared.</summary>
    public RaidDataManager(ProfileData playerProfile, string currentRaidRecordId)
    {
        this.playerProfile = playerProfile;
        playerProfile.raidData ??= new() { raidRecordId = currentRaidRecordId };
        if (LastRaidRecordId != currentRaidRecordId)
        {
            // Read before Clear, which resets isCleared. A cleared level 3 leads to level 4, an
            // uncleared one to level 3 again, and the result is capped at MaxRaidLevel.
            var level = IsCleared ? Level + 1 : Level;
            Data.Clear();
            (Data.raidRecordId, Data.raidLevel) = (currentRaidRecordId, Math.Min(level, EquipmentTemplateList.Instance.MaxRaidLevel));
        }
        // The builds depend on the level, so they are fetched after it is settled.
        enemies = EquipmentTemplateList.Instance.GetRaidBuilds(Level);
        UpdateNextPlayerShip();
    }

    /// <summary>The manager for this event, created on first use.</summary>
    public static RaidDataManager Of(ShortEventsScheduleRecord record) =>
        UserProfile.RaidManager is { } raid && raid.Data == UserProfile.Instance.raidData && raid.LastRaidRecordId == record.id
            ? raid : UserProfile.RaidManager = new(UserProfile.Instance, record.id);

    // ---- progress

    public RaidData Data => playerProfile.raidData!;
    public int Level => Data.raidLevel;
    public bool IsStarted => Data.isStarted;
    public bool IsCleared => Data.isCleared;
    public bool IsRewardClaimed => Data.isRewardClaimed;
    /// <summary>In fighting order, including hired ships.</summary>
    public List<RaidShipData> PlayerShips => Data.playerShips;
    public List<string> MercenariesId => Data.mercenaries;
    public string LastRaidRecordId => Data.raidRecordId;
    /// <summary>The current enemy, with the damage from earlier battles.</summary>
    public RaidShipData? CurrentEnemyShipData => Data.currentEnemyState;
    public RaidShipData? CurrentPlayerShipData => nextPlayerShip;
    public int EnemiesDefeatedCount => Data.enemyDefeatedCount;
    public int EnemiesTotalCount => enemies.Count;
    public bool HasAliveShips => nextPlayerShip != null;
    /// <summary>Whether the event has ended. What was won until then counts.</summary>
    public bool IsOver => ShortEventsScheduleTemplateList.TryGetValue(LastRaidRecordId, out var record) && Utils.GetTimeLeft(record.EndDate) <= 0;
    /// <summary>
    /// A raid ends by losing every ship, by beating every enemy or by the event running out,
    /// whichever comes first.
    /// </summary>
    public bool IsEnded => !HasAliveShips || IsCleared || IsOver;
    /// <summary>
    /// One beaten enemy is enough; the raid need not be cleared.
    /// </summary>
    public bool IsRewardCanBeClaimed => EnemiesDefeatedCount > 0 && !IsRewardClaimed;
    /// <summary>Null until the first battle is prepared.</summary>
    public BattleParameters NextBattleParameters { get; private set; } = null!;

    /// <summary>
    /// Takes the first ship in fighting order that is not destroyed, so a damaged ship keeps
    /// fighting until she is lost.
    /// </summary>
    public void UpdateNextPlayerShip() => nextPlayerShip = PlayerShips.Find(ship => !ship.IsDestroyed());
    public int IndexOf(RaidShipData ship) => PlayerShips.IndexOf(ship);
    public void MarkRewardAsClaimed() => Data.isRewardClaimed = true;

    /// <summary>Until the raid starts, its fleet is the one in the shipyard, followed by hired ships.</summary>
    public void CollectShips()
    {
        // Before the start the list is rebuilt on every call and so follows the shipyard.
        // Afterwards it is left alone, since it holds the damage the ships have taken.
        if (!IsStarted)
        {
            PlayerShips.Clear();
            PlayerShips.AddRange(playerProfile.shipyard.Select(playerProfile.GetShip).OfType<ShipData>()
                .Select(ship => new RaidShipData(ship, playerProfile)));
        }
        // Rebuilding also drops hired ships, which are restored from their ids. The check prevents
        // duplicates when they are still in the list.
        foreach (var id in MercenariesId) if (GetMercenaryShipData(id) == null) PlayerShips.Add(new(EquipmentTemplateList.Get(id)!));
        UpdateNextPlayerShip();
    }

    /// <param name="place">Index among the ships that can fight.</param>
    public void MoveShip(RaidShipData ship, int place)
    {
        // The place skips destroyed ships, but the list contains them, so it has to be translated.
        // With A destroyed and B, C, D afloat, moving D to place 0 finds B, which is at index 1,
        // and gives A, D, B, C. A place past the last of the others puts the ship at the end.
        var others = PlayerShips.FindAll(other => other != ship && !other.IsDestroyed());
        PlayerShips.Remove(ship);
        PlayerShips.Insert(place < others.Count ? IndexOf(others[place]) : PlayerShips.Count, ship);
        UpdateNextPlayerShip();
        // The order must be sent, since repairs identify ships by index.
        if (IsStarted) ServerConnection.RaidStart(null);
    }

    // ---- the next battle

    /// <summary>Also applies the result of the last battle.</summary>
    public void PrepareForNextBattle()
    {
        Data.isStarted = true;
        // The result is booked before IsEnded is read, because it may clear the raid or cost the
        // last ship.
        if (UserProfile.currentBattleType == BattleType.Raid) FinishBattle(UserProfile.isWinLastBattle);
        // Once the raid has ended, NextBattleParameters keeps its previous value.
        if (!IsEnded)
            NextBattleParameters = new()
            {
                showResultScreen = false,
                playerProfile = CreateFakePlayer(nextPlayerShip!),
                enemyProfile = CreateNextEnemy(),
            };
    }

    void FinishBattle(bool isVictory)
    {
        // Amulets last for one battle, won or lost. This must happen while nextPlayerShip is still
        // the ship that fought.
        if (nextPlayerShip != null) RemoveAllShipAmulets(nextPlayerShip.uniqueId);
        if (isVictory)
        {
            // Without a stored state the next enemy starts intact.
            Data.currentEnemyState = null;
            // The count goes up before it is compared: with 5 enemies, the fifth victory turns 4
            // into 5 and clears the raid.
            Data.isCleared = ++Data.enemyDefeatedCount == EnemiesTotalCount;
        }
        else
        {
            // A ship that survived the defeat is not marked and can be chosen again.
            if (nextPlayerShip is { } beaten && beaten.IsDestroyed()) beaten.MarkAsDestroyed();
            UpdateNextPlayerShip();
        }
        // This changes the battle just fought, not the next one. Its result screen appears when
        // the raid is over, or after a victory if the settings ask for a stop.
        if (UserProfile.battleParameters is { } ended) ended.showResultScreen = IsEnded || isVictory && RaidSettings.Instance.isStopAfterVictory;
    }

    /// <summary>The player's profile with only the ship that fights.</summary>
    ProfileData CreateFakePlayer(RaidShipData raidShip)
    {
        // A hired ship comes with the whole profile of her build, so the player's own upgrades and
        // captains do not apply; he lends just his name, avatar and level.
        if (raidShip.IsMercenary)
        {
            var hired = CreateFromBuild(raidShip.uniqueId);
            (hired.name, hired.avatarId, hired.level) = (playerProfile.name, playerProfile.avatarId, playerProfile.level);
            return hired;
        }
        var ship = raidShip.ToShipData();
        var player = new ProfileData
        {
            name = playerProfile.name,
            avatarId = playerProfile.avatarId,
            level = playerProfile.level,
            captains = playerProfile.captains,
            shipUpgrades = playerProfile.shipUpgrades,
            shipParameterUpgrades = playerProfile.shipParameterUpgrades,
            itemUpgrades = playerProfile.itemUpgrades,
            ships = [ship],
            shipyard = [ship.id],
            activeShip = ship.id,
            shipGear = [.. raidShip.gear.Select((piece, place) => new ShipGearData($"{place}", piece.templateId))],
        };
        // Gear ids are made up from the position in the list: the third piece gets id "2" in
        // shipGear, and the ship's slot for its type points to "2". Both must use the same
        // numbering.
        for (var place = 0; place < raidShip.gear.Count; place++) ship.gear[raidShip.gear[place].type] = $"{place}";
        return player;
    }

    ProfileData CreateNextEnemy()
    {
        // The number of beaten enemies is the index of the next, which is valid only while one is
        // left; PrepareForNextBattle checks IsEnded first.
        var build = enemies[EnemiesDefeatedCount];
        var enemy = CreateFromBuild(build.id);
        (enemy.name, enemy.avatarId) = (GetEnemyName(EnemiesDefeatedCount), EnemyAvatar);
        return enemy;
    }

    static ProfileData CreateFromBuild(string buildId) => ServerDataConverter.ConvertUserProfile(ServerSimulator.CreateEnemy(buildId, "", ""))!;

    public string GetEnemyName(int index)
    {
        // A name of its own wins if the key exists: the first enemy of level 2 looks for
        // raid_enemy_name_2_1. Otherwise a fort gets the fort name even if its id marks it as a
        // boss, and the rest are named by type.
        var (own, build, settings) = ($"raid_enemy_name_{Level}_{index + 1}", enemies[index], RaidSettings.Instance);
        return Localization.Instance.Get(
            Localization.Instance.HasKey(own) ? own
            : build.ShipTemplate.shipClass == ShipClass.Fort ? settings.defaultFortName
            : TypeOf(build) switch
            {
                RaidEnemyType.Boss => settings.defaultNameBoss,
                RaidEnemyType.MiniBoss => settings.defaultNameMiniBoss,
                _ => settings.defaultNameCommon,
            });
    }

    /// <summary>
    /// The type is read from the end of the build id. The underscore matters: an id ending in
    /// "_miniboss" does not end in "_boss", so the two cannot be confused.
    /// </summary>
    static RaidEnemyType TypeOf(EquipmentTemplate build) =>
        build.id.EndsWith("_miniboss", StringComparison.Ordinal) ? RaidEnemyType.MiniBoss
        : build.id.EndsWith("_boss", StringComparison.Ordinal) ? RaidEnemyType.Boss
        : RaidEnemyType.Common;

    // ---- amulets

    /// <summary>Amulets that the player put on the ship, and those of its build.</summary>
    public List<string> GetShipAmulets(string uniqueId) =>
        [.. playerProfile.amuletsStorage.GetShipAmulets(uniqueId, AmuletStorageType.Raid),
            .. RaidSettings.Instance.GetPredefinedAmuletsForBuild(uniqueId) ?? []];

    public bool CanApplyAmuletOnShip(RaidShipData ship, string amuletId) =>
        !ship.IsDestroyed() && playerProfile.amuletsStorage.CanApplyAmuletOnShip(ship.uniqueId, amuletId, AmuletStorageType.Raid);
    public void ApplyAmuletOnShip(string shipId, string amuletId) =>
        playerProfile.amuletsStorage.ApplyAmuletOnShip(shipId, amuletId, AmuletStorageType.Raid);
    public void MoveAllEquippedAmuletsToStorage() => playerProfile.amuletsStorage.MoveAllEquippedAmuletsToStorage(AmuletStorageType.Raid);
    public void RemoveAllShipAmulets(string shipId) => playerProfile.amuletsStorage.RemoveAllShipAmulets(shipId, AmuletStorageType.Raid);

    // ---- hired ships

    List<EquipmentTemplate> Mercenaries => EquipmentTemplateList.Instance.GetRaidMercenariesBuilds(Level);
    /// <summary>
    /// Compares counts, so it relies on each mercenary being hired once.
    /// </summary>
    public bool HasMercenariesForHire() => MercenariesId.Count < Mercenaries.Count;
    public bool IsMercenaryHired(string id) => MercenariesId.Contains(id);
    public RaidShipData? GetMercenaryShipData(string id) => PlayerShips.Find(ship => ship.uniqueId == id);
    public IEnumerable<RaidShipData> GetMercenariesForHire() =>
        Mercenaries.Where(build => !IsMercenaryHired(build.id)).Select(build => new RaidShipData(build));

    public void AddMercenary(RaidShipData ship)
    {
        // Both entries are needed: the id survives a rebuild of the fleet in CollectShips, and the
        // ship takes her place at the end of the order now.
        MercenariesId.Add(ship.uniqueId);
        PlayerShips.Add(ship);
        // If all ships were lost in a started raid, the hired one becomes the next to fight, and
        // HasAliveShips is true again.
        if (IsStarted) UpdateNextPlayerShip();
        onMercenaryHired?.Invoke(ship);
    }

    // ---- for the screens

    public List<RaidEnemyType> GetDataForProgressMap() => enemies.ConvertAll(TypeOf);

    /// <summary>An enemy's current state: beaten, damaged or intact.</summary>
    public RaidShipData GenerateEnemyRaidData(int index)
    {
        // The stored state comes first because a fresh ship from the build would show no damage.
        // Enemies before the current one are marked as beaten, later ones stay intact.
        if (index == EnemiesDefeatedCount && CurrentEnemyShipData is { } battered) return battered;
        var enemy = new RaidShipData(enemies[index]);
        if (index < EnemiesDefeatedCount) enemy.MarkAsDestroyed();
        return enemy;
    }

    public IReadOnlyList<ShipTemplate> GetPlayerShipsTemplates() => PlayerShips.ConvertAll(ship => ShipTemplateList.Get(ship.shipTemplateId)!);
    public IReadOnlyList<bool> GetPlayerFightsResult() => PlayerShips.ConvertAll(ship => !ship.IsDestroyed());
    /// <summary>
    /// Gives -1 when no ship can fight.
    /// </summary>
    public int GetPlayerActiveShipIndex() => nextPlayerShip == null ? -1 : IndexOf(nextPlayerShip);
    public IReadOnlyList<ShipTemplate> GetEnemyShipsTemplates() => enemies.ConvertAll(build => build.ShipTemplate);
    /// <summary>
    /// True means still standing: with 1 of 3 beaten, the result is false, true, true.
    /// </summary>
    public IReadOnlyList<bool> GetEnemyFightsResult() => [.. enemies.Select((_, index) => index >= EnemiesDefeatedCount)];
    /// <summary>
    /// Equals the number of enemies once all are beaten, so it is then not a valid index.
    /// </summary>
    public int GetEnemyActiveShipIndex() => EnemiesDefeatedCount;

    /// <summary>
    /// May be read only while an enemy is left, since the index is past the end after the last
    /// victory.
    /// </summary>
    public string CurrentEnemyBuildId => enemies[EnemiesDefeatedCount].id;
}
