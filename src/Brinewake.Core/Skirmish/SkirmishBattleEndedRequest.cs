/*
 * Settles a finished skirmish. End lets Win or Lose change the rating and counters and fill a
 * reward and a list of chests, then checks the league, applies the booster and credits the rewards
 * to the profile. It relies on the opponent that SkirmishStartBattleRequest leaves in the
 * container, so that request must come first.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Skirmish;

/// <summary>Ends a skirmish: updates rating and chests, grants the reward and, early on, advances to the next predefined opponent.</summary>
public sealed class SkirmishBattleEndedRequest(bool victory, BattleStatisticsData stats, string enemyShipTemplate)
    : BattleCompleteRequest("SkirmishBattleEndedRequest", victory, stats)
{
    public const string VictoryTag = "skirmish_victory", EnemyTag = "skirmish_enemy_";
    const string DefeatTag = "skirmish_defeat";

    /// <summary>Some rewards depend on the beaten ship.</summary>
    [JsonProperty("enemy_ship_template")] public string enemyShipTemplate = enemyShipTemplate;

    [JsonConstructor] SkirmishBattleEndedRequest() : this(false, new(), "") { }

    protected override BaseResponse End(SimulatorProfileContainer container)
    {
        // The answer holds this same reward and list, so what later steps add to them reaches the
        // client too.
        var (profile, reward, boxes) = (container.profile, new ServerReward(), new List<ServerAditionalReward>());
        var answer = new SkirmishBattleEndedResponse { reward = reward, additionalRewards = boxes };
        if (victory) Win(container, reward, boxes);
        else Lose(container, reward, boxes);
        if (!container.lastEnemyPredefined) profile.SaveSkirmishResult(victory);
        // Must follow Win or Lose, since it judges the new rating and the new count of beaten
        // opponents.
        if (IsLeagueChanged(container))
        {
            container.CreateLeagueData();
            answer.leagueChanged = true;
        }
        if (victory && GameParameters.damageShipInSkirmish) RestoreShips(profile, answer);
        (answer.skirmishBasicRewardCounter, answer.skirmishStreakRewardCounter, answer.skirmishWinCounter) =
            (profile.skirmishBasicRewardCounter, profile.skirmishStreakRewardCounter, profile.skirmishWinCounter);
        ServerBoosterController.UseBooster(container.activeBooster, answer, profile, victory);
        container.activeBooster = "";
        // Runs after UseBooster, which gets the answer, so that a reward changed there is credited
        // in its changed form.
        AddRewards(profile, reward, boxes);
        ServerEventsManager.SendBattleEvent(victory, stats, ServerBattleType.Skirmish);
        container.SavePlaceInLeague();
        RemoveAllAmulets(profile, ServerAmuletStorageType.Default);
        return answer;
    }

    void AddRewards(ServerProfileData profile, ServerReward reward, List<ServerAditionalReward> boxes)
    {
        RewardSourceTag[] tags = [RewardSourceTag.Battle, RewardSourceTag.Skirmish, victory ? RewardSourceTag.WinBattle : RewardSourceTag.LoseBattle];
        profile.AddReward(reward, tags);
        foreach (var box in boxes) profile.AddReward(box.reward, tags);
    }

    /// <summary>
    /// There is no league until all predefined opponents are beaten. The highest league counts as newly reached after every battle.
    /// </summary>
    static bool IsLeagueChanged(SimulatorProfileContainer container)
    {
        if (container.lastEnemyPredefined) return container.profile.WinAllPredefinedSkirmishEnemies();
        if (!SkirmishLeagueTemplateList.TryGetValue(container.leagueData?.templateId, out var league)) return true;
        // Both bounds are excluded: with 100 and 200, ratings 101 to 199 keep the league. An open
        // upper end is 0, which a rating of 0 or more always reaches.
        return container.profile.skirmishRating <= league.fromRating || container.profile.skirmishRating >= league.toRating;
    }

    void Roll(string tag, ServerProfileData profile, ServerReward reward, List<ServerAditionalReward> boxes) =>
        RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(tag), profile, reward, enemyShipTemplate, boxes);

    void Lose(SimulatorProfileContainer container, ServerReward reward, List<ServerAditionalReward> boxes)
    {
        var profile = container.profile;
        var ship = ShipTemplateList.Get(profile.GetShip(profile.activeShip)!.templateId!);
        // Rating is at stake only up to the ship's limit: with a limit of 500, a player at 500 can
        // lose rating and one at 501 cannot.
        if (ship.defeatRatingLimit >= profile.skirmishRating)
        {
            var lost = SkirmishRating.Lost(profile.skirmishRating, container.lastEnemy!.skirmishRating);
            profile.ModifySkirmishRaiting(lost);
            reward.skirmishRating = lost;
        }
        profile.skirmishStreakRewardCounter = profile.skirmishWinCounter = 0;
        // Until all predefined opponents are beaten, a defeat rolls no reward.
        if (profile.WinAllPredefinedSkirmishEnemies()) Roll(DefeatTag, profile, reward, boxes);
    }

    void Win(SimulatorProfileContainer container, ServerReward reward, List<ServerAditionalReward> boxes)
    {
        var profile = container.profile;
        // Raised before Gained is called, which expects this win to be included. The cap limits
        // the bonus for long streaks.
        profile.skirmishWinCounter = Math.Clamp(profile.skirmishWinCounter + 1, 0, GameParameters.skirmishRatingRewardMaxWinCounter);
        // Must come before WinWrittenOpponent raises the count of beaten opponents, so that the
        // last predefined win is still treated as a beginner's and gives no chest.
        SkirmishChests.CountWin(profile, boxes);
        if (container.lastEnemyPredefined) WinWrittenOpponent(profile, reward, boxes);
        else
        {
            var gained = SkirmishRating.Gained(profile.skirmishRating, container.lastEnemy!.skirmishRating, profile.skirmishWinCounter);
            profile.ModifySkirmishRaiting(gained);
            reward.skirmishRating += gained;
            Roll(VictoryTag, profile, reward, boxes);
            SkirmishChests.CountStreak(profile, boxes);
        }
    }

    void WinWrittenOpponent(ServerProfileData profile, ServerReward reward, List<ServerAditionalReward> boxes)
    {
        // The tag uses the count before this win: at 0 it is skirmish_enemy_0, and the count
        // becomes 1.
        Roll(EnemyTag + profile.skirmishPredefinedEnemiesCompleted++, profile, reward, boxes);
        // Cleared after the roll, so battle pass points rolled for a predefined opponent are
        // dropped.
        reward.battlePassPoints = 0;
        ServerEventsManager.SendCommonEvent(CommonEvent.ActionType.WinAllPredefinedEnemies);
    }
}
