namespace Brinewake.Battle.Ships.Abilities;

public sealed class OwnCrewBuffsAbility(AbstractBaseAbilityTemplate template) : AbstractItemsBuffAbility(template)
{
    public override ShipAbilityType Type => ShipAbilityType.OwnCrewBuffs;
    protected override Ship GetShipToApply() => OwnShip;
}
