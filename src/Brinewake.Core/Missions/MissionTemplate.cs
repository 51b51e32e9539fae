namespace Brinewake.Core.Missions;

public sealed class MissionTemplate : AbstractMissionTemplate
{
    [Needed("target_screen")] public MissionTargetScreen targetScreen;
    [Needed("reward")] public string rewardTag = "";
    /// <summary>Checked as soon as it is given, since the player may have met it already.</summary>
    [Column("force_check")] public bool forceCheck;
}
