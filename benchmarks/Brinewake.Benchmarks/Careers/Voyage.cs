namespace Brinewake.Benchmarks.Careers;

/// <summary>The campaign: the player continues while he wins. After a defeat he tries again on the next level, or the next day.</summary>
sealed class Voyage(Rules rules)
{
    int lostAtLevel;

    public void BeginDay() => lostAtLevel = 0;

    public bool IsTempting =>
        rules.Me.level > lostAtLevel && rules.Open.Contains(Functions.Campaign) && rules.Stage is { } stage
        && (!stage.HasShipRestrictions || rules.Ship.shipClass >= stage.shipClassRestrictions);

    public ServerProfileData Begin() => rules.Ask<BaseStartBattleResponse>(new CampaignStartBattleRequest()).enemy!;

    public void End(Fight fight)
    {
        var stage = rules.Stage!;
        rules.Ask<BaseResponse>(new CampaignBattleEndedRequest(fight.IsWon, fight.Statistics));
        if (!fight.IsWon) lostAtLevel = rules.Me.level;
        if (fight.IsWon && stage.rewardPoint.Length > 0) rules.Ask<BaseResponse>(new CampaignPointCollectRewardRequest(stage.rewardPoint, stage.id));
    }
}
