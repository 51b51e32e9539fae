/*
 * Lists the kinds of booster with their text names; ServerBoosterController selects those that act
 * on a battle's result.
 */
namespace Brinewake.Core.Boosters;

public enum BoosterType
{
    [Name("battle_frost")] Frost,
    [Name("battle_fog")] Fog,
    [Name("battle_rain")] Rain,
    [Name("extra_drop")] ExtraDrop,
    [Name("iron_shell")] IronShell,
    [Name("spyglass")] Spyglass,
}
