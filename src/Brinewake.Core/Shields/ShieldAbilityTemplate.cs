/*
 * Describes one shield ability by its type; Create hands the template to AbilityMaker and throws
 * when it gets null back.
 */
namespace Brinewake.Core.Shields;

public sealed class ShieldAbilityTemplate : AbstractBaseAbilityTemplate
{
    [Needed("type")] public ShieldAbilityType type;

    public override IAbility Create() =>
        AbilityMaker.Make(this, type) ?? throw new NotSupportedException($"Не поддерживаемый тип способности {type}");
    public override string ToString() => $"{type} {nameof(ShieldAbilityTemplate)}";
}
