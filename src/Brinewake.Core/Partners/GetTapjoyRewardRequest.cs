/*
 * Checks the currency and the amount, then adds the amount as hard cash to the profile and returns
 * the same reward in the answer. A failed check throws before the profile changes.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Partners;

/// <summary>Grants gems earned in the offerwall.</summary>
public sealed class GetTapjoyRewardRequest(string cashType, int amount) : ProfileRequest("GetTapjoyRewardRequest")
{
    [JsonProperty("cash_type")] public string cashType = cashType;
    [JsonProperty("amount")] public int amount = amount;

    /// <summary>
    /// For JSON, which fills the fields afterwards; a missing currency stays empty and fails the
    /// check in Execute.
    /// </summary>
    [JsonConstructor] GetTapjoyRewardRequest() : this("", 0) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        if (!string.Equals(cashType, "crystals", StringComparison.InvariantCultureIgnoreCase))
            throw new InvalidOperationException("Tapjoy: currency check fail! Expected crystals, but currencyName = " + cashType);
        // The amount comes from outside, and a negative one would take gems away.
        if (amount < 1) throw new InvalidOperationException($"Tapjoy: amount check fail! {amount}");
        var reward = new ServerReward { hardCash = amount };
        container.profile.AddReward(reward);
        return new BaseRewardResponse { reward = reward };
    }
}
