namespace Brinewake.Core.Missions.Goals;

/// <summary>Reaching a place on the campaign map. Events that may unlock the campaign also trigger the check.</summary>
public abstract class CampaignGoal(params CommonEvent.ActionType[] actions) : BaseCondition
{
    public override ServerEventType GetEventType() => ServerEventType.Common;
    public override bool IsMet(CommonEvent happened) => actions.Contains(happened.action) && Reached is { } at && Counts(at);

    protected abstract bool Counts(ServerCampaignData at);

    /// <summary>Null until the campaign is unlocked.</summary>
    protected static ServerCampaignData? Reached =>
        Player is { } player && player.IsFunctionAvailable(Functions.Campaign) ? player.campaignData : null;
}
