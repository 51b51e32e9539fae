/*
 * The routine waits for an internet connection, then starts the fetch and watches it against a
 * time limit. The fetch itself first waits for the services to start and the player to be signed
 * in. Whichever comes first, the ConfigFetched event or the time limit, sets ResponseReceived and
 * is logged.
 */
namespace Brinewake.Core.Services.CloudServices;

/// <summary>Asks once, at the start, for settings changed since this version was released. The game never waits for them.</summary>
public sealed class RemoteSettingsLoader
{
    const int MillisecondsInSecond = 1000;

    readonly IOnlineServices services;
    readonly OnlineServicesInitializer onlineServicesInitializer;
    readonly CloudServicesManager cloudServicesManager;

    /// <summary>An answer has arrived or the time limit has passed.</summary>
    public bool ResponseReceived { get; private set; }

    public RemoteSettingsLoader(IRoutineRunner runner, IOnlineServices services, OnlineServicesInitializer onlineServicesInitializer,
        CloudServicesManager cloudServicesManager)
    {
        (this.services, this.onlineServicesInitializer, this.cloudServicesManager) = (services, onlineServicesInitializer, cloudServicesManager);
        services.ConfigFetched += ApplyRemoteSettings;
        runner.StartRoutine(Load());
    }

    IEnumerator<Wait> Load()
    {
        while (!services.IsInternetReachable) yield return Wait.RealSeconds(1);
        // The clock starts only once there is a connection, but it includes the waits for
        // initialization and sign-in. After 2.5 seconds, 2500 is compared with the limit.
        var (fetch, since) = (FetchConfig(), World.Current.RealTime);
        yield return Wait.Until(() => fetch.IsCompleted
            || (World.Current.RealTime - since) * MillisecondsInSecond >= GameParameters.remoteConfigTimeout);
        // The fetch is not cancelled at the time limit; its late answer is ignored because
        // ResponseReceived is already set.
        if (!fetch.IsCompleted) ApplyRemoteSettings(new(ConfigOrigin.Default, ConfigStatus.Failed));
        else if (fetch.Exception is { } fault) World.Current.Log.Warn("No remote settings: " + fault.InnerException!.Message);
    }

    async Task FetchConfig()
    {
        var started = new TaskCompletionSource();
        // If initialization fails, this action is never called, and only the time limit ends the
        // wait in Load.
        onlineServicesInitializer.Subscribe(started.SetResult);
        await started.Task;
        // Throws if the sign-in failed, so no settings are requested.
        await cloudServicesManager.SignedInTask;
        await services.FetchConfig();
    }

    void ApplyRemoteSettings(ConfigResponse response)
    {
        if (ResponseReceived || !Enum.IsDefined(response.Origin)) return;
        ResponseReceived = true;
        World.Current.Log.Info(response.Origin switch
        {
            ConfigOrigin.Remote => "New settings loaded this session; update values accordingly.",
            ConfigOrigin.Cached => "No settings loaded this session; using cached values from a previous session.",
            _ => "No settings loaded this session; using default values.",
        });
    }
}
