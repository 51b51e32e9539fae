/*
 * Gives each migration step its version pair, its tables and the helpers that edit a profile in
 * place. A step overrides Apply and calls the helpers it needs, while NeedDeleteProfile decides
 * separately whether a document is worth converting. Both tables are looked up by the step's
 * starting version and may be null; the rename helpers then leave the profile unchanged. Refunds
 * are not written to the profile but added to ServerSimulator.ConversionVariableCompensation.
 */
namespace Brinewake.Core.Server.Migrations;

/// <summary>One migration step from a format version to the next, with helpers that several steps share.</summary>
public abstract class AbstractProfileMigration(int fromVersion, MigrationData data)
{
    /// <summary>
    /// An unfinished tutorial at index 7 still counts as early, one at index 8 does not.
    /// </summary>
    const int FirstFreeTutorialSequence = 8;

    readonly ItemsIdChangeRules? itemsIdChangeRules = data.GetRenames(fromVersion);
    readonly OldShipUpgrades? oldShipUpgrades = data.GetPrices(fromVersion);

    public int FromVersion => fromVersion;
    public int ToVersion => fromVersion + 1;

    public abstract void Apply(ServerProfileData profile, string stored);
    public virtual bool NeedDeleteProfile(SimulatorProfileContainer container) => !container.profile.isTutorialEnded;
    protected static bool IsEarlyInTutorial(SimulatorProfileContainer container) =>
        !container.profile.isTutorialEnded && container.profile.tutorialSequenceIndex < FirstFreeTutorialSequence;

    /// <summary>
    /// An id without a rule comes back unchanged, so the tables need to list only ids that differ.
    /// </summary>
    static string New(Dictionary<string, string> renames, string id) => renames.GetValueOrDefault(id, id);

    /// <summary>
    /// The new keys must stay distinct, because ToDictionary throws on a duplicate.
    /// </summary>
    static Dictionary<string, T> Rekey<T>(Dictionary<string, T> old, Dictionary<string, string> renames) =>
        old.ToDictionary(entry => New(renames, entry.Key), entry => entry.Value);

    /// <summary>
    /// Fragments of ships, items and captains share one map, so each helper runs its own table over
    /// it and leaves the other ids alone.
    /// </summary>
    static void RenameFragments(ServerProfileData profile, Dictionary<string, string> renames) =>
        profile.itemFragmentsData.fragments = Rekey(profile.itemFragmentsData.fragments, renames);

    protected void UpdateShipsId(ServerProfileData profile)
    {
        if (itemsIdChangeRules?.Ships is not { } renames) return;
        foreach (var ship in profile.ships) ship.templateId = New(renames, ship.templateId!);
        // The array is a snapshot, needed because the loop removes and adds keys in the dictionary
        // it reads from.
        foreach (var (id, upgrades) in profile.shipUpgrades.Where(entry => renames.ContainsKey(entry.Key)).ToArray())
        {
            profile.shipUpgrades.Remove(id);
            profile.shipUpgrades[renames[id]] = upgrades;
        }
        RenameFragments(profile, renames);
    }

    protected void UpdateItemsId(ServerProfileData profile)
    {
        if (itemsIdChangeRules?.Items is not { } renames) return;
        foreach (var recipe in profile.craftDataTemplates) recipe.itemId = New(renames, recipe.itemId!);
        RenameFragments(profile, renames);
    }

    protected void UpdateCaptainsId(ServerProfileData profile)
    {
        if (itemsIdChangeRules?.Captains is not { } renames) return;
        foreach (var captain in profile.captains) captain.templateId = New(renames, captain.templateId!);
        // Ships refer to captains by template id, so these references must change together with
        // the captains themselves.
        foreach (var ship in profile.ships)
            if (!string.IsNullOrEmpty(ship.captain)) ship.captain = New(renames, ship.captain);
        RenameFragments(profile, renames);
    }

    protected void UpdateBattlePassId(ServerProfileData profile)
    {
        if (itemsIdChangeRules != null && profile.battlePass is { id: not null } pass) pass.id = New(itemsIdChangeRules.BattlePass, pass.id);
    }

    protected void UpdateSkirmishLeagues(ServerProfileData profile)
    {
        // With the rules a to b and c to an empty id, the completed leagues a, c, d become b, d.
        if (itemsIdChangeRules?.SkirmishLeague is { } renames)
            profile.skirmishLeaguesCompleted = [.. profile.skirmishLeaguesCompleted.Select(id => New(renames, id)).Where(id => id != "")];
    }

    protected void UpdateItemUpgrades(ServerProfileData profile)
    {
        if (itemsIdChangeRules != null) profile.itemUpgrades = Rekey(profile.itemUpgrades, itemsIdChangeRules.Items);
    }

    /// <summary>Hulls have fewer upgrade levels than before; those already bought are refunded.</summary>
    protected void UpdateShipUpgrades(ServerProfileData profile)
    {
        foreach (var (shipId, upgrades) in profile.shipUpgrades)
        {
            // Upgrades of a ship without a template are left as they are, since there is no
            // maximum to compare with.
            if (!ShipTemplateList.TryGetValue(shipId, out var template)) continue;
            foreach (var upgrade in upgrades.Where(upgrade => upgrade > template.MaxUpgradeLevel).ToArray())
            {
                upgrades.Remove(upgrade);
                // The fraction is cut off for each upgrade separately, not once for the sum.
                ServerSimulator.ConversionVariableCompensation += (int)(OldPrice(shipId, upgrade) * GameParameters.shipUpgradeCompensationMult);
            }
        }
    }

    /// <summary>
    /// Prices start at upgrade 1, so upgrade 3 reads index 2. A missing table, ship or level gives
    /// 0 and therefore no refund.
    /// </summary>
    int OldPrice(string shipId, int upgrade) => oldShipUpgrades?.upgrades.GetValueOrDefault(shipId)?.ElementAtOrDefault(upgrade - 1) ?? 0;

    protected static void ClearEquipmentMaps(ServerProfileData profile) => profile.equipmentMap.Clear();

    protected static void FixShipsEquipment(ServerProfileData profile)
    {
        // Equipment is keyed by the id of the single ship, upgrades by its template. Ships lacking
        // a template or an equipment entry are skipped.
        foreach (var ship in profile.ships)
            if (ShipTemplateList.TryGetValue(ship.templateId, out var template) && profile.equipmentMap.TryGetValue(ship.id!, out var slots))
                ShipEquipmentFixer.Fix(template, profile.GetShipUpgrades(template.id), slots);
    }

    protected static void SetDefaultCaptains(ServerProfileData profile)
    {
        foreach (var ship in profile.ships) ship.captain = GameParameters.defaultCaptain;
    }
}
