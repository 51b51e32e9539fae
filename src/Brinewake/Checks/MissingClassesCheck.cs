/*
 * Lists names in the tables for which no class is known yet. Run never reports a fault, so such
 * rows do not fail the checks; whoever wants the lists calls Awaited. That method pairs each name
 * with whether its class is known, and List turns the pairs into one line of text.
 */
namespace Brinewake.Program.Checks;

/// <summary>Lists classes that rows name but that do not exist yet. This is allowed, since a row may be written first.</summary>
sealed class MissingClassesCheck : IContentCheck
{
    public string Name => "awaited";
    public IEnumerable<string> Run() => [];

    public IEnumerable<string> Awaited()
    {
        using var world = TableWorld.Open();
        // The calls to List finish while the array is built, so the tables are read before the
        // world is closed. Only the filter that drops null runs later.
        return new[]
        {
            List("classes of abilities", CrewAbilityTemplateList.GetAll().Select(row => (row.id, row.HasClass))
                .Concat(WeaponAbilityTemplateList.GetAll().Select(row => (row.id, row.HasClass)))
                .Concat(ShieldAbilityTemplateList.GetAll().Select(row => (row.id, row.HasClass)))
                .Concat(UtilityAbilityTemplateList.GetAll().Select(row => (row.id, row.HasClass)))
                .Concat(ShipAbilityTemplateList.GetAll().Select(row => (row.id, row.HasClass)))
                .Concat(CaptainAbilityTemplateList.GetAll().Select(row => (row.id, row.HasClass)))
                .Concat(BoosterBattleAbilityTemplateList.GetAll().Select(row => (row.id, row.HasClass)))),
            List("conditions of offers and sales", OffersShowRulesTemplateList.Iterator.SelectMany(row => row.TriggerNames)
                .Concat(ShopSalesList.Iterator.SelectMany(row => row.triggerGroups).SelectMany(group => group.names))
                .Select(name => (name, NamedClasses<IOfferTrigger>.Has(name)))),
            List("conditions of prompts", RateMeTemplateList.Iterator.SelectMany(row => row.TriggerNames)
                .Select(name => (name, NamedClasses<IRateTrigger>.Has(name)))),
            List("restrictions of daily tasks", MissionRestrictionDataList.Iterator
                .Select(row => (row.id, NamedClasses<Core.Missions.Restriction>.Has(row.id)))),
        }.OfType<string>();
    }

    /// <summary>
    /// Returns null when nothing is missing, and Awaited leaves that line out.
    /// </summary>
    static string? List(string what, IEnumerable<(string Name, bool Known)> names)
    {
        // A name used by several rows counts once. With eight missing names the line begins with
        // 8, shows the first six and ends with "…".
        var missing = names.Where(name => !name.Known).Select(name => name.Name).Distinct().ToList();
        return missing.Count == 0 ? null : $"{missing.Count} {what}: {string.Join(", ", missing.Take(6))}{(missing.Count > 6 ? " …" : "")}";
    }
}
