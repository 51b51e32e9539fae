/*
 * Creates the listed buffs for the items of the ship that GetShipToApply chooses, and applies
 * those that fit. Subclasses decide just the ship; the effects follow from what was applied.
 */
namespace Brinewake.Battle.Ships.Abilities;

/// <summary>Gives buffs to all items on one ship when the battle starts.</summary>
public abstract class AbstractItemsBuffAbility : AbstractShipBattleAbility
{
    readonly string[] buffsId;
    readonly string crewFXName, shipFXName;

    protected AbstractItemsBuffAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1, true);
        (buffsId, crewFXName, shipFXName) = (values.List("buffs", isOptional: true), values.Text("crew_fx", ""), values.Text("ship_fx", ""));
    }

    protected override AbilityHooks Hooks => AbilityHooks.BattleStarted;
    protected abstract Ship GetShipToApply();

    protected override void OnBattleStarted()
    {
        StopListening();
        // This looks at the own crew even when the buffs go to the opponent.
        if (OwnShip.Crew.Count == 0) return;
        var ship = GetShipToApply();
        // Loops over a copy, so a buff that changes the equipment cannot break the loop.
        foreach (var item in ship.Equipment.ToArray())
            if (!item.IsDestroyed && Apply(item)) AbilityEffect.Place(crewFXName, item.Model?.Object);
        AbilityEffect.Place(shipFXName, ship.shipObject?.EffectsHolder);
    }

    /// <summary>
    /// Returns true if at least one buff took hold; ids that yield another kind of ability are
    /// passed over.
    /// </summary>
    bool Apply(AbstractEquipment item)
    {
        var applied = false;
        foreach (var id in buffsId)
            switch (item.CreateAbilityFromTemplate(id))
            {
                case ParamModAbility mod when mod.CanBeAppliedTo(item):
                    mod.ApplyTo(item);
                    applied = true;
                    break;
                // The |= still calls ApplyBuff when an earlier buff has already succeeded.
                case ItemBuff buff: applied |= item.ApplyBuff(buff); break;
            }
        return applied;
    }

    public override string[] GetValuesForLocalization() => AbilityHelper.BuffTexts(buffsId);
}
