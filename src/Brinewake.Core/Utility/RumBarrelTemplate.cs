namespace Brinewake.Core.Utility;

public sealed class RumBarrelTemplate : UtilityEquipmentTemplate
{
    /// <summary>Its own settings, beside those that every utility item has.</summary>
    [Column("settings")] public new string settingsId = "";

    public override UtilityEquipmentType Type => writtenType;
}
