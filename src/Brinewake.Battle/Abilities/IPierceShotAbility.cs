namespace Brinewake.Battle.Abilities;

/// <summary>An ability whose shots pass through what they hit.</summary>
public interface IPierceShotAbility
{
    void AddPierceableObstacles(string[] itemsId);
    /// <summary>Multipliers by the id of the pierced item; the empty id applies to all others.</summary>
    void AddDamageMults(IReadOnlyDictionary<string, DataParameter> damageMults);
    PierceSettings GetPierceSettings();
    bool CanBePierced(AbstractEquipment item);
}
