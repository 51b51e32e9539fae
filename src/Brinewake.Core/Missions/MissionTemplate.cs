namespace Brinewake.Core.Missions;

public sealed class MissionTemplate : AbstractMissionTemplate
{
    [Needed("target_screen")] public MissionTargetScreen targetScreen;
    [Needed("reward")] public string rewardTag = "";
    /// <summary>Without effect: every mission is checked as soon as it is given.</summary>
    [Column("force_check")] public bool forceCheck;
}
