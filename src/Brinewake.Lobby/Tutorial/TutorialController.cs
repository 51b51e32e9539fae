/*
 * Loads the tutorial template for the scene and drives its sequences by events. OnStarted requests
 * the template, and Setup copies it, then resumes the saved step or closes the tutorial, and arms
 * the hints. From then on OnTutorialStepTrigger leads to Advance, pause requests and a lost
 * connection lead to Pause, and most other events lead to CheckStep, which retries a waiting step.
 * The fields sequence, currentStep and the two flags hold the whole position, and hints borrow
 * them while they run.
 */
namespace Brinewake.Lobby.Tutorial;

/// <summary>
/// Guides new players: runs the tutorial steps of the scene in order, and later each hint once. Other code asks it whether the tutorial is running
/// and which features it unlocks or blocks. The steps are defined in content/tutorial. Without a controller nothing is blocked.
/// </summary>
public sealed partial class TutorialController : AbstractTutorial
{
    public static new TutorialController Instance => (TutorialController)AbstractTutorial.Instance;

    readonly List<TutorialInvolvedObjects> involvedObjects = [];
    /// <summary>
    /// Null until Setup has received the template; Destroyed relies on this to tell whether the
    /// load is still pending.
    /// </summary>
    List<TutorialSequence>? sequenses;
    TutorialHintSequence[] tutorialHintSequences = [];
    TutorialSequence? sequence;
    int currentStep;
    /// <summary>
    /// The first flag means that the current step waits and CheckStep may try it. Pause sets both,
    /// and StartStep clears both.
    /// </summary>
    bool isNextStepDelayed, isStepPaused;
    DialogController dialogController = null!;
    IStorySystem? storySystem;
    BlurService? blurService;
    TopDataPanel? topDataPanel;

    void Construct(DialogController dialogController, IStorySystem? storySystem, BlurService? blurService, TopDataPanel? topDataPanel) =>
        (this.dialogController, this.storySystem, this.blurService, this.topDataPanel) = (dialogController, storySystem, blurService, topDataPanel);

    // ---- queries by other code

    /// <summary>Whether nothing is currently asked of the player.</summary>
    public bool IsTutorialOnPause => (isNextStepDelayed || isStepPaused) && CurrentStep is not { CanBeStarted: true } || sequence == null;
    public override bool IsTutorialInProgress => !IsTutorialOnPause || IsHintShown;
    /// <summary>
    /// Also false while a main sequence is present, even a waiting one, since hints and the main
    /// tutorial share the field.
    /// </summary>
    public bool NotGoingToShowHints => sequence == null && hintsQueue.Count == 0;
    /// <summary>
    /// Null without a sequence or past its end: with 3 steps, index 3 gives null. A step that is
    /// still waiting is returned too, so its blocked and forced functions already apply.
    /// </summary>
    public TutorialStep? CurrentStep => sequence != null && currentStep < sequence.steps.Count ? sequence.steps[currentStep] : null;
    public TutorialSequence? CurrentSequence => sequence;
    public override object? currentSequence => sequence;

    public override bool IsFunctionBlocked(Functions function) => CurrentStep?.IsFunctionBlocked(function) == true;
    public override bool IsFunctionForced(Functions function) => CurrentStep?.IsFunctionForced(function) == true;

    // ---- objects that steps can point at

    public void AddInvolvedObjects(IEnumerable<TutorialInvolvedObjects> pairs) => involvedObjects.AddRange(pairs);

    /// <summary>
    /// Removes at most one entry for each pair, matched by id alone. Ids that are not registered
    /// are ignored.
    /// </summary>
    public void RemoveInvolvedObjects(IEnumerable<TutorialInvolvedObjects> pairs)
    {
        foreach (var gone in pairs)
            if (involvedObjects.FindIndex(known => known.id == gone.id) is var at and >= 0) involvedObjects.RemoveAt(at);
    }

    /// <summary>
    /// Passes over destroyed objects, so a live one with the same id is still found. Without a
    /// match, Find returns a default struct, whose gameObject is null.
    /// </summary>
    public SceneObject? GetInvolvedObject(string id) => involvedObjects.Find(one => one.gameObject.Exists() && one.id == id).gameObject;

    // ---- loading and unloading

    protected override void OnAwake()
    {
        if (taskPanel != null) highlightsPanel.fadeBackground.Spared.Add(taskPanel.container.Rect!);
    }

    /// <summary>
    /// The old tutorial setting matters only in the lobby; a scene without LobbyUI gets the battle
    /// template.
    /// </summary>
    static string TemplateKey =>
        !LobbyUI.DoesInstanceExist() ? "TutorialBattle" : GameParameters.useOldTutorial ? "TutorialLobby_OLD" : "TutorialLobby";

