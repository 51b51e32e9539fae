namespace Brinewake.Lobby.Tutorial;

/// <summary>
/// One thing that the player is shown or asked to do: its texts, its highlights and what ends it. The fields are set in content/tutorial, where each
/// trigger and condition is a component.
/// </summary>
public sealed class TutorialStep : AbstractTutorialStep
{
    // ---- what ends the step, and what pauses the tutorial
    public BaseTutorialStepTrigger? trigger, pauseTrigger;
    // ---- texts
    public TutorialMessage.Settings messageSettings = new();
    public TutorialHint.Settings hintSettings = new();
    public TutorialTask.Settings taskSettings = new();
    // ---- highlights, and what accepts clicks
    public List<TutorialObject> involvedObjects = [];
    public CustomHighlightBase[] customHighlights = [];
    public bool keepHighlights, blockWorldSpaceUI;
    /// <summary>Makes all cells of the deck refuse items.</summary>
    public bool blockEditEquipment;
    /// <summary>Leaves everything else clickable, too.</summary>
    public bool enableWorldInput;
    // ---- what comes next
    public LobbyScreen customStartScreen, customLastScreen;
    public bool setLastDialog;
    public Dialog customLastDialog;
    /// <summary>-1 for the following step.</summary>
    public int nextStepIndex = -1;
    /// <summary>The step to run if this one cannot start; -1 to wait.</summary>
    public int forceStepIndex = -1;
    // ---- when it can start, and which features it unlocks and blocks
    public SceneObject? conditionsContainer;
    /// <summary>Conditions for going on with <see cref="forceStepIndex"/>. While they do not hold, the step waits, too.</summary>
    public SceneObject? forceConditionsContainer;
    public Functions[] forcedFunctions = [], blockedFunctions = [];

    IRunCondition[] conditions = [], forceConditions = [];
    TutorialObject[] shown = [];

    public bool IsActive { get; private set; }
    static TutorialController Tutorial => TutorialController.Instance;

    public TutorialStep Copy() => (TutorialStep)MemberwiseClone();

    public void Init(int sequenceId, int stepIndex)
    {
        (conditions, forceConditions) = (ConditionsIn(conditionsContainer), ConditionsIn(forceConditionsContainer));
        if (saveSequenceIndex == -1) (saveSequenceIndex, HasCustomSequenceNumber) = (sequenceId, false);
        if (saveStepIndex == -1) saveStepIndex = stepIndex;
    }

    static IRunCondition[] ConditionsIn(SceneObject? container) =>
        container == null ? [] : [.. container.Components.ToArray().OfType<IRunCondition>()];

    public bool CanBeStarted => Array.TrueForAll(conditions, condition => condition.Check());
    public bool CanBeSkipped => forceStepIndex >= 0 && Array.TrueForAll(forceConditions, condition => condition.Check());
    public bool IsFunctionForced(Functions function) => forcedFunctions.Contains(function);
    public bool IsFunctionBlocked(Functions function) => blockedFunctions.Contains(function);

    // ---- running the step

    public void Start()
    {
        if (IsActive) return;
        IsActive = true;
        LobbyEventManager.Subscribe(LobbyEvents.ScreenChanged, OnScreenChanged);
        GlobalEventManager.Subscribe(GlobalEvents.OnTutorialStepTrigger, Clear);
        GlobalEventManager.Subscribe(GlobalEvents.OnTutorialStepPauseTrigger, OnPause);
        GlobalEventManager.Subscribe(GlobalEvents.ConnectionLost, OnPause);
        if (customStartScreen != LobbyScreen.None) LobbyUI.Instance.SetScreenForTutor(customStartScreen);
        trigger?.Init(OnTriggered);
        // Searched at every start, since the trigger's objects and the deck may have changed.
        var found = trigger == null
            ? []
            : ((trigger as IHighlightStepTrigger)?.GetHighlightObjects() ?? []).Concat(customHighlights.SelectMany(one => one.GetHighlightObjects()));
        shown = [.. involvedObjects.Concat(found).Select(one => one with { })];
        EnableInvolvedObjects();
        if (trigger != null) pauseTrigger?.Init(OnPauseTriggered);
        Tutorial.ShowMessage(messageSettings, canBeClosed: trigger is not { BlockingStepClosingByClick: true });
        Tutorial.ShowHint(hintSettings);
        Tutorial.UpdateTaskPanel(taskSettings);
        if (trigger == null) return;
        if (blockWorldSpaceUI) Tutorial.BlockWorldSpaceUI(true);
        trigger.OnStart();
    }

