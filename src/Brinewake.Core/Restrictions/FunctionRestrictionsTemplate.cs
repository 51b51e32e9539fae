namespace Brinewake.Core.Restrictions;

/// <summary>When a part of the game opens; the id is its text name.</summary>
public sealed class FunctionRestrictionsTemplate : AbstractRestrictionTemplate
{
    /// <summary>For a part that is closed.</summary>
    public RestrictionsType GetRestrictionReason(ProfileData profile) =>
        comingSoon ? RestrictionsType.ComingSoon
        : profile.level < levelRequired ? RestrictionsType.Level
        : !IsReached(profile.tutorialSequenceIndex, profile.tutorialSequenceStepIndex) ? RestrictionsType.Tutorial
        : needWinAllPredefinedEnemies ? RestrictionsType.ReachWoodLeague
        : RestrictionsType.None;
}
