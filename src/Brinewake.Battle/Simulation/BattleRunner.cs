namespace Brinewake.Battle.Simulation;

/// <summary>
/// Runs a battle in a world of its own, without a window. It uses the normal battle scene, so that a battle with the same seed looks the same on the
/// screen.
/// </summary>
public sealed class BattleRunner : IDisposable
{
    /// <summary>Several steps per frame only save time, since nothing happens between steps.</summary>
    const float FrameSeconds = 25 * World.StepSeconds;
    const double LongestBattle = 600;

    readonly int seed;
    long startedAt = -1, endedAt = -1;
    bool? victory;
    int shots, hits;

    public BattleRunner(string playerBuild, string enemyBuild, int seed) : this(() => BuildProfiles.Meet(playerBuild, enemyBuild), seed) { }

    /// <param name="choose">Sets the two profiles that fight, see <see cref="BuildProfiles"/>.</param>
    public BattleRunner(Action choose, int seed)
    {
        this.seed = seed;
        World = new World(seed) { Templates = { Content = GameContent.Shared } };
        GameStart.Prepare(World);
        GameDataLoader.Instance.CheckDataIsLoaded();
        choose();
        GlobalEventManager.Subscribe(GlobalEvents.BattleStarted, ListenToBattle);
        BattleLogic.LoadBattleScene();
    }

    public World World { get; }
    public bool IsOver => victory != null || HasBegun && BattleSeconds >= LongestBattle;
    public bool HasBegun => startedAt >= 0;
    double BattleSeconds => HasBegun ? ((endedAt < 0 ? World.StepCount : endedAt) - startedAt) * (double)World.StepSeconds : 0;

    /// <param name="logFolder">Folder for a text log of the whole battle.</param>
    public static BattleOutcome Run(string playerBuild, string enemyBuild, int seed, string? logFolder = null)
    {
        using var runner = new BattleRunner(playerBuild, enemyBuild, seed);
        if (logFolder != null) GlobalEventManager.Subscribe(GlobalEvents.BattleStarted, new BattleLogNew(runner.World, logFolder).StartLog);
        return runner.Run();
    }

    public BattleOutcome Run(float frameSeconds = FrameSeconds)
    {
        while (!IsOver)
        {
            World.Frame(frameSeconds);
            if (World.Log.Errors.Count > 0) throw new InvalidOperationException($"Battle {seed}: {World.Log.Errors[0]}");
        }
        return outcome ?? Outcome();
    }

    BattleOutcome? outcome;

    void ListenToBattle()
    {
        BattleEventManager.Subscribe(BattleEvents.BattleStarted, _ => startedAt = World.StepCount);
        BattleEventManager.Subscribe(BattleEvents.WeaponFired, _ => shots++);
        BattleEventManager.Subscribe(BattleEvents.ProjectileHit,
            data => hits += ((ProjectileHitData)data!).attack is { IsMiss: false, owner: WeaponNode } ? 1 : 0);
        BattleEventManager.Subscribe(BattleEvents.BattleEnded, won =>
        {
            (victory, endedAt) = (won is true, World.StepCount);
            outcome = Outcome();
        });
    }

    BattleOutcome Outcome()
    {
        var battle = BattleLogic.Instance;
        var (player, enemy) = (battle.MyShip, battle.EnemyShip);
        return new(seed, victory switch { true => "player", false => "enemy", null => "none" }, Utils.WriteEnum(battle.EndType),
            Math.Round(BattleSeconds, 2), Math.Round(player.HpRatio, 4), Math.Round(enemy.HpRatio, 4), player.AliveCrewCount(),
            enemy.AliveCrewCount(), shots, hits);
    }

    public void Dispose() => World.Dispose();
}
