namespace Brinewake.Core.Utility;

public sealed class RumBarrelTemplate : UtilityEquipmentTemplate
{
    /// <summary>Settings of its own, in addition to those of every utility item.</summary>
    [Column("settings")] public new string settingsId = "";

    public override UtilityEquipmentType Type => writtenType;
}
