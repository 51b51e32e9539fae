namespace Brinewake.Benchmarks.Careers;

/// <summary>The campaign: the player continues while he wins, and tries again the next day after a defeat.</summary>
sealed class Voyage(Rules rules)
{
    public bool HasLostToday { get; set; }
    public bool IsTempting =>
        !HasLostToday && rules.Open.Contains(Functions.Campaign) && Stage is { } stage
        && (!stage.HasShipRestrictions || rules.Ship.shipClass >= stage.shipClassRestrictions);

    /// <summary>Null if all stages are won.</summary>
    CampaignTemplate? Stage => rules.Me.campaignData is { } at ? CampaignTemplateList.GetTemplateByParameters(at.map, at.region, at.waypoint) : null;

    public ServerProfileData Begin() => rules.Ask<BaseStartBattleResponse>(new CampaignStartBattleRequest()).enemy!;

    public void End(Fight fight)
    {
        var stage = Stage!;
        rules.Ask<BaseResponse>(new CampaignBattleEndedRequest(fight.IsWon, fight.Statistics));
        HasLostToday = !fight.IsWon;
        if (fight.IsWon && stage.rewardPoint.Length > 0) rules.Ask<BaseResponse>(new CampaignPointCollectRewardRequest(stage.rewardPoint, stage.id));
    }
}
