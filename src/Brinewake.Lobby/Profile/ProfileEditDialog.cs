/*
 * Edits a copy of the name and picture, and changes UserProfile after the server has accepted
 * them. Init sets up the rules, the avatar buttons and the current name; from then on typing runs
 * ValidateName and a click on an avatar runs SelectAvatar. OnSaveClick closes at once if nothing
 * changed, otherwise it shows the waiting screen and sends the request. The answer reaches
 * OnProfileUpdated, which goes on to Keep or shows the error.
 */
namespace Brinewake.Lobby.Profile;

/// <summary>Lets the player choose his name and picture. Names are checked while he types; the rules service checks them again.</summary>
public sealed partial class ProfileEditDialog : WindowDialog
{
    const string ErrorNamePrefix = "dialog_profile_edit_error_name_";

    readonly List<AvatarSelectorButton> avatars = [];
    WaitingScreen waitingScreen = null!;
    /// <summary>
    /// Empty until Init, so a Changed event before then finds no broken rule.
    /// </summary>
    IValidationRule<string>[] nameValidationRules = [];
    AvatarSelectorButton? selectedAvatar;
    /// <summary>
    /// Set when a real change is sent; Deactivate then sets the saved profile flag.
    /// </summary>
    bool profileChanged;

    public required TextInput nameInput;
    public required LocalizationKey errorMessage;
    public required Button closeButton, saveButton;
    public required SceneObject avatarsContainer;
    public required Template<AvatarSelectorButton> avatarTemplate;

    void Construct(WaitingScreen waitingScreen) => this.waitingScreen = waitingScreen;

    protected override void OnCreated() => nameInput.Changed += ValidateName;

    public override void Init(object? obj, Action onInitComplete)
    {
        // Only Settings that say false forbid closing; null or an argument of another type allows
        // it. The back button follows the same choice.
        var canClose = obj is not Settings { showCloseButton: false };
        closeButton.Object.Active = canClose;
        DisableBackButton(!canClose);
        nameValidationRules =
            [new StringNotEmpty(), new StringMaxLength(GameParameters.nameMaxLength),
                new StringInvalidCharactersRegExp(StringInvalidCharactersRegExp.Preset_PlayerName), new StringIsAbusive()];
        ShowAvatars();
        nameInput.Value = UserProfile.Instance.name;
        HideError();
        profileChanged = false;
        base.Init(obj, onInitComplete);
    }

    void ShowAvatars()
    {
        foreach (var old in avatars) old.Object.Destroy();
        avatars.Clear();
        selectedAvatar = null;
        foreach (var settings in ProfileAvatarSettings.GetAvailableAvatars())
        {
            var button = avatarTemplate.Copy(avatarsContainer);
            button.Setup(settings, SelectAvatar);
            avatars.Add(button);
        }
        // An avatarId that is not on offer falls back to the first avatar, so at least one must be
        // available. OnSaveClick relies on a selection being there.
        SelectAvatar(avatars.Find(button => button.settings.id == UserProfile.Instance.avatarId) ?? avatars[0]);
    }

    void SelectAvatar(AvatarSelectorButton button)
    {
        // Unmarking comes first, so a click on the avatar already selected leaves it marked.
        selectedAvatar?.Select(false);
        selectedAvatar = button;
        button.Select(true);
    }

    public override bool HidesTopPanel => true;

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.Enable(false);
    }

    public override void Deactivate()
    {
        if (profileChanged) LocalSaveManager.SetProfileInitedFlag();
        TopDataPanel.Enable(true);
        base.Deactivate();
    }

    // ---- the name

    public void ValidateName(string name)
    {
        // Find stops at the first broken rule, so the order of the array in Init decides which
        // message is shown.
        if (Array.Find(nameValidationRules, rule => !rule.Validate(name)) is { } broken)
            ShowError(broken.GetErrorCode(), broken.GetErrorAdditionalData() ?? []);
        else HideError();
    }

    void ShowError(string code, params string[] data)
    {
        errorMessage.SetTextId(ErrorNamePrefix + code);
        errorMessage.Localize(data);
        MarkError(true);
    }

    void HideError() => MarkError(false);

    /// <summary>
    /// Keeps message, save button and field colour in step. After the server refuses a name, saving
    /// stays off until an edit passes ValidateName.
    /// </summary>
    void MarkError(bool value)
    {
        errorMessage.Object.Active = value;
        saveButton.Interactable = !value;
        nameInput.Rect.Paint = value ? "field.error" : "field";
    }

    // ---- saving

    public void OnSaveClick()
    {
        // Trimmed before comparing, so " Ann " for a player called "Ann" is no rename and, with
        // the same avatar, closes without a request.
        var (name, avatarId) = (nameInput.Value.Trim(), selectedAvatar!.settings.id);
        var isRenamed = name != UserProfile.Instance.name;
        if (!isRenamed && avatarId == UserProfile.Instance.avatarId)
        {
            TryToDeactivate();
            return;
        }
        profileChanged = true;
        waitingScreen.Enable();
        // The callback carries the values that were sent, so what Keep stores does not depend on
        // the input's later state.
        ServerConnection.UpdateProfile(name, avatarId, status => OnProfileUpdated(status, name, avatarId));
        AnalyticsUtils.SendEvent("profile_edit", new Dictionary<string, object> { ["name_changed"] = isRenamed, ["avatar"] = avatarId });
    }

    void OnProfileUpdated(ProfileUpdateStatus status, string name, string avatarId)
    {
        // Lifted for success and failure alike, and before the dialog is checked, since the dialog
        // may be gone by now.
        if (waitingScreen.Exists()) waitingScreen.Disable();
        if (status == ProfileUpdateStatus.AllOk) Keep(name, avatarId);
        else if (this.Exists())
            ShowError(Utils.WriteEnum(status), status == ProfileUpdateStatus.NameTooLong ? [$"{GameParameters.nameMaxLength}"] : []);
    }

    /// <summary>
    /// Stores and announces the accepted values even if the dialog no longer exists; just the steps
    /// after the check need it.
    /// </summary>
    void Keep(string name, string avatarId)
    {
        (UserProfile.Instance.name, UserProfile.Instance.avatarId) = (name, avatarId);
        UserProfile.SaveLocalData();
        GlobalEventManager.SendEvent(GlobalEvents.ProfileUdated);
        if (!this.Exists()) return;
        HideError();
        TryToDeactivate();
    }
}
