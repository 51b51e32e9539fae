using System.Globalization;

namespace Brinewake.Core.Server;

/// <summary>What the login reads from the server, and the slot in which the player's document lies.</summary>
public sealed partial class ServerConnection
{
    public const string OfflineProfileKey = "offline_profile";

    public string RequiredClientVersion { get; private set; } = "0.0.0";
    /// <summary>Where newer versions of the game are to be had.</summary>
    public string StoreLink { get; private set; } = "";

    static T Read<T>(string text) where T : BaseResponse => ServerDataConverter.Deserialize<T>(text)!;

    static void SetClock(BaseResponse response) =>
        Utils.UpdateTimeDiff(long.Parse(response.timestamp ?? throw new InvalidDataException("The server's answer has no time"),
            CultureInfo.InvariantCulture));

    public void CheckServerStatus(Action<ServerStatus> callback) => EnqueueRequest(new MaintenanceRequest(), text =>
    {
        var isClosed = string.Equals(Read<MaintenanceResponse>(text).state, "maintenance!", StringComparison.OrdinalIgnoreCase);
        callback(isClosed ? ServerStatus.OnMaintenance : ServerStatus.Online);
    });

    public void GetMinSupportedVersionFromServer(Action callback)
    {
        var (version, store) = (Utils.GetMinVersionCustomStorageKey(null), Utils.GetStoreLinkStorageKey(null));
        EnqueueRequest(new GetGameParamsRequest(version, store, Utils.GetAnalyticsProvidersStorageKey(),
            Utils.GetTrafficQualityProvidersStorageKey()), text =>
        {
            var response = Read<GetGameParamsResponse>(text);
            SetClock(response);
            RequiredClientVersion = response.parameters.GetValueOrDefault(version, "0.0.0");
            StoreLink = response.parameters.GetValueOrDefault(store, StoreLink);
            EnableReports(response.parameters);
            callback();
        });
    }

    /// <summary>The server decides who gets reports; what it does not mention stays as it was.</summary>
    static void EnableReports(IReadOnlyDictionary<string, string> parameters)
    {
        if (parameters.TryGetValue(Utils.GetAnalyticsProvidersStorageKey(), out var providers))
            AnalyticsUtils.SetEnabledAnalyticsProviders(Utils.TryReadEnumArray<AnalyticsProviderType>(providers, ','));
        if (parameters.TryGetValue(Utils.GetTrafficQualityProvidersStorageKey(), out var sources))
            AnalyticsUtils.SetEnabledTrafficQualityProviders(Utils.TryReadEnumArray<TrafficQualityProviderType>(sources, ','));
    }

    /// <param name="onComplete">Whether the server had a set.</param>
    /// <param name="abGroup">Below 0: the set for everybody.</param>
    public void LoadTables(Action<bool> onComplete, int abGroup)
    {
        var key = Utils.GetTablesCustomStorageKey(abGroup, null);
        EnqueueRequest(new GetGameParamsRequest(key), text =>
        {
            var archive = Read<GetGameParamsResponse>(text).parameters.GetValueOrDefault(key);
            if (!string.IsNullOrEmpty(archive)) ExtractTables(archive);
            onComplete(!string.IsNullOrEmpty(archive));
        });
    }

    static void ExtractTables(string base64)
    {
        var archive = Convert.FromBase64String(base64);
        // The player's own server mostly sends what the game came with and has long read.
        var isNew = !TableSet.IsOwn(archive);
        if (isNew) TableSet.Unpack(archive, Utils.GetTemplateFolder());
        GameDataLoader.Instance.Reset();
        UserProfile.TablesLoaded = isNew;
        GameDataLoader.Instance.CheckDataIsLoaded();
    }

    /// <param name="onTooNew">A later edition of the game wrote the document, and only that can read it.</param>
    public void LoadProfile(Action<ProfileData> callback, Action onTooNew) =>
        EnqueueRequest(new GetSlotRequest([OfflineProfileKey], sendOnOnline: true), text =>
        {
            var response = Read<GetSlotResponse>(text);
            SetClock(response);
            var stored = response.parameters.GetValueOrDefault(OfflineProfileKey);
            if (simulator.IsTooNew(stored)) onTooNew();
            else callback(ServerDataConverter.ConvertUserProfile(simulator.InitProfile(stored))!);
        });

    /// <summary>Calls back when the server has the text.</summary>
    public static void SaveProfile(string profile, Action callback)
    {
        if (OnlineServer.Address == null) World.Current.AfterTick(callback);
        else
            Instance.EnqueueRequest(new SetSlotRequest(new Dictionary<string, string> { [OfflineProfileKey] = profile }, sendOnOnline: true),
                _ => callback());
    }

    /// <summary>The player asked for a fresh start. With the preferences goes the identity of this installation.</summary>
    public void DeleteUser()
    {
        AnalyticsUtils.SendEvent("profile_delete");
        UserProfile.ResetLocalData();
        simulator.BlockSaving();
        simulator.ForgetPendingSave();
        EnqueueRequest(new SetSlotRequest(new Dictionary<string, string> { [OfflineProfileKey] = "" }, sendOnOnline: true),
            _ => RestartGame("Profile was deleted."));
        World.Preferences.DeleteAll();
        World.Preferences.Save();
    }

    public void GetProfileAdditionalData(IEnumerable<string> keys, Action<Dictionary<string, string>> callback) =>
        EnqueueRequest(new GetSlotRequest(keys, sendOnOnline: false), text => callback(Read<GetSlotResponse>(text).parameters));

    public static void SetProfileAdditionalData(IReadOnlyDictionary<string, string> parameters)
    {
        if (Document != null) Instance.EnqueueRequest(new SetSlotRequest(parameters, sendOnOnline: false));
    }
}
