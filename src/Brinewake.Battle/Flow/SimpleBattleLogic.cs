namespace Brinewake.Battle.Flow;

/// <summary>
/// The rules of one battle between two ships. This file runs the step and the end;
/// who serves guns, who takes cover and what hits do to the hulls stand beside it.
/// </summary>
public sealed partial class SimpleBattleLogic
{
    public readonly BattleGraph graph;
    public readonly Ship playerShip, enemyShip;
    public readonly TaskList taskList;
    readonly List<Crew> deadSkeletons = [];
    readonly List<AbstractItemNode> stepNodes = [];
    readonly Dictionary<Type, object> shared = [];
    bool battleInProgress;

    public Action? onBattleStarted, onBoardingStarted, onBattleEnded;
    public Action<float>? onBattleUpdate;

    public SimpleBattleLogic(Ship playerShip, Ship enemyShip)
    {
        (this.playerShip, this.enemyShip) = (playerShip, enemyShip);
        graph = new(playerShip, enemyShip);
        graph.onItemDestroyed += OnItemDestroyed;
        taskList = new();
        foreach (var node in graph.itemNodes.ToArray()) node.Item.ResetForBattle(this, node);
        playerShip.ResetForBattle(this);
        enemyShip.ResetForBattle(this);
        BattleEventManager.Subscribe(BattleEvents.BattleStarted, OnBattleStarted);
        BattleEventManager.Subscribe(BattleEvents.BattleEnded, OnBattleEnded);
        BattleEventManager.Subscribe(BattleEvents.BoardingStarted, OnBoardingStarted);
        BattleEventManager.Subscribe(BattleEvents.ProjectileHit, OnProjectileHit);
        BattleEventManager.Subscribe(BattleEvents.ProjectileLaunched, OnProjectileLaunched);
    }

    public bool boardingStarted { get; private set; }

    /// <summary>What all abilities of one kind know together in this battle.</summary>
    public T Shared<T>() where T : class, new() => (T)(shared.TryGetValue(typeof(T), out var known) ? known : shared[typeof(T)] = new T());

    public Ship ShipOf(bool isPlayer) => isPlayer ? playerShip : enemyShip;
    public Ship OpponentOf(bool isPlayer) => ShipOf(!isPlayer);
    /// <summary>The ship on whose deck the node lies, whoever stands there.</summary>
    public Ship ShipAt(GraphNode node) => ShipOf(node.OnPlayerShip);

    void OnBattleStarted(object? _)
    {
        battleInProgress = true;
        UpdateSpecialNodesTarget();
        UpdateDirectArmorTasks();
        foreach (var node in graph.crewNodes.ToArray()) node.crew.TryGetNewTask();
        onBattleStarted?.Invoke();
    }

    void OnBattleEnded(object? victory)
    {
        foreach (var node in graph.crewNodes)
            node.crew.ChangeState(node.crew.IsDestroyed ? CrewState.Die : node.isPlayer == victory is true ? CrewState.Win : CrewState.Surrender);
        battleInProgress = false;
        onBattleEnded?.Invoke();
    }

    void OnBoardingStarted(object? _)
    {
        boardingStarted = graph.boardingStarted = true;
        foreach (var shield in graph.destroyedArmorNodes) graph.AddSinkNodesToGraph(shield);
        graph.destroyedArmorNodes.Clear();
        onBoardingStarted?.Invoke();
    }

    public void HandleBattle(float deltaTime)
    {
        if (!battleInProgress) return;
        graph.CacheAllNodePosition();
        UpdateSpecialNodesTarget();
        UpdateDirectArmorTasks();
        UpdateItems(deltaTime);
        UpdateDeadSkeletons(deltaTime);
        onBattleUpdate?.Invoke(deltaTime);
        EndGameCheck();
        UpdateNodes(deltaTime);
    }

    /// <summary>
    /// Chance says which ship's people act first. Were it always the same, equal crews would not be equal: whoever leaps aboard first
    /// faces all the others alone. Items may leave the graph while the others are at work.
    /// </summary>
    void UpdateItems(float deltaTime)
    {
        var first = Luck.Range(0, 2) == 0;
        stepNodes.Clear();
        foreach (var node in graph.itemNodes) if (node.isPlayer == first) stepNodes.Add(node);
        foreach (var node in graph.itemNodes) if (node.isPlayer != first) stepNodes.Add(node);
        foreach (var node in stepNodes) if (node.Item.CurrentHp > 0) node.Item.BattleUpdate(deltaTime);
    }

    void UpdateDeadSkeletons(float deltaTime)
    {
        for (var i = 0; i < deadSkeletons.Count; i++)
            if (!deadSkeletons[i].LiesDead) deadSkeletons.RemoveAt(i--);
            else deadSkeletons[i].BattleUpdate(deltaTime);
    }

    void UpdateNodes(float deltaTime)
    {
        graph.shipHoleNodes.RemoveAll(static hole => hole.IsRepaired);
        for (var i = 0; i < graph.fireNodes.Count; i++)
        {
            var fire = graph.fireNodes[i];
            if (!fire.Extinguished)
            {
                fire.Update(deltaTime);
                continue;
            }
            graph.fireNodes.RemoveAt(i--);
            OnFireExtinguish(fire);
        }
    }

    public void EndGameCheck()
    {
        if (playerShip.IsDestroyed || enemyShip.IsDestroyed) return;
        var (player, enemy) = (playerShip.AliveCrewCount() > 0, enemyShip.AliveCrewCount() > 0);
        if (player && enemy) return;
        BattleEventManager.SendEvent(BattleEvents.ShipWinBoarding,
            player || !enemy && PlayerWinsWithoutCrews(playerShip.HpRatio, enemyShip.HpRatio) ? playerShip : enemyShip);
    }

    /// <summary>When both last sailors fall at once, the more battered ship has fought the harder fight.</summary>
    public static bool PlayerWinsWithoutCrews(float player, float enemy) =>
        Numbers.Approximately(player, enemy) ? Luck.Range(0, 10) < 5 : player < enemy;

    void OnItemDestroyed(AbstractItemNode itemNode)
    {
        switch (itemNode.Item)
        {
            case Crew { IsDestroyed: false } crew: deadSkeletons.Add(crew); break;
            case Shield: taskList.AddCrewTask(new ShieldRebuildTaskTemplate((DirectArmorNode)itemNode)); break;
            case ExplosiveBarrel barrel:
                DamageManager.PerformeAttack(new ExplosionAttack
                {
                    graph = graph,
                    itemNode = itemNode,
                    owner = itemNode,
                    targetShip = ShipOf(itemNode.isPlayer),
                    damageType = DamageType.Explosion,
                    damage = barrel.ExplosionDamage,
                    shipDamage = barrel.ExplosionShipDamage,
                    size = barrel.ExplosionSize,
                });
                break;
        }
    }
}
