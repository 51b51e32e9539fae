namespace Brinewake.Core.Missions.Goals;

/// <summary>Waits for a place on the map. Whatever may open the campaign makes it look, too.</summary>
public abstract class CampaignGoal(params CommonEvent.ActionType[] actions) : BaseCondition
{
    public override ServerEventType GetEventType() => ServerEventType.Common;
    public override bool IsMet(CommonEvent happened) => actions.Contains(happened.action) && Reached is { } at && Counts(at);

    protected abstract bool Counts(ServerCampaignData at);

    /// <summary>Nowhere before the campaign is open.</summary>
    protected static ServerCampaignData? Reached =>
        Player is { } player && player.IsFunctionAvailable(Functions.Campaign) ? player.campaignData : null;
}
