/*
 * Runs a sailor's battle step by step: BattleUpdate reviews his task, reloads his melee attack and
 * updates his state, which may return its successor. A task, taken from the battle's task list, is
 * what he is meant to do; a state is what he is doing now. ChangeCurrentTask and ChangeState run
 * the exit and entry steps and raise the events. ResetForBattle has to come first, since it sets
 * the node and the first state. Shots are queued by AddProjectileHandleAttack and leave when the
 * animation calls AttackAnimate.
 */
namespace Brinewake.Battle.Crews;

public partial class Crew
{
    /// <summary>Unit of sailors' reload and aim times in seconds, independent of the step length.</summary>
    const float Tact = 0.02f;

    /// <summary>
    /// The melee timer counts in tacts, the task timer in the same unit as deltaTime. Zero or less
    /// means ready.
    /// </summary>
    float meleeReloadTimer, rangeReloadTimer, changeTaskTimer;
    /// <summary>
    /// The first flag allows one pause per task and is cleared by each task change.
    /// </summary>
    bool changeTaskTimerWasSet, useForcedTaskType;
    CrewTaskType forcedTaskType;
    /// <summary>Indexed by task type. Higher values come first; -1 if the sailor never does it.</summary>
    readonly int[] taskPriorities = new int[Utils.GetEnumValues<CrewTaskType>().Length];
    int availableTasksCount;
    /// <summary>Kept, since most steps would otherwise allocate them again.</summary>
    Func<CrewNode, bool>? beforeBoardingFilter, gunnersFilter;
    Action? deferredHandleAttack, onProjectileHit;
    /// <summary>
    /// Shots prepared but not yet fired.
    /// </summary>
    readonly List<AbstractAttack> deferredProjectilesAttack = [];

    public event Action<Crew>? onTaskChanged, onStateChanged;
    public AbstractCrewTask? currentTask { get; private set; }
    public AbstractCrewState? CurrentState { get; private set; }
    public CrewState CurrentStateType => CurrentState?.Type ?? CrewState.Standing;
    /// <summary>The last state shown; states update it themselves.</summary>
    public CrewState State { get; private set; }
    public bool IsMoving => CurrentStateType is CrewState.Moving or CrewState.Jump;
    public float TimeMultiplier { get; set; } = 1;
    /// <summary>
    /// Skips both aiming and the remaining reload, until ResetRangeReloadTimer clears it.
    /// </summary>
    public bool InstantAimForNextShot { get; set; }
    public CrewNode CrewNode { get; private set; } = null!;

    public override void ResetForBattle(SimpleBattleLogic battleLogic, AbstractItemNode node)
    {
        AfterInit();
        CrewNode = (CrewNode)node;
        base.ResetForBattle(battleLogic, node);
        meleeReloadTimer = rangeReloadTimer = changeTaskTimer = 0;
        changeTaskTimerWasSet = false;
        TimeMultiplier = 1;
        // Runs over a copy, so SetCrew may change the list.
        foreach (var ability in battleAbilities.ToArray()) if (ability is CrewBattleAbility own) own.SetCrew(this);
        // Needs CrewNode, whose linked node decides the forced task.
        SetupForcedTaskType();
        // BattleUpdate relies on the state not being null from here on.
        ChangeState(new States.IdleState());
    }

    public override void BattleUpdate(float deltaTime)
    {
        // Scales the task pause and the state's progress as well as the reload.
        deltaTime *= TimeMultiplier;
        // Comes before the state update, so the state already sees a new task in the same step.
        var changed = CheckCurrentTask(deltaTime);
        ReloadMelee(deltaTime);
        if (CurrentState!.Update(this, deltaTime) is { } next)
        {
            ChangeState(next);
            changed = true;
        }
        if (changed) SendLog();
    }

    void SendLog()
    {
        if (CurrentStateType != CrewState.Standing) BattleEventManager.SendEvent(BattleEvents.CrewTaskChanged, (this, currentTask));
    }

    // ---- tasks

    /// <summary>A sailor linked to a gun or shield looks after that first.</summary>
    void SetupForcedTaskType()
    {
        // Without a link to a direct shield or a weapon, nothing stays forced from an earlier
        // battle.
        useForcedTaskType = false;
        switch (CrewNode.LinkedItemNode?.Item.Data.Type)
        {
            case ItemType.ArmorDirect:
                SetForcedTaskType(HasRangeAttack && template.canShootBeforeBoarding
                    ? CrewTaskType.ShootBehindShield : CrewTaskType.HideBehindShield);
                break;
            case ItemType.Weapon: SetForcedTaskType(CrewTaskType.WeaponSpecial); break;
        }
    }

