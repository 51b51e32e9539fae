namespace Brinewake.Lobby.Dialogs;

/// <summary>
/// Opens dialogs on top of each other, of which one is current. A covered dialog returns automatically when the upper one closes, unless it has ended
/// meanwhile. See <see cref="AbstractDialog"/> for how to add a dialog.
/// </summary>
public sealed class DialogController : Component, ISceneService
{
    /// <param name="objectForInit">The dialog's data; its type depends on the dialog.</param>
    /// <param name="onlyManualOpen">Keeps the dialog, and all below it, on the stack until it is opened explicitly.</param>
    public readonly record struct DialogStruct(Dialog dialogName, object? objectForInit = null, Action? onCloseAction = null,
        bool onlyManualOpen = false)
    {
        /// <summary>Null until the dialog has been loaded.</summary>
        public AbstractDialog? dialogObject { get; init; }
        /// <summary>Whether the dialog has ended while others covered it.</summary>
        public bool isOver { get; init; }
    }

    readonly Dictionary<Dialog, AbstractDialog> dialogs = [];
    /// <summary>The waiting dialogs. The last one opens next.</summary>
    readonly List<DialogStruct> dialogsStack = [];
    IAudioService? audioPlayer;
    DialogStruct currentDialog;

    public AbstractDialog? CurrentDialog => currentDialog.dialogObject;
    public Dialog CurrentDialogName => currentDialog.dialogName;
    public bool IsAnyDialogsInStack => dialogsStack.Count > 0;
    public DialogStruct DialogStackHead => dialogsStack.LastOrDefault();
    /// <summary>Whether another dialog opens as soon as the current one has closed. Those that wait for the player's return home do not count.</summary>
    public bool IsNextWaiting => DialogStackHead is { dialogName: not Dialog.None, onlyManualOpen: false };
    /// <summary>Whether a dialog is being opened.</summary>
    public bool DialogChanging { get; private set; }
    /// <summary>Set while listeners are notified of a closed dialog.</summary>
    public bool DialogClosing { get; private set; }
    /// <summary>The scene's message box, which covers the dialogs.</summary>
    public ModalWindow? Question { get; private set; }
    public bool IsQuestionOpen => Question is { IsOpened: true };
    /// <summary>Whether anything that the player did not ask for may open: not above or below what he is reading or answering.</summary>
    public bool IsFree => CurrentDialogName == Dialog.None && !IsAnyDialogsInStack && !IsQuestionOpen;

    void Construct(IAudioService? audioPlayer, ModalWindow? question) => (this.audioPlayer, Question) = (audioPlayer, question);

    protected override void OnCreated()
    {
        this.Listen(GlobalEvents.DialogOpened, OnDialogOpened);
        this.Listen(GlobalEvents.LanguageChanged, RemoveClosedDialogs);
    }

    void OnDialogOpened() => DialogChanging = false;

    /// <summary>They contain texts in the former language, and are created again when they are next opened.</summary>
    void RemoveClosedDialogs()
    {
        foreach (var closed in dialogs.Values.Where(dialog => !dialog.IsOpened && dialog != CurrentDialog).ToArray()) closed.Discard();
    }

    public string GetCurrentDialogLocalizationKey() => CurrentDialog?.dialogNameKey ?? "";
    /// <summary>The name of the uppermost waiting dialog that has one. Those that wait for the player's return home do not count.</summary>
    public string GetWaitingDialogLocalizationKey() =>
        dialogsStack.FindLast(waiting => waiting is { onlyManualOpen: false, dialogObject.dialogNameKey: not "" }).dialogObject?.dialogNameKey ?? "";

    // ---- opening

    /// <summary>Opens a dialog, or queues it if another one is just closing. Does nothing while a screen or another dialog is being opened.</summary>
    public void OpenDialog(DialogStruct dialogData)
    {
        if (LobbyUI.DoesInstanceExist() && LobbyUI.Instance.ScreenChanging)
        {
            World.Log.Info("Открытие диалогового окна во время смены экрана заблокировано.");
            return;
        }
        if (DialogClosing || CurrentDialog is { IsClosing: true })
        {
            PutDialogInStack(dialogData);
            return;
        }
        if (DialogChanging) return;
        Report(dialogData.dialogName);
        DialogChanging = true;
        EndEarlier(dialogData.dialogName);
        if (CurrentDialogName == dialogData.dialogName)
        {
            // The earlier one has made room for another of its kind, which was waiting.
            PutDialogInStack(dialogData);
            return;
        }
        if (CurrentDialog != null) dialogsStack.Add(currentDialog with { onlyManualOpen = false });
        currentDialog = dialogData;
        if (dialogs.TryGetValue(dialogData.dialogName, out var kept)) InitCurrentDialog(kept);
        else ResourcesManager.DialogFactory.GetDialogAsync(dialogData.dialogName, OnDialogLoad, () => OnDialogFailed("it cannot be loaded"));
    }

