/*
 * Ties a general ability to its ship; Owner is null until Init has run.
 */
namespace Brinewake.Battle.Ships;

public abstract class AbstractShipGeneralAbility(AbstractBaseAbilityTemplate template) : AbstractGeneralAbility(template), IShipAbility
{
    public Ship Owner { get; private set; } = null!;
    public ShipAbilityType Type => AbilityKind<ShipAbilityType>.Of(this);

    public void Init(Ship owner)
    {
        Owner = owner;
        // Owner is already set, so overrides may use it.
        OnInit();
    }

    protected virtual void OnInit() { }
}
