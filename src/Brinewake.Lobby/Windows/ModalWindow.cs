namespace Brinewake.Lobby.Windows;

/// <summary>The message box of a scene. While it is open, further questions are dropped.</summary>
public sealed partial class ModalWindow : Component, ISceneService, ISample
{
    public enum Mode { Modal, Dialog, ModalWithIcon, DialogWithIcon, Info, Input, DialogTwoButtons }

    IAudioService? audioPlayer;
    TopDataPanel? topDataPanel;
    BlurService? blurService;
    DialogController? dialogController;
    /// <summary>The dialog that the question covers. The question ends with it.</summary>
    AbstractDialog? dialog;
    Action? cacheTopBackButtonAction;
    bool topBackButtonActionHasChanged, isWithoutWayOut;
    double openedAt;
    Action possitiveButtonCallback = () => { }, negativeButtonCallback = () => { };
    Action? discardCallback;
    Action<string>? inputCallback;

    public required SceneObject titleContainer, iconContainer, contentConainer, crossButton, inputContainer, buttonsHolder, cancelButtonContainer,
        discardButton, rewardObject;
    public required LocalizationKey title, content, contextButtonText, cancelButton, inputPlaceholderText;
    public required ButtonWithPrice contextButton;
    public required TextInput input;
    /// <summary>Shows what the player would receive.</summary>
    public required RewardLogicComponent rewardLogic;
    /// <summary>A blurred background for scenes without a shared one.</summary>
    public required SceneObject ownBlur;
    /// <summary>Names of button styles in the theme.</summary>
    public PaintKey greenButtonBack = "button.primary", redButtonBack = "button.danger", grayButtonBack = "button.off";

    public bool IsOpened => Object.Active;
    public bool IsActive => Object.InUse;
    /// <summary>Whether a click may be the second one of the double click that opened the window.</summary>
    public bool HasJustOpened => IsOpened && World.RealTime - openedAt < Ui.DoubleClickSeconds;

    void Construct(IAudioService? audioPlayer, TopDataPanel? topDataPanel, BlurService? blurService, DialogController? dialogController) =>
        (this.audioPlayer, this.topDataPanel, this.blurService, this.dialogController) =
        (audioPlayer, topDataPanel, blurService, dialogController);

    protected override void OnCreated()
    {
        Object.Active = false;
        ownBlur.Active = blurService == null;
        input.Changed += OnInputChanged;
    }

    public void OnContextButtonPressed() => possitiveButtonCallback();
    public void OnCrossButtonPressed() => negativeButtonCallback();
    public void OnDiscardButtonPressed() => discardCallback?.Invoke();

    public void OnInputChanged(string value)
    {
        inputPlaceholderText.Object.Active = value.Length == 0;
        inputCallback?.Invoke(value);
    }

    /// <summary>An empty id hides the title or content; the button keeps its text.</summary>
    public void SetText(string content, string title, string contextButton, params string[] parameters)
    {
        TitleVisibility(title.Length > 0);
        if (title.Length > 0) this.title.SetTextId(title);
        ContentVisibility(content.Length > 0);
        if (content.Length > 0)
        {
            this.content.SetTextId(content);
            if (parameters.Length > 0) this.content.Localize(parameters);
        }
        if (contextButton.Length > 0) contextButtonText.SetTextId(contextButton);
    }

    void Init(Action? buttonCallback, Action? closeCallback, Mode mode)
    {
        Colour(greenButtonBack);
        audioPlayer?.Play("info_plus");
        rewardObject.Active = false;
        inputCallback = null;
        possitiveButtonCallback = buttonCallback ?? Close;
        negativeButtonCallback = closeCallback ?? Close;
        contextButton.Init(OnContextButtonPressed, "", "");
        contextButton.ResetData();
        TakeBackButton();
        Apply(mode);
        if (!IsOpened)
        {
            openedAt = World.RealTime;
            dialog = dialogController?.CurrentDialog;
            blurService?.ShowObject(Object, null, false, true, BlurSettings.Default);
        }
        Object.Active = true;
    }

    /// <summary>The back key and the back button of the top panel answer the question instead of leaving the screen below.</summary>
    public void OnBack()
    {
        if (isWithoutWayOut && !topBackButtonActionHasChanged) audioPlayer?.Play("action_denial");
        else negativeButtonCallback();
    }

    /// <summary>If the message covers a dialog, the top panel's back button closes the message first.</summary>
    void TakeBackButton()
    {
        if (topDataPanel == null || blurService is not { IsActive: true }) return;
        if (!topBackButtonActionHasChanged) cacheTopBackButtonAction = topDataPanel.GetBackButtonClickAction;
        topBackButtonActionHasChanged = true;
        topDataPanel.ActivateBackButton(negativeButtonCallback);
    }

    void Apply(Mode mode)
    {
        isWithoutWayOut = mode == Mode.Info;
        var hasIcon = mode is Mode.ModalWithIcon or Mode.DialogWithIcon;
        IconVisibility(hasIcon);
        if (hasIcon) TitleVisibility(false);
        buttonsHolder.Active = contextButton.Object.Active = mode != Mode.Info;
        crossButton.Active = mode is not (Mode.DialogTwoButtons or Mode.Info);
        cancelButtonContainer.Active = mode == Mode.DialogTwoButtons;
        discardButton.Active = false;
        inputContainer.Active = mode == Mode.Input;
    }

    public void Close()
    {
        if (IsOpened && blurService is { IsActive: true }) blurService.HideObject(Object, true);
        Object.Active = false;
        if (!topBackButtonActionHasChanged) return;
        topBackButtonActionHasChanged = false;
        topDataPanel!.ActivateBackButton(cacheTopBackButtonAction);
    }

    /// <summary>Answers an open question with no, because its answer would come too late.</summary>
    public void Decline()
    {
        if (!IsOpened) return;
        negativeButtonCallback();
        Close();
    }

    /// <summary>Called for each closing dialog. Its question ends with it.</summary>
    public void DeclineFor(AbstractDialog closing)
    {
        if (dialog == closing) Decline();
    }

    public void ShowSample() => ShowExit(null);

    /// <summary>Lasts until the window opens again, so call it after showing the message.</summary>
    public void SetRedButton() => Colour(redButtonBack);
    /// <summary>It cannot be clicked until it gets another colour.</summary>
    public void SetGrayButton() => Colour(grayButtonBack);

    void Colour(string background)
    {
        contextButton.Rect.Paint = background;
        contextButton.Object.Get<Button>()!.Interactable = background != grayButtonBack;
    }

    public void SetCancelButtonText(string id) => cancelButton.SetTextId(id);
    public void IconVisibility(bool value) => iconContainer.Active = value;
    public void TitleVisibility(bool value) => titleContainer.Active = value;
    public void ContentVisibility(bool value) => contentConainer.Active = value;
}