    /// <summary>Opens a dialog in place of the current one. What lies below them stays blurred in between.</summary>
    public void OpenInstead(DialogStruct dialogData)
    {
        if (dialogsStack.Contains(dialogData)) return;
        if (CurrentDialog is { IsClosing: false } current)
        {
            // The blur stays as long as a dialog is waiting.
            PutDialogInStack(dialogData);
            current.TryToDeactivate();
            if (CurrentDialog != current) return;
            dialogsStack.Remove(dialogData);
        }
        OpenDialog(dialogData);
    }

    /// <summary>A dialog exists only once. If it is already open, it is closed there and opened again.</summary>
    void EndEarlier(Dialog name)
    {
        if (!dialogs.TryGetValue(name, out var dialog) || !dialog.IsOpened) return;
        if (CurrentDialog == dialog) currentDialog = default;
        dialogsStack.RemoveAll(open => open.dialogObject == dialog);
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
    /// Runs the closing action of the failed dialog. The covered dialog becomes current again; it was never hidden, so it need not be shown.
    /// </summary>
    void OnDialogFailed(string fault)
    {
        if (!this.Exists()) return;
        World.Log.Warn($"The dialog {CurrentDialogName} does not open: {fault}");
        var failed = currentDialog;
        (DialogChanging, currentDialog) = (false, default);
        failed.onCloseAction?.Invoke();
        if (DialogChanging) return;
        if (DialogStackHead is { onlyManualOpen: false, isOver: false, dialogObject.IsOpened: true }) currentDialog = TakeNext();
        else OpenDialogFromStack();
    }

    void InitCurrentDialog(AbstractDialog dialog)
    {
        var opened = currentDialog = currentDialog with { dialogObject = dialog };
        if (dialog.Object.Parent != Object) dialog.Object.MoveTo(Object);
        // Set before Init, since a dialog may close as soon as it opens.
        dialog.SetOnCloseAction(opened.onCloseAction);
        try { dialog.Init(opened.objectForInit, OnDialogInit); }
        catch (Exception fault) when (!dialog.IsOpened)
        {
            World.Log.Error($"{opened.dialogName}: {fault}");
            dialog.Discard();
            OnDialogFailed("it cannot show what it should");
        }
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

    /// <summary>Opens the dialog once the current one has closed.</summary>
    public void PutDialogInStack(DialogStruct dialogData, Action? onDialogLoad = null)
    {
        dialogsStack.Add(dialogData);
        if (dialogs.ContainsKey(dialogData.dialogName)) onDialogLoad?.Invoke();
        else ResourcesManager.DialogFactory.GetDialogAsync(dialogData.dialogName, _ => onDialogLoad?.Invoke());
    }

    /// <summary>Opens the next dialog even if it was hidden. Those below it return one after the other.</summary>
    public void OpenDialogFromStackManualy()
    {
        for (var i = 0; i < dialogsStack.Count; i++) dialogsStack[i] = dialogsStack[i] with { onlyManualOpen = false };
        OpenDialogFromStack();
    }

    /// <summary>Opens the next dialog, unless another one is open or the next one is hidden.</summary>
    public void OpenDialogFromStack()
    {
        if (!IsNextWaiting || DialogChanging || CurrentDialog != null) return;
        if (DialogStackHead.dialogObject == null)
        {
            // A queued dialog cannot open while the screen changes, so it waits for the new one.
            if (!LobbyUI.DoesInstanceExist() || !LobbyUI.Instance.ScreenChanging) OpenDialog(TakeNext());
            return;
        }
        currentDialog = TakeNext();
        if (currentDialog.isOver) CurrentDialog!.End();
        else ActivateCurrentDialog();
    }

    DialogStruct TakeNext()
    {
        var next = DialogStackHead;
        dialogsStack.RemoveAt(dialogsStack.Count - 1);
        return next;
    }

    // ---- closing

    public void CloseCurrentDialog() => CurrentDialog?.TryToDeactivate();

    /// <summary>Called by a covered dialog that ends. It leaves without a sound as soon as those above it have closed.</summary>
    public void EndCoveredDialog(AbstractDialog ended)
    {
        var place = dialogsStack.FindIndex(waiting => waiting.dialogObject == ended);
        if (place >= 0) dialogsStack[place] = dialogsStack[place] with { isOver = true };
    }

    /// <summary>Called by the current dialog after it has closed.</summary>
    public void OnDialogClose()
    {
        DialogChanging = false;
        if (!currentDialog.isOver) Play(CurrentDialog?.CloseSound ?? "");
        var closed = CurrentDialogName;
        currentDialog = default;
        DialogClosing = true;
        GlobalEventManager.SendEvent(GlobalEvents.DialogClosed, closed);
        DialogClosing = false;
        OpenDialogFromStack();
    }

    /// <summary>
    /// Hides the current dialog, and all below it, until the stack is opened explicitly. One that is closing does not return, and queued ones still open.
    /// </summary>
    public void HideCurrentDialog()
    {
        if (CurrentDialog is { IsClosing: false })
        {
            // Below the queued ones, which open next.
            dialogsStack.Insert(dialogsStack.FindLastIndex(waiting => waiting.dialogObject != null) + 1, currentDialog);
            currentDialog = default;
        }
        HideWaitingDialogs();
        for (var i = 0; i < dialogsStack.Count; i++)
            dialogsStack[i] = dialogsStack[i] with { onlyManualOpen = dialogsStack[i].dialogObject != null };
    }

    public void HideAllDialogs()
    {
        HideWaitingDialogs();
        currentDialog = default;
    }

    void HideWaitingDialogs()
    {
        foreach (var waiting in dialogsStack)
        {
            if (waiting.dialogObject is not { Object.Active: true } dialog) continue;
            dialog.Hide();
            dialog.Object.Active = false;
        }
    }

    public void ClosePreviousDialog()
    {
        if (IsAnyDialogsInStack) DialogForceClose(TakeNext(), sendCloseEvent: true);
    }

    public void CloseAllDialogs()
    {
        DialogForceClose(currentDialog, sendCloseEvent: false);
        while (IsAnyDialogsInStack) DialogForceClose(TakeNext(), sendCloseEvent: true);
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

    // ---- frequently used dialogs

    public void OpenShop(ShopCategory category)
    {
        if (CurrentDialog is ShopDialog { IsOpened: true, IsClosing: false } shop) shop.GoToCategory(category);
        else OpenDialog(new(Dialog.Shop, category));
    }

    /// <summary>Asks for confirmation before a purchase with real money. All such purchases must use this.</summary>
    /// <param name="shopId">The id recorded for the purchase, if it differs from the product's, as for a discounted offer.</param>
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

    public void OpenOldReward(Reward? reward, Action? callback, RewardsWindow.AdditionalViewType viewType) =>
        OpenOrQueue(new(Dialog.Reward, new RewardsWindow.RewardData(reward, viewType, EndGameType.Null, null), callback));

    /// <summary>Shows a granted reward, and adds it to the profile when the player has seen all of it.</summary>
    /// <param name="additionalRewards">Chests that came with it.</param>
    public void OpenReward(Reward reward, Action? callback = null, List<RewardAdditionalData>? additionalRewards = null,
        AdditionalViewType viewType = AdditionalViewType.None) =>
        OpenOrQueue(new(Dialog.RewardRemastered, new RewardVisualData(reward, additionalRewards, viewType), callback));

    /// <summary>
    /// Opens a dialog, or queues it while the same dialog is still open and while another dialog or screen is opening, so that no reward is skipped.
    /// </summary>
    void OpenOrQueue(DialogStruct dialog)
    {
        if (CurrentDialogName == dialog.dialogName || DialogChanging || LobbyUI.DoesInstanceExist() && LobbyUI.Instance.ScreenChanging)
            PutDialogInStack(dialog);
        else OpenDialog(dialog);
    }
}
