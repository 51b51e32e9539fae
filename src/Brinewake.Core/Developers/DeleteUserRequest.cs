using Newtonsoft.Json;

namespace Brinewake.Core.Developers;

/// <summary>Deletes the profile, so that the player starts again on this device.</summary>
public sealed class DeleteUserRequest(params string[] uids) : DeveloperRequest("DeleteUserRequest")
{
    [JsonProperty("uids")] public string[] uids = uids;

    [JsonConstructor] DeleteUserRequest() : this([]) { }

    public override bool IsProfileModified() => false;
    public override bool NeedResetProfile() => true;
    protected override BaseResponse Run(SimulatorProfileContainer container) => new();
}
