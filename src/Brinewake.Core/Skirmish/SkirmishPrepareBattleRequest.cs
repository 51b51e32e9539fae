/*
 * Chooses the next opponent and stores it in the container, where SkirmishStartBattleRequest picks
 * it up. A replacement is paid for first, by advertisement or gems; then a predefined opponent is
 * created while any remain, otherwise a generated one.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Skirmish;

/// <summary>Finds the next opponent. Replacing the offered one costs gems or an advertisement.</summary>
public sealed class SkirmishPrepareBattleRequest(int resetPrice, bool useAds, bool isCheater) : ProfileRequest("SkirmishPrepareBattleRequest")
{
    [JsonProperty] public int resetPrice = resetPrice;
    [JsonProperty] public bool useAds = useAds;
    [JsonProperty] public bool reset = resetPrice > 0 || useAds;
    /// <summary>Whether the player left the last skirmish before its end.</summary>
    [JsonProperty] public bool isCheater = isCheater;

    [JsonConstructor] SkirmishPrepareBattleRequest() : this(0, false, false) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        if (useAds)
        {
            // TryUse gets the counter by reference. A refusal returns here, before the stored
            // opponent is replaced.
            if (!profile.adsData.TryUse(AdAllowance.SkirmishEnemyChange, ref profile.adsData.skirmishEnemyChangedAdsUsed))
                return Refuse("Skirmish change enemy ads on reset.", 0);
            ServerEventsManager.SendSkirmishEvent(SkirmishEvent.ActionType.ChangeOpponent);
        }
        if (resetPrice > 0)
        {
            profile.ChargeHardCash(resetPrice);
            ServerEventsManager.SendSkirmishEvent(SkirmishEvent.ActionType.ChangeOpponent);
        }
        var isPredefined = !profile.WinAllPredefinedSkirmishEnemies();
        container.skirmishEnemy = isPredefined ? ServerSimulator.CreatePredefinedSkirmishEnemy() : Generate(profile);
        // Leaving a skirmish early ends the streak: a counter of 3 becomes 0, and 0 stays 0. Paid
        // replacements and predefined opponents leave it alone.
        if (isCheater && !reset && !isPredefined) profile.skirmishStreakRewardCounter = Math.Min(0, profile.skirmishStreakRewardCounter);
        return new SkirmishPrepareBattleResponse
        {
            enemy = container.skirmishEnemy,
            isPredefined = isPredefined,
            skirmishStreakRewardCounter = profile.skirmishStreakRewardCounter,
        };
    }

    static ServerProfileData Generate(ServerProfileData player)
    {
        // The rating is written into the opponent's profile because SkirmishBattleEndedRequest
        // later compares it with the player's.
        var enemy = GeneratedOpponent.For(player, out var rating);
        enemy.skirmishRating = rating;
        return enemy;
    }
}
