/*
 * Answers with the id of a transaction, which may be null.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Shop;

public sealed class ScutiAddTransactionResponse : BaseResponse
{
    [JsonProperty("transactionId")] public string? transactionId;
}
