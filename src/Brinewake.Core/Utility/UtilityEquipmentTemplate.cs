namespace Brinewake.Core.Utility;

/// <summary>Items that are neither guns nor crew.</summary>
public abstract class UtilityEquipmentTemplate : AbstractEquipmentTemplate
{
    /// <summary>Chooses the class of the row.</summary>
    [Needed("type")] public UtilityEquipmentType writtenType;
    [Column("block_crew_layer")] public bool blockCrewLayer;
    [Column("settings_id")] public string settingsId = "";
    [Column("abilities")] public string[] abilities = [];

    public abstract UtilityEquipmentType Type { get; }
    public virtual string IconType => "UtilityItem";
    public override string GetIconType() => IconType;
    public override string GetBattleModelFolderName() => "UtilityItem";
}
