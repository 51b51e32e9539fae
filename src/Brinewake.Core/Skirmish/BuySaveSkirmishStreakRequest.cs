/*
 * Takes the payment for a lost streak and then writes the streak back to the profile. Gems are
 * charged at a price that depends on the streak's length, while an advertisement uses up an
 * allowance.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Skirmish;

/// <summary>Keeps the winning streak after a defeat, for gems or an advertisement.</summary>
public sealed class BuySaveSkirmishStreakRequest(int skirmishWinStreak, bool adsUsed) : ProfileRequest("SkirmishBattleEndedRequest")
{
    [JsonProperty("skirmish_win_streak")] public int skirmishWinStreak = skirmishWinStreak;
    [JsonProperty("ads_used")] public bool adsUsed = adsUsed;

    [JsonConstructor] BuySaveSkirmishStreakRequest() : this(0, false) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        if (!adsUsed) profile.ChargeHardCash(Utils.GetSaveStreakPrice(skirmishWinStreak));
        else if (!profile.adsData.TryUse(AdAllowance.SkirmishStreakSave, ref profile.adsData.skirmishStreakAdsUsed))
            return Refuse("Skirmish streak ads save error. Ads on cooldown.", 0);
        // Reached only after payment: if the advertisement isn't allowed, the request is refused
        // above and the counter keeps its value.
        profile.skirmishStreakRewardCounter = skirmishWinStreak;
        return new BuySaveSkirmishStreakResponse { skirmishWinStreak = skirmishWinStreak };
    }
}
