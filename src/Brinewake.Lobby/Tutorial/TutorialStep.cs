namespace Brinewake.Lobby.Tutorial;

/// <summary>
/// One thing the player is shown or asked to do: what he reads, what is lit up for him, and what ends it. Its fields are filled in
/// content/tutorial, where every kind of trigger and condition is a component.
/// </summary>
public sealed class TutorialStep : AbstractTutorialStep
{
    // ---- what ends it, and what makes the tutorial wait
    public BaseTutorialStepTrigger? trigger, pauseTrigger;
    // ---- what is said
    public TutorialMessage.Settings messageSettings = new();
    public TutorialHint.Settings hintSettings = new();
    public TutorialTask.Settings taskSettings = new();
    // ---- what is lit up, and what takes clicks
    public List<TutorialObject> involvedObjects = [];
    public CustomHighlightBase[] customHighlights = [];
    public bool keepHighlights, blockWorldSpaceUI;
    /// <summary>No cell of the deck takes an item.</summary>
    public bool blockEditEquipment;
    /// <summary>Everything else stays open, too.</summary>
    public bool enableWorldInput;
    // ---- where it leads
    public LobbyScreen customStartScreen, customLastScreen;
    public bool setLastDialog;
    public Dialog customLastDialog;
    /// <summary>The next one is -1.</summary>
    public int nextStepIndex = -1;
    /// <summary>Where to go when the step cannot start; at -1 it waits.</summary>
    public int forceStepIndex = -1;
    // ---- when it can start, and what it opens and closes
    public SceneObject? conditionsContainer;
    public Functions[] forcedFunctions = [], blockedFunctions = [];

    IRunCondition[] conditions = [];
    TutorialObject[] shown = [];

    public bool IsActive { get; private set; }
    static TutorialController Tutorial => TutorialController.Instance;

    public TutorialStep Copy() => (TutorialStep)MemberwiseClone();

    public void Init(int sequenceId, int stepIndex)
    {
        conditions = conditionsContainer == null ? [] : [.. conditionsContainer.Components.ToArray().OfType<IRunCondition>()];
        if (saveSequenceIndex == -1) (saveSequenceIndex, HasCustomSequenceNumber) = (sequenceId, false);
        if (saveStepIndex == -1) saveStepIndex = stepIndex;
    }

    public bool CanBeStarted => Array.TrueForAll(conditions, condition => condition.Check());
    public bool IsFunctionForced(Functions function) => forcedFunctions.Contains(function);
    public bool IsFunctionBlocked(Functions function) => blockedFunctions.Contains(function);

    // ---- from start to end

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
        // Found anew at every start: what the trigger and the deck ask for may have changed.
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
        // In a battle the next step has begun already, and it may need the same cover.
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

    /// <summary>What the step points at may stand on the new screen, too.</summary>
    void OnScreenChanged()
    {
        Tutorial.RemoveAllHighlights();
        try { Rearm(); }
        catch (InvalidOperationException missing)
        {
            // Nothing would ever end the step here. The player goes on, and it is tried again.
            World.Current.Log.Warn($"Step {inEditorName} has lost what it points at: {missing.Message}");
            OnPauseTriggered();
            return;
        }
        ResetInvoledObjects();
        try { EnableInvolvedObjects(); }
        // The screen that held it has gone or is being filled; the trigger knows how it goes on.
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

    // ---- what takes clicks while the rest is closed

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
