/*
 * Builds a sailor's ability from its table row through AbilityMaker, and throws if the maker has
 * nothing for the type.
 */
namespace Brinewake.Core.Crews;

public sealed class CrewAbilityTemplate : AbstractBaseAbilityTemplate
{
    [Needed("type")] public CrewAbilityType type;

    public override IAbility Create() =>
        AbilityMaker.Make(this, type, forCrew: true) ?? throw new NotSupportedException($"Неподдерживаемый тип способности {type}");
    public override string ToString() => $"{type} {nameof(CrewAbilityTemplate)}";
}
