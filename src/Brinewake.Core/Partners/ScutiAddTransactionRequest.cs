using Newtonsoft.Json;

namespace Brinewake.Core.Partners;

/// <summary>Records a purchase in the rewards store, so that it is paid out once, even if the game is closed now.</summary>
public sealed class ScutiAddTransactionRequest(ScutiTransaction transaction) : ProfileRequest("ScutiAddTransactionRequest")
{
    [JsonProperty("Transaction")] public ScutiTransaction transaction = transaction;

    [JsonConstructor] ScutiAddTransactionRequest() : this(new()) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        if (Array.Exists(profile.scutiTransactions, known => known.id == transaction.id))
            return Refuse("An attempt to add a transaction that is already in the profile. Id: " + transaction.id);
        profile.scutiTransactions = [.. profile.scutiTransactions, transaction];
        return new ScutiAddTransactionResponse { transactionId = transaction.id };
    }
}
