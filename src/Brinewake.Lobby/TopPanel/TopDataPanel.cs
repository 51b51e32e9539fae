namespace Brinewake.Lobby.TopPanel;

/// <summary>
/// The panel at the top of the screen: the player, his balances, the screen's name and the back button. Screens and dialogs choose the visible parts
/// in SetupTopPanel or ConfigureTopPanel.
/// </summary>
public sealed partial class TopDataPanel : Component, ISceneService
{
    public readonly record struct State(bool IsActive, bool IsIconActive, bool IsRightPanelActive, bool IsSoftActive, bool IsHardActive,
        bool IsCaptainMedalsActive, bool IsShopButtonActive);

    DialogController dialogController = null!;
    IStorySystem? storySystem;
    BlurService? blurService;
    ScutiShopHandler? scutiShopHandler;
    LoadingCurtain? loadingCurtain;
    WaitingScreen? waitingScreen;
    ModalWindow? modalWindow;
    PopupHintWindow? popupHintWindow;
    Action? backButtonClickAction;
    Vector2 platePlace, namePlace, backButtonPlace;
    bool backButtonWasForceDisabled, isRatingShown = true;

    public required Text softCash, hardCash, captainMedals, rating, playerName, experienceText;
    public required LocalizationKey level;
    public required Bar experienceSlider;
    public required Image playerIcon;
    public required Button backButton, shopButton, settingsButton;
    /// <summary>The buttons beside the balances, which open the shop, and the player's portrait.</summary>
    public required Button[] openers;
    /// <summary>Contains all buttons of the panel.</summary>
    public required Group panelCG;
    public required SceneObject rightPanel, ratingContainer, screenNameContainer, homeButtons;
    public required LocalizationKey screenNameKey;
    public required ResourceContainer playerIconContainer, softCashResourceContainer, hardCashResourceContainer, captainMedalsResourceContainer;
    public ResourceContainer? battlePassResourceContainer;
    /// <summary>Shadows under both ends of the panel, which keep white text readable against a bright sky.</summary>
    public Rect[] leftBG = [], rightBG = [];
    /// <summary>How far the player's plate and the screen's name move to make room for the back button.</summary>
    public float backButtonRoom = 92;
    public Vector2 lowBackButton = new(32, 44);
    public float defaultBGWidth = float.NaN, uncurtainBGWidth = float.NaN;

    void Construct(DialogController dialogController, IStorySystem? storySystem, BlurService? blurService, LoadingCurtain? loadingCurtain,
        WaitingScreen? waitingScreen, ModalWindow? modalWindow, PopupHintWindow? popupHintWindow, ScutiShopHandler? scutiShopHandler)
    {
        (this.dialogController, this.storySystem, this.blurService, this.loadingCurtain) =
            (dialogController, storySystem, blurService, loadingCurtain);
        (this.waitingScreen, this.modalWindow, this.popupHintWindow, this.scutiShopHandler) =
            (waitingScreen, modalWindow, popupHintWindow, scutiShopHandler);
    }

    protected override void OnCreated()
    {
        this.Listen(GlobalEvents.CashChanged, UpdateCash);
        this.Listen(GlobalEvents.CaptainMedalsChanged, UpdateMedals);
        this.Listen(GlobalEvents.ExperienceChanged, UpdateExperience);
        this.Listen(GlobalEvents.SkirmishRatingChanged, UpdateRating);
        this.Listen(GlobalEvents.AndroidBackButtonPressed, OnAndroidBackButtonPressed);
        this.Listen(GlobalEvents.ProfileUdated, UpdatePlayer);
        this.Listen(GlobalEvents.DialogOpened, OnDialogOpened);
        this.Listen(GlobalEvents.DialogClosed, OnDialogClosed);
        this.Listen(GlobalEvents.BlurObjectAdded, UpdateHomeButtons);
        this.Listen(GlobalEvents.BlurBackgroundClosed, UpdateHomeButtons);
        this.Listen(LobbyEvents.ScreenChanged, ShowScreenName);
        backButton.Clicked += OnBackButtonClick;
        (platePlace, namePlace, backButtonPlace) = (playerIconContainer.Rect.Offset, screenNameContainer.Rect!.Offset, backButton.Rect.Offset);
        screenNameContainer.Active = backButton.Object.Active = false;
    }

    protected override void OnStarted() => Refresh();

    /// <summary>The panel stays above a question, which must be answered first.</summary>
    protected override void OnFrame(float seconds)
    {
        var canOpen = IsPanelInteractable && !dialogController.IsQuestionOpen;
        foreach (var opener in openers) opener.Interactable = canOpen;
    }

    // ---- visible parts

