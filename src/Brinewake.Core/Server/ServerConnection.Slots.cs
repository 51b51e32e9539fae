/*
 * Fetches what the login needs (server status, supported version, table set and player document)
 * and writes or deletes that document. Each loading method queues a request through
 * EnqueueRequest, parses the answer's text with Read and then calls back, so results arrive in a
 * later frame. The player's document is a single text under OfflineProfileKey, which loading,
 * saving and deleting share. Answers with game parameters or the document also set the clock.
 */
using System.Globalization;

namespace Brinewake.Core.Server;

/// <summary>Loads the login data from the server, and the slot with the player's document.</summary>
public sealed partial class ServerConnection
{
    /// <summary>
    /// Documents are stored under this key. With another value, LoadProfile would find none for
    /// existing players.
    /// </summary>
    public const string OfflineProfileKey = "offline_profile";

    public string RequiredClientVersion { get; private set; } = "0.0.0";
    /// <summary>Address of the page with newer versions of the game.</summary>
    public string StoreLink { get; private set; } = "";

    static T Read<T>(string text) where T : BaseResponse => ServerDataConverter.Deserialize<T>(text)!;

    /// <summary>
    /// A missing or unreadable time throws, which ends the answer's handler before its callback is
    /// reached. The invariant culture keeps parsing independent of the device's language.
    /// </summary>
    static void SetClock(BaseResponse response) =>
        Utils.UpdateTimeDiff(long.Parse(response.timestamp ?? throw new InvalidDataException("The server's answer has no time"),
            CultureInfo.InvariantCulture));

    public void CheckServerStatus(Action<ServerStatus> callback) => EnqueueRequest(new MaintenanceRequest(), text =>
    {
        // Only this word, in upper or lower case, means closed; another state or none counts as
        // online.
        var isClosed = string.Equals(Read<MaintenanceResponse>(text).state, "maintenance!", StringComparison.OrdinalIgnoreCase);
        callback(isClosed ? ServerStatus.OnMaintenance : ServerStatus.Online);
    });

    public void GetMinSupportedVersionFromServer(Action callback)
    {
        // The same keys ask for the values and find them in the answer, so they are worked out
        // once.
        var (version, store) = (Utils.GetMinVersionCustomStorageKey(null), Utils.GetStoreLinkStorageKey(null));
        EnqueueRequest(new GetGameParamsRequest(version, store, Utils.GetAnalyticsProvidersStorageKey(),
            Utils.GetTrafficQualityProvidersStorageKey()), text =>
        {
            var response = Read<GetGameParamsResponse>(text);
            SetClock(response);
            // If the server names no version, this goes back to 0.0.0, whereas the store link
            // keeps its earlier value.
            RequiredClientVersion = response.parameters.GetValueOrDefault(version, "0.0.0");
            StoreLink = response.parameters.GetValueOrDefault(store, StoreLink);
            EnableReports(response.parameters);
            callback();
        });
    }

    /// <summary>The server decides which analytics services are enabled; those it does not mention stay unchanged.</summary>
    static void EnableReports(IReadOnlyDictionary<string, string> parameters)
    {
        if (parameters.TryGetValue(Utils.GetAnalyticsProvidersStorageKey(), out var providers))
            AnalyticsUtils.SetEnabledAnalyticsProviders(Utils.TryReadEnumArray<AnalyticsProviderType>(providers, ','));
        if (parameters.TryGetValue(Utils.GetTrafficQualityProvidersStorageKey(), out var sources))
            AnalyticsUtils.SetEnabledTrafficQualityProviders(Utils.TryReadEnumArray<TrafficQualityProviderType>(sources, ','));
    }

    /// <param name="onComplete">Receives whether the server had a table set.</param>
    /// <param name="abGroup">Negative for the general set.</param>
    public void LoadTables(Action<bool> onComplete, int abGroup)
    {
        var key = Utils.GetTablesCustomStorageKey(abGroup, null);
        EnqueueRequest(new GetGameParamsRequest(key), text =>
        {
            var archive = Read<GetGameParamsResponse>(text).parameters.GetValueOrDefault(key);
            // A missing or empty archive leaves the present tables alone and reports false.
            // Otherwise they are unpacked before the callback runs.
            if (!string.IsNullOrEmpty(archive)) ExtractTables(archive);
            onComplete(!string.IsNullOrEmpty(archive));
        });
    }

    static void ExtractTables(string base64)
    {
        var isNew = TableSet.Unpack(Convert.FromBase64String(base64), Utils.GetTemplateFolder());
        // The loader is reset only once the new files are in the folder, and is asked for its data
        // after that.
        GameDataLoader.Instance.Reset();
        UserProfile.TablesLoaded = isNew;
        GameDataLoader.Instance.CheckDataIsLoaded();
    }

    /// <param name="onTooNew">Called if a newer version of the game wrote the document, which this one cannot read.</param>
    public void LoadProfile(Action<ProfileData> callback, Action onTooNew) =>
        EnqueueRequest(new GetSlotRequest([OfflineProfileKey], sendOnOnline: true), text =>
        {
            var response = Read<GetSlotResponse>(text);
            SetClock(response);
            // Null for a player without a document; IsTooNew and InitProfile both receive that
            // null.
            var stored = response.parameters.GetValueOrDefault(OfflineProfileKey);
            if (simulator.IsTooNew(stored)) onTooNew();
            else callback(ServerDataConverter.ConvertUserProfile(simulator.InitProfile(stored))!);
        });

    /// <summary>Calls back once the server has stored the text.</summary>
    public static void SaveProfile(string profile, Action callback)
    {
        // Without a server address nothing is sent, but the callback still comes after the tick
        // and not inside this call, so callers can rely on it being late in both cases.
        if (OnlineServer.Address == null) World.Current.AfterTick(callback);
        else
            Instance.EnqueueRequest(new SetSlotRequest(new Dictionary<string, string> { [OfflineProfileKey] = profile }, sendOnOnline: true),
                _ => callback());
    }

    /// <summary>Deletes the player on request. The preferences, including the installation's id, go as well.</summary>
    public void DeleteUser()
    {
        AnalyticsUtils.SendEvent("profile_delete");
        UserProfile.ResetLocalData();
        // Both calls must precede the request, or a late save could write the old document over
        // the empty one.
        simulator.BlockSaving();
        simulator.ForgetPendingSave();
        EnqueueRequest(new SetSlotRequest(new Dictionary<string, string> { [OfflineProfileKey] = "" }, sendOnOnline: true),
            _ => RestartGame("Profile was deleted."));
        // Doesn't wait for the answer; the request has already been copied and queued.
        World.Preferences.DeleteAll();
        World.Preferences.Save();
    }

    public void GetProfileAdditionalData(IEnumerable<string> keys, Action<Dictionary<string, string>> callback) =>
        EnqueueRequest(new GetSlotRequest(keys, sendOnOnline: false), text => callback(Read<GetSlotResponse>(text).parameters));

    public static void SetProfileAdditionalData(IReadOnlyDictionary<string, string> parameters)
    {
        // Without a document nothing is sent, and the caller isn't told.
        if (Document != null) Instance.EnqueueRequest(new SetSlotRequest(parameters, sendOnOnline: false));
    }
}
