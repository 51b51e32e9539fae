/*
 * Lets the gun's shots pierce items by passing the questions to one ObstaclePierce built from
 * value1. Obstacles and damage multipliers added from outside go into that same object.
 */
namespace Brinewake.Battle.Weapons.Abilities;

public sealed class MachinegunPierce(AbstractBaseAbilityTemplate template) : WeaponBattleAbility(template), IPierceShotAbility
{
    readonly ObstaclePierce pierce = new(template.value1);

    public void AddPierceableObstacles(string[] itemsId) => pierce.AddObstacles(itemsId);
    public void AddDamageMults(IReadOnlyDictionary<string, DataParameter> damageMults) => pierce.AddDamageMults(damageMults);
    public PierceSettings GetPierceSettings() => pierce.GetPierceSettings(weapon);
    public bool CanBePierced(AbstractEquipment item) => pierce.CanBePierced(item);
    /// <summary>
    /// A static check on the gun and the item, so obstacles added to this ability play no part.
    /// </summary>
    public bool CanBeDamaged(AbstractEquipment item) => ObstaclePierce.CanBeDamaged(weapon, item);
    public float GetDamageMult() => pierce.GetDamageMult();
}
