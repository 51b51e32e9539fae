/*
 * Gives the own ship hull points back at intervals, within a budget derived from its TotalHp.
 * Holes are served before fires, and each repair is also taken off the damage recorded in its
 * node, so that the same damage is not healed twice. The first repair comes after a full cooldown,
 * and the end of the battle stops the ability.
 */
namespace Brinewake.Battle.Ships.Abilities;

/// <summary>Automatically repairs hull damage caused by holes and fires.</summary>
public sealed class ShipRegenAbility : AbstractShipBattleAbility
{
    readonly DataParameter regen, cooldown;
    float timer;

    public ShipRegenAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (regen, cooldown) = (values.Parameter("regen"), values.Parameter("cooldown"));
    }

    protected override AbilityHooks Hooks => AbilityHooks.BattleUpdate | AbilityHooks.BattleEnded;
    protected override void OnInit() => timer = cooldown.Get();
    protected override void OnBattleEnded() => StopListening();

    protected override void OnBattleUpdate(float deltaTime)
    {
        timer -= deltaTime;
        if (timer >= 0) return;
        timer = cooldown.Get();
        // The timer has already been restarted, so a full hull uses up this turn instead of saving
        // it.
        if (OwnShip.CurrentHp == OwnShip.TotalHp) return;
        var budget = regen.ShareOf(OwnShip.TotalHp);
        // With a budget of 50 and holes of 30 and 40, the first gets 30, the second 20, and the
        // fires nothing.
        foreach (var hole in Graph.shipHoleNodes)
            if (hole.isPlayer == IsPlayer) budget -= Heal(hole.Damage, budget, hole.DecreaseDamage);
        foreach (var fire in Graph.fireNodes)
            if (fire.isPlayer == IsPlayer) budget -= Heal(fire.ShipInflictedDamage, budget, fire.DecreaseShipInflictedDamage);
    }

    float Heal(float inflicted, float budget, Action<float> decrease)
    {
        var amount = MathF.Min(inflicted, budget);
        // Returning here avoids a health event when nothing is left to repair or to spend.
        if (amount <= 0) return 0;
        OwnShip.ApplyDamage(-amount, DamageType.Heal);
        decrease(amount);
        BattleEventManager.SendEvent(BattleEvents.ShipHealthChanged, OwnShip);
        return amount;
    }

    public override string[] GetValuesForLocalization() => [regen.GetString(), cooldown.GetString()];
}