    void SetTaskPriorities(IReadOnlyList<CrewTaskType> tasks)
    {
        availableTasksCount = tasks.Count;
        Array.Fill(taskPriorities, -1);
        // Later entries get higher values and so come first. Filling backwards lets the earliest
        // position of a duplicate stand: for Heal, ShipRepair, Heal, Heal ends at 0 and ShipRepair
        // at 1.
        for (var i = tasks.Count - 1; i >= 0; i--) taskPriorities[(int)tasks[i]] = i;
    }

    public void SetForcedTaskType(CrewTaskType type) => (forcedTaskType, useForcedTaskType) = (type, true);
    public void DisableForcedTaskType() => useForcedTaskType = false;
    /// <summary>
    /// A forced type without a linked node has no effect on priorities, which is why ShootFirst
    /// links a sailor to himself.
    /// </summary>
    bool IsForced(CrewTaskType type) => useForcedTaskType && forcedTaskType == type && CrewNode.LinkedItemNode != null;

    public bool TaskAvailable(CrewTaskType type) => IsForced(type) || taskPriorities[(int)type] >= 0;
    /// <summary>
    /// Listed tasks have priorities from 0 to the count less one, so the count itself outranks
    /// them: with three tasks, 3 beats 2.
    /// </summary>
    public int GetTaskPriority(CrewTaskType type) => IsForced(type) ? availableTasksCount : taskPriorities[(int)type];
    public bool HasRangeAttackTask() => TaskAvailable(CrewTaskType.RangeAttack) || TaskAvailable(CrewTaskType.ShootBehindShield);
    public bool CanReloadCannons => TaskAvailable(CrewTaskType.WeaponSpecial);
    public bool CanRepairCannons => TaskAvailable(CrewTaskType.WeaponRepair);
    public bool CanRepairShip => TaskAvailable(CrewTaskType.ShipRepair);
    public bool CanHeal => TaskAvailable(CrewTaskType.Heal);

    /// <summary>Returns true if the sailor took a new task. After starting or failing a task, he does not look for another for a while.</summary>
    bool CheckCurrentTask(float deltaTime)
    {
        if (CurrentHp <= 0) return false;
        if (changeTaskTimer > 0)
        {
            changeTaskTimer -= deltaTime;
            // An impossible task is dropped at once, but the pause runs on and he stays without a
            // task until it ends.
            if (currentTask?.CanBeExecuted() == false) ChangeCurrentTask(null);
            return false;
        }
        if (currentTask == null) return TryGetNewTask();
        var possible = currentTask.CanBeExecuted();
        // Has to be worked out before the task is dropped, since ChangeCurrentTask clears the
        // flag. A task that has started brings one pause; if it becomes impossible after that
        // pause, the flag is still set and he looks for the next task in the same step.
        var pause = !changeTaskTimerWasSet && (currentTask.Started || !possible);
        if (!possible) ChangeCurrentTask(null);
        if (pause)
        {
            SetTimer();
            return false;
        }
        return !possible && TryGetNewTask();
    }

    void SetTimer()
    {
        if (changeTaskTimerWasSet) return;
        (changeTaskTimer, changeTaskTimerWasSet) = (GameParameters.crewTaskMinTime, true);
    }

    public bool TryGetNewTask()
    {
        // Taking the template he is already working on would stop and restart the same task.
        if (LiesDead || BattleLogic.taskList.GetNextTaskTemplate(this) is not { } next || next == currentTask?.Template) return false;
        ChangeCurrentTask(next.GenerateTask(this));
        return true;
    }

    public void ForcedTaskChange(AbstractCrewTask? task) => ChangeCurrentTask(task);

    void ChangeCurrentTask(AbstractCrewTask? task)
    {
        currentTask?.Stop();
        currentTask = task;
        changeTaskTimerWasSet = false;
        if (task is ShipRepairTask repair) repair.Hole.sailorsCurrent++;
        onTaskChanged?.Invoke(this);
    }

    // ---- states

