/*
 * Plays a dialog phrase by phrase, over a blurred scene if wanted. Show closes a running dialog,
 * stores the new one and calls ShowNextPhrase, which updates both sides and waits for their
 * portraits before ShowMessage sets the text. The parts of a message fade in through a queue; a
 * click completes the fades or, if they are done, moves on to the next phrase. After the last
 * phrase, or on a skip, CloseDialog restores the scene and runs the caller's action. currentDialog
 * is null whenever no dialog is shown.
 */
namespace Brinewake.Lobby.Campaign.Story;

/// <summary>
/// Shows story dialogs, with characters on two sides. Their rows are in sheets/DialogsTemplateList.tsv, their texts in texts/*/story.txt. The caller
/// checks whether a dialog has already been seen.
/// </summary>
public sealed class DialogSystem : Component, IStorySystem, ISceneService
{
    const string Music = "music_campaign", Phrase = "button_common", OwnBackground = "panel.side.own", OthersBackground = "panel.paper";
    const float FadeSeconds = 0.5f;

    readonly Queue<Group> fades = new();
    IAudioService? audioPlayer;
    BlurService? blurService;
    TopDataPanel? topDataPanel;
    StoryDialog? currentDialog;
    Action? postDialogAction;
    TopDataPanel.State topPanelState;
    Tween? fade;
    /// <summary>
    /// Number of sides whose portraits are still outstanding for the current phrase. Clicks are
    /// ignored until it is 0.
    /// </summary>
    int messageUpdateLocker;
    bool blurActive, playMusic;

    /// <summary>Moved above the blur during a dialog, where it is outside this component; so buttons are connected in code.</summary>
    public required SceneObject container;
    public required Button nextButton, skipButton;
    public required DialogCharactersManager[] characterHolders;
    public required Rect messageContainer;
    public required Group messageBackground, messageCanvasGroup, nameCanvasGroup;
    public required LocalizationKey speakingCharacterName, message;
    /// <summary>Distance by which the message is moved away from the speaker.</summary>
    public float messageOffset;
    /// <summary>Distance of the name from the edge where the speaker stands.</summary>
    public float nameOffset;

    /// <summary>Repeats the same dialog for ever.</summary>
    public bool IsDebugMode { get; set; }
    public bool IsDialogShown => currentDialog != null;
    public SceneObject DialogContainer => container;
    public Action? OnDialogClose { get; set; }

    void Construct(IAudioService? audioPlayer, BlurService? blurService, TopDataPanel? topDataPanel) =>
        (this.audioPlayer, this.blurService, this.topDataPanel) = (audioPlayer, blurService, topDataPanel);

    protected override void OnCreated()
    {
        container.Active = false;
        nextButton.Clicked += OnClick;
        skipButton.Clicked += OnSkip;
        this.Listen(GlobalEvents.AndroidBackButtonPressed, OnBackKey);
    }

    // ---- opening

    public void ShowDialog(string id, Action? postDialogAction, bool playMusic) => Show(id, postDialogAction, playMusic, isOnBlur: false);
    public void ShowDialogOnBlur(string id, Action? postDialogAction, bool playMusic) => Show(id, postDialogAction, playMusic, isOnBlur: true);

    void Show(string id, Action? postDialogAction, bool playMusic, bool isOnBlur)
    {
        if (DialogsTemplateList.Instance.GetDialog(id) is not { } dialog)
        {
            World.Log.Warn("Не найден диалог " + id);
            // The caller's action runs even without a dialog, so that whatever waits for the end
            // can go on.
            postDialogAction?.Invoke();
            return;
        }
        // Comes before the new state is stored, because closing uses the old dialog's action and
        // music flag.
        CloseDialog(force: true);
        (currentDialog, this.postDialogAction, this.playMusic, messageUpdateLocker) = (dialog, postDialogAction, playMusic, 0);
        // ShowMessage recognises the first phrase by this hidden container.
        messageContainer.Object.Active = false;
        if (isOnBlur) CoverScene();
        container.Active = true;
        if (playMusic) audioPlayer?.PlayDialogMusic(Music);
        ShowNextPhrase();
    }

    void CoverScene()
    {
        if (blurService == null) return;
        blurActive = true;
        // The state is saved before the panel is switched off, so that UncoverScene can bring back
        // what was there.
        if (topDataPanel != null) topPanelState = topDataPanel.SaveState();
        topDataPanel?.Enable(false);
        blurService.ShowObject(container, null, false, true, BlurSettings.Dialogs);
    }