    public bool IsEnabled => Object.Active;
    public bool IsShopButtonActive => shopButton.Object.Active;
    public bool IsNamePanelActive => screenNameContainer.Active;
    public bool IsExperiencePanelActive => playerIconContainer.Active;
    public bool IsPanelInteractable => panelCG.Interactable;
    public Action? GetBackButtonClickAction => backButtonClickAction;
    public bool IsRightPanelEnabled() => rightPanel.Active;
    /// <summary>How far elements on the left are moved by the back button.</summary>
    public float BackButtonShift => backButton.Object.Active ? backButtonRoom : 0;
    public string GetPanelNameKey() => screenNameKey.GetTextId();

    public void Enable(bool value) => Object.Active = value;
    public void ShowRightPanel(bool value) => rightPanel.Active = value;
    public void ShowSoft(bool value) => softCashResourceContainer.SetActive(value);
    public void ShowHard(bool value) => hardCashResourceContainer.SetActive(value);
    public void ShowCaptainMedals(bool value) => captainMedalsResourceContainer.SetActive(value);
    public void ShowRating(bool value)
    {
        isRatingShown = value;
        UpdateRating();
    }

    public void ShowShopButton(bool value) => shopButton.Object.Active = value;
    /// <summary>Has no effect: the shop button is always enabled while it is visible.</summary>
    public void EnableShopButton(bool value) { }
    public void SetAllButtonsInteractable(bool value) => panelCG.Interactable = value;

    public void ShowExperiencePanel(bool value)
    {
        UpdatePlayer();
        if (value) playerIconContainer.SetActive(true);
        else playerIconContainer.GiveWay();
        PlaceBackButton();
    }

    public void ShowNamePanel(string key)
    {
        screenNameKey.SetTextId(key);
        playerIconContainer.GiveWay();
        EnableNamePanel();
    }

    public void EnableNamePanel()
    {
        screenNameContainer.Active = true;
        PlaceBackButton();
    }

    public void HideNamePanel()
    {
        screenNameContainer.Active = false;
        PlaceBackButton();
    }

    public void UncurtainBG() => SetBackgroundWidth(uncurtainBGWidth);
    public void ResetBGWidth() => SetBackgroundWidth(defaultBGWidth);

    void SetBackgroundWidth(float width)
    {
        foreach (var piece in leftBG.Concat(rightBG)) piece.Width = width;
    }

    public State SaveState() => new(IsEnabled, playerIconContainer.Active, rightPanel.Active, softCashResourceContainer.Active,
        hardCashResourceContainer.Active, captainMedalsResourceContainer.Active, IsShopButtonActive);

    public void RestoreState(State state)
    {
        Enable(state.IsActive);
        ShowExperiencePanel(state.IsIconActive);
        ShowRightPanel(state.IsRightPanelActive);
        ShowSoft(state.IsSoftActive);
        ShowHard(state.IsHardActive);
        ShowCaptainMedals(state.IsCaptainMedalsActive);
        ShowShopButton(state.IsShopButtonActive);
    }

    // ---- the screen's name

    void ShowScreenName()
    {
        var key = LobbyUI.DoesInstanceExist() ? LobbyUI.Instance.GetCurrentScreen()?.GetScreenNameLocalizationKey() ?? "" : "";
        if (key.Length == 0) HideNamePanel();
        else ShowNamePanel("screen_name_" + key);
        UpdateHomeButtons();
    }

    void OnDialogOpened()
    {
        if (dialogController.GetCurrentDialogLocalizationKey() is { Length: > 0 } key) ShowNamePanel("dialog_name_" + key);
        UpdateHomeButtons();
    }

    void OnDialogClosed()
    {
        if (dialogController.GetCurrentDialogLocalizationKey() is { Length: > 0 } key) ShowNamePanel("dialog_name_" + key);
        // The next dialog may not have a name, or wait for another screen.
        else if (dialogController.DialogStackHead is { onlyManualOpen: true } or { dialogName: Dialog.None } or { dialogObject.dialogNameKey: "" })
        {
            ShowScreenName();
            if (LobbyUI.DoesInstanceExist() && LobbyUI.Instance.GetCurrentScreen() is { Activeted: true } screen) screen.SetupTopPanel();
            // A dialog without a name keeps the one of the dialog below it.
            if (dialogController.GetWaitingDialogLocalizationKey() is { Length: > 0 } below) ShowNamePanel("dialog_name_" + below);
        }
        UpdateHomeButtons();
    }

    // ---- the back button