    protected override void OnStarted() => ResourcesManager.TutorialDataFactory.GetOriginalAssetAsync(TemplateKey, Setup);

    protected override void OnEnabled()
    {
        this.Listen(GlobalEvents.OnTutorialStepTrigger, Advance);
        this.Listen(GlobalEvents.OnTutorialStepPauseTrigger, Pause);
        this.Listen(GlobalEvents.ConnectionLost, Pause);
        // Each of these can change whether the waiting step may start. After ConnectionLost, for
        // example, Pause leaves isNextStepDelayed set, so ConnectionEsteblished tries the step
        // again.
        foreach (var happening in new[]
        {
            GlobalEvents.ScreenFadeOut,
            GlobalEvents.DialogOpened,
            GlobalEvents.DialogClosed,
            GlobalEvents.BlurBackgroundClosed,
            GlobalEvents.PlayerFunctionsChanged,
            GlobalEvents.ConnectionEsteblished,
        })
            this.Listen(happening, CheckStep);
        // This does not retry the step. It adds the Fade block, which NextStep removes on reaching
        // its end.
        this.Listen(LobbyEvents.ScreenChanged, OnScreenChanged);
        foreach (var happening in new[] { LobbyEvents.NewShipSlotPurchased, LobbyEvents.ExperienceAnimationEnd, LobbyEvents.SkirmishEnemyLoaded })
            this.Listen(happening, CheckStep);
        if (storySystem != null) storySystem.OnDialogClose += CheckStep;
    }

    protected override void OnDisabled()
    {
        // An active step has its own global subscriptions, which would outlast the controller
        // without this.
        CurrentStep?.Clear();
        if (storySystem != null) storySystem.OnDialogClose -= CheckStep;
    }

    protected override void Destroyed()
    {
        if (sequenses == null) ResourcesManager.TutorialDataFactory.CancelAssetAsynLoad(TemplateKey, Setup);
        // The blocks are static and would otherwise carry over into the next scene.
        TutorialBlock.Clear();
    }

    void Setup(Template<SceneObject> template)
    {
        if (template.Copy(Object).Get<TutorialData>() is not { } data)
            throw new InvalidOperationException("Префаб не содержит компоненты TutorialData");
        (sequenses, tutorialHintSequences) = (data.sequenses, data.hints);
        var profile = UserProfile.Instance;
        // Returns before Resume and InitHints, so no sequence starts and no hint is armed.
        if (GameParameters.ForceDisableTutorialAndHints && !profile.isTutorialEnded)
        {
            ForceDone();
            ForceHintsComplete();
            return;
        }
        // He knows the game from a version without hints.
        if (profile.isTutorialEnded && UserProfile.IsTutorialForceDone()) ForceHintsComplete();
        if (!profile.isTutorialEnded) Resume(profile);
        // Comes after ForceHintsComplete because it destroys the sequences of hints already
        // viewed.
        InitHints();
    }

    void Resume(ProfileData profile)
    {
        if (!UserProfile.IsTutorialInProgress())
        {
            // The triggers are all evaluated before anything starts. TryRunSequence ignores
            // further calls while a sequence is present and no hint is shown, so normally the
            // first one wins.
            foreach (var first in sequenses!.Where(one => one.CanBeRun).ToArray()) TryRunSequence(first, 0);
            return;
        }
        sequence = sequenses!.Find(one => one.id == profile.tutorialSequenceIndex);
        if (sequence == null) return;
        // An update may have removed the step. The last one always leads on.
        (isNextStepDelayed, currentStep) = (true, Math.Min(profile.tutorialSequenceStepIndex, sequence.steps.Count - 1));
        SetGlobalInputActive(true);
        // Works only because isNextStepDelayed was set above. A saved index of 7 in a sequence of
        // 5 steps becomes 4, the last one.
        CheckStep();
    }

    void ForceDone()
    {
        // Goes first: an active step clears itself on this event, and Pause sets both flags, which
        // are reset below.
        GlobalEventManager.SendEvent(GlobalEvents.OnTutorialStepPauseTrigger);
        UserProfile.ForceDoneTutorial();
        (sequence, isNextStepDelayed, isStepPaused, isHintShown, hintOfNow) = (null, false, false, false, Hint.None);
        taskPanel?.Setup(new() { state = TutorialTask.State.Hide });
        TutorialBlock.Clear();
        // Clear sends no event, so code waiting for the release is told here.
        GlobalEventManager.SendEvent(GlobalEvents.OnTutorialBlockReleased);
    }
}
