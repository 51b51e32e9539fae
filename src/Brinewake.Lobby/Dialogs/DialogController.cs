namespace Brinewake.Lobby.Dialogs;

/// <summary>
/// Opens dialogs one above the other: at most one is current. One that is covered comes back by itself when the upper one closes.
/// How to make a new dialog stands at <see cref="AbstractDialog"/>.
/// </summary>
public sealed class DialogController : Component, ISceneService
{
    /// <param name="objectForInit">What the dialog shows; each dialog says what it expects.</param>
    /// <param name="onlyManualOpen">Waits on the stack until it is asked for, and all below waits with it.</param>
    public readonly record struct DialogStruct(Dialog dialogName, object? objectForInit = null, Action? onCloseAction = null,
        bool onlyManualOpen = false)
    {
        /// <summary>Missing while the dialog has not been loaded.</summary>
        public AbstractDialog? dialogObject { get; init; }
    }

    readonly Dictionary<Dialog, AbstractDialog> dialogs = [];
    readonly Stack<DialogStruct> dialogsStack = [];
    IAudioService? audioPlayer;
    DialogStruct currentDialog;

    public AbstractDialog? CurrentDialog => currentDialog.dialogObject;
    public Dialog CurrentDialogName => currentDialog.dialogName;
    public bool IsAnyDialogsInStack => dialogsStack.Count > 0;
    public DialogStruct DialogStackHead => dialogsStack.TryPeek(out var head) ? head : default;
    /// <summary>A dialog is being opened.</summary>
    public bool DialogChanging { get; private set; }
    /// <summary>It has yet to arrive.</summary>
    public bool IsDialogExpected => DialogChanging && CurrentDialog == null;
    /// <summary>The listeners of a closing are being told. A dialog that is to open then goes on the stack.</summary>
    public bool DialogClosing { get; private set; }

    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    protected override void OnCreated() => this.Listen(GlobalEvents.DialogOpened, OnDialogOpened);
    void OnDialogOpened() => DialogChanging = false;

    public string GetCurrentDialogLocalizationKey() => CurrentDialog?.dialogNameKey ?? "";

    // ---- opening

    public void OpenDialog(DialogStruct dialogData)
    {
        if (LobbyUI.DoesInstanceExist() && LobbyUI.Instance.ScreenChanging)
        {
            World.Log.Warn("Открытие диалогового окна во время смены экрана заблокировано.");
            return;
        }
        if (DialogChanging || CurrentDialog is { IsClosing: true }) return;
        Report(dialogData.dialogName);
        DialogChanging = true;
        EndEarlier(dialogData.dialogName);
        if (CurrentDialog != null) dialogsStack.Push(currentDialog with { onlyManualOpen = false });
        currentDialog = dialogData;
        if (dialogs.TryGetValue(dialogData.dialogName, out var kept)) InitCurrentDialog(kept);
        else ResourcesManager.DialogFactory.GetDialogAsync(dialogData.dialogName, OnDialogLoad, () => OnDialogFailed("it cannot be loaded"));
    }

    /// <summary>A dialog can be at one place only: asked for again, it ends there and begins anew.</summary>
    void EndEarlier(Dialog name)
    {
        if (!dialogs.TryGetValue(name, out var dialog) || !dialog.IsOpened) return;
        if (CurrentDialog == dialog) currentDialog = default;
        var others = dialogsStack.Where(open => open.dialogObject != dialog).Reverse().ToArray();
        dialogsStack.Clear();
        foreach (var other in others) dialogsStack.Push(other);
        dialog.ForceDeactivate();
    }

    void Report(Dialog next)
    {
        if (CurrentDialog != null) UserProfile.SendScreenChangeEvent(next, CurrentDialogName);
        else if (LobbyUI.DoesInstanceExist()) UserProfile.SendScreenChangeEvent(next, LobbyUI.Instance.CurrentScreen);
    }

    void OnDialogLoad(Template<AbstractDialog> template)
    {
        if (!this.Exists()) return;
        if (CurrentDialogName == Dialog.None)
        {
            DialogChanging = false;
            return;
        }
        var name = CurrentDialogName;
        var dialog = template.Copy(Object);
        dialog.Object.Active = false;
        if (!dialog.destroyOnDeactivation) dialogs[name] = dialog;
        InitCurrentDialog(dialog);
    }

    /// <summary>
    /// Its opener hears that it is over. Whoever was covered is current again; he was never hidden, so he is not shown a second time.
    /// </summary>
    void OnDialogFailed(string fault)
    {
        if (!this.Exists()) return;
        World.Log.Warn($"The dialog {CurrentDialogName} does not open: {fault}");
        var failed = currentDialog;
        (DialogChanging, currentDialog) = (false, default);
        failed.onCloseAction?.Invoke();
        if (DialogChanging) return;
        if (DialogStackHead is { onlyManualOpen: false, dialogObject.IsOpened: true }) currentDialog = dialogsStack.Pop();
        else OpenDialogFromStack(manual: false);
    }

    void InitCurrentDialog(AbstractDialog dialog)
    {
        var opened = currentDialog = currentDialog with { dialogObject = dialog };
        if (dialog.Object.Parent != Object) dialog.Object.MoveTo(Object);
        try { dialog.Init(opened.objectForInit, OnDialogInit); }
        catch (Exception fault) when (!dialog.IsOpened)
        {
            World.Log.Error($"{opened.dialogName}: {fault}");
            RemoveDialog(dialog);
            dialog.Object.Destroy();
            OnDialogFailed("it cannot show what it should");
            return;
        }
        dialog.SetOnCloseAction(opened.onCloseAction);
    }

    void OnDialogInit()
    {
        DialogStackHead.dialogObject?.Hide();
        if (CurrentDialog is not { } dialog) return;
        Play(dialog.OpenSound);
        ActivateCurrentDialog();
    }