    // ---- phrase by phrase

    public void OnClick()
    {
        if (currentDialog == null || messageUpdateLocker != 0) return;
        // The first click on a fading message shows it in full, and only the next one moves on.
        if (fade is { Done: false }) CompleteFades();
        else ShowNextPhrase();
    }

    void ShowNextPhrase()
    {
        if (currentDialog!.GetNextPhrase() is not { } phrase)
        {
            CloseDialog(force: false);
            return;
        }
        // Set to the full number before the loop, because a side that needs no loading calls back
        // at once. With two sides, the second report shows the message.
        messageUpdateLocker = characterHolders.Length;
        foreach (var side in characterHolders) side.UpdateCharacters(phrase, () => { if (--messageUpdateLocker == 0) ShowMessage(phrase); });
    }

    void ShowMessage(DialogPhraseTemplate phrase)
    {
        audioPlayer?.Play(Phrase);
        // Must be read before the container is made active below.
        var isFirst = !messageContainer.Object.Active;
        var isOwn = phrase.GetSpeakingCharacterId() == DialogCharactersManager.Player;
        // With the speaker on the right, the message moves left by messageOffset, while the name
        // is anchored to the right edge and moved inwards by nameOffset.
        messageContainer.Offset = messageContainer.Offset with { X = phrase.IsRightCharacterActive() ? -messageOffset : messageOffset };
        var name = nameCanvasGroup.Rect;
        name.AnchorMin = name.AnchorMax = name.AnchorMax with { X = phrase.IsRightCharacterActive() ? 1 : 0 };
        name.Offset = name.Offset with { X = phrase.IsRightCharacterActive() ? -nameOffset : nameOffset };
        messageContainer.Object.Active = true;
        messageBackground.Rect.Paint = isOwn ? OwnBackground : OthersBackground;
        if (isFirst) FadeIn(messageBackground);
        // The old name is compared before the new one is set below. If the speaker stays the same,
        // his name remains visible and only the message fades in.
        if (isFirst || speakingCharacterName.GetTextId() != phrase.GetSpeakerNameLocalizationId()) FadeIn(nameCanvasGroup);
        FadeIn(messageCanvasGroup);
        speakingCharacterName.SetTextId(phrase.GetSpeakerNameLocalizationId());
        message.SetTextId(phrase.GetTextLocalizationId());
    }

    /// <summary>Groups fade in one after another.</summary>
    void FadeIn(Group part)
    {
        // A waiting part is invisible until its turn. The first phrase queues background, name and
        // message, 1.5 seconds in all; later ones by the same speaker take 0.5.
        part.Alpha = 0;
        fades.Enqueue(part);
        if (fade is not { Done: false }) StartNextFade();
    }

    void StartNextFade()
    {
        // Each fade calls this again when it ends, until the queue is empty.
        if (fades.TryDequeue(out var next)) fade = Tween(0, 1, FadeSeconds, alpha => next.Alpha = alpha).Then(StartNextFade);
    }

    void CompleteFades()
    {
        while (fade is { Done: false }) fade.Complete();
    }

    // ---- closing

    public void OnSkip() => CloseDialog(force: true);

    void OnBackKey()
    {
        if (!IsDialogShown) return;
        World.Ui.TellClick(works: true);
        OnSkip();
    }

    void CloseDialog(bool force)
    {
        // Without force, a dialog whose text is still fading in stays open.
        if (currentDialog is not { } closed || !force && fade is { Done: false }) return;
        // A skipped dialog counts as seen too; in debug mode nothing is recorded.
        if (!IsDebugMode) UserProfile.AddSeenDialog(closed.id);
        // The queue is emptied before the fade is stopped, so that no further part can start.
        fades.Clear();
        fade?.Stop();
        foreach (var side in characterHolders) side.Clear();
        // Cleared before the caller's action runs, so that the action may open another dialog
        // without closing this one a second time.
        currentDialog = null;
        container.Active = messageContainer.Object.Active = false;
        speakingCharacterName.SetTextId("");
        message.SetTextId("");
        UncoverScene();
        Once.Call(ref postDialogAction);
        if (playMusic) audioPlayer?.UnpasePlayedMusic();
        OnDialogClose?.Invoke();
    }

    void UncoverScene()
    {
        // Only a dialog opened with the blur has something to undo. The flag is set only if
        // blurService exists, so it can be used below without a check.
        if (!blurActive) return;
        blurActive = false;
        blurService!.HideObject(container, true);
        topDataPanel?.RestoreState(topPanelState);
    }
}
