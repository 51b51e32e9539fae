/*
 * Describes how a counted shot passes through items. Read fills the list, the multipliers and the
 * limit, and GetPierceSettings hands out callbacks that read them live, so obstacles added later
 * also count for settings already given out.
 */
namespace Brinewake.Battle.Weapons.Abilities;

/// <summary>The shot passes through items and loses damage with each.</summary>
public sealed class PierceCannonball(AbstractBaseAbilityTemplate template) : CountedWeaponAbility(template), IPierceShotAbility
{
    readonly List<string> pierceableItemsId = [];
    float[] damageReduction = [];
    int pierceLimit;

    public IReadOnlyList<string> PierceableItemsId => pierceableItemsId;
    public override bool TryLoad() => TryApply();

    protected override void Read(AbilityValues values)
    {
        pierceableItemsId.AddRange(values.List("pierceable", isOptional: true));
        (damageReduction, pierceLimit) = (values.Floats("damage_mult_after_pierce"), values.Int("pierce_limit"));
    }

    /// <summary>
    /// Except drops ids already listed. As an empty list allows everything, adding the first id
    /// turns it into a restriction.
    /// </summary>
    public void AddPierceableObstacles(string[] itemsId) => pierceableItemsId.AddRange(itemsId.Except(pierceableItemsId).ToArray());
    /// <summary>
    /// Multipliers from outside are ignored; damage_mult_after_pierce alone sets the loss.
    /// </summary>
    public void AddDamageMults(IReadOnlyDictionary<string, DataParameter> damageMults) { }
    /// <summary>If the list is empty, all items can be pierced.</summary>
    public bool CanBePierced(AbstractEquipment item) => pierceableItemsId.Count == 0 || pierceableItemsId.Contains(item.TemplateId);

    /// <summary>
    /// Index 0 keeps full damage, and later ones stay on the last multiplier: with [0.7, 0.5],
    /// index 1 gives 0.7, and 2 and 5 both give 0.5. At least one multiplier is needed.
    /// </summary>
    public PierceSettings GetPierceSettings() => new(pierceLimit,
        (_, index) => index == 0 ? 1 : damageReduction[Math.Min(index, damageReduction.Length) - 1],
        (node, _) => node.isPlayer != weapon.GraphNode.isPlayer,
        (node, _) => CanBePierced(node.Item), false);
}
