namespace Brinewake.Lobby.Restrictions;

/// <summary>Covers an element whose feature is locked, and says what unlocks it.</summary>
public sealed class RestrictionPanel : Component
{
    public required SceneObject lockObject;
    public required LocalizationKey restrictionsLocalization;

    /// <summary>The padlock is omitted if the text names a required level.</summary>
    public void SetupRestrictions(Functions function) =>
        lockObject.Active = restrictionsLocalization.ShowRestriction(function) is not (RestrictionsType.None or RestrictionsType.Level);

    public void SetActive(bool value) => Object.Active = value;
}
