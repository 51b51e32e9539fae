/*
 * Writes the id when the panel is enabled and again after a sign-in, because the account id then
 * replaces the device id. A click shows a notice in the same text for NoteSeconds, after which the
 * id returns.
 */
namespace Brinewake.Lobby.Options;

/// <summary>Shows the player's id. A click copies it, for example for a message to support.</summary>
public sealed class UIDPanel : Component
{
    const float NoteSeconds = 3;

    public required Text uidInput;

    protected override void OnCreated() => this.Listen(GlobalEvents.SocialAuthorizationSuccess, SetDeviceID);
    protected override void OnEnabled() => SetDeviceID();

    void SetDeviceID() => uidInput.Value = "UID: " + GetProfileId();

    /// <summary>
    /// DoesInstanceExist is asked first, so that Instance is not used without a connection.
    /// </summary>
    public static string GetProfileId() =>
        ServerConnection.DoesInstanceExist() && ServerConnection.Instance.socialServiceAuthorizationId is { Length: > 0 } account
            ? account : Utils.GetDeviceId(true);

    public void OnClick()
    {
        World.Ui.Clipboard.Text = GetProfileId();
        uidInput.Key = "uid_copied";
        Run(ShowAgain());
    }

    IEnumerator<Wait> ShowAgain()
    {
        yield return Wait.RealSeconds(NoteSeconds);
        SetDeviceID();
    }
}
