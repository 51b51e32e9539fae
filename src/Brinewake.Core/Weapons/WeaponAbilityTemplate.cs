/*
 * Describes a weapon ability by its type and has AbilityMaker build the ability from it.
 */
namespace Brinewake.Core.Weapons;

public sealed class WeaponAbilityTemplate : AbstractBaseAbilityTemplate
{
    [Needed("type")] public WeaponAbilityType type;

    /// <summary>
    /// A null from the maker becomes an exception, so callers never receive a null ability.
    /// </summary>
    public override IAbility Create() =>
        AbilityMaker.Make(this, type) ?? throw new NotSupportedException($"Не поддерживаемый тип способности {type}");
    public override string ToString() => $"{type} {nameof(WeaponAbilityTemplate)}";
}
