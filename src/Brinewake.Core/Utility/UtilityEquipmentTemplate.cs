namespace Brinewake.Core.Utility;

/// <summary>Base of all items that are neither weapons nor crew.</summary>
public abstract class UtilityEquipmentTemplate : AbstractEquipmentTemplate
{
    /// <summary>Determines the class of the row.</summary>
    [Needed("type")] public UtilityEquipmentType writtenType;
    [Column("block_crew_layer")] public bool blockCrewLayer;
    [Column("settings_id")] public string settingsId = "";
    [Column("abilities")] public string[] abilities = [];

    public abstract UtilityEquipmentType Type { get; }
    public virtual string IconType => "UtilityItem";
    public override string GetIconType() => IconType;
    public override string GetBattleModelFolderName() => "UtilityItem";
}
