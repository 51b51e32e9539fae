using Newtonsoft.Json;

namespace Brinewake.Core.Partners;

/// <summary>Pays out a purchase in the rewards store.</summary>
public sealed class ScutiConsumeTransactionRequest(string transactionId) : ProfileRequest("ScutiConsumeTransactionRequest")
{
    [JsonProperty("transactionId")] public string transactionId = transactionId;

    [JsonConstructor] ScutiConsumeTransactionRequest() : this("") { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        if (Array.Find(profile.scutiTransactions, known => known.id == transactionId) is not { } transaction)
            return Refuse("An attempt to consume a transaction that is not in the profile. Id: " + transactionId);
        // A transaction without earnings is removed without an error, which would otherwise end the game at every start.
        var reward = new ServerReward { hardCash = Math.Max(0, transaction.currencyEarned) };
        profile.AddReward(reward, [RewardSourceTag.ScutiShop]);
        profile.scutiTransactions = [.. profile.scutiTransactions.Where(known => known != transaction)];
        return new BaseRewardResponse { reward = reward };
    }
}
