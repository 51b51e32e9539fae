using System.Globalization;
using System.Text.Json.Nodes;

namespace Brinewake.GameServer.Channel;

/// <summary>The answer to a request. Every answer contains the server's time, which the client uses as its clock.</summary>
sealed class Answer(int request, string type, long time)
{
    readonly JsonObject fields = new()
    {
        ["@rid"] = request,
        ["@type"] = type.Replace("Request", "Response"),
        ["@status"] = 0,
        ["@timestamp"] = time.ToString(CultureInfo.InvariantCulture),
    };

    public JsonNode? this[string key] { set => fields[key] = value; }

    /// <summary>Clients restart after a refusal, so this must not happen in normal play.</summary>
    public void Refuse(string why) => (fields["@status"], fields["@error"]) = (-1, why);

    public override string ToString() => fields.ToJsonString();
}
