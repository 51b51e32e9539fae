namespace Brinewake.Core.Helpers;

/// <summary>The files of the design tables, and the keys under which the server stores newer ones.</summary>
public static partial class Utils
{
    /// <summary>Opens the server's file if it has sent a set of tables, else the one shipped with the game. The caller closes it.</summary>
    public static Stream OpenDataFile(string path)
    {
        if (UserProfile.TablesLoaded)
            try { return File.OpenRead(Path.Combine(GetTemplateFolder(), path + ".json")); }
            catch (Exception fault) { World.Current.Log.Warn("Проблема с таблицами полученными от сервера. " + fault.Message); }
        if (LoadDataAsset(path) is { } file) return file;
        World.Current.Log.Error("Not found internal data list resource: " + path);
        return new MemoryStream();
    }

    public static Stream? LoadDataAsset(string fileName)
    {
        var file = Path.Combine(Folders.Content, "data", fileName + ".json");
        return File.Exists(file) ? File.OpenRead(file) : null;
    }

    public static string GetTemplateFolder() => Path.Combine(Device.Current.SavedFolder, "Templates");

    /// <param name="abGroup">Negative for none.</param>
    public static string GetTablesCustomStorageKey(int abGroup, string? platform) =>
        $"tables_{Device.Current.ApplicationVersion}_{PlatformOr(platform)}" + (abGroup >= 0 ? $"_ab_{abGroup}" : "");

    public static string GetMinVersionCustomStorageKey(string? platform) => "required_client_version_" + PlatformOr(platform);
    public static string GetStoreLinkStorageKey(string? platform) => "store_link_" + PlatformOr(platform);
    public static string GetAnalyticsProvidersStorageKey() => "analytic_service_providers";
    public static string GetTrafficQualityProvidersStorageKey() => "traffic_service_providers";
    public static string GetClientPlatformName() => "android";

    static string PlatformOr(string? platform) => string.IsNullOrEmpty(platform) ? GetClientPlatformName() : platform;
}
