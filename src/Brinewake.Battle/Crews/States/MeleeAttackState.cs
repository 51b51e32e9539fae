namespace Brinewake.Battle.Crews.States;

/// <summary>Strikes blow after blow; each takes effect at the hit event of its animation.</summary>
public class MeleeAttackState : AbstractCrewState
{
    protected bool attackInProgress;
    protected CrewNode? attackTarget;
    public CrewNode? Target => attackTarget;

    public override CrewState Type => CrewState.AttackMelee;
    protected virtual int animationIndex => 0;
    protected virtual bool isAbility => false;
    public bool LastAttackMissed { get; private set; }
    protected Crew Attacker => crewNode.crew;

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        attackInProgress = true;
        crew.SetDeferredHandleAttack(Strike);
        Stand(crew);
        crew.ChangeState(CrewState.AttackMelee, animationIndex, isAbility);
        attackTarget = (crew.currentTask as MeleeAttackTask)?.target;
    }

    public override AbstractCrewState? Update(Crew crew, float deltaTime)
    {
        if (!attackInProgress && crew.ReadyToMeleeAttack && attackTarget is { crew.IsDestroyed: false }) attackInProgress = true;
        else if (attackInProgress)
        {
            if (attackTarget != null) RotateTo(attackTarget, deltaTime);
        }
        else
        {
            crew.SetDeferredHandleAttack(null);
            return new IdleState();
        }
        return null;
    }

    /// <summary>The animation of a blow has its own speed, which only its end would reset.</summary>
    public override void OnExit(Crew crew) { if (attackInProgress) crew.model?.SetAnimationSpeed(1); }

    /// <summary>A fast animation may pass its hit event several times in one step; only the pending blow counts.</summary>
    void Strike()
    {
        if (attackInProgress) CrewMeleeAttackLogic();
    }

    protected virtual void CrewMeleeAttackLogic()
    {
        attackInProgress = false;
        Attacker.ResetMeleeReloadTimer();
        LastAttackMissed = !IsHit();
        if (LastAttackMissed) Attacker.model?.UIPanel?.ShowMissIndicator();
        else if (!Attacker.IsDestroyed) PerformAttack(CreateAttack(true));
    }

    /// <summary>A swap, a push or fear may have parted the two during the blow.</summary>
    protected bool IsTargetInReach => attackTarget != null && crewNode.CanAttackInMelee(attackTarget);

    protected virtual bool IsHit() => IsTargetInReach && Attacker.MeleeAttackAccuracyCheck(attackTarget!.crew);

    protected virtual AbstractAttack CreateAttack(bool applyMods)
    {
        var attack = new CrewMeleeAttack
        {
            crewNode = crewNode,
            targetNode = attackTarget!,
            owner = crewNode,
            targetShip = Attacker.BattleLogic.OpponentOf(crewNode.isPlayer),
            damageType = Attacker.MeleeDamageType,
        };
        if (applyMods) ApplyAttackMods(attack);
        return attack;
    }

    protected virtual void ApplyAttackMods(CrewMeleeAttack attack) { foreach (var skill in Attacker.Skills) skill.OnAttack(attack); }
    protected virtual AttackResult PerformAttack(AbstractAttack attack) => DamageManager.PerformeAttack(attack);
}
