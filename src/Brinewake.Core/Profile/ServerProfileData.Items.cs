/*
 * Looks up and changes the items, recipes, captains and boosters of the server's profile.
 * Captains, recipes and boosters are arrays searched by id and replaced by a new array on each
 * addition or removal, so code that holds an old array does not see the change. The add methods
 * check for an existing entry first, which keeps ids unique.
 */
namespace Brinewake.Core.Profile;

/// <summary>Items, recipes, captains and boosters.</summary>
public sealed partial class ServerProfileData
{
    /// <summary>An item without a record gets one when first asked for.</summary>
    public ItemUpgradeServerInfo GetItemUpgradeInfo(string templateId) =>
        itemUpgrades.TryGetValue(templateId, out var info) ? info : itemUpgrades[templateId] = new ItemUpgradeServerInfo();
    /// <summary>
    /// Asking this about an unknown item also stores a record for it.
    /// </summary>
    public bool IsItemFullyUpgraded(string templateId) =>
        GetItemUpgradeInfo(templateId).level >= ItemUpgradeTemplateList.GetMaxLevelForItem(templateId);

    public ServerCaptainData? GetCaptain(string? captainId) => Array.Find(captains, captain => captain.templateId == captainId);
    public bool IsCaptainUnlocked(string? captainId) => GetCaptain(captainId) != null;
    /// <summary>
    /// A captain the player does not have is not fully upgraded, and no record is created.
    /// </summary>
    public bool IsCaptainFullyUpgraded(string templateId) =>
        GetCaptain(templateId) is { } captain && CaptainTemplateList.Get(templateId)!.FullyUpgraded(captain.upgradeLevel);
    public void AddCaptain(string captainId, int level) => AddCaptain(ServerSimulator.CreateCaptain(captainId, level));

    public void AddCaptain(ServerCaptainData captain)
    {
        // A captain already owned is ignored: his level is not raised and no event is sent.
        if (IsCaptainUnlocked(captain.templateId)) return;
        captains = [.. captains, captain];
        if (!isEnemy) ServerEventsManager.SendItemsEvent(ItemsEvent.ActionType.UnlockCaptain, CaptainTemplateList.Get(captain.templateId!)!);
    }

    public ServerCraftDataTemplate? GetCraftTemplate(string? itemId) => Array.Find(craftDataTemplates, recipe => recipe.itemId == itemId);

    /// <summary>Returns false if the player already had the recipe.</summary>
    public bool AddCraftTemplate(ServerCraftDataTemplate recipe)
    {
        if (GetCraftTemplate(recipe.itemId) != null) return false;
        craftDataTemplates = [.. craftDataTemplates, recipe];
        return true;
    }

    public ServerBoosterData? GetBooster(string? boosterId) => Array.Find(boosters, booster => booster.templateId == boosterId);
    public void RemoveBooster(string boosterId) => boosters = [.. boosters.Where(booster => booster.templateId != boosterId)];

    public void AddBooster(ServerBoosterData data)
    {
        // Counts add up in the one entry per booster. A new entry copies the id and count, so the
        // profile does not share an object with the reward.
        if (GetBooster(data.templateId) is { } held) held.Add(data.count);
        else boosters = [.. boosters, new ServerBoosterData(data.templateId!, data.count)];
    }

    public bool UseBooster(string boosterId)
    {
        // Nothing is spent when false is returned. A used booster's entry stays in the array until
        // RemoveBooster takes it out.
        if (GetBooster(boosterId) is not { } booster || !booster.CanBeUsed()) return false;
        booster.Use();
        return true;
    }
}
