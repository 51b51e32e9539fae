namespace Brinewake.Battle.Ships;

/// <summary>A battle ability of a whole ship.</summary>
public abstract class AbstractShipBattleAbility(AbstractBaseAbilityTemplate template) : AbstractBattleAbility(template), IShipAbility
{
    public ShipAbilityType Type => AbilityKind<ShipAbilityType>.Of(this);
}
