/*
 * Changes the fire resistance of the ship and her items once, when the battle starts. ApplyTo just
 * stores the ship and subscribes; OnBattleStarted does the work with two separate values.
 */
namespace Brinewake.Battle.Ships.Abilities;

/// <summary>Reduces the damage of fires on this ship.</summary>
public sealed class FireNullAbility : AbstractInstantAbility, IShipAbility
{
    readonly DataParameter shipFireResist, equipFireResist;
    Ship? owner;

    public FireNullAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (shipFireResist, equipFireResist) = (values.Parameter("ship_fire_resist"), values.Parameter("equip_fire_resist"));
    }

    public override bool CanBeAppliedTo(Ship ship) => true;

    public override void ApplyTo(Ship ship)
    {
        // Without an event manager there is no battle start to wait for, so nothing is stored or
        // changed.
        if (!BattleEventManager.DoesInstanceExist()) return;
        owner = ship;
        BattleEventManager.Subscribe(BattleEvents.BattleStarted, OnBattleStarted);
    }

    void OnBattleStarted(object? _)
    {
        // Unsubscribing keeps a second battle start from adding the resistance again.
        BattleEventManager.Unsubscribe(BattleEvents.BattleStarted, OnBattleStarted);
        owner!.ModifyParameter(Parameter.FireResist, shipFireResist);
        // Covers the items equipped at this moment; later ones are not touched here.
        foreach (var item in owner.Equipment) item.ModifyParameter(Parameter.FireResist, equipFireResist);
    }

    public override string[] GetValuesForLocalization() =>
        [AbilityValues.WholePercent(shipFireResist.Get()), AbilityValues.WholePercent(equipFireResist.Get())];
}
