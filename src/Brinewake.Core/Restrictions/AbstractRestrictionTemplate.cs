/*
 * Decides whether a player's level, tutorial progress and victories open something. Both overloads
 * feed the same test, so client and server profiles follow one rule; only the check for beaten
 * enemies differs.
 */
namespace Brinewake.Core.Restrictions;

/// <summary>The progress a player needs to use something.</summary>
public abstract class AbstractRestrictionTemplate : AbstractTemplate
{
    [Column("tutorial_sequence")] public int tutorialSequence;
    [Column("tutorial_step")] public int tutorialStep;
    [Column("coming_soon")] public bool comingSoon;
    [Column("win_all_predefined_enemies")] public bool needWinAllPredefinedEnemies;

    public virtual bool IsAvailableFor(ProfileData profile) =>
        (!needWinAllPredefinedEnemies || profile.IsPredefinedEnemiesCompleted())
        && IsOpen(profile.level, profile.tutorialSequenceIndex, profile.tutorialSequenceStepIndex);

    public virtual bool IsAvailableFor(ServerProfileData profile) =>
        (!needWinAllPredefinedEnemies || profile.WinAllPredefinedSkirmishEnemies())
        && IsOpen(profile.level, profile.tutorialSequenceIndex, profile.tutorialSequenceStepIndex);

    bool IsOpen(int level, int sequence, int step) => !comingSoon && level >= levelRequired && IsReached(sequence, step);
    /// <summary>
    /// Compares the sequence first and the step only on a tie: if (2, 5) is needed, (3, 0) passes
    /// and (2, 4) does not.
    /// </summary>
    protected bool IsReached(int sequence, int step) => (sequence, step).CompareTo((tutorialSequence, tutorialStep)) >= 0;
}
