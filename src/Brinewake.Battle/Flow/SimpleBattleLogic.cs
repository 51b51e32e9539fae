namespace Brinewake.Battle.Flow;

/// <summary>
/// The rules of a battle between two ships. This file contains the steps and the end; gunners, cover, hull damage and projectiles are in the other
/// parts.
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
        BattleEventManager.Subscribe(BattleEvents.ShipDestroyed, ClearDeck);
        BattleEventManager.Subscribe(BattleEvents.ProjectileHit, OnProjectileHit);
        BattleEventManager.Subscribe(BattleEvents.ProjectileLaunched, OnProjectileLaunched);
    }

    public bool boardingStarted { get; private set; }
    /// <summary>The battle has begun, and the ships are still apart.</summary>
    public bool IsShooting => battleInProgress && !boardingStarted;

    /// <summary>State shared by all abilities of one kind in this battle.</summary>
    public T Shared<T>() where T : class, new() => (T)(shared.TryGetValue(typeof(T), out var known) ? known : shared[typeof(T)] = new T());

    public Ship ShipOf(bool isPlayer) => isPlayer ? playerShip : enemyShip;
    public Ship OpponentOf(bool isPlayer) => ShipOf(!isPlayer);
    /// <summary>The ship whose deck the node belongs to, whoever stands there.</summary>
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
        {
            // Nobody moves after the end, so he would hang over the water.
            if (node.crew.CurrentState is { IsCrossing: true }) node.PlaceModel(node.CurrentNode.Position);
            node.crew.ChangeState(node.crew.IsDestroyed ? CrewState.Die : node.isPlayer == victory is true ? CrewState.Win : CrewState.Surrender);
        }
        battleInProgress = false;
        onBattleEnded?.Invoke();
    }

    /// <summary>Whoever goes overboard when a ship sinks counts as alive in the results.</summary>
    void ClearDeck(object? data)
    {
        var ship = (Ship)data!;
        ship.shipObject?.ShowLastStand();
        foreach (var sailor in SailorsLeaving(ship)) sailor.model?.EnableDeathState();
    }

    /// <summary>The crew of a sunk ship and those who have boarded her. A fort does not sink, so boarders stay there.</summary>
    public IEnumerable<Crew> SailorsLeaving(Ship sunk)
    {
        // Sailors who died in an earlier battle have no place in this one, and those just summoned have none yet.
        var boarders = sunk.IsFort ? [] : ShipOf(sunk.IsEnemy).Crew
            .FindAll(sailor => sailor is { IsDestroyed: false, CrewNode: { } node } && ShipAt(node.CurrentNode) == sunk);
        return sunk.Crew.Concat(boarders).Where(sailor => !sailor.IsDestroyed);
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
    /// Chooses randomly which ship's items act first. With a fixed order, equal crews would not have equal chances: whoever boards first faces all
    /// the others alone. Works on a copy, since items may be removed meanwhile.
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

    /// <summary>If both last sailors die at once, the ship with less health wins.</summary>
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
