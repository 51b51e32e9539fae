/*
 * Pairs each booster ability with its text name and the class to make for it.
 */
namespace Brinewake.Core.Boosters;

public enum BoosterAbilityType
{
    [Name("frost"), Makes("FrostAbility")] Frost,
    [Name("rain"), Makes("RainAbility")] Rain,
    [Name("fog"), Makes("FogAbility")] Fog,
}
