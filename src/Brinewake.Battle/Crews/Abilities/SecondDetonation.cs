/*
 * Throws extra bombs at range targets when the sailor is destroyed, if a single roll succeeds.
 * OnHealthChanged stops listening, rolls, collects the targets and starts a throw effect with an
 * attack from CreateAttack for each bomb.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>May throw some more bombs when the sailor dies.</summary>
public sealed class SecondDetonation : CrewBattleAbility
{
    readonly float chance, damageMult;
    readonly int projCount;

    public SecondDetonation(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value2);
        (chance, projCount, damageMult) = (Utils.ParseFloat(template.value1), values.Int("proj_count"), values.Float("damage_mult"));
    }

    protected override AbilityHooks Hooks => AbilityHooks.BattleEnded;
    protected override bool WatchesHealth => true;
    protected override void OnBattleEnded() => Finish();

    public void Finish()
    {
        StopWatchingHealth();
        StopListening();
    }

    protected override void OnHealthChanged(DamageInfo damageInfo)
    {
        if (!crew.IsDestroyed) return;
        // Comes before the roll, so a further health change on the dead sailor cannot roll again.
        Finish();
        if (!Luck.Strikes(chance)) return;
        var targets = crew.CollectRangeAttackTargets();
        // Bombs go round the targets in turn: 5 bombs on 2 targets hit 0, 1, 0, 1, 0. An empty
        // list ends the loop before the remainder by zero is reached.
        for (var i = 0; i < projCount && targets.Count > 0; i++)
            crew.model?.CrewEffects?.StartAttackEffect(AttackEffects.AttackType.Throw, CreateAttack(targets[i % targets.Count]));
    }

    /// <summary>
    /// The ship is looked up from the target's current node, so it follows a target who has changed
    /// ships.
    /// </summary>
    public CrewRangeAttack CreateAttack(AbstractItemNode target) => new()
    {
        crewNode = Node,
        owner = Node,
        graph = Graph,
        targetNode = target,
        damageType = DamageType.Explosion,
        targetShip = BattleLogic.ShipAt(target.CurrentNode),
        damageMultiplier = damageMult,
    };

    public override string[] GetValuesForLocalization() => [AbilityValues.WholePercent(chance), AbilityValues.Shown(projCount)];
}
