namespace Brinewake.Lobby.Dialogs;

/// <summary>
/// Base of all windows above a lobby screen or a battle. To add a dialog, write
/// <list type="number">
/// <item>a value of <see cref="Dialog"/> with its text name, such as [Name("logbook")];</item>
/// <item>a subclass of <see cref="WindowDialog"/> that receives its data in <see cref="Init"/> and calls the base method at the end;</item>
/// <item>the template content/dialogs/Dialog_logbook.xml: a Box with is="LogbookDialog" that contains a Window part;</item>
/// <item>if <see cref="dialogNameKey"/> is set, the text dialog_name_ + that key, which the top panel shows.</item>
/// </list>
/// Open it with dialogController.OpenDialog(new(Dialog.Logbook, data, onClose)). Its close button calls TryToDeactivate.
/// Dialogs are kept and used again unless <see cref="destroyOnDeactivation"/> is set, so Init must reset everything. A dialog covered by
/// another one is neither closed nor initialised again. Whatever may have changed meanwhile is shown in <see cref="Activate"/>, which is called when
/// the dialog opens and when it returns. Subclasses that support onCloseAction call it in their own Deactivate.
/// </summary>
public abstract class AbstractDialog : TutorialObjectsOwner
{
    /// <summary>A shared part, and how to set it up.</summary>
    public sealed record AdditionalObjectStruct(AdditionalDialogObjectType objectTypeName, SceneObject? parentObject = null,
        object? objectForInit = null, Action<AbstractAdditionalDialogObject>? onInitAction = null, Action? onCloseAction = null,
        Action? onOpenedAction = null)
    {
        public AbstractAdditionalDialogObject? additionalObject { get; set; }
    }

    readonly List<AdditionalObjectStruct> additionalObjects = [];
    bool disableTopPanelOnClose;

    /// <summary>Whether the home screen is hidden while the dialog is open.</summary>
    public bool isFullscreen;
    public bool isBlurEnabled = true;
    public bool destroyOnDeactivation;
    [TextAfter("dialog_name_")] public string dialogNameKey = "";

    protected Action? onCloseAction { get; private set; }
    protected DialogController DialogController { get; private set; } = null!;
    protected IAudioService? AudioPlayer { get; private set; }
    protected TopDataPanel TopDataPanel { get; private set; } = null!;
    protected BlurService BlurService { get; private set; } = null!;
    protected PopupFadeMessage? PopupFadeMessage { get; private set; }

    public bool IsOpened { get; protected set; }
    public bool IsClosing { get; private set; }
    public bool NoBackButton { get; private set; }
    public bool IsFullscreen => isFullscreen;
    public bool DestroyOnDeactivation => destroyOnDeactivation;
    public string DialogNameKey => dialogNameKey;
    /// <summary>Without the top panel there is no back button, but Escape still closes the dialog.</summary>
    public virtual bool HidesTopPanel => false;
    public virtual string OpenSound => "";
    public virtual string CloseSound => "";

    void Construct(DialogController dialogController, IAudioService? audioPlayer, TopDataPanel topDataPanel, BlurService blurService,
        PopupFadeMessage? popupFadeMessage) =>
        (DialogController, AudioPlayer, TopDataPanel, BlurService, PopupFadeMessage) =
        (dialogController, audioPlayer, topDataPanel, blurService, popupFadeMessage);

    /// <summary>Prepares the dialog while it is hidden. It opens when onInitComplete is called, now or later.</summary>
    public virtual void Init(object? obj, Action onInitComplete)
    {
        disableTopPanelOnClose = false;
        CopyTutorialObjectsToContainer();
        onInitComplete();
    }

    public void Show()
    {
        if (isBlurEnabled) BlurService.ShowObject(Object, Activate, false, true, BlurSettings.Default);
        else Activate();
    }

    /// <summary>Called when another dialog covers this one.</summary>
    public void Hide()
    {
        if (isBlurEnabled) BlurService.HideObject(Object, true);
    }

    public virtual void Activate()
    {
        ConfigureTopPanel();
        Object.Active = true;
        IsOpened = true;
    }

    public virtual void ConfigureTopPanel()
    {
        if (!TopDataPanel.IsEnabled)
        {
            // A dialog that returns from below others had already hidden the panel itself.
            if (!IsOpened) disableTopPanelOnClose = true;
            TopDataPanel.Enable(true);
        }
        TopDataPanel.SetAllButtonsInteractable(true);
        if (dialogNameKey.Length > 0) TopDataPanel.ShowNamePanel("dialog_name_" + dialogNameKey);
        TopDataPanel.ShowRightPanel(true);
        TopDataPanel.ShowCaptainMedals(false);
        TopDataPanel.ShowSoft(true);
        TopDataPanel.ShowHard(true);
        if (!NoBackButton) TopDataPanel.ActivateBackButton(TryToDeactivate);
        else if (LobbyUI.DoesInstanceExist()) LobbyUI.Instance.UpdateBackButton();
        TopDataPanel.EnableShopButton(false);
    }

    // ---- closing

