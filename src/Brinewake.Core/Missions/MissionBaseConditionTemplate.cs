namespace Brinewake.Core.Missions;

/// <summary>One thing that tasks can count.</summary>
public sealed class MissionBaseConditionTemplate : AbstractTemplate
{
    /// <summary>The event type that it listens to.</summary>
    [Needed("type")] public string type = "";
    /// <summary>Either met or not, without a number.</summary>
    [Column("is_bool")] public bool isBool;
}
