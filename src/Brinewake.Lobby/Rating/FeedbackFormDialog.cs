/*
 * Collects a message and ticked topics, reports them to analytics and offers to open a letter in
 * the mail program. SendFeedback closes the dialog at once for a short text, otherwise after the
 * player has answered the prompt. A reward handed to Init is kept until Deactivate, so sending,
 * declining and leaving the form empty all lead to it.
 */
namespace Brinewake.Lobby.Rating;

/// <summary>Lets the player write to the developers. The message opens in his own mail program, where he can check it before sending.</summary>
public sealed class FeedbackFormDialog : StandaloneDialog
{
    const int ShortestLetter = 6;
    const float Grown = 1.02f, GrowSeconds = 0.5f;

    /// <summary>
    /// Paired with the checkboxes by position, so both must keep the same order; a checkbox beyond
    /// the fourth is never reported.
    /// </summary>
    [Shared("never changes")] static readonly string[] aliases = ["balance", "matchmaking", "campaign", "performance"];

    ModalWindow modalWindow = null!;
    PopupFadeMessage popupFadeMessage = null!;
    Reward? reward;
    Tween? growth;

    public Toggle[] checkboxes = [];
    public required TextInput inputText;
    public required Button sendButton;
    public required SceneObject placeholder;

    bool TextfieldTouched => inputText.Value.Length > 0;
    /// <summary>
    /// A reward is passed in only after a rating, so its presence tells analytics where the form
    /// was opened.
    /// </summary>
    string Source => reward == null ? "settings" : "rateme";

    void Construct(ModalWindow modalWindow, PopupFadeMessage popupFadeMessage) =>
        (this.modalWindow, this.popupFadeMessage) = (modalWindow, popupFadeMessage);

    protected override void OnCreated()
    {
        inputText.Changed += _ => RefreshButton();
        inputText.Begun += () => growth = Tween(1, Grown, GrowSeconds, Resize).Ease(Ease.InOutBack).Sparing();
        inputText.Submitted += _ =>
        {
            // Stopping the tween leaves the field at the size it has reached, so the size is reset
            // separately.
            growth?.Stop();
            Resize(1);
        };
        foreach (var checkbox in checkboxes) checkbox.Changed += _ => RefreshButton();
    }

    /// <summary>The field grows a little while the player writes in it.</summary>
    void Resize(float scale) => inputText.Object.Scale = new(scale, scale, 1);

    /// <param name="obj">The reward for the rating, granted when this dialog is done.</param>
    public override void Init(object? obj, Action onInitComplete)
    {
        reward = obj as Reward;
        inputText.Value = "";
        foreach (var checkbox in checkboxes) checkbox.Value = false;
        // Called directly, so the button and placeholder are right even if the resets above
        // changed nothing and raised no event.
        RefreshButton();
        base.Init(obj, onInitComplete);
    }

    void RefreshButton()
    {
        placeholder.Active = !TextfieldTouched;
        sendButton.Interactable = TextfieldTouched || Array.Exists(checkboxes, checkbox => checkbox.Value);
    }

    public void SendFeedback()
    {
        // Reported before the prompt, whether or not a letter is sent later.
        if (TextfieldTouched) Report("feedback", "notes", inputText.Value);
        foreach (var (checkbox, alias) in checkboxes.Zip(aliases)) if (checkbox.Value) Report("feedback_checkbox", "checkbox", alias);
        // "Hello" has 5 characters and closes the form without a prompt; "Thanks" has 6 and brings
        // the offer to write a letter.
        if (inputText.Value.Length < ShortestLetter) TryToDeactivate();
        else
            modalWindow.ShowConfirm("support_email_prompt_title", "support_email_prompt_content", "support_email_prompt_button",
                SendFeedbackEmail, ExitWithoutEmail);
    }

    void Report(string name, string key, string value) =>
        AnalyticsUtils.SendEvent(name, new Dictionary<string, object> { [key] = value, ["source"] = Source });

    void SendFeedbackEmail()
    {
        modalWindow.Close();
        // If no mail program opens, the form stays with its text, so the player can try again.
        if (World.Display.Open(Letter)) TryToDeactivate();
        else popupFadeMessage.Show("support_email_failed");
    }

    string Letter
    {
        get
        {
            var text = $"{inputText.Value}\n\nUID: {UIDPanel.GetProfileId()}\n\nPlatform: {Environment.OSVersion.Platform}\n\nVersion: {Device.Current.ApplicationVersion}";
            // Subject and body are escaped because line breaks, spaces or an ampersand in the
            // player's text would otherwise break the link.
            return $"mailto:{Localization.Instance.Get("support_email_address")}?subject={Uri.EscapeDataString(Localization.Instance.Get("support_email_subject"))}&body={Uri.EscapeDataString(text)}";
        }
    }

    void ExitWithoutEmail()
    {
        modalWindow.Close();
        TryToDeactivate();
    }

    public override void Deactivate()
    {
        // Opened here and not in SendFeedback, so that the player also gets the reward when he
        // closes the form without writing.
        if (reward != null) DialogController.OpenReward(reward);
        base.Deactivate();
    }
}
