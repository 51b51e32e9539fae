/*
 * Starts a fire where a shot strikes the hull. The ignite data parsed from value1 answers TryApply
 * and GetParameter, and goes to the battle logic with the hull damage.
 */
namespace Brinewake.Battle.Weapons.Abilities;

public sealed class FireCannonball(AbstractBaseAbilityTemplate template) : WeaponBattleAbility(template), IIgniteAbility
{
    public IgniteAbilityData Data { get; } = new(template.value1);
    /// <summary>Burns everything. An ability that spares some items takes precedence.</summary>
    public bool Default => !Data.SparesItems;
    public bool TryApply() => Data.TryApply();

    /// <summary>
    /// The shot must have an owner, whose side is passed on with the fire.
    /// </summary>
    public override void OnHull(AbstractAttack shot, GraphNode place, float hullDamage) =>
        BattleLogic.CreateFire(shot.targetShip, place, hullDamage, Data, shot.owner!.isPlayer);

    public override DataParameter? GetParameter(string paramName) => Data.GetParameter(paramName);
    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(Data.Cooldown)];
}
