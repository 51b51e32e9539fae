/*
 * Answers ScutiAddTransactionRequest with the id of the recorded transaction.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Partners;

public sealed class ScutiAddTransactionResponse : BaseResponse
{
    [JsonProperty("transactionId")] public string? transactionId;
}
