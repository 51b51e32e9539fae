/*
 * Damages the opponent's hull once, on the first battle update that finds the ships starting to
 * align. The damage is derived from the target's TotalHp and multiplied by bothRamMult if the
 * target can ram too.
 */
namespace Brinewake.Battle.Ships.Abilities;

public sealed class ShipRamAbility : AbstractShipBattleAbility
{
    readonly DataParameter shipDamage;
    readonly float bothRamMult;

    public ShipRamAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (shipDamage, bothRamMult) = (values.Parameter("ship_damage"), values.Float("both_ram_mult"));
    }

    protected override AbilityHooks Hooks => AbilityHooks.BattleUpdate;

    protected override void OnBattleUpdate(float deltaTime)
    {
        if (!ShipsMovementController.StartAlign) return;
        // Listening ends before the attack, so a StartAlign that stays true cannot cause a second
        // hit.
        StopListening();
        var target = OpponentShip;
        DamageManager.PerformeAttack(new ShipFixedDamageAttack
        {
            damage = shipDamage.ShareOf(target.TotalHp) * (target.HasAbility(ShipAbilityType.Ram) ? bothRamMult : 1),
            damageType = DamageType.ShipRam,
            targetShip = target,
        });
    }

    public override string[] GetValuesForLocalization() => [shipDamage.GetString()];
}
