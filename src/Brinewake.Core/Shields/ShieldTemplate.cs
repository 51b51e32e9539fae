namespace Brinewake.Core.Shields;

public sealed class ShieldTemplate : UtilityEquipmentTemplate
{
    [Column("temperature_map")] public string temperatureMapId = "";
    [Column("crew_behind_accuracy_mult")] public float crewBehindAccuracyMultiplier;
    /// <summary>The share of a cannonball's damage that does not reach the hull when the shield is hit.</summary>
    [Column("hull_cover")] public float hullCover;
    [Column("on_destroy_crew_damage")] public float onDestroyCrewDamage;

    public override UtilityEquipmentType Type => UtilityEquipmentType.Shield;
}
