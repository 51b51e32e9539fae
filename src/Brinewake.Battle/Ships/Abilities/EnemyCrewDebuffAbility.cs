namespace Brinewake.Battle.Ships.Abilities;

public sealed class EnemyCrewDebuffAbility(AbstractBaseAbilityTemplate template) : AbstractItemsBuffAbility(template)
{
    public override ShipAbilityType Type => ShipAbilityType.EnemyCrewDebuff;
    protected override Ship GetShipToApply() => OpponentShip;
}
