/*
 * Holds a radius bonus, scaled by BattleGraph.Step, which KamikazeAbility adds to its explosion
 * radius.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class Pyromaniac(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    public float RadiusMod { get; } = Utils.ParseFloat(template.value1) * BattleGraph.Step;
    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(RadiusMod * 2)];
}
