/*
 * Fires a series of shots, one run of the animation after another, and ends in IdleState. Update
 * fires when no animation is running: Fire picks the target, FindHitTarget settles who is really
 * hit, CreateAttack builds the attack and the crew receives it as a projectile handler.
 * BeginAttack then sets attackInProgress, and the deferred handler clears it, which lets a later
 * Update go on. Subclasses replace single steps of this chain.
 */
namespace Brinewake.Battle.Crews.States;

/// <summary>One shot per run of the attack animation. Damage is applied when the projectile lands.</summary>
public class RangeAttackState(List<AbstractItemNode> targets) : AbstractCrewState
{
    /// <summary>
    /// A copy, so that later changes to the caller's list do not reach this state.
    /// </summary>
    protected List<AbstractItemNode?> targets = [.. targets];
    protected bool attackInProgress;
    protected int repeatIndex, repeatCount = 2;
    /// <summary>Hit by the current shot; not always the one aimed at.</summary>
    AbstractItemNode? shotTarget;

    public override CrewState Type => CrewState.AttackRange;
    protected virtual int animationIndex => 0;
    protected virtual bool isAbility => false;
    public AbstractItemNode? AimTarget => targets.FirstOrDefault();

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        crew.DropShots();
        repeatCount = crew.ShotsPerReload;
        Stand(crew);
        (crew.GetAbility(CrewAbilityType.ShootFirst) as ShootFirst)?.MarkUsed();
    }

    public override AbstractCrewState? Update(Crew crew, float deltaTime)
    {
        if (attackInProgress)
        {
            if (shotTarget != null) RotateTo(shotTarget, deltaTime);
            return null;
        }
        if (repeatIndex >= repeatCount) return new IdleState();
        shotTarget = null;
        Fire(crew, repeatIndex);
        // The extra shot shares the animation of the current one and does not advance repeatIndex,
        // so it uses up none of repeatCount.
        if (crew.GetBattleAbility<Cowboy>() is { Used: false } cowboy)
        {
            cowboy.MarkUsed();
            Fire(crew, repeatIndex + 1);
        }
        BeginAttack(crew);
        repeatIndex++;
        return null;
    }

    protected virtual void Fire(Crew crew, int index)
    {
        var target = FindHitTarget(GetTarget(crew, index));
        // The first target found in this step is kept, so a second bullet does not turn the sailor
        // away from it.
        shotTarget ??= target;
        crew.AddProjectileHandleAttack(CreateAttack(target), null);
    }

    protected void BeginAttack(Crew crew)
    {
        crew.SetDeferredHandleAttack(() => attackInProgress = false);
        attackInProgress = true;
        ChangeAnimationState(crew);
    }

    protected virtual void ChangeAnimationState(Crew crew) => crew.ChangeState(CrewState.AttackRange, animationIndex, isAbility);

    /// <summary>Null for a miss.</summary>
    protected virtual AbstractItemNode? GetTarget(Crew shooter, int index)
    {
        if (targets.Count == 0 || !shooter.RangeAttackAccuracyCheck()) return null;
        // Shots beyond the list go to its last entry: with three targets, index 5 becomes 2. The
        // last entry has no successor to switch to.
        index = Math.Min(index, targets.Count - 1);
        var switches = index < targets.Count - 1 && Luck.Value < shooter.RangeAttackSwitchTargetChance;
        return targets[switches ? index + 1 : index];
    }

    protected virtual AbstractItemNode? FindHitTarget(AbstractItemNode? target) =>
        target == null ? null : crewNode.crew.RangeTargetSelector.FindHitTarget(crewNode, target);

    protected virtual AbstractAttack CreateAttack(AbstractItemNode? target)
    {
        var crew = crewNode.crew;
        var attack = new CrewRangeAttack
        {
            crewNode = crewNode,
            graph = Graph,
            targetNode = target,
            owner = crewNode,
            targetShip = crew.BattleLogic.OpponentOf(crewNode.isPlayer),
            damageType = crew.RangeDamageType,
            baseProjectileAbility = CheckBaseProjectileMods(crew),
            projectileAbility = CheckProjectileMods(crew),
        };
        ApplyAttackMods(crew, attack);
        return attack;
    }

    protected virtual CrewBattleAbility? CheckBaseProjectileMods(Crew crew) => null;

    /// <summary>
    /// FirstOrDefault stops at the first skill that loads, so the skills after it are not asked for
    /// this shot.
    /// </summary>
    protected virtual CrewBattleAbility? CheckProjectileMods(Crew crew) => crew.Skills.FirstOrDefault(skill => skill.TryLoad());

    protected virtual void ApplyAttackMods(Crew crew, AbstractAttack attack) { foreach (var skill in crew.Skills) skill.OnAttack(attack); }
}
