namespace Brinewake.Core.Values;

/// <summary>One level of a ship or of a captain.</summary>
public abstract class UpgradeTemplate : AbstractTemplate
{
    [Column("template_id")] public string templateId = "";
    [Column("level")] public int level;
    [Column("soft_price")] public int softPrice;
    [Column("fragment_price")] public int fragmentPrice;
    [Column("parameters")] public ParameterMod[] parameters = [];
    /// <summary>By ability id: the parameters to change, with what is added to each.</summary>
    [Column("abilities_upgrade")] public Dictionary<string, Dictionary<string, string>> abilitiesUpgrade = [];
}
