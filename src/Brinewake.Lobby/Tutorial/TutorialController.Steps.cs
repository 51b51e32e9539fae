namespace Brinewake.Lobby.Tutorial;

/// <summary>The part that moves from step to step.</summary>
public sealed partial class TutorialController
{
    const float SettlingSeconds = 0.1f;

    readonly HashSet<int> triedInFrame = [];
    long triedFrame;

    public void StartTutorial() => TryRunSequence(sequenses![0], 0);
    public void ClearTutorial() => UserProfile.ResetTutorialProgress();

    public void SetStepDelayedFlag(bool value)
    {
        SetGlobalInputActive(value);
        isNextStepDelayed = value;
    }

    void TryRunSequence(TutorialSequence next, int step)
    {
        if (sequence != null)
        {
            if (!isHintShown) return;
            (mainSequenceBackup, mainSequenceStepBackup) = (sequence, currentStep);
        }
        (sequence, currentStep) = (next, step);
        Run(NextStep());
    }

    /// <summary>Called after every event that could allow the waiting step to start.</summary>
    void CheckStep()
    {
        if (UserProfile.Instance != null && isNextStepDelayed && sequence != null) Run(NextStep());
    }

    /// <summary>Input is already blocked while a step prepares to start, but only if the step itself blocks it.</summary>
    void CloseInputFor(TutorialStep? step) => SetGlobalInputActive(step is not { enableWorldInput: false });

    IEnumerator<Wait> NextStep()
    {
        CloseInputFor(CurrentStep);
        while (dialogController.DialogChanging) yield return Wait.Frame;
        if (LobbyUI.DoesInstanceExist())
        {
            yield return Wait.Until(() => !LobbyUI.Instance.ScreenChanging && LobbyUI.Instance.GetCurrentScreen() is { IsDataLoaded: true });
            yield return Wait.Seconds(SettlingSeconds);
        }
        if (ServerConnection.Instance.IsScreenBlocked)
        {
            Pause();
            yield break;
        }
        // Several calls may have been waiting to start the same step.
        if (CurrentStep is not { IsActive: false } step) CloseInputFor(CurrentStep);
        else if (step.CanBeStarted) StartStep(sequence!, step);
        else if (step.forceStepIndex < 0 && isHintShown) GiveUpHint();
        else if (!step.CanBeSkipped || LobbyUI.DoesInstanceExist() && LobbyUI.Instance.ScreenChanging
            || BattleUI.DoesInstanceExist() && !BattleUI.Instance.IsScreenLoaded)
            WaitForStep();
        else
        {
            WaitForStep();
            if (WasTried(currentStep)) yield return Wait.Frame;
            // Another call may have gone on meanwhile.
            if (CurrentStep == step && isNextStepDelayed)
            {
                currentStep = step.forceStepIndex;
                CheckStep();
            }
        }
        TutorialBlock.RemoveBlock(TutorialBlock.BlockType.Fade);
    }

    /// <summary>Prevents an endless loop of steps that refer to each other within one frame.</summary>
    bool WasTried(int step)
    {
        if (triedFrame != World.FrameCount) triedInFrame.Clear();
        triedFrame = World.FrameCount;
        if (triedInFrame.Add(step)) return false;
        World.Log.Warn($"The steps of sequence {sequence!.Id} lead back to {step}, which cannot start");
        return true;
    }

    void WaitForStep()
    {
        SetGlobalInputActive(!dialogController.DialogChanging || CurrentStep is { enableWorldInput: true });
        isNextStepDelayed = true;
    }

    void StartStep(TutorialSequence owner, TutorialStep step)
    {
        CloseInputFor(step);
        isNextStepDelayed = isStepPaused = false;
        UserProfile.NeedOpenRegionScreen = false;
        try { step.Start(); }
        catch (Exception fault)
        {
            // The object that the step points at is missing. The player can go on, and the step is tried again later.
            World.Log.Warn($"Step {step.inEditorName} of sequence {owner.Id} cannot start: {fault.Message}");
            GlobalEventManager.SendEvent(GlobalEvents.OnTutorialStepPauseTrigger);
            return;
        }
        UserProfile.UpdateTutorialProgress(step);
        UserProfile.SendUniqueTutorialProgressEvent(owner.Id, owner.Object.Name, step.inEditorName);
    }

    /// <summary>Called when a step is done.</summary>
    void Advance()
    {
        if (IsTutorialOnPause)
        {
            if (!isHintShown)
                World.Log.Error($"Мы не должны были сюда заходить isNextStepDelayed {isNextStepDelayed} isStepPaused {isStepPaused} currentSequence == null {sequence == null}");
            return;
        }
        var (ended, step) = (sequence!, CurrentStep!);
        step.ResetInvoledObjects();
        if (tutorialMessage.NeedHide) HideMessage();
        if (tutorialHint.NeedHide) tutorialHint.Hide();
        if (!step.keepHighlights) highlightsPanel.RemoveAllHighlights();
        currentStep = step.nextStepIndex == -1 ? currentStep + 1 : step.nextStepIndex;
        if (currentStep < ended.steps.Count)
        {
            Run(NextStep());
            return;
        }
        sequence = null;
        if (!isHintShown && sequenses!.Find(one => one.id == ended.id + 1) is { CanBeRun: true } next)
        {
            TryRunSequence(next, 0);
            if (!IsTutorialOnPause) return;
        }
        SetGlobalInputActive(true);
        sequence = null;
        highlightsPanel.RemoveAllHighlights();
        if (isHintShown) OnHintShown();
    }

    void Pause()
    {
        if (isStepPaused) return;
        highlightsPanel.RemoveAllHighlights();
        HideMessage();
        tutorialHint.Hide();
        taskPanel?.Setup(new() { state = TutorialTask.State.Hide });
        SetGlobalInputActive(true);
        isNextStepDelayed = isStepPaused = true;
        gestureAnimator.StopCurrentAnimation();
        if (isHintShown) GiveUpHint();
    }

    /// <summary>
    /// Called for the back key. A step that blocks all other input gives way, for players who cannot do what it asks, for example without a mouse.
    /// </summary>
    /// <returns>Whether the player may go back. At home he would leave the game, and a hint only closes.</returns>
    public bool LetGo()
    {
        if (CurrentStep is not { IsActive: true, enableWorldInput: false })
            return !isHintShown && LobbyUI.DoesInstanceExist() && LobbyUI.Instance.HasPreviousScreenToMoveOn();
        GlobalEventManager.SendEvent(GlobalEvents.OnTutorialStepPauseTrigger);
        return true;
    }

    /// <summary>Stops the lobby from showing the next screen until it is clear whether the step can start.</summary>
    void OnScreenChanged()
    {
        if (sequence == null || !isNextStepDelayed || isStepPaused) return;
        TutorialBlock.AddBlock(TutorialBlock.BlockType.Fade);
        CloseInputFor(CurrentStep);
    }
}
