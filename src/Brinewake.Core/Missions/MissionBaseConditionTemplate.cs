namespace Brinewake.Core.Missions;

/// <summary>Something a task can count.</summary>
public sealed class MissionBaseConditionTemplate : AbstractTemplate
{
    /// <summary>The kind of happening that moves it.</summary>
    [Needed("type")] public string type = "";
    /// <summary>Done or not done, without a number.</summary>
    [Column("is_bool")] public bool isBool;
}
