namespace Brinewake.Lobby.Restrictions;

/// <summary>Lies over an element whose part of the game is still closed, and says why.</summary>
public sealed class RestrictionPanel : Component
{
    public required SceneObject lockObject;
    public required LocalizationKey restrictionsLocalization;

    /// <summary>A level speaks for itself; all else has a lock.</summary>
    public void SetupRestrictions(Functions function) =>
        lockObject.Active = restrictionsLocalization.ShowRestriction(function) is not (RestrictionsType.None or RestrictionsType.Level);

    public void SetActive(bool value) => Object.Active = value;
}