    void ActivateCurrentDialog()
    {
        var (name, dialog) = (CurrentDialogName, CurrentDialog!);
        dialog.Show();
        if (dialog.IsOpened) GlobalEventManager.SendEvent(GlobalEvents.DialogOpened, name);
    }

    void Play(string sound)
    {
        if (sound.Length > 0) audioPlayer?.Play(sound);
    }

    /// <summary>Opens it as soon as the current one has closed.</summary>
    public void PutDialogInStack(DialogStruct dialogData, Action? onDialogLoad = null)
    {
        dialogsStack.Push(dialogData);
        if (dialogs.ContainsKey(dialogData.dialogName)) onDialogLoad?.Invoke();
        else ResourcesManager.DialogFactory.GetDialogAsync(dialogData.dialogName, _ => onDialogLoad?.Invoke());
    }

    public void OpenDialogFromStackManualy() => OpenDialogFromStack(manual: true);

    void OpenDialogFromStack(bool manual)
    {
        if (!IsAnyDialogsInStack || DialogChanging || DialogStackHead.onlyManualOpen && !manual) return;
        var next = dialogsStack.Pop();
        if (next.dialogObject == null)
        {
            OpenDialog(next);
            return;
        }
        currentDialog = next;
        ActivateCurrentDialog();
    }

    // ---- closing

    public void CloseCurrentDialog() => CurrentDialog?.TryToDeactivate();

    /// <summary>The current dialog has closed itself.</summary>
    public void OnDialogClose()
    {
        DialogChanging = false;
        Play(CurrentDialog?.CloseSound ?? "");
        var closed = CurrentDialogName;
        currentDialog = default;
        DialogClosing = true;
        GlobalEventManager.SendEvent(GlobalEvents.DialogClosed, closed);
        DialogClosing = false;
        OpenDialogFromStack(manual: false);
    }

    /// <summary>Away with it until somebody asks for the stack.</summary>
    public void HideCurrentDialog()
    {
        if (CurrentDialog is not { } dialog) return;
        dialogsStack.Push(currentDialog with { onlyManualOpen = true });
        dialog.Hide();
        dialog.Object.Active = false;
        currentDialog = default;
    }

    public void HideAllDialogs()
    {
        foreach (var waiting in dialogsStack)
        {
            if (waiting.dialogObject is not { } dialog) continue;
            dialog.Hide();
            dialog.Object.Active = false;
        }
        currentDialog = default;
    }

    public void ClosePreviousDialog()
    {
        if (dialogsStack.TryPop(out var previous)) DialogForceClose(previous, sendCloseEvent: true);
    }

    public void CloseAllDialogs()
    {
        DialogForceClose(currentDialog, sendCloseEvent: false);
        while (dialogsStack.TryPop(out var waiting)) DialogForceClose(waiting, sendCloseEvent: true);
        currentDialog = default;
    }

    static void DialogForceClose(DialogStruct dialog, bool sendCloseEvent)
    {
        if (dialog.dialogObject == null) return;
        dialog.dialogObject.ForceDeactivate();
        if (sendCloseEvent) GlobalEventManager.SendEvent(GlobalEvents.DialogClosed, dialog.dialogName);
    }

    public void RemoveDialog(AbstractDialog dialogObject)
    {
        foreach (var (name, dialog) in dialogs) if (dialog == dialogObject) dialogs.Remove(name);
    }

    // ---- the ones that everybody opens

    public void OpenShop(ShopCategory category) => OpenDialog(new(Dialog.Shop, category));

    /// <summary>Everything with a price in money is taken through this one question, whoever offers it.</summary>
    /// <param name="shopId">What the player has bought when the product stands for something else, say for an offer at a discount.</param>
    public void BuyInStore(ShopProduct product, StorePrice price, Action<Reward, List<RewardAdditionalData>?> onBought, Action? onDeclined = null,
        string? shopId = null)
    {
        OpenDialog(new(Dialog.StoreConfirm, new StoreConfirmDialog.Purchase(product, price, onBought, onDeclined, shopId ?? product.id)));
        if (CurrentDialogName != Dialog.StoreConfirm) onDeclined?.Invoke();
    }

    public void OpenSkirmish()
    {
        if (UserProfile.Instance.GetCurrentShip() is { } ship && !ship.NeedRepair()) OpenDialog(new(Dialog.Skirmish));
    }

    public void OpenOldReward(Reward? reward, Action? callback, RewardsWindow.AdditionalViewType viewType, bool needCheckClosing = false) =>
        OpenOrQueue(new(Dialog.Reward, new RewardsWindow.RewardData(reward, viewType, EndGameType.Null, null), callback), needCheckClosing);

    /// <summary>Shows a reward that has been granted, and gives it to the player when all of it has been seen.</summary>
    /// <param name="additionalRewards">Chests that came with it.</param>
    public void OpenReward(Reward reward, Action? callback = null, List<RewardAdditionalData>? additionalRewards = null,
        AdditionalViewType viewType = AdditionalViewType.None, bool needCheckClosing = false) =>
        OpenOrQueue(new(Dialog.RewardRemastered, new RewardVisualData(reward, additionalRewards, viewType), callback), needCheckClosing);

    /// <summary>What one reward shows must not be lost to the next, which waits for its end.</summary>
    /// <param name="needCheckClosing">Asked from a listener of a closing dialog, it opens right after that.</param>
    public void OpenOrQueue(DialogStruct dialog, bool needCheckClosing)
    {
        if (needCheckClosing && DialogClosing || CurrentDialogName == dialog.dialogName) PutDialogInStack(dialog);
        else OpenDialog(dialog);
    }
}
