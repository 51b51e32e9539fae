namespace Brinewake.Core.Missions;

public sealed class MissionTemplate : AbstractMissionTemplate
{
    [Needed("target_screen")] public MissionTargetScreen targetScreen;
    [Needed("reward")] public string rewardTag = "";
    /// <summary>Looked at as soon as it is given: the player may have done it already.</summary>
    [Column("force_check")] public bool forceCheck;
}