    /// <param name="action">Null opens the previous screen.</param>
    /// <param name="isMain">Whether Enter triggers the button, for screens without another main action.</param>
    public void ActivateBackButton(Action? action, bool isMain = false)
    {
        backButtonClickAction = action;
        backButton.Main = isMain ? 1 : 0;
        if (!backButtonWasForceDisabled) backButton.Object.Active = true;
        UpdateHomeButtons();
    }

    public void DisableBackButton()
    {
        backButton.Object.Active = false;
        UpdateHomeButtons();
    }

    /// <summary>Keeps the button hidden, whatever other code requests, until <see cref="RestoreBackButton"/> is called.</summary>
    public void ForceBackButtonHide()
    {
        if (!backButton.Object.Active) return;
        backButtonWasForceDisabled = true;
        DisableBackButton();
    }

    public void RestoreBackButton()
    {
        if (!backButtonWasForceDisabled) return;
        backButtonWasForceDisabled = false;
        ActivateBackButton(backButtonClickAction);
    }

    /// <summary>
    /// The buttons for settings and shop are only shown on the home screen without dialogs. Elsewhere the back button takes their corner.
    /// </summary>
    void UpdateHomeButtons()
    {
        homeButtons.Active = LobbyUI.DoesInstanceExist() && LobbyUI.Instance.CurrentScreen == LobbyScreen.Home && !backButton.Object.Active
            && dialogController.CurrentDialogName == Dialog.None && blurService is not { IsActive: true };
        var room = new Vector2(BackButtonShift, 0);
        (playerIconContainer.Rect.Offset, screenNameContainer.Rect!.Offset) = (platePlace + room, namePlace + room);
        foreach (var piece in leftBG) piece.Object.Active = backButton.Object.Active || homeButtons.Active;
    }

    /// <summary>If the panel is otherwise empty, the back button moves from the top to the bottom of the screen.</summary>
    void PlaceBackButton()
    {
        var isAlone = !screenNameContainer.Active && !playerIconContainer.Active && dialogController.CurrentDialogName == Dialog.None;
        backButton.Rect.Place = Place.Parse(isAlone ? "left bottom" : "left top", null);
        backButton.Rect.Offset = isAlone ? lowBackButton : backButtonPlace;
    }

    public void OnBackButtonClick()
    {
        if (loadingCurtain?.IsVisible == true || modalWindow is { HasJustOpened: true }) return;
        if (modalWindow is { IsOpened: true }) modalWindow.OnBack();
        else if (backButtonClickAction != null) backButtonClickAction();
        else if (LobbyUI.DoesInstanceExist()) LobbyUI.Instance.OpenPreviousScreen();
    }

    void OnAndroidBackButtonPressed()
    {
        // A hint closes itself with the same key, and nothing more should happen.
        if (popupHintWindow is { Object.InUse: true }) return;
        if (LobbyUI.DoesInstanceExist())
        {
            if (IsBackKeyIgnored(LobbyUI.Instance)) return;
            World.Ui.TellClick(works: true);
            if (AnswersQuestion(LobbyUI.Instance)) return;
        }
        if (!backButton.Object.InUse && dialogController.CurrentDialog is { IsOpened: true, HidesTopPanel: true } dialog) dialog.TryToDeactivate();
        else if (!IsPanelInteractable) return;
        else if (backButton.Object.InUse) OnBackButtonClick();
        else if (LobbyUI.DoesInstanceExist() && dialogController.CurrentDialogName == Dialog.None) LobbyUI.Instance.GetCurrentScreen()?.OnBackKey();
    }

    /// <summary>Declines an open question. If there is no way back, asks the player whether he wants to quit the game.</summary>
    /// <returns>Whether the key has been handled.</returns>
    bool AnswersQuestion(LobbyUI lobby)
    {
        if (lobby.AplicationCloseRequested) lobby.DeclineExit();
        else if (modalWindow is { IsOpened: true }) modalWindow.OnBack();
        else if ((!backButton.Object.Active || backButtonClickAction == null) && blurService?.IsActive != true && !lobby.HasPreviousScreenToMoveOn())
        {
            if (lobby.GetCurrentScreen()?.StepBack() != true) lobby.ShowExitDialog();
        }
        else return false;
        return true;
    }

    /// <summary>True while something is running that must end by itself.</summary>
    bool IsBackKeyIgnored(LobbyUI lobby) =>
        dialogController is { IsQuestionOpen: false, CurrentDialogName: Dialog.Reward or Dialog.RewardRemastered or Dialog.Levelup }
        || scutiShopHandler is { IsStoreOpened: true } || dialogController.DialogChanging || loadingCurtain?.IsVisible == true
        || storySystem?.IsDialogShown == true
        || waitingScreen?.IsActive == true || !lobby.CanvasGroup.Interactable || UserProfile.isPlayerLevelUp;
}
