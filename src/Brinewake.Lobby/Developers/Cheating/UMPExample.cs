/*
 * Requests or resets advertising consent through the bridge and lists the answers in a text.
 * ShowAnswer switches between question and answer, and enabling the screen returns it to the
 * question.
 */
namespace Brinewake.Lobby.Developers.Cheating;

/// <summary>Opens the consent form for advertisements, as at the start of the game, and shows the answer.</summary>
public sealed class UMPExample : Component
{
    UMPBridge? bridge;

    public required Text log;
    public required SceneObject questions, exitButton;

    void Construct(UMPBridge? bridge) => this.bridge = bridge;

    protected override void OnEnabled() => ShowAnswer(false);

    void ShowAnswer(bool isAsked) =>
        (questions.Active, exitButton.Active, log.Value) = (!isAsked, isAsked, isAsked ? "" : "What comes back will stand here.");

    public void GetConsent()
    {
        ShowAnswer(true);
        bridge!.GetConsent((isGiven, message) => Tell($"GetConsentResult = {isGiven}; Message - {message}"),
            isAllowed => Tell($"CanRequestAds = {isAllowed}"));
    }

    public void ResetConsent()
    {
        ShowAnswer(true);
        bridge!.ResetConsent();
        Tell("Consent has been reseted. Restart your app.");
    }

    /// <summary>
    /// Appends instead of replacing, because GetConsent reports through two callbacks and both
    /// answers should stay readable. Trim drops the line break before the first line.
    /// </summary>
    void Tell(string line)
    {
        log.Value = $"{log.Value}\n{line}".Trim();
        World.Log.Info(line);
    }

    public void Exit() => World.Display.Quit();
    public void Close() => Object.Active = false;
}
