namespace Brinewake.Battle.Abilities;

/// <summary>Shots that fly on through what they hit.</summary>
public interface IPierceShotAbility
{
    void AddPierceableObstacles(string[] itemsId);
    /// <summary>By the id of what was pierced; the empty id stands for all others.</summary>
    void AddDamageMults(IReadOnlyDictionary<string, DataParameter> damageMults);
    PierceSettings GetPierceSettings();
    bool CanBePierced(AbstractEquipment item);
}
