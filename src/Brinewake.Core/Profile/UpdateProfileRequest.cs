using Newtonsoft.Json;

namespace Brinewake.Core.Profile;

/// <summary>A bad name is no failure: the player is told and chooses another.</summary>
public sealed class UpdateProfileRequest(string name, string avatarId) : ProfileRequest("UpdateProfileRequest")
{
    [JsonProperty("name")] public string name = name;
    [JsonProperty("avatar")] public string avatarId = avatarId;

    [JsonConstructor] UpdateProfileRequest() : this("", "") { }

    public override bool ShouldSaveTutorialProgress() => true;

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var wanted = name.Trim();
        IValidationRule<string>[] rules =
            [new StringNotEmpty(), new StringMaxLength(GameParameters.nameMaxLength),
                new StringInvalidCharactersRegExp(StringInvalidCharactersRegExp.Preset_PlayerName), new StringIsAbusive()];
        // The rules may have become stricter since he took the name that he keeps.
        if (wanted != container.profile.name && Array.Find(rules, rule => !rule.Validate(wanted)) is { } broken)
            return new UpdateProfileResponse { errorCode = Utils.ParseEnum<ProfileUpdateStatus>(broken.GetErrorCode()) };
        (container.profile.name, container.profile.avatarId) = (wanted, avatarId);
        return new UpdateProfileResponse();
    }
}
