/*
 * Lets the sailor strike again at once after a melee kill. OnKill asks TryApply and then calls
 * Activate, which readies the next blow and speeds up the animation; while Activated is true,
 * MeleeAttack supplies InstantAttackState. Deactivate restores normal speed when OnStateChanged
 * sees the sailor in a state other than standing or melee.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>After killing an enemy with another one beside him, the next blow may follow at once.</summary>
public sealed class InstantReload : CrewBattleAbility
{
    readonly float chance, timeSpeedUp;

    public InstantReload(AbstractBaseAbilityTemplate template) : base(template)
    {
        // The chance is the whole of value1, the rest comes from value2. A time_speed_up below 1
        // is raised to 1, so 0.5 gives normal speed and never slows him.
        var values = new AbilityValues(template.value2);
        (chance, timeSpeedUp, Accuracy) = (Utils.ParseFloat(template.value1), MathF.Max(1, values.Float("time_speed_up")), values.Float("accuracy"));
        AttackSpeedMod = AttackSpeed.Mod(timeSpeedUp);
    }

    public float Accuracy { get; }
    public bool Activated { get; private set; }
    public DataParameter AttackSpeedMod { get; }
    public override int Precedence => 5;
    public override AbstractCrewState? MeleeAttack() => Activated ? new States.InstantAttackState(this) : null;
    protected override AbilityHooks Hooks => AbilityHooks.BattleEnded;

    public override void SetCrew(Crew crew)
    {
        base.SetCrew(crew);
        // Removing the handler first keeps a single subscription if SetCrew is called again with
        // the same sailor.
        crew.onStateChanged -= OnStateChanged;
        crew.onStateChanged += OnStateChanged;
    }

    protected override void OnBattleEnded()
    {
        crew.onStateChanged -= OnStateChanged;
        StopListening();
    }

    void OnStateChanged(Crew crew) { if (crew.CurrentStateType is not (CrewState.Standing or CrewState.AttackMelee)) Deactivate(); }

    public override void OnKill(AbstractAttack attack, AbstractEquipment killed, AttackResult result)
    {
        if (attack is CrewMeleeAttack && TryApply(result)) Activate();
    }

    /// <summary>
    /// The roll comes last, so luck is tried only when something was destroyed and an enemy stands
    /// at a neighbouring node.
    /// </summary>
    public bool TryApply(AttackResult attackResult) =>
        attackResult.destroyedItems.Count > 0 && Graph.GetEnemyCrewNodeFromNeighbour(Node) != null && Luck.Strikes(chance);

    public void Activate()
    {
        crew.ForceMeleeAttackReady();
        crew.model?.SetAnimationSpeed(timeSpeedUp);
        Activated = true;
    }

    public void Deactivate()
    {
        // Without this check, each unrelated state change would set the animation speed back to 1.
        if (!Activated) return;
        crew.model?.SetAnimationSpeed(1);
        Activated = false;
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.WholePercent(chance)];
}
