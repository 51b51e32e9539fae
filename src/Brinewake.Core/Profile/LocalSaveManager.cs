/*
 * Keeps yes-or-no flags as numbers in the preferences of the current world. Load copies three of
 * them into UserProfile; to store a change, set the UserProfile flag first and then call its Save
 * method, which reads it from there. The profileInit flag has no such copy and is read and written
 * directly.
 */
namespace Brinewake.Core.Profile;

/// <summary>Remembers what the player has been shown once on this device.</summary>
public static class LocalSaveManager
{
    const string DailyTasksShown = "dailyTasksShown", CaptainAbilityHintShown = "captainAbilityHintShown", TapjoyShown = "tapjoyShown",
        ProfileInit = "profileInit";

    public static void Load()
    {
        UserProfile.IsDailyTasksShown = IsSet(DailyTasksShown);
        UserProfile.IsCaptainAbilityHintShown = IsSet(CaptainAbilityHintShown);
        UserProfile.IsTapjoyShown = IsSet(TapjoyShown);
    }

    /// <summary>Keeps the hint on captain abilities as seen, since a player who starts again knows it.</summary>
    public static void Clear()
    {
        // Only the stored numbers go; the flags in UserProfile keep their values until the next
        // Load. The profileInit flag stays too.
        World.Current.Preferences.Delete(DailyTasksShown);
        World.Current.Preferences.Delete(TapjoyShown);
    }

    public static void SaveDailyTasksShown() => Save(DailyTasksShown, UserProfile.IsDailyTasksShown);
    public static void SaveCaptainAbilityHintShown() => Save(CaptainAbilityHintShown, UserProfile.IsCaptainAbilityHintShown);
    public static void SaveTapjoyShown() => Save(TapjoyShown, UserProfile.IsTapjoyShown);
    public static void SetProfileInitedFlag() => Save(ProfileInit, true);
    public static bool LoadProfileInitedFlag() => IsSet(ProfileInit);

    /// <summary>
    /// Any number other than 0 counts as set, though Save writes only 1 or 0.
    /// </summary>
    static bool IsSet(string key) => World.Current.Preferences.Number(key) != 0;

    static void Save(string key, bool value)
    {
        World.Current.Preferences.Set(key, value ? 1 : 0);
        World.Current.Preferences.Save();
    }
}
