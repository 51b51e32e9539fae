/*
 * Provides the piercing attack state and answers questions about obstacles through one
 * ObstaclePierce built from the template. Obstacles and multipliers added later go into that same
 * object. CanBeDamaged differs: it is static and depends on the sailor and the item alone.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class SniperPierce(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template), IPierceShotAbility
{
    readonly ObstaclePierce pierce = new(template.value1);

    public override int Precedence => 1;
    /// <summary>
    /// Never null, so once Crew.GetRangeAttackState reaches this skill, it asks no further ones.
    /// </summary>
    public override AbstractCrewState RangeAttack(List<AbstractItemNode> targets) => new States.ShieldPierceRangeAttackState(targets, this);
    public void AddPierceableObstacles(string[] itemsId) => pierce.AddObstacles(itemsId);
    public void AddDamageMults(IReadOnlyDictionary<string, DataParameter> damageMults) => pierce.AddDamageMults(damageMults);
    public PierceSettings GetPierceSettings() => pierce.GetPierceSettings(crew);
    public bool CanBePierced(AbstractEquipment item) => pierce.CanBePierced(item);
    public bool CanBeDamaged(AbstractEquipment item) => ObstaclePierce.CanBeDamaged(crew, item);
    public float GetDamageMult() => pierce.GetDamageMult();
}
