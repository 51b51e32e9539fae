/*
 * Brings the stores of streak chests and win chests up to date and returns their counts and times.
 * Refill does this for one store at a time, writing through references into the profile. The
 * stores have their own maximum and cooldown, but share one allowance of advertisements.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Skirmish;

/// <summary>Returns the two stores of chests, refilled up to now. An advertisement adds a chest.</summary>
public sealed class GetSkirmishChestInfoRequest(bool usedStreakAds, bool usedWinsAds) : ProfileRequest("GetSkirmishChestInfoRequest")
{
    [JsonProperty("used_streak_ads")] public bool usedStreakAds = usedStreakAds;
    [JsonProperty("used_wins_ads")] public bool usedWinsAds = usedWinsAds;

    [JsonConstructor] GetSkirmishChestInfoRequest() : this(false, false) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        Refill(profile.adsData, usedStreakAds, ref profile.skirmishStreakChestAvailableCount, ref profile.skirmishStreakChestAddedLastTime,
            GameParameters.SkirmishStreakChestCount, Utils.GetTime(GameParameters.SkirmishStreakChestTime));
        Refill(profile.adsData, usedWinsAds, ref profile.skirmishWinsChestAvailableCount, ref profile.skirmishWinsChestAddedLastTime,
            GameParameters.SkirmishWinsChestCount, Utils.GetTime(GameParameters.SkirmishWinsChestTime));
        return new SkirmishChestInfoResponce
        {
            winsChestAvailableCount = profile.skirmishWinsChestAvailableCount,
            streakChestAvailableCount = profile.skirmishStreakChestAvailableCount,
            winsChestAddedLastTime = profile.skirmishWinsChestAddedLastTime,
            streakChestAddedLastTime = profile.skirmishStreakChestAddedLastTime,
        };
    }

    /// <summary>For a full store addedLastTime is 0, unless some time is left over from the last chest.</summary>
    static void Refill(ServerAdsData ads, bool isAdUsed, ref int count, ref long addedLastTime, int maximum, long cooldown)
    {
        // The store is checked first, so a full one uses up no advertisement. The chest is added
        // before the timed refill and leaves the timer alone.
        if (isAdUsed && count < maximum && ads.TryUse(AdAllowance.SkirmishChest, ref ads.skirmishChestAdsUsed)) count++;
        // Adds a chest for each full cooldown. With a maximum of 3, a cooldown of 100, 1 chest and
        // a last time of 1000, the time 1250 gives 3 chests and a last time of 1200.
        for (var now = Utils.GetCurrentTime(); now - addedLastTime >= cooldown; count++)
        {
            if (count >= maximum)
            {
                // Another full cooldown has passed with no room for a chest, so the time is
                // dropped. With 0 as the last time, a store below its maximum is filled up at the
                // next call.
                addedLastTime = 0;
                return;
            }
            // Moves on by one cooldown instead of to the current time, which keeps the time
            // already waited for the next chest.
            addedLastTime += cooldown;
        }
    }
}
