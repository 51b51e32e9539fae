namespace Brinewake.Core.Missions;

/// <summary>Earns points for the player's faction, again and again. Never stored.</summary>
public sealed class FactionMission : AbstractMission
{
    readonly int points;

    public FactionMission(FactionMissionTemplate template)
    {
        points = template.points;
        Initialize(template);
    }

    /// <summary>
    /// What its latest event earns. This grows with the progress, so each success is worth more than the last until the game is started anew.
    /// </summary>
    public int EarnedPoints => Value * points;

    protected override RewardSourceTag[] RewardSourceTags => [];
    protected override bool CanHandleEvents() => true;
    protected override ServerReward? GetReward(ServerProfileData profile) => null;

    public override ServerMissionData ToServerMissionData()
    {
        var data = base.ToServerMissionData();
        data.value = EarnedPoints;
        return data;
    }
}
