using Newtonsoft.Json;

namespace Brinewake.Core.Profile;

/// <summary>Changes name and portrait. An invalid name is not a failure: the answer says why, so that the player can choose another.</summary>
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
        // An unchanged name is not checked, since the rules may have become stricter.
        if (wanted != container.profile.name && Array.Find(rules, rule => !rule.Validate(wanted)) is { } broken)
            return new UpdateProfileResponse { errorCode = Utils.ParseEnum<ProfileUpdateStatus>(broken.GetErrorCode()) };
        (container.profile.name, container.profile.avatarId) = (wanted, avatarId);
        return new UpdateProfileResponse();
    }
}
