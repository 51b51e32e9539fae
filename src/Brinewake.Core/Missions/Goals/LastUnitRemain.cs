/*
 * Looks at the player's surviving units after each battle and counts those of the type that Setup
 * read from the argument.
 */
namespace Brinewake.Core.Missions.Goals;

/// <summary>Counts battles that left a single unit of one type. The argument is both the type and the target.</summary>
public sealed class LastUnitRemain : BattleGoal
{
    EquipmentType type;

    protected override void Setup(ServerEventType eventType, string arg)
    {
        base.Setup(eventType, arg);
        // The argument must be the number of an EquipmentType; text that is not a number throws.
        type = (EquipmentType)int.Parse(arg);
    }

    /// <summary>
    /// Two matches already rule the battle out, so counting stops there. Other types may survive as
    /// well: two weapons and one crew pass for Crew but not for Weapon. A missing log fails.
    /// </summary>
    public override bool IsMet(BattleEvent happened) => happened.playerLog?.remainingUnitsTemplates.Where(IsOfType).Take(2).Count() == 1;

    bool IsOfType(string unit) => Utils.GetTemplateById(unit) switch
    {
        WeaponTemplate => type == EquipmentType.Weapon,
        CrewTemplate => type == EquipmentType.Crew,
        UtilityEquipmentTemplate item => item.Type switch
        {
            UtilityEquipmentType.Shield => type == EquipmentType.Shield,
            UtilityEquipmentType.Barrel => type == EquipmentType.Barrel,
            UtilityEquipmentType.Spikes => type == EquipmentType.Spikes,
            _ => false,
        },
        _ => false,
    };
}
