namespace Brinewake.Core.Restrictions;

/// <summary>When a part of the game is unlocked; the row's id is its text name.</summary>
public sealed class FunctionRestrictionsTemplate : AbstractRestrictionTemplate
{
    /// <summary>Only valid for a part that is still locked.</summary>
    public RestrictionsType GetRestrictionReason(ProfileData profile) =>
        comingSoon ? RestrictionsType.ComingSoon
        : profile.level < levelRequired ? RestrictionsType.Level
        : !IsReached(profile.tutorialSequenceIndex, profile.tutorialSequenceStepIndex) ? RestrictionsType.Tutorial
        : needWinAllPredefinedEnemies ? RestrictionsType.ReachWoodLeague
        : RestrictionsType.None;
}
