/*
 * Heals crew of the sailor's own side at a regular interval. The constructor reads zone, amount
 * and interval from the template, OnInit starts the timer, and OnBattleUpdate counts it down and
 * hands each suitable node to Heal. Healing goes through DamageManager as an attack with negative
 * damage. The sailor's destruction and the end of battle both lead to OnBattleEnded, which stops
 * both kinds of listening.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class HealAura : CrewBattleAbility
{
    readonly RectZone affectZone;
    readonly DataParameter heal;
    readonly float cooldown;
    readonly string fxName;
    float timer;

    public HealAura(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (affectZone, heal, cooldown, fxName) = (new(values.Text("zone")), values.Parameter("heal"), values.Float("cooldown"), values.Text("fx", ""));
    }

    protected override AbilityHooks Hooks => AbilityHooks.BattleUpdate | AbilityHooks.BattleEnded;
    protected override bool WatchesHealth => true;

    protected override void OnInit()
    {
        timer = cooldown;
        affectZone.TurnFor(IsPlayer);
    }

    protected override void OnHealthChanged(DamageInfo damageInfo) { if (crew.IsDestroyed) OnBattleEnded(); }

    protected override void OnBattleEnded()
    {
        StopWatchingHealth();
        StopListening();
    }

    protected override void OnBattleUpdate(float deltaTime)
    {
        timer -= deltaTime;
        if (timer > 0) return;
        // Restarts from the full cooldown and drops any overshoot: at cooldown 2 and timer -0.1,
        // the next pulse still waits 2.
        timer = cooldown;
        // Loops over a copy, so a change to crewNodes during healing cannot break the loop.
        foreach (var node in Graph.crewNodes.ToArray()) if (IsSuitable(node)) Heal(node);
    }

    /// <summary>
    /// An HpRatio of exactly 0 or 1 is left out, so the dead and the unhurt get nothing. The zone
    /// is tested with the offset from this sailor's current node.
    /// </summary>
    bool IsSuitable(CrewNode node) =>
        node != Node && node.isPlayer == Node.isPlayer && node.crew.HpRatio is not (0 or 1)
        && affectZone.IsInside(node.CurrentNode.coords - Node.CurrentNode.coords) && targetFilter.CanBeAppliedTo(node.crew);

    void Heal(CrewNode node)
    {
        var patient = node.crew;
        // The amount is capped at the missing health: a share of 30 for a patient at 90 of 100
        // gives damage -10.
        DamageManager.PerformeAttack(new ItemsFixedDamageAttack
        {
            damage = -MathF.Min(heal.ShareOf(patient.TotalHp), patient.TotalHp - patient.CurrentHp),
            damageType = DamageType.Heal,
            targets = [node],
            owner = Node,
            targetShip = OwnShip,
            ignoreResist = true,
        });
        AbilityEffect.Place(fxName, patient.Model?.Object);
    }
}
