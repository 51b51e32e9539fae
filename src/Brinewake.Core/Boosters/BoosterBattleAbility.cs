/*
 * Describes what a booster does in battle and has AbilityMaker create the ability for its type.
 */
namespace Brinewake.Core.Boosters;

public sealed class BoosterBattleAbility : AbstractBaseAbilityTemplate
{
    [Needed("type")] public BoosterAbilityType type;

    /// <summary>
    /// A null from the maker becomes an exception, so the caller gets an ability or an error.
    /// </summary>
    public override IAbility Create() => AbilityMaker.Make(this, type) ?? throw new NotSupportedException($"Unknown booster ability type {type}");
    public override string ToString() => $"{type} {nameof(BoosterBattleAbility)}";
}
