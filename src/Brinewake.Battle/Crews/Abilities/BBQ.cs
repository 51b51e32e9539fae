/*
 * Gives an item, with the configured chance, the buff whose template id is in value2.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class BBQ(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    readonly float chance = Utils.ParseFloat(template.value1);

    public bool TryApply(AbstractEquipment item)
    {
        // A destroyed item is refused before any luck is drawn.
        if (item.IsDestroyed || !Luck.Strikes(chance)) return false;
        item.ApplyBuff((ItemBuff)crew.CreateAbilityFromTemplate(template.value2));
        return true;
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.WholePercent(chance)];
}
