/*
 * Compares a profile converted from the server's document with UserProfile.Instance and collects
 * one line per difference. Check clears the shared list, runs a comparison for each field and
 * finally puts a heading on top if anything differed. The comparison methods all end in Report,
 * which adds the line and passes the verdict on as their result. They append to the same per-world
 * list, so calling one on its own adds to what the last check left.
 */
using System.Globalization;

namespace Brinewake.Core.Profile;

/// <summary>
/// For developers: lists where the client's profile differs from the rules service's document. The list is kept until the next check; the game itself
/// does not use it.
/// </summary>
public static class ProfileChecker
{
    /// <summary>
    /// In both formats {1} is the client's side and {2} the server's: excess entries exist only on
    /// the client, missing ones only on the server.
    /// </summary>
    const string ErrorSimpleTypeFormat = "{0} -- Client: {1} Server: {2}", errorIEnumerableFormat = "{0} -- Excess: {1} Missing: {2}";

    static readonly PerWorld<List<string>> lines = new();

    public static List<string> errorBag => lines.Value;

    public static void Check(ProfileData? profile)
    {
        // Without both profiles there is nothing to compare, and the lines of the previous check
        // remain.
        if (profile == null || UserProfile.Instance is not { } client) return;
        errorBag.Clear();
        CheckStringField("Name", profile.name, client.name);
        CheckPrimitiveField("Soft cash", profile.softCash, client.softCash);
        CheckPrimitiveField("Hard cash", profile.hardCash, client.hardCash);
        CheckPrimitiveField("Captain medals", profile.captainMedals, client.captainMedals);
        CheckPrimitiveField("Campaign region", profile.campaignRegion, client.campaignRegion);
        CheckPrimitiveField("Level", profile.level, client.level);
        CheckPrimitiveField("Experience", profile.experience, client.experience);
        CheckPrimitiveField("Skirmish win counter", profile.skirmishBasicRewardCounter, client.skirmishBasicRewardCounter);
        CheckPrimitiveField("Skirmish win streak", profile.skirmishStreakRewardCounter, client.skirmishStreakRewardCounter);
        CheckPrimitiveField("Tutorial sequence", profile.tutorialSequenceIndex, client.tutorialSequenceIndex);
        CheckPrimitiveField("Tutorial sequence step", profile.tutorialSequenceStepIndex, client.tutorialSequenceStepIndex);
        CheckPrimitiveField("Current ships", profile.activeShip, client.activeShip);
        // Ships are matched by template alone, so differences in their upgrades or equipment are
        // not reported.
        CheckEnumerableField("Ships", profile.ships, client.ships, (a, b) => a.templateId == b.templateId);
        CheckEnumerableField("Craft Data Template", profile.craftDataTemplates, client.craftDataTemplates,
            (a, b) => a.itemTemplateId == b.itemTemplateId);
        // Inserted last, so an empty list means that no difference was found. With differences,
        // the count is one higher than their number.
        if (errorBag.Count > 0) errorBag.Insert(0, "Profile is desynced.");
    }

    /// <summary>
    /// The client's value comes before the server's here, the reverse of the order in the
    /// comparison methods. Soft cash of 100 on the server and 90 on the client gives "Soft cash --
    /// Client: 90 Server: 100".
    /// </summary>
    static bool Report(bool agrees, string format, string name, object? client, object? server)
    {
        if (!agrees) errorBag.Add(string.Format(CultureInfo.InvariantCulture, format, name, client, server));
        return agrees;
    }

    /// <summary>
    /// Ignores case, but null and an empty string count as different.
    /// </summary>
    public static bool CheckStringField(string name, string? server, string? client) =>
        Report(string.Equals(server, client, StringComparison.OrdinalIgnoreCase), ErrorSimpleTypeFormat, name, client, server);

    public static bool CheckPrimitiveField<T>(string name, T server, T client) =>
        Report(EqualityComparer<T>.Default.Equals(server, client), ErrorSimpleTypeFormat, name, client, server);

    /// <summary>Each entry may match only one on the other side.</summary>
    public static bool CheckEnumerableField<T>(string name, IEnumerable<T>? server, IEnumerable<T>? client, Func<T, T, bool> areAlike)
    {
        // Starts with all client entries as excess and strikes out one for each server entry that
        // matches. For a, a, b on the server and a, b, c on the client, the second a is missing
        // and c is excess. Order does not matter, and a null sequence counts as empty.
        var (missing, excess) = (new List<T>(), client?.ToList() ?? []);
        foreach (var entry in server ?? [])
            if (excess.FindIndex(other => areAlike(entry, other)) is >= 0 and var found) excess.RemoveAt(found);
            else missing.Add(entry);
        return Report(missing.Count + excess.Count == 0, errorIEnumerableFormat, name, string.Join(", ", excess), string.Join(", ", missing));
    }
}
