/*
 * Lets the captain's shot pierce what it meets, with settings that FlyingPierce reads from the
 * ability's values and builds for the captain's current node.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class APSpearThrow(AbstractBaseAbilityTemplate template) : CaptainAPAbility(template), IPierceShotAbility
{
    FlyingPierce pierce = null!;
    bool unstopable;

    protected override void ReadParameters(AbilityValues values) => (pierce, unstopable) = (new(values), values.Bool("unstopable", true));
    /// <summary>
    /// Obstacles needn't be listed, because CanBePierced accepts every item.
    /// </summary>
    public void AddPierceableObstacles(string[] itemsId) { }
    /// <summary>
    /// Damage multipliers for single items are ignored here.
    /// </summary>
    public void AddDamageMults(IReadOnlyDictionary<string, DataParameter> damageMults) { }
    public bool CanBePierced(AbstractEquipment item) => true;
    /// <summary>
    /// Built anew on each call, from the node the captain belongs to at that moment.
    /// </summary>
    public PierceSettings GetPierceSettings() => pierce.SettingsFor(Node, BattleLogic, unstopable);

    public override DataParameter? GetParameter(string paramName) => paramName switch
    {
        "damage_reduction" => pierce.DamageReduction,
        "max_reduction" => pierce.MaxReduction,
        _ => base.GetParameter(paramName),
    };

    public override string[] GetValuesForLocalization() => [pierce.DamageReduction.GetString(), pierce.MaxReduction.GetString()];
}
