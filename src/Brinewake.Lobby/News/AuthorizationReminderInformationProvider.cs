/*
 * Opens the sign-in reminder on a quiet home screen when the stored session count reaches the
 * configured interval.
 */
namespace Brinewake.Lobby.News;

/// <summary>Reminds the player to sign in after several sessions without an account.</summary>
public sealed class AuthorizationReminderInformationProvider(InformationController informationController)
    : HomeInformationProvider(informationController)
{
    public override InformationType InfoType => InformationType.SocialAuthorizationReminder;
    public override bool BlockController => false;

    public override bool HasInfoToShow() =>
        BaseShownCheck() && ServerConnection.DoesInstanceExist() && ServerConnection.Instance is { HasAccounts: true, SocialNetworkId: 0 }
            && World.Current.Preferences.Number(ServerConnection.SessionsWithoutAccount) >= GameParameters.SocialAuthorizationReminderSessionInterval;

    public override void ShowInfo()
    {
        Open(Dialog.AuthorizationReminder);
        // Starts the count again. Otherwise the condition would still hold at the next check.
        World.Current.Preferences.Set(ServerConnection.SessionsWithoutAccount, 0);
    }

    /// <summary>
    /// Replaces the base's call to Unblock, since BlockController is false here.
    /// </summary>
    protected override void OnDialogClose() { }
}
