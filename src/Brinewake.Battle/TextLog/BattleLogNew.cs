/*
 * Records battle events as time-stamped steps and writes them out as text when the battle ends.
 * StartLog subscribes the handlers, which turn event data into steps and add them to one list.
 * OnBattleEnded adds the closing line, unsubscribes the handlers and saves what Text returns. Text
 * first folds equal nearby steps into the earliest of them, then prints the steps that remain.
 */
namespace Brinewake.Battle.TextLog;

/// <summary>Writes a whole battle to a text file for developers.</summary>
public sealed class BattleLogNew(World world, string folder)
{
    /// <summary>Equal steps are combined if at most this many others are between them.</summary>
    const int Patience = 2;

    readonly List<LogStep> steps = [];
    /// <summary>
    /// Log times count from the creation of this object, not from the start of the battle.
    /// </summary>
    readonly double startedAt = world.StepTime;

    float Now => (float)(world.StepTime - startedAt);
    void Add(string text) => steps.Add(new(Now, text));

    public void StartLog() => Listen(BattleEventManager.Subscribe);

    /// <summary>
    /// Serves both directions, so an event added here is subscribed and unsubscribed alike.
    /// </summary>
    void Listen(Action<BattleEvents, Action<object?>> change)
    {
        change(BattleEvents.BattleStarted, OnBattleStarted);
        change(BattleEvents.BattleEnded, OnBattleEnded);
        change(BattleEvents.BoardingStarted, OnBoardingStarted);
        change(BattleEvents.ShipReceivedDamageByType, OnDamaged);
        change(BattleEvents.ShipHealthRepaired, OnShipRepaired);
        change(BattleEvents.ItemHealthRepaired, OnItemRepaired);
        change(BattleEvents.CrewTaskChanged, OnCrewTaskChanged);
    }

    void OnBattleStarted(object? _) => Add("Старт боя.");
    void OnBoardingStarted(object? _) => Add("Начался абордаж.");

    void OnBattleEnded(object? victory)
    {
        Add("Конец боя. Игрок " + (victory is true ? "победил." : "проиграл."));
        Listen(BattleEventManager.Unsubscribe);
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, $"BattleLog_{TimeProvider.System.GetLocalNow():dd.MM.yyyy_HH.mm.ss}.txt"), Text());
    }

    void OnDamaged(object? data)
    {
        if (data is not AttackResult result) return;
        var isPlayer = !result.target.IsEnemy;
        // Damage without an owner is credited to the side opposing the target, under the name
        // CHEAT.
        var damager = result.owner is { } owner ? Entity.Of(owner) : new Entity(!isPlayer, "CHEAT");
        foreach (var (item, damage) in result.damagePerSlot)
            if (item.GraphNode is { } node)
                steps.Add(new DamageStep(Now, Entity.Of(node, withHealth: true), damager, damage, item.IsDestroyed));
        if (result.hullDamage > 0) steps.Add(new DamageStep(Now, Entity.Of(result.target), damager, result.hullDamage, result.target.IsDestroyed));
    }

    void OnShipRepaired(object? data)
    {
        if (data is (Crew sailor, Ship ship, float amount) && amount != 0) steps.Add(new RepairStep(Now, Entity.Of(ship), Of(sailor), amount));
    }

    void OnItemRepaired(object? data)
    {
        if (data is (Crew sailor, AbstractItemNode node, float amount) && amount != 0)
            steps.Add(new RepairStep(Now, Entity.Of(node, withHealth: node is WeaponNode or CrewNode), Of(sailor), amount));
    }

    static Entity Of(Crew sailor) => Entity.Of(sailor.CrewNode);

    void OnCrewTaskChanged(object? data)
    {
        if (data is (Crew sailor, var task))
            steps.Add(new CrewStep(Now, Of(sailor), (task as AbstractCrewTask)?.Type, sailor.CurrentStateType, [.. TargetsOf(sailor, task)]));
    }

    /// <summary>
    /// The order of the arms matters, as the task decides before the state. A chaser names his
    /// enemy only while moving; the empty arm after that keeps his attack states from being read.
    /// </summary>
    static IEnumerable<Entity> TargetsOf(Crew sailor, object? task)
    {
        var isPlayer = sailor.CrewNode.isPlayer;
        return (task, sailor.CurrentState) switch
        {
            (WeaponSpecialTask serving, _) => serving.SpecialNode.weaponNodes.Select(served => Entity.Of(served.weaponNode)),
            (MoveToEnemyTask chase, MovingState) => [Entity.Of(chase.Enemy)],
            (MoveToEnemyTask, _) => [],
            (HideBehindShieldTask { Shield.GraphNode: { } cover }, _) => [Entity.Of(cover)],
            (_, Crews.States.AimState aim) => [Target(aim.lookAtTarget)],
            (_, RangeAttackState shot) => [Target(shot.AimTarget)],
            (_, MeleeAttackState blow) => [Target(blow.Target)],
            _ => [],
        };

        // No target gives an empty name on the other side, which prints as a miss.
        Entity Target(AbstractItemNode? node) => node == null ? new(!isPlayer, "") : Entity.Of(node);
    }

    public string Text()
    {
        for (var i = 0; i < steps.Count; i++) if (!steps[i].Combined) Combine(i);
        return string.Join('\n', steps.Where(step => !step.Combined).Select(step => step.Result).Prepend("Лог боя.")) + "\n";
    }

    /// <summary>
    /// Each match or already combined step adds one to the patience, each other step takes one.
    /// With A A B C A it runs 2, 3, 2, 1, 2, so the last A still joins the first.
    /// </summary>
    void Combine(int first)
    {
        var patience = Patience;
        for (var i = first + 1; i < steps.Count && patience > 0; i++) patience += steps[i].Combined || steps[first].TryCombine(steps[i]) ? 1 : -1;
    }
}
