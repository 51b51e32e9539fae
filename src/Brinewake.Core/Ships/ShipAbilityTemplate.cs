/*
 * Describes one ship ability by its type; Create throws when AbilityMaker returns null. ToString
 * shows the runtime class, so a subclass appears under its own name.
 */
namespace Brinewake.Core.Ships;

public class ShipAbilityTemplate : AbstractBaseAbilityTemplate
{
    [Needed("type")] public ShipAbilityType type;

    public override IAbility Create() => AbilityMaker.Make(this, type) ?? throw new NotImplementedException();
    public override string ToString() => $"{type} {GetType().Name}";
}
