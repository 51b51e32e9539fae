/*
 * Talks to the server in a fixed order: status, required version, tables, authorization, profile.
 * StartConnection sends each request and waits until its callback has raised the matching flag,
 * with a message if that takes too long. isConnected then lets LoadingProcess go on, which itself
 * waits for the profile and the essential data.
 */
namespace Brinewake.Lobby.Login;

/// <summary>The login: checks maintenance and the required version, loads the tables and identifies the player.</summary>
public sealed partial class ConnectionLogic
{
    const float ResponseMaxDelay = 10;

    bool serverStatusChecked, serverStatusDialogOpened, minVersionRetrived, tablesRetrived, isAuthComplete, isConnected,
        profileIsLoaded, essentialDataLoaded;

    static ServerConnection Server => ServerConnection.Instance;

    IEnumerator<Wait> StartConnection()
    {
        yield return Wait.Frame;
        Server.Init();
        Server.CheckServerStatus(OnServerStatusChecked);
        // Runs alongside the wait below and repeats the status request until the server is online.
        Run(StatusAutoRecheck());
        yield return Run(WaitAndShowInternetCheck(() => serverStatusChecked));
        loadingBar.SetValue(80, "loading_progress_check_version");
        Server.GetMinSupportedVersionFromServer(OnVersionLoaded);
        yield return Run(WaitAndShowInternetCheck(() => minVersionRetrived));
        loadingBar.SetValue(85, "loading_progress_load_tables");
        // The player's test group is known only from the profile, so the tables are loaded with -1
        // first. OnProfileLoaded loads them again if the group is 0 or higher.
        Server.LoadTables(OnTablesLoaded, abGroup: -1);
        yield return Run(WaitAndShowInternetCheck(() => tablesRetrived));
        Server.AuthorizationRequest(rebindAccountWindow, OnAuthorizationSuccess);
        yield return Run(WaitAndShowInternetCheck(() => isAuthComplete));
        isConnected = true;
        Server.NoteLogin();
        Server.LoadProfile(OnProfileLoaded, () => modalWindow.ShowNewerProfileDialog(World.Display.Quit));
    }

    /// <summary>Shows a message if an answer takes too long. The time in which the player chooses a profile does not count.</summary>
    IEnumerator<Wait> WaitAndShowInternetCheck(Func<bool> condition)
    {
        var since = World.RealTime;
        // Ends on the answer or after ResponseMaxDelay. An answer after 4 seconds shows no
        // message; one after 13 seconds finds the message that appeared at 10 and closes it.
        yield return Wait.Until(() =>
        {
            if (rebindAccountWindow is { IsChoosing: true }) since = World.RealTime;
            return condition() || World.RealTime - since >= ResponseMaxDelay;
        });
        if (!condition())
        {
            modalWindow.ShowCheckInternetConnection();
            yield return Wait.Until(condition);
        }
        modalWindow.Close();
    }

    IEnumerator<Wait> StatusAutoRecheck()
    {
        while (!serverStatusChecked)
        {
            yield return Wait.RealSeconds(GameParameters.maintenanceReconnectTime);
            // Checked again because the answer may have come during the pause.
            if (!serverStatusChecked) Server.CheckServerStatus(OnServerStatusChecked);
        }
    }

    void OnServerStatusChecked(ServerStatus status)
    {
        if (status == ServerStatus.Online)
        {
            serverStatusChecked = true;
            if (serverStatusDialogOpened) modalWindow.Close();
            return;
        }
        modalWindow.ShowMaintenanceDialog(() =>
        {
            modalWindow.Close();
            Server.CheckServerStatus(OnServerStatusChecked);
            serverStatusDialogOpened = false;
        });
        serverStatusDialogOpened = true;
    }

    void OnVersionLoaded()
    {
        // Compared as versions, not as text, so 1.10 is newer than 1.9. If the client is too old,
        // minVersionRetrived stays false and StartConnection does not get to the tables.
        if (Version.Parse(Server.clientVersion) < Version.Parse(Server.RequiredClientVersion)) modalWindow.ShowOldVersionDialog(GetNewVersion);
        else minVersionRetrived = true;
        AnalyticsUtils.Instance.Init();
    }

    void GetNewVersion()
    {
        Utils.OpenStorePage();
        World.Display.Quit();
    }

    void OnTablesLoaded(bool isLoaded)
    {
        if (!isLoaded) throw new InvalidOperationException("Таблицы не в порядке. Не знаю что делать.");
        tablesRetrived = true;
        // The later loading for a test group has its own callback, so it does not start the
        // services again.
        services?.Start();
    }

    void OnAuthorizationSuccess(bool isSuccess, int userId)
    {
        if (!isSuccess) throw new InvalidOperationException("Authorization failed");
        UserProfile.UserId = userId;
        isAuthComplete = true;
    }

    void OnProfileLoaded(ProfileData profile)
    {
        // A negative group needs no other tables. For group 2, the profile is set up only after
        // the tables of that group have arrived.
        if (profile.abTestGroup < 0) SetupProfile(profile);
        else Server.LoadTables(isLoaded =>
        {
            if (!isLoaded) throw new InvalidOperationException("Не удалось получить таблицы для AB тестов. Не знаем что делать.");
            SetupProfile(profile);
        }, profile.abTestGroup);
    }

    void SetupProfile(ProfileData profile)
    {
        Localization.Instance.ReloadCurrentLanguage();
        UserProfile.SetProfile(profile);
        // Raised last, because LoadingProcess requests the essential data as soon as it sees this
        // flag.
        profileIsLoaded = true;
    }

    void RequestEssentialData() => Server.GetProfileAdditionalData(UserProfile.essentialDataKeys, data =>
    {
        UserProfile.OnEssentialDataRecieved(data);
        essentialDataLoaded = true;
    });

    /// <summary>After an error, the player can try again.</summary>
    void OfferRestart()
    {
        modalWindow.Close();
        // Restart is passed for both callbacks, so either one starts the game again.
        modalWindow.ShowConfirm("", "connection_login_failed", "common_reconnect", Restart, Restart);

        static void Restart() => Server.RestartGame();
    }
}