    public void ChangeState(AbstractCrewState state)
    {
        // The new state is in place before OnEnter, and listeners hear of it only afterwards. If
        // OnEnter changes the state again, listeners are told of the inner change first.
        CurrentState?.OnExit(this);
        CurrentState = state;
        state.OnEnter(this);
        onStateChanged?.Invoke(this);
    }

    public void ForcedChangeState(AbstractCrewState state) => ChangeState(state);

    /// <summary>
    /// Only announces the state to be shown and leaves CurrentState alone. A repeated state sends
    /// nothing, even with another animation index.
    /// </summary>
    public void ChangeState(CrewState state, int animationIndex = 0, bool isAbility = false)
    {
        if (State == state) return;
        State = state;
        BattleEventManager.SendEvent(BattleEvents.CrewStateChanged, new CrewStateChangedData(this, state, animationIndex, isAbility));
    }

    /// <summary>Dead or pretending to be. Such a sailor cannot be disturbed.</summary>
    public bool LiesDead => CurrentHp <= 0 || CurrentState is States.FakeDeathState;

    public void Stun(float time, int animationIndex = 0)
    {
        if (LiesDead || HasAbility(CrewAbilityType.StunImmunity)) return;
        // A second stun lengthens the first. A frozen sailor cannot be stunned, whereas Freeze
        // does replace a stun. The animation index is held between 0 and 2, so 5 becomes 2.
        if (CurrentState is States.StunState stunned) stunned.IncreaseTime(time);
        else if (CurrentState is not States.FreezeState) ChangeState(new States.StunState(time, Math.Clamp(animationIndex, 0, 2)));
    }

    public void Freeze(float time)
    {
        if (LiesDead || HasAbility(CrewAbilityType.FreezeImmunity)) return;
        if (CurrentState is States.FreezeState frozen) frozen.IncreaseTime(time);
        else ChangeState(new States.FreezeState(time));
    }

    public void KnockBack(GraphNode forceOrigin, int distance, Action<Crew>? onDone = null)
    {
        if (!LiesDead) ChangeState(new States.KnockBackState(forceOrigin, distance, onDone));
    }

    public void CastAbility(float castTime, int animationIndex = 0)
    {
        if (!LiesDead) ChangeState(new States.CastAbilityState(castTime, animationIndex));
    }

    // ---- reloading and aiming

    public bool ReadyToMeleeAttack => meleeReloadTimer <= 0;
    public bool ReadyToRangeAttack => rangeReloadTimer <= 0;
    public void ResetMeleeReloadTimer() => meleeReloadTimer = MeleeCooldown;
    public void ForceMeleeAttackReady() => meleeReloadTimer = 0;
    /// <summary>
    /// A step of 0.1 seconds takes 5 off the timer. It may end slightly below zero, which also
    /// counts as ready.
    /// </summary>
    public void ReloadMelee(float deltaTime) { if (meleeReloadTimer > 0) meleeReloadTimer -= deltaTime / Tact; }

    public void ResetRangeReloadTimer()
    {
        rangeReloadTimer = RangeCooldown;
        InstantAimForNextShot = false;
    }

    /// <summary>
    /// Expects the timer's own unit and, unlike ReloadMelee, does not divide by Tact.
    /// </summary>
    public void ReloadRange(float ticks)
    {
        if (rangeReloadTimer > 0) rangeReloadTimer -= ticks;
        if (InstantAimForNextShot) rangeReloadTimer = 0;
    }

    /// <summary>
    /// The flag is tested first, so a shot that is instant anyway does not ask the InstantShot
    /// ability.
    /// </summary>
    public float GetAimTime() => InstantAimForNextShot || GetBattleAbility<InstantShot>()?.TryApply() == true ? 0 : aimTime.GetRandom();

    // ---- called by the model's animations

    public void SetDeferredHandleAttack(Action? attack) => deferredHandleAttack = attack;
    public void OnAttackAnimated() => deferredHandleAttack?.Invoke();
    public void OnProjectileHit() => onProjectileHit?.Invoke();

    /// <summary>
    /// Clears the direct blow so that the attack animation does not carry it out as well. Several
    /// shots can be queued, but only the last hit callback is kept.
    /// </summary>
    public void AddProjectileHandleAttack(AbstractAttack attack, Action? onHit)
    {
        deferredHandleAttack = null;
        deferredProjectilesAttack.Add(attack);
        onProjectileHit = onHit;
    }

    /// <summary>A stun leaves prepared shots behind, which would otherwise be fired with the next one.</summary>
    public void DropShots() => deferredProjectilesAttack.Clear();

