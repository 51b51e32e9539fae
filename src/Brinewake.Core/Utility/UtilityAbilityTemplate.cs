/*
 * Describes a utility ability whose required type decides what AbilityMaker makes; if that yields
 * null, Create throws instead of returning it.
 */
namespace Brinewake.Core.Utility;

public sealed class UtilityAbilityTemplate : AbstractBaseAbilityTemplate
{
    [Needed("type")] public UtilityAbilityType type;

    public override IAbility Create() =>
        AbilityMaker.Make(this, type) ?? throw new NotSupportedException($"Не поддерживаемый тип способности {type}");
    public override string ToString() => $"{type} {nameof(UtilityAbilityTemplate)}";
}
