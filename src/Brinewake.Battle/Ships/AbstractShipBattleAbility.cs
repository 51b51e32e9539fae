namespace Brinewake.Battle.Ships;

/// <summary>An ability of a whole ship in battle.</summary>
public abstract class AbstractShipBattleAbility(AbstractBaseAbilityTemplate template) : AbstractBattleAbility(template), IShipAbility
{
    public ShipAbilityType Type => AbilityKind<ShipAbilityType>.Of(this);
}