    /// <summary>Whether the dialog can close now.</summary>
    public virtual bool RequestDeactivation() => true;

    /// <summary>Called by close and back buttons. The dialog may go back one step instead, or ask the player first.</summary>
    public virtual void TryToDeactivate()
    {
        if (!IsClosing && RequestDeactivation()) End();
    }

    /// <summary>
    /// Closes without asking, for example when the time is over. This can be called at any time: a covered dialog leaves as soon as those above it
    /// have closed.
    /// </summary>
    public void End()
    {
        if (IsClosing) return;
        if (DialogController.CurrentDialog == this) Close(DialogController.OnDialogClose);
        else DialogController.EndCoveredDialog(this);
    }

    /// <summary>Closes without RequestDeactivation and without notifying the controller.</summary>
    public void ForceDeactivate() => Close(null);

    void Close(Action? told)
    {
        IsClosing = true;
        DialogController.Question?.DeclineFor(this);
        Deactivate();
        if (disableTopPanelOnClose) TopDataPanel.Enable(false);
        IsClosing = false;
        told?.Invoke();
    }

    public virtual void Deactivate()
    {
        CloseAdditionalObjects();
        if (isBlurEnabled) BlurService.HideObject(Object, !DialogController.IsNextWaiting);
        if (LobbyUI.DoesInstanceExist()) LobbyUI.Instance.UpdateBackButton();
        Deactivated();
    }

    void Deactivated()
    {
        IsOpened = false;
        if (destroyOnDeactivation) Discard();
        else Object.Active = false;
    }

    public void Discard()
    {
        DialogController.RemoveDialog(this);
        RemoveTutorialObjectsFromContainer();
        Object.Destroy();
    }

    void CloseAdditionalObjects()
    {
        foreach (var kept in additionalObjects) if (kept.additionalObject is { IsDeactivated: false } open && open.Exists()) open.Deactivate();
        foreach (var gone in additionalObjects.FindAll(kept => !kept.additionalObject.Exists() || kept.additionalObject!.destroyOnDeactivation))
        {
            additionalObjects.Remove(gone);
            if (!gone.additionalObject.Exists()) continue;
            gone.additionalObject!.RemoveTutorialObjectsFromContainer();
            gone.additionalObject.Object.Destroy();
        }
    }

    public void SetOnCloseAction(Action? action) => onCloseAction = action;
    public void DisableBackButton(bool value) => NoBackButton = value;

    // ---- shared parts

    /// <summary>Loads a shared part. It stays hidden until onInitAction shows it.</summary>
    public void LoadAdditionalDialogObject(AdditionalObjectStruct objectData)
    {
        if (additionalObjects.Find(kept => kept.objectTypeName == objectData.objectTypeName && kept.additionalObject.Exists()) is { } known)
            InitAdditional(known.additionalObject!, objectData);
        else
            ResourcesManager.AdditionalDialogObjectFactory.GetObjectAsync(objectData.objectTypeName,
                template => OnAdditionalLoaded(template, objectData));
    }

    void OnAdditionalLoaded(Template<AbstractAdditionalDialogObject> template, AdditionalObjectStruct objectData)
    {
        if (!this.Exists()) return;
        var loaded = objectData.additionalObject = template.Copy(objectData.parentObject ?? Object);
        loaded.Object.Active = false;
        if (!additionalObjects.Contains(objectData)) additionalObjects.Add(objectData);
        InitAdditional(loaded, objectData);
    }

    void InitAdditional(AbstractAdditionalDialogObject part, AdditionalObjectStruct objectData)
    {
        part.Object.MoveTo(objectData.parentObject ?? Object);
        part.SetOnCloseAction(objectData.onCloseAction);
        part.SetOnOpenedAction(objectData.onOpenedAction);
        part.Init(objectData.objectForInit, this, objectData.onInitAction);
    }

    public void LoadRewardObject(object rewardData, SceneObject? parentObject, Action<AbstractAdditionalDialogObject>? onInitAction,
        Action? onCloseAction = null, Action? onOpenedAction = null) =>
        LoadAdditionalDialogObject(new(AdditionalDialogObjectType.RewardPanel, parentObject, rewardData, onInitAction,
            onCloseAction, onOpenedAction));

    // ---- for dialogs that lead to a screen

    public bool CanScreenBeChanged(MissionTargetScreen targetScreen)
    {
        if (targetScreen == MissionTargetScreen.Skirmish && SkirmishDialog.Hindrance is { Length: > 0 } hindrance)
        {
            ShowRestrictionMessage(hindrance);
            return false;
        }
        if (targetScreen is not (MissionTargetScreen.Campaign or MissionTargetScreen.CampaignRegions) || UserProfile.HasFunction(Functions.Campaign))
            return true;
        ShowRestrictionMessage("campaign_not_available",
            $"{FunctionRestrictionsTemplateList.Get(Utils.WriteEnum(Functions.Campaign))?.levelRequired}");
        return false;
    }

    public void ShowRestrictionMessage(string textId, params string[] parameters) => PopupFadeMessage?.Show(textId, parameters);
}
