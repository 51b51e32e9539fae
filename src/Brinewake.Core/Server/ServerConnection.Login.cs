/*
 * Signs the player in through a social provider, sends the resulting ids to the server, and
 * settles which profile to use when several suit. AuthorizationRequest waits for the sign-in where
 * needed and queues the request; its answer either completes the login or leads to
 * LetPlayerChoose, which loads the candidates' documents before showing them. The account id and
 * network id are shared state: a sign-in stores both together and ForgetAccount clears both.
 * FindProviders must run before a sign-in, because until then the provider list is empty and the
 * sign-in loops do nothing.
 */
namespace Brinewake.Core.Server;

/// <summary>Identifies the player by device or social account, and lets him choose between several profiles.</summary>
public sealed partial class ServerConnection
{
    /// <summary>
    /// Preference key. NoteLogin sets it to 1 after a login with an account, and from then on
    /// NeedAwaitSocialNetwork is false.
    /// </summary>
    const string NotAwaitLogin = "not_await_login_social";
    public const string SessionsWithoutAccount = "no_social_session_counter";

    IAuthorizationProvider[] socialAuthorizationProviders = [];

    /// <summary>Id of the signed-in account; empty if there is none.</summary>
    public string socialServiceAuthorizationId { get; private set; } = "";
    public int SocialNetworkId { get; private set; }

    void FindProviders()
    {
        // Without a registered service the list stays empty rather than null, so the loops and
        // searches over it need no check.
        socialAuthorizationProviders = World.Services.Find(typeof(IAuthorizationProvider)) is IAuthorizationProvider provider ? [provider] : [];
        foreach (var each in socialAuthorizationProviders) each.Initialize();
    }

    public bool NeedSocialAuthorization =>
        socialServiceAuthorizationId.Length == 0 && socialAuthorizationProviders.Any(provider => provider.IsSilentAuthentication);
    public bool NeedAwaitSocialNetwork => World.Preferences.Number(NotAwaitLogin) == 0;

    internal AuthorizationRequest NewAuthorization(bool reconnect) =>
        new(DeviceId, SocialNetworkId, socialServiceAuthorizationId, clientVersion, reconnect);

    /// <summary>
    /// A completed task does not prove that there is an account: after the first login with one,
    /// the sign-in may still be running.
    /// </summary>
    internal Task AwaitSocialNetwork() => NeedSocialAuthorization ? SignInSilently() : Task.CompletedTask;

    /// <summary>Waits for the sign-in until the player has logged in with an account once; later it runs in the background.</summary>
    Task SignInSilently()
    {
        // The sign-in starts in both cases. When it is not awaited, a request built right
        // afterwards can still carry an empty account id.
        var signIn = GetSocialId();
        return NeedAwaitSocialNetwork ? signIn : Task.CompletedTask;
    }

    /// <param name="onComplete">Receives success and the player's id.</param>
    public async void AuthorizationRequest(ISelectProfileListener? selectProfileListener, Action<bool, int> onComplete, bool reconnect = false)
    {
        if (socialServiceAuthorizationId.Length == 0) await SignInSilently();
        // The request is built after the await, so that it picks up an account the sign-in has
        // just stored.
        EnqueueRequest(NewAuthorization(reconnect), text => HandleAuthorizationResponse(selectProfileListener, text, onComplete));
    }

    void HandleAuthorizationResponse(ISelectProfileListener? selectProfileListener, string text, Action<bool, int> onComplete)
    {
        var response = ServerDataConverter.Deserialize<AuthorizationResponse>(text)!;
        if (response.otherSuitableUsers is not { Length: > 0 } others)
        {
            onComplete(true, response.userId);
            return;
        }
        if (selectProfileListener == null) throw new InvalidOperationException("No select profile listeners to select profile");
        // The profile from the answer itself goes first, then the others: with two others, three
        // documents are requested.
        LetPlayerChoose([new ServerProfileForSelect { userId = response.userId, data = response.profile }, .. others],
            selectProfileListener, onComplete);
    }

    /// <summary>Shows the choice once the documents of all profiles have arrived.</summary>
    void LetPlayerChoose(List<ServerProfileForSelect> profiles, ISelectProfileListener selectProfileListener, Action<bool, int> onComplete)
    {
        // Counts the answers still missing. With three profiles it falls to 2, 1 and 0, and only
        // the callback that reaches 0 shows the list.
        var awaited = profiles.Count;
        foreach (var profile in profiles)
            EnqueueRequest(new GetSlotRequest([OfflineProfileKey], sendOnOnline: true, profile.userId), async text =>
            {
                profile.data = ReadProfile(text) ?? profile.data;
                if (--awaited > 0) return;
                selectProfileListener.SetProfiles(profiles);
                await selectProfileListener.TrySelectProfile(onComplete);
            });
    }

