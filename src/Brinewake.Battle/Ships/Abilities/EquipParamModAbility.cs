/*
 * Wraps one ParamModAbility made from the same template and spreads it over the owner's items.
 * OnInit covers the items already there, and the equip and unequip events keep later changes in
 * step. Icon and texts come from the wrapped ability as well.
 */
namespace Brinewake.Battle.Ships.Abilities;

/// <summary>Changes a parameter of all items on the deck, for as long as they are there.</summary>
public sealed class EquipParamModAbility(AbstractBaseAbilityTemplate template) : AbstractShipGeneralAbility(template)
{
    readonly ParamModAbility equipModAbility = new(template);

    protected override void OnInit()
    {
        foreach (var item in Owner.Equipment) ApplyTo(item);
        Owner.onItemEquipped += ApplyTo;
        Owner.onItemUnequipped += RemoveFrom;
    }

    void ApplyTo(AbstractEquipment item) { if (equipModAbility.CanBeAppliedTo(item)) equipModAbility.ApplyTo(item); }
    /// <summary>
    /// Uses the same check as ApplyTo, so an item that was refused the change does not have it
    /// taken away.
    /// </summary>
    void RemoveFrom(AbstractEquipment item) { if (equipModAbility.CanBeAppliedTo(item)) equipModAbility.RemoveFrom(item); }

    public override void LoadIconAsync(Action<Sprite> onLoad) => equipModAbility.LoadIconAsync(onLoad);
    public override string GetDescriptionLocalizationKey() => equipModAbility.GetDescriptionLocalizationKey();
    public override string[] GetValuesForLocalization() => equipModAbility.GetValuesForLocalization();
}
