namespace Brinewake.Core.Missions;

/// <summary>A filter for the events that a task counts.</summary>
public sealed class MissionConditionTemplate : AbstractTemplate
{
    /// <summary>The event types that it can filter.</summary>
    [Needed("base_types")] public string[] baseTypes = [];
    [Needed("has_arg")] public bool hasArg;
    [Column("custom_localization_key")] public string customLocalizationKey = "";
    [Column("arg_localization_prefix")] public string argLocalizationPrefix = "";

    public string GetLocalizationKey() => customLocalizationKey.Length > 0 ? customLocalizationKey : id;
}
