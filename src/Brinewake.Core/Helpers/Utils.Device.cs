using System.Security.Cryptography;
using System.Text;

namespace Brinewake.Core.Helpers;

/// <summary>Identifies this installation. The time of its first start distinguishes it from others on the same machine.</summary>
public static partial class Utils
{
    const string InstalledAt = "user_id_timestamp", InstalledOn = "user_id_device";

    /// <summary>False at the first start, and after the settings were lost.</summary>
    public static bool IsDeviceKnown => World.Current.Preferences.Has(InstalledOn);

    public static string GetDeviceId(bool isUseTimeStamp)
    {
        var preferences = World.Current.Preferences;
        // A machine's name may change, on some networks by itself, so the first one is remembered.
        var device = Remember(InstalledOn, Device.Current.Id);
        if (!isUseTimeStamp || preferences.Number("is_new_player") == 0 && preferences.Number("gdpr_shown_status") > 0) return GetMD5String(device);
        return GetMD5String(device + Remember(InstalledAt, DeviceClock.GetLocalNow().Ticks.ToString()));
    }

    static string Remember(string key, string first)
    {
        var preferences = World.Current.Preferences;
        if (preferences.Text(key).Length == 0)
        {
            preferences.Set(key, first);
            preferences.Save();
        }
        return preferences.Text(key);
    }

    /// <summary>Only tells installations apart; not for security.</summary>
    public static string GetMD5String(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));
}
