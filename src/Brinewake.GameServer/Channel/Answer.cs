using System.Globalization;
using System.Text.Json.Nodes;

namespace Brinewake.GameServer.Channel;

/// <summary>An answer under way. Every one carries the time: it is the client's clock.</summary>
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

    /// <summary>A refusal restarts the client, so normal play never meets one.</summary>
    public void Refuse(string why) => (fields["@status"], fields["@error"]) = (-1, why);

    public override string ToString() => fields.ToJsonString();
}
