/*
 * Keeps one log per ship and fills it from battle events. BattleDataInited creates the logs, and
 * the later events add damage, destroyed sections and the loss of a ship to the log of the ship
 * concerned. GetStatistics reads what is left of each ship and packs everything into one result.
 */
namespace Brinewake.Battle.Flow;

/// <summary>Collects statistics about both ships.</summary>
public sealed class BattleLog : SingletonBehaviour<BattleLog>
{
    public List<ShipLog> battleShipsLog { get; } = [];
    public EndGameType gameEndType { get; set; }
    public bool isBoardingStarted { get; private set; }

    protected override void OnAwake() => Reinit();
    protected override void Destroyed() => Listen(BattleEventManager.Unsubscribe);

    /// <summary>Resets the statistics, since each battle of a sequence is counted separately.</summary>
    public void Reinit()
    {
        isBoardingStarted = false;
        // Unsubscribing first keeps each handler subscribed once, however often this runs;
        // otherwise one hit would be counted several times.
        Listen(BattleEventManager.Unsubscribe);
        Listen(BattleEventManager.Subscribe);
    }

    /// <summary>
    /// One list serves both subscribing and unsubscribing, so a handler added here is also removed.
    /// </summary>
    void Listen(Action<BattleEvents, Action<object?>> change)
    {
        change(BattleEvents.BattleDataInited, OnBattleDataInited);
        change(BattleEvents.ShipReceivedDamageByType, OnDamage);
        change(BattleEvents.LogShipSectionDestroyed, OnSectionDestroyed);
        change(BattleEvents.ShipDestroyed, OnShipDestroyed);
        change(BattleEvents.BoardingStarted, OnBoardingStarted);
    }

    /// <summary>
    /// Reinit leaves the old logs in place; they are replaced here, when the battle's ships are
    /// known.
    /// </summary>
    void OnBattleDataInited(object? _)
    {
        battleShipsLog.Clear();
        foreach (var ship in BattleLogic.Instance.Ships) battleShipsLog.Add(Of(ship));
    }

    public static ShipLog Of(Ship ship) => new() { ship = ship, id = ship.Data.id, isEnemy = ship.IsEnemy, hpTotal = ship.TotalHp };

    /// <summary>Found by the ship itself, because ships created for a raid have no id.</summary>
    ShipLog? LogOf(object? ship) => battleShipsLog.Find(log => log.ship == ship);
    /// <summary>
    /// Damage is booked to the ship that was hit, and ignored if that ship has no log.
    /// </summary>
    void OnDamage(object? result) { if (result is AttackResult attack) LogOf(attack.target)?.Add(attack.InflictedDamage, attack.damageTags); }
    void OnSectionDestroyed(object? ship) { if (LogOf(ship) is { } log) log.sectionsDestroyed++; }
    void OnShipDestroyed(object? ship) { if (LogOf(ship) is { } log) log.isDestroyed = true; }
    void OnBoardingStarted(object? _) => isBoardingStarted = true;

    /// <summary>
    /// Read from the ship itself at this moment, not gathered from events.
    /// </summary>
    static void TakeStock(ShipLog log, Ship ship)
    {
        log.hpRemaining = ship.CurrentHp;
        foreach (var item in ship.Equipment) if (!item.IsDestroyed) log.remainingUnitsTemplates.Add(item.TemplateId);
    }

    public BattleStatisticsData GetStatistics()
    {
        foreach (var log in battleShipsLog) TakeStock(log, (Ship)log.ship!);
        return new() { shipLogs = battleShipsLog, gameEndType = Utils.WriteEnum(gameEndType), isBoardingStarted = isBoardingStarted };
    }
}
