/*
 * Runs hints on the same sequence and step fields as the main tutorial, one at a time. ShowHint
 * starts a hint or queues it behind the one on screen, and TryRunSequence backs up a waiting main
 * sequence. OnHintShown records a finished hint, while GiveUpHint leaves it unrecorded; both go
 * through EndHint, which turns to the queue first and then to the backup.
 */
namespace Brinewake.Lobby.Tutorial;

/// <summary>The part for hints: short explanations when something first matters, one at a time.</summary>
public sealed partial class TutorialController
{
    readonly Queue<Hint> hintsQueue = [];
    TutorialSequence? mainSequenceBackup;
    int mainSequenceStepBackup;
    bool isHintShown;
    Hint hintOfNow;

    public override bool IsHintShown => isHintShown;
    public override Hint currentHint => hintOfNow;
    public Hint CurrentHint => hintOfNow;

    static void ForceHintsComplete()
    {
        var all = Enum.GetValues<Hint>().Where(hint => hint != Hint.None).ToArray();
        if (UserProfile.TutorialViewedHints.Count >= all.Length) return;
        foreach (var hint in all) UserProfile.AddHintToViewed(hint, false);
        UserProfile.SendHintsOnServer();
    }

    void InitHints()
    {
        foreach (var (hint, shows) in tutorialHintSequences.Select(one => (one.hint, one.sequence)))
            if (UserProfile.IsHintViewed(hint)) shows.Object.Destroy();
            else if (shows.Object.Find<HintRunCondition>() is { } condition) condition.Init(hint);
            else World.Log.Warn($"У подсказки {hint} не настроены условия запуска");
    }

    public void ShowHint(Hint hint)
    {
        if (GameParameters.ForceDisableTutorialAndHints) return;
        if (!IsTutorialOnPause && !isHintShown)
        {
            World.Log.Warn("Нельзя показывать подсказки во время обучения.");
            return;
        }
        if (UserProfile.IsHintViewed(hint)) return;
        if (isHintShown)
        {
            hintsQueue.Enqueue(hint);
            return;
        }
        if (Array.Find(tutorialHintSequences, one => one.hint == hint) is not { sequence: var shows })
        {
            World.Log.Error($"Нет подсказки {hint} на этой сцене.");
            return;
        }
        (hintOfNow, isHintShown) = (hint, true);
        TryRunSequence(shows, 0);
    }

    void OnHintShown()
    {
        // Recorded before EndHint reads the queue, so a second request for the same hint waiting
        // there is dropped.
        UserProfile.AddHintToViewed(hintOfNow, true);
        EndHint();
        GlobalEventManager.SendEvent(GlobalEvents.OnTutorialHintShown);
    }

    /// <summary>Called when the player has gone elsewhere. The hint can start again in the next scene.</summary>
    void GiveUpHint()
    {
        // Must be null before EndHint, because TryRunSequence refuses to replace a sequence once
        // isHintShown is false.
        sequence = null;
        SetGlobalInputActive(true);
        EndHint();
    }

    /// <summary>
    /// Queued hints that ShowHint turns down are discarded until one starts. The main sequence
    /// returns to its saved step only when none did, so its backup survives a chain of hints.
    /// </summary>
    void EndHint()
    {
        (isHintShown, hintOfNow) = (false, Hint.None);
        while (!isHintShown && hintsQueue.TryDequeue(out var next)) ShowHint(next);
        if (isHintShown || mainSequenceBackup is not { } main) return;
        mainSequenceBackup = null;
        TryRunSequence(main, mainSequenceStepBackup);
    }
}
