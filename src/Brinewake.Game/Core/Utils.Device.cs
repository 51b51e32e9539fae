using System.Security.Cryptography;
using System.Text;

namespace Brinewake.Core;

/// <summary>Who this installation is. The time of its first start makes it unlike any other on the same machine.</summary>
public static partial class Utils
{
    const string InstalledAt = "user_id_timestamp";

    public static string GetDeviceId(bool isUseTimeStamp)
    {
        var preferences = World.Current.Preferences;
        if (!isUseTimeStamp || preferences.Number("is_new_player") == 0 && preferences.Number("gdpr_shown_status") > 0) return GetMD5String(Device.Current.Id);
        if (preferences.Text(InstalledAt).Length == 0)
        {
            preferences.Set(InstalledAt, DeviceClock.GetLocalNow().Ticks.ToString());
            preferences.Save();
        }
        return GetMD5String(Device.Current.Id + preferences.Text(InstalledAt));
    }

    /// <summary>Tells installations apart; it guards nothing.</summary>
    public static string GetMD5String(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));
}
