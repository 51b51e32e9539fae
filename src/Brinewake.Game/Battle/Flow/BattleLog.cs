/*
 * Keeps one ShipLog for each ship and fills it from battle events. BattleStarted has to come
 * first, because it creates the logs; an event about a ship without a log is dropped.
 * GetStatistics completes the logs with what is left of the ships and packs them together with the
 * end type, which is set from outside.
 */
namespace Brinewake.Battle.Flow;

/// <summary>Counts what happens to both ships.</summary>
public sealed class BattleLog : SingletonBehaviour<BattleLog>
{
    public List<ShipLog> battleShipsLog { get; } = [];
    public EndGameType gameEndType { get; set; }
    public bool isBoardingStarted { get; private set; }

    protected override void OnAwake() => Reinit();
    protected override void Destroyed() => Listen(BattleEventManager.Unsubscribe);

    /// <summary>Each battle of a sequence is counted on its own, and nothing twice.</summary>
    public void Reinit()
    {
        isBoardingStarted = false;
        // Unsubscribing first keeps a repeated Reinit from hearing an event twice.
        Listen(BattleEventManager.Unsubscribe);
        Listen(BattleEventManager.Subscribe);
    }

    /// <summary>
    /// One list serves both directions, so whatever is subscribed is also unsubscribed.
    /// </summary>
    void Listen(Action<BattleEvents, Action<object?>> change)
    {
        change(BattleEvents.BattleStarted, OnBattleStarted);
        change(BattleEvents.ShipReceivedDamageByType, OnDamage);
        change(BattleEvents.LogShipSectionDestroyed, OnSectionDestroyed);
        change(BattleEvents.ShipDestroyed, OnShipDestroyed);
        change(BattleEvents.BoardingStarted, OnBoardingStarted);
    }

    void OnBattleStarted(object? _)
    {
        // Logs of the last battle stay readable until the next one starts, since Reinit leaves
        // them.
        battleShipsLog.Clear();
        foreach (var ship in BattleLogic.Instance.Ships) battleShipsLog.Add(new(ship));
    }

    /// <summary>By the ship itself: those that a raid makes have no id.</summary>
    ShipLog? LogOf(object? ship) => battleShipsLog.Find(log => log.ship == ship);
    void OnDamage(object? result) => LogOf(((AttackResult)result!).target)?.Add((AttackResult)result);
    void OnSectionDestroyed(object? ship) { if (LogOf(ship) is { } log) log.sectionsDestroyed++; }
    void OnShipDestroyed(object? ship) { if (LogOf(ship) is { } log) log.isDestroyed = true; }
    void OnBoardingStarted(object? _) => isBoardingStarted = true;

    /// <summary>
    /// TakeStock appends the remaining units to each log, so call this once per battle.
    /// </summary>
    public BattleStatisticsData GetStatistics()
    {
        foreach (var log in battleShipsLog) log.TakeStock();
        return new() { shipLogs = battleShipsLog, gameEndType = Utils.WriteEnum(gameEndType), isBoardingStarted = isBoardingStarted };
    }
}