    public void AttackAnimate(AttackEffects.AttackType type)
    {
        if (type is AttackEffects.AttackType.Shoot or AttackEffects.AttackType.Throw)
        {
            // The reload starts when the shot leaves, not when aiming ends.
            ResetRangeReloadTimer();
            foreach (var attack in deferredProjectilesAttack) model?.CrewEffects?.StartAttackEffect(type, attack);
            deferredProjectilesAttack.Clear();
        }
        else model?.CrewEffects?.StartAttackEffect(type, null);
    }

    /// <summary>
    /// Ignored if he has left the aiming state before the animation ends.
    /// </summary>
    public void OnAimAnimated()
    {
        (CurrentState as States.AbstractAimState)?.OnEndAimAnimation();
    }

    // ---- nearby enemies

    public float AgrRadius => GameParameters.crewAgrRadius * BattleGraph.Step;

    public bool HasEnemyInRangeAttackRadius()
    {
        foreach (var enemy in BattleLogic.graph.crewNodes)
            if (enemy.isPlayer != CrewNode.isPlayer && enemy.CurrentNode.ChebyshevDistance(CrewNode.CurrentNode) <= RangeAttackMaxRadius
                && OutOfMinRadius(enemy))
                return true;
        return false;
    }

    /// <summary>
    /// The minimum radius holds only on the same ship; an enemy on the other deck is a valid target
    /// however near he is.
    /// </summary>
    bool OutOfMinRadius(CrewNode enemy) =>
        enemy.CurrentNode.ChebyshevDistance(CrewNode.CurrentNode) > RangeAttackMinRadius
        || !Graph.GraphNode.OnSameShip(enemy.CurrentNode, CrewNode.CurrentNode);

    public bool CanShoot()
    {
        // A forced range attack passes without regard to reload, distance or boarding rules, and
        // here without a linked node.
        if (useForcedTaskType && forcedTaskType == CrewTaskType.RangeAttack) return true;
        if (!HasRangeAttack) return false;
        var graph = BattleLogic.graph;
        if (BattleLogic.boardingStarted)
        {
            if (!template.canShootInBoarding) return false;
        }
        else if (!template.canShootBeforeBoarding)
            return graph.HasEnemyCrewInRange(CrewNode, RangeAttackMinRadius, RangeAttackMaxRadius, false,
                beforeBoardingFilter ??= BeforeBoardingRangeTargetFilter);
        // While reloading he still counts as able to shoot, unless an enemy is within melee
        // radius. No target in shooting range is looked for until he is ready.
        if (!ReadyToRangeAttack) return !graph.HasEnemyCrewInRange(CrewNode, 0, MeleeRadius, true);
        return HasEnemyInRangeAttackRadius() && ShipsAreInRange;
    }

    bool ShipsAreInRange => ShipsMovementController.RangeProgress <= maxAttackDistance.Get();

    /// <summary>
    /// Only a sailor with a ranged attack gets the extra filter; for others no filter is passed.
    /// </summary>
    public bool HasEnemyInWeaponReloadAttackRadius() =>
        BattleLogic.graph.HasEnemyCrewInRange(CrewNode, 0, WeaponReloadAttackRadius, !HasRangeAttack,
            HasRangeAttack ? gunnersFilter ??= WorthLeavingTheGun : null);

    /// <summary>The decks adjoin in the graph, so an enemy at the rail can be near while his ship is still out of range.</summary>
    bool WorthLeavingTheGun(CrewNode enemy)
    {
        // Before boarding, an enemy on the sailor's own ship counts even if he may not shoot yet
        // or the ships are out of range.
        var allowed = BattleLogic.boardingStarted
            ? template.canShootInBoarding : template.canShootBeforeBoarding && ShipsAreInRange || BeforeBoardingRangeTargetFilter(enemy);
        return allowed && enemy.CurrentNode.ChebyshevDistance(CrewNode.CurrentNode) <= RangeAttackMaxRadius && OutOfMinRadius(enemy);
    }

    /// <summary>
    /// The target of a shot in progress comes before that of a melee task; with neither, the result
    /// is null.
    /// </summary>
    public AbstractItemNode? GetAttackTarget() => CurrentState switch
    {
        States.AimState aim => aim.lookAtTarget,
        States.RangeAttackState attack => attack.AimTarget,
        _ => (currentTask as MeleeAttackTask)?.target,
    };
}