    public void Clear()
    {
        if (!IsActive) return;
        IsActive = false;
        LobbyEventManager.Unsubscribe(LobbyEvents.ScreenChanged, OnScreenChanged);
        GlobalEventManager.Unsubscribe(GlobalEvents.OnTutorialStepTrigger, Clear);
        GlobalEventManager.Unsubscribe(GlobalEvents.OnTutorialStepPauseTrigger, OnPause);
        GlobalEventManager.Unsubscribe(GlobalEvents.ConnectionLost, OnPause);
        if (trigger == null) return;
        trigger.OnStepEnd();
        trigger.Clear();
        pauseTrigger?.Clear();
        // In a battle the next step has started already and may need the same block.
        if (blockWorldSpaceUI && !(Tutorial.CurrentStep is { IsActive: true, trigger: not null, blockWorldSpaceUI: true } next && next != this))
            Tutorial.BlockWorldSpaceUI(false);
    }

    void OnTriggered()
    {
        ResetInvoledObjects();
        if (customLastScreen != LobbyScreen.None) LobbyUI.lastScreen = customLastScreen;
        if (setLastDialog) LobbyUI.SetLastDialog(customLastDialog, null);
        GlobalEventManager.SendEvent(GlobalEvents.OnTutorialStepTrigger);
    }

    static void OnPauseTriggered() => GlobalEventManager.SendEvent(GlobalEvents.OnTutorialStepPauseTrigger);

    void OnPause()
    {
        ResetInvoledObjects();
        Clear();
    }

    /// <summary>The objects that the step points at may also exist on the new screen.</summary>
    void OnScreenChanged()
    {
        Tutorial.RemoveAllHighlights();
        try { Rearm(); }
        catch (InvalidOperationException missing)
        {
            // Here nothing could end the step. The player can go on, and the step is tried again later.
            World.Current.Log.Warn($"Step {inEditorName} has lost what it points at: {missing.Message}");
            OnPauseTriggered();
            return;
        }
        ResetInvoledObjects();
        try { EnableInvolvedObjects(); }
        // The screen with the object has closed or is still being filled. The trigger handles this.
        catch (InvalidOperationException missing) { World.Current.Log.Info(missing.Message); }
    }

    void Rearm()
    {
        if (trigger == null) return;
        trigger.Clear();
        trigger.Init(OnTriggered);
        pauseTrigger?.Clear();
        pauseTrigger?.Init(OnPauseTriggered);
    }

    // ---- making objects clickable while the rest is blocked

    void EnableInvolvedObjects()
    {
        foreach (var one in shown)
        {
            one.TryToGetInvolvedObject();
            if (one.InvolvedObject is not { } thing) continue;
            if (!one.onlyHighlight)
            {
                (thing.Get<Group>() ?? thing.Add<Group>()).IgnoreParent = true;
                if (one.onlyObjectInteractable) foreach (var button in thing.FindAll<Button>()) button.Enabled = button.Object == thing;
            }
            if (one.NeedHighlight) Tutorial.PutHighlightOnObject(thing.Rect!, one.highlightSettings.highlightPos, one.highlightSettings.type);
        }
    }

    public void ResetInvoledObjects()
    {
        foreach (var one in shown)
        {
            if (!one.InvolvedObject.Exists()) continue;
            if (!one.onlyHighlight && one.GetObjectComponent<Group>() is { } group) group.IgnoreParent = false;
            if (one.onlyObjectInteractable) foreach (var button in one.InvolvedObject.FindAll<Button>()) button.Enabled = true;
        }
    }
}
