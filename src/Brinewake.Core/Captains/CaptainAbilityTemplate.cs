/*
 * Builds a captain's ability from its table row through AbilityMaker, as a crew ability, and
 * throws if the maker returns null.
 */
namespace Brinewake.Core.Captains;

public sealed class CaptainAbilityTemplate : AbstractBaseAbilityTemplate
{
    [Needed("type")] public CaptainAbilityType type;

    public override IAbility Create() =>
        AbilityMaker.Make(this, type, forCrew: true) ?? throw new NotSupportedException($"Unknown captaint ability type {type}");
    public override string ToString() => $"{type} {nameof(CaptainAbilityTemplate)}";
}
