/*
 * Tracks how far the player has come in the tutorial and which hints he has seen.
 * UpdateTutorialProgress takes each step and moves two positions: the one in Instance, which the
 * questions read, and the pending one in the store's own fields, which GetTutorialSaveData hands
 * out for saving and then resets to -1. Viewed hints are kept as names and sent as one list.
 */
namespace Brinewake.Core.Profile;

/// <summary>The tutorial's progress, and the hints already seen.</summary>
public sealed partial class UserProfileStore
{
    const int Done = int.MaxValue;

    /// <summary>
    /// Tells only that the position has left (0, 0), so it is true after the last sequence as well.
    /// </summary>
    public bool IsTutorialInProgress() => (Instance.tutorialSequenceIndex, Instance.tutorialSequenceStepIndex) != (0, 0);
    /// <summary>
    /// Without a profile the comparison is with null and gives false, so this can be asked before
    /// the login.
    /// </summary>
    public bool IsTutorialBattlesPassed() => Instance?.tutorialSequenceIndex > GameParameters.tutorialLastSequence;

    /// <summary>Marked as done without being played, as in versions that had no tutorial.</summary>
    public bool IsTutorialForceDone() => Instance.tutorialSequenceIndex == Done;

    public void UpdateTutorialProgress(AbstractTutorialStep step)
    {
        if (Instance.isTutorialEnded) return;
        // Must run before the position changes, because (0, 0) is what marks the first step.
        if (!IsTutorialInProgress()) SendUniqueProgressEvent("tutorial_start");
        // A step with its own sequence number moves the position in the profile even if nothing is
        // to be saved.
        if (step.needSaveProgress || step.HasCustomSequenceNumber) SetTutorialPosition(step.saveSequenceIndex, step.saveStepIndex);
        if (step.needSaveProgress)
        {
            // The pending position is filled before the request. Without immediateSaveProgress it
            // waits here for a later save.
            tutorialSequenceCounter = step.saveSequenceIndex;
            (tutorialSequenceIndex, tutorialSequenceStepIndex) = (step.saveSequenceIndex, step.saveStepIndex);
            if (step.immediateSaveProgress) ServerConnection.UpdateTutorialProgress();
        }
        if (step.immediateMarkHintAsCompleted) CompleteHint(step);
        // The tutorial ends once the position is past the last sequence; the flag set below makes
        // later calls return at the top, so the end is reported once.
        if (Instance.tutorialSequenceIndex <= GameParameters.tutorialLastSequence) return;
        Instance.isTutorialEnded = true;
        SendUniqueProgressEvent("tutorial_end");
    }

    void SetTutorialPosition(int sequence, int step) => (Instance.tutorialSequenceIndex, Instance.tutorialSequenceStepIndex) = (sequence, step);

    void CompleteHint(AbstractTutorialStep step)
    {
        if (AbstractTutorial.Instance.IsHintShown) AddHintToViewed(AbstractTutorial.Instance.currentHint, true);
        else World.Current.Log.Error("Попытка сохранить подсказку НЕ во время подсказки. Step " + step.inEditorName);
    }

    public void ForceDoneTutorial()
    {
        // Done is greater than any real sequence, so the tutorial's battles count as passed too.
        SetTutorialPosition(Done, Done);
        (tutorialSequenceIndex, tutorialSequenceStepIndex) = (Done, Done);
        ServerConnection.UpdateTutorialProgress();
        Instance.isTutorialEnded = true;
    }

    public void ResetTutorialProgress()
    {
        tutorialSequenceCounter = 0;
        SetTutorialPosition(0, 0);
        ServerConnection.UpdateTutorialProgress();
    }

    /// <summary>Returns the progress to save, once.</summary>
    public void GetTutorialSaveData(out int sequenceIndex, out int stepIndex)
    {
        (sequenceIndex, stepIndex) = (tutorialSequenceIndex, tutorialSequenceStepIndex);
        (tutorialSequenceIndex, tutorialSequenceStepIndex) = (-1, -1);
    }

    public bool IsHintViewed(Hint hint) => TutorialViewedHints.Contains(hint.ToString());

    public void AddHintToViewed(Hint hint, bool sendHintsOnServer)
    {
        // The check keeps each name in the list once, however often a hint is shown.
        if (!IsHintViewed(hint)) TutorialViewedHints.Add(hint.ToString());
        if (sendHintsOnServer) SendHintsOnServer();
    }

    public void SendHintsOnServer() =>
        ServerConnection.SetProfileAdditionalData(new Dictionary<string, string> { ["viewed_hints"] = string.Join('/', TutorialViewedHints) });
}
