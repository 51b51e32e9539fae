/*
 * Sets fire to the target ship when OnHull is called for a shot, while Data holds the ignite
 * settings and answers TryApply.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class Ignite(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template), IIgniteAbility
{
    public IgniteAbilityData Data { get; } = new(template.value1);
    public override int Precedence => 2;
    public override bool TryLoad() => TryApply();
    public bool TryApply() => Data.TryApply();

    /// <summary>
    /// Makes no roll of its own. The shot must have an owner, because his side is passed to the
    /// fire.
    /// </summary>
    public override void OnHull(AbstractAttack shot, GraphNode place, float hullDamage) =>
        BattleLogic.CreateFire(shot.targetShip, place, hullDamage, Data, shot.owner!.isPlayer);

    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(Data.Cooldown)];
}
