/*
 * Turns a number of seconds into a timer text in two steps. A suffix method picks the units to
 * show, and FormatBy looks up the localized pattern under prefix plus suffix and gives it to
 * FormatTime. A new suffix therefore needs a localized text for each prefix it is used with.
 */
using System.Globalization;

namespace Brinewake.Core.Helpers;

/// <summary>Formats remaining times for the player. The pattern is a localized text, chosen by the length of the time.</summary>
public static partial class Utils
{
    /// <summary>
    /// "hh" is the hour within the day, so a time of 25 hours shows as 01:00:00; days need a
    /// pattern of their own.
    /// </summary>
    const string DefaultTimeFormat = @"hh\:mm\:ss", ShopTimer = "shop_free_product_timer_", DailyTimer = "shop_free_product_daily_timer_";

    public static string FormatTime(long seconds, string? customFormat = null) =>
        TimeSpan.FromSeconds(seconds).ToString(string.IsNullOrEmpty(customFormat) ? DefaultTimeFormat : customFormat, CultureInfo.InvariantCulture);

    public static string FormatTimeForLeague(long seconds, bool skipZero) => FormatBy("time_format_" + LeagueSuffix(seconds, skipZero), seconds);
    public static string FormatTimeForFreeProduct(long seconds) => FormatBy(ShopTimer + GetTimeFormatSuffixForShopProduct(seconds), seconds);
    /// <summary>
    /// Shares the patterns of the free product, so a change there shows here too.
    /// </summary>
    public static string FormatTimeForLimitedProduct(long seconds) => FormatTimeForFreeProduct(seconds);
    /// <summary>
    /// Uses the same prefix as FormatTimeForFreeProduct but more suffixes, such as "h", "hm" and
    /// "dhhm", and these need texts too.
    /// </summary>
    public static string FormatFixedTimeForFreeProduct(long seconds) =>
        FormatBy(ShopTimer + GetFixedTimeFormatSuffixForShopProduct(seconds), seconds);
    public static string FormatTimeForShortEvent(long seconds) => FormatBy(ShopTimer + GetTimeFormatSuffixTwoMeasure(seconds), seconds);
    public static string FormatTimeForDailyProduct(long seconds) => FormatBy(DailyTimer + DailySuffix(seconds), seconds);

    /// <summary>
    /// The localized text is a TimeSpan pattern, so its literal letters must be quoted or escaped,
    /// or formatting throws. An empty text falls back to the default pattern.
    /// </summary>
    static string FormatBy(string key, long seconds) => FormatTime(seconds, Localization.Instance.Get(key));

    /// <summary>
    /// Exactly one day has its own arm, as "days" starts only above it. With skipZero two full
    /// hours give "h", otherwise "mh".
    /// </summary>
    static string LeagueSuffix(long seconds, bool skipZero) => seconds switch
    {
        > SECONDS_IN_DAY => "days",
        < SECONDS_IN_MINUTE => "s",
        < SECONDS_IN_HOUR => "m",
        SECONDS_IN_DAY => skipZero ? "d" : "mhd",
        _ => skipZero && seconds % SECONDS_IN_HOUR == 0 ? "h" : "mh",
    };

    /// <summary>
    /// The test for whole days must come before the one for whole hours: two full days are also 48
    /// full hours and would give "dh". From one day on, seconds are not shown.
    /// </summary>
    public static string GetTimeFormatSuffixForShopProduct(long seconds) => seconds switch
    {
        < SECONDS_IN_MINUTE => "s",
        < SECONDS_IN_HOUR => "ms",
        < SECONDS_IN_DAY => "hms",
        _ when seconds % SECONDS_IN_DAY == 0 => "d",
        _ when seconds % SECONDS_IN_HOUR == 0 => "dh",
        _ => "dhm",
    };

    /// <summary>Leaves out units that would be zero.</summary>
    public static string GetFixedTimeFormatSuffixForShopProduct(long seconds) => seconds switch
    {
        < SECONDS_IN_MINUTE => "s",
        < SECONDS_IN_HOUR => seconds % SECONDS_IN_MINUTE == 0 ? "m" : "ms",
        < SECONDS_IN_DAY when seconds % SECONDS_IN_HOUR == 0 => "h",
        < SECONDS_IN_DAY => seconds % SECONDS_IN_MINUTE == 0 ? "hm" : "hms",
        _ when seconds % SECONDS_IN_DAY == 0 => "d",
        _ when seconds % SECONDS_IN_HOUR == 0 => "dh",
        _ => "dhhm",
    };

    /// <summary>At most two units.</summary>
    public static string GetTimeFormatSuffixTwoMeasure(long seconds) => seconds switch
    {
        < SECONDS_IN_MINUTE => "s",
        < SECONDS_IN_HOUR => "ms",
        < SECONDS_IN_DAY => "hm",
        _ => seconds % SECONDS_IN_DAY == 0 ? "d" : "dh",
    };

    /// <summary>
    /// Zero units are kept: exactly one day still gives "dhm". Seconds appear only in the last
    /// minute.
    /// </summary>
    static string DailySuffix(long seconds) => seconds switch
    {
        < SECONDS_IN_MINUTE => "s",
        < SECONDS_IN_HOUR => "m",
        < SECONDS_IN_DAY => "hm",
        _ => "dhm",
    };
}