    /// <summary>If a document cannot be read, the profile's summary is kept, so that the player can still choose it.</summary>
    ServerProfileData? ReadProfile(string text)
    {
        // A missing key yields null here and is treated like an empty document.
        var document = ServerDataConverter.Deserialize<GetSlotResponse>(text)!.parameters.GetValueOrDefault(OfflineProfileKey);
        if (string.IsNullOrEmpty(document)) return null;
        // Only unreadable content is tolerated; other exceptions pass on to the caller.
        try { return ServerSimulator.GetProfileFromString(document).profile; }
        catch (Exception fault) when (fault is Newtonsoft.Json.JsonException or InvalidDataException)
        {
            World.Log.Warn("A profile cannot be read: " + fault.Message);
            return null;
        }
    }

    /// <summary>Keeps one profile and logs in again.</summary>
    public void RemoveUserDuplicateRequest(Action<bool, int> callback, int userId) => EnqueueRequest(new RemoveUserDuplicateRequest(userId), text =>
    {
        if (!ServerDataConverter.Deserialize<RemoveUserDuplicateResponse>(text)!.isSuccess)
            throw new InvalidOperationException("The other profiles could not be removed");
        // No listener is passed, so an answer that still offers several profiles makes
        // HandleAuthorizationResponse throw.
        AuthorizationRequest(null, callback);
    });

    async Task GetSocialId()
    {
        SocialNetworkId = 0;
        if (socialServiceAuthorizationId.Length > 0) return;
        var preferred = World.Preferences.Number(RememberedSignIn.Remembered);
        foreach (var provider in socialAuthorizationProviders)
        {
            // Silent providers are tried regardless of the preference, others only if remembered.
            // With 2 remembered, a non-silent provider with id 3 is skipped.
            if (!provider.IsSilentAuthentication && provider.SocialNetworkId != preferred) continue;
            await provider.TryAuthorizeInService(() => TakeAccount(provider),
                () => GlobalEventManager.SendEvent(GlobalEvents.SocialAuthorizationFail));
            // Stops at the first success, so that a later provider cannot replace the account.
            if (provider.IsSignedIn) return;
        }
    }

    void TakeAccount(IAuthorizationProvider provider)
    {
        // The success callback alone is not enough: without a signed-in provider the ids stay
        // unchanged and no event is sent.
        if (!provider.IsSignedIn) return;
        (socialServiceAuthorizationId, SocialNetworkId) = (provider.Id, provider.SocialNetworkId);
        GlobalEventManager.SendEvent(GlobalEvents.SocialAuthorizationSuccess);
    }

    /// <summary>Called when the player signs in from the settings.</summary>
    public async void SetSocialNetwork(int snId, Action? onSuccess, Action? onFail)
    {
        // If no provider has this id, the loop is empty and neither callback runs.
        foreach (var provider in socialAuthorizationProviders.Where(provider => provider.SocialNetworkId == snId))
            await provider.TryAuthorizeInService(() =>
            {
                (socialServiceAuthorizationId, SocialNetworkId) = (provider.Id, snId);
                onSuccess?.Invoke();
            }, () =>
            {
                ForgetAccount();
                onFail?.Invoke();
            });
    }

    public async Task LogOut(Action? callback)
    {
        foreach (var provider in socialAuthorizationProviders.Where(provider => provider.IsSignedIn)) await provider.LogOut(callback);
        ForgetAccount();
    }

    void ForgetAccount() => (socialServiceAuthorizationId, SocialNetworkId) = ("", 0);

    /// <summary>
    /// Id 0 does not count, as ForgetAccount uses it for no network.
    /// </summary>
    public bool HasAccounts => Array.Exists(socialAuthorizationProviders, provider => provider.SocialNetworkId != 0);
    public IAuthorizationProvider? GetSocialNetworkProvider(int snId) =>
        Array.Find(socialAuthorizationProviders, provider => provider.SocialNetworkId == snId);

    /// <summary>Called after each login: counts logins without an account, for the reminder.</summary>
    public void NoteLogin()
    {
        // Must precede the next line, which reads this preference through NeedAwaitSocialNetwork.
        if (socialServiceAuthorizationId.Length > 0) World.Preferences.Set(NotAwaitLogin, 1);
        var isMissed = (SocialNetworkId == 0 || socialServiceAuthorizationId.Length == 0) && NeedAwaitSocialNetwork;
        // A count of 2 becomes 3 after another login without an account. Once an account has been
        // seen, it is set to 0 each time.
        World.Preferences.Set(SessionsWithoutAccount, isMissed ? World.Preferences.Number(SessionsWithoutAccount) + 1 : 0);
    }
}
