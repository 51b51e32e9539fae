/*
 * Applies the template's modifier to the sailor's CannonRepair parameter when SetCrew attaches
 * him, and shows the same value in the description.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class Mechanic(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    readonly DataParameter repairMod = new(template.value1);

    public override void SetCrew(Crew crew)
    {
        base.SetCrew(crew);
        crew.ModifyParameter(Parameter.CannonRepair, repairMod);
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.PercentOrNumber(repairMod)];
}
