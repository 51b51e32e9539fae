using Newtonsoft.Json;

namespace Brinewake.Core.Server.Online;

/// <summary>Removes a stored ship. Current servers do not support it.</summary>
public sealed class QuickMMDeleteBuildRequest(string uid, MMGamemode mode) : AbstractRequest("QuickMMDeleteBuildRequest")
{
    [JsonProperty("mm_id")] public string mmID = Utils.WriteEnum(mode);
    [JsonProperty] public string uid = uid;

    [JsonConstructor] QuickMMDeleteBuildRequest() : this("", MMGamemode.Skirmish) { }

    public override bool IsProfileModified() => false;
}
