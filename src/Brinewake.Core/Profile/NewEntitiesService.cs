/*
 * Keeps one list of unseen ids per kind of entity, in memory per world and as comma-separated text
 * in the preferences. Load merges the stored ids into the lists, and queries look only at memory,
 * so it has to run before they can reflect earlier sessions. Adding or removing ids changes the
 * list, stores it and then sends an event to tell listeners.
 */
namespace Brinewake.Core.Profile;

/// <summary>Tracks what the player got but has not looked at yet; the lobby marks it as new.</summary>
public static class NewEntitiesService
{
    [Shared("never changes")]
    static readonly TemplateNotificationType[] entitiesTypes =
        [TemplateNotificationType.Equipment, TemplateNotificationType.Ship, TemplateNotificationType.Captain, TemplateNotificationType.GameMode];
    static readonly PerWorld<Dictionary<TemplateNotificationType, List<string>>> notificationDictionary = new();

    /// <summary>
    /// These are preference keys: changing one would orphan the lists already stored under it.
    /// GameMode takes the last case and gives "NotificationTemplates_GameMode".
    /// </summary>
    public static string GetEntitityString(TemplateNotificationType type) => type switch
    {
        TemplateNotificationType.Ship => "newShips",
        TemplateNotificationType.Equipment => "newItems",
        TemplateNotificationType.Captain => "newCaptains",
        _ => "NotificationTemplates_" + type,
    };

    /// <summary>
    /// Game modes are not templates, so LoadEntities keeps their ids without looking them up.
    /// </summary>
    public static bool IsTemplate(TemplateNotificationType type) => type != TemplateNotificationType.GameMode;

    public static void Load()
    {
        foreach (var type in entitiesTypes) LoadEntities(type);
    }

    public static void Clear()
    {
        foreach (var type in entitiesTypes)
        {
            World.Current.Preferences.Delete(GetEntitityString(type));
            GetEntitityList(type).Clear();
        }
    }

    /// <summary>Ids that no longer exist are dropped, also from the stored list.</summary>
    public static void LoadEntities(TemplateNotificationType type)
    {
        var stored = World.Current.Preferences.Text(GetEntitityString(type)).Split(',', StringSplitOptions.RemoveEmptyEntries);
        var list = GetEntitityList(type);
        // ToArray must finish the query before the list is cleared, because the query reads that
        // list. With "a" in memory and "b,a,x" stored, where x no longer exists, the result is a,
        // b.
        var all = list.Concat(stored.Where(id => !IsTemplate(type) || Utils.TemplateIsExists(id))).Distinct().ToArray();
        list.Clear();
        list.AddRange(all);
        // In that example 2 ids differ from 3 stored, so the shorter list is written back. Equal
        // counts cause no write.
        if (list.Count != stored.Length) SaveNewEntities(type);
    }

    /// <summary>
    /// Creates and keeps an empty list on first use. Callers get the live list, so what they change
    /// is what SaveNewEntities writes.
    /// </summary>
    public static List<string> GetEntitityList(TemplateNotificationType type)
    {
        var lists = notificationDictionary.Value;
        return lists.TryGetValue(type, out var list) ? list : lists[type] = [];
    }

    public static void SaveNewEntities(TemplateNotificationType type)
    {
        // The comma is the separator that LoadEntities splits on, so an id must not contain one.
        World.Current.Preferences.Set(GetEntitityString(type), string.Join(',', GetEntitityList(type)));
        World.Current.Preferences.Save();
    }

    public static void AddNewTemplatesNotification(IReadOnlyCollection<string> newIDs, TemplateNotificationType type)
    {
        if (newIDs.Count == 0) return;
        var list = GetEntitityList(type);
        // With "a" in the list, adding b, b, a appends only one b. ToArray completes the query
        // before the list it reads starts to grow.
        list.AddRange(newIDs.Distinct().Except(list).ToArray());
        SaveAndTell(type);
    }

    public static void RemoveUnseenTemplate(string id, TemplateNotificationType type)
    {
        // An id that is not in the list changes nothing, but the list is still saved and the event
        // sent.
        GetEntitityList(type).Remove(id);
        SaveAndTell(type);
    }

    static void SaveAndTell(TemplateNotificationType type)
    {
        SaveNewEntities(type);
        GlobalEventManager.SendEvent(GlobalEvents.NewInternalNotification);
    }

    public static bool IsTemplateNew(TemplateNotificationType type, string id) => GetEntitityList(type).Contains(id);
    public static bool HasNewTemplates(TemplateNotificationType type) => GetEntitityList(type).Count > 0;
}
