/*
 * Makes abilities and boosters with the game's own code and lets CheckedTables report at the row
 * whatever that code throws. Run first gathers the names that may occur, then takes the abilities
 * one by one: make it, compare its filter, compare the words in its two values. The keys in a
 * value are judged by what the ability asked for while it was made, so the making has to come
 * first. Boosters and the upgrades of captains follow and are only tried.
 */
using System.Text.RegularExpressions;

namespace Brinewake.Program.Checks.Tables;

/// <summary>Every ability and booster can be made, and nothing in their values is mistyped.</summary>
sealed partial class AbilitiesCheck : ITableCheck
{
    const string Table = "AbilityTemplateList";

    /// <summary>Abilities of all kinds. Those that several kinds can have are repeated.</summary>
    public static IEnumerable<AbstractBaseAbilityTemplate> All =>
    [
        .. CrewAbilityTemplateList.GetAll(), .. WeaponAbilityTemplateList.GetAll(), .. ShieldAbilityTemplateList.GetAll(),
        .. UtilityAbilityTemplateList.GetAll(), .. ShipAbilityTemplateList.GetAll(), .. CaptainAbilityTemplateList.GetAll(),
        .. FactionAbilityTemplateList.GetAll(), .. BoosterBattleAbilityTemplateList.GetAll(),
    ];

    public void Run(CheckedTables tables)
    {
        var things = new Names("item or ship", [.. WeaponTemplateList.Iterator, .. CrewTemplateList.Iterator,
            .. UtilityEquipmentTemplateList.Iterator, .. ShipTemplateList.Iterator]);
        var targets = things + new Names("kind of item", [.. Utils.GetEnumNames<ItemType>(), "ship",
            .. CrewTemplateList.Iterator.SelectMany(row => row.filterTags)]);
        var names = things + new Names("ability", All);
        // The part before the first underscore, so 'iron_cannon' would give 'iron'. A name without
        // an underscore is its own family.
        HashSet<string> families = [.. names.All.Select(name => name.Split('_')[0])];
        HashSet<string> words = [.. Utils.GetEnumNames<Parameter>(), "ship_damage"];
        foreach (var row in All)
        {
            // CheckedTables clears and refills this same set on the next Try, so it must be used
            // before then. It is empty if the making failed.
            var asked = tables.Try(Table, row.id, () =>
            {
                var made = row.Create();
                if (row.isAvailableForUiShow) made.GetValuesForLocalization();
            }, "value1");
            // A filter word may begin with '-', which is no part of the name.
            tables.Check(Table, [row], row => row.filter.Select(word => word.TrimStart('-')), targets);
            foreach (var value in new[] { row.value1, row.value2 })
            {
                // 'speed:3,slow' gives the key 'speed' only, as 'slow' has no colon.
                var keys = value.Split(',').Where(part => part.Contains(':')).Select(part => part.Split(':')[0]).ToList();
                // An empty set would make all keys look wrong, so they are not compared then.
                if (asked.Count > 0) tables.Check(Table, [row], _ => keys, new("value of this ability", [.. asked]));
                // A word that begins like the name of an item or ability must be one.
                tables.Check(Table, [row], _ => Word().Matches(value).Select(word => word.Value)
                    .Where(word => word.Contains('_') && families.Contains(word.Split('_')[0]) && !words.Contains(word) && !keys.Contains(word)),
                    names);
            }
        }
        foreach (var row in BoosterTemplateList.Iterator)
            tables.Try("BoosterTemplateList", row.id, () => BoosterFactory.Create(row)?.GetBoosterValues(), "parameters");
        CheckUpgrades(tables);
    }

    /// <summary>The levels of a captain improve values that the ability has.</summary>
    static void CheckUpgrades(CheckedTables tables)
    {
        foreach (var level in CaptainUpgradeTemplateList.Iterator)
            foreach (var (id, values) in level.abilitiesUpgrade)
                foreach (var (key, value) in values)
                    tables.Try("CaptainUpgradeTemplateList", level.id, () =>
                    {
                        if (All.FirstOrDefault(row => row.id == id)?.Create() is not { } ability) return;
                        // The runtime type gives the most derived override. If that is still the
                        // one of AbstractAbility, the class has no handling of its own for keys
                        // that GetParameter does not know.
                        var special = ability.GetType().GetMethod(nameof(IAbility.SpecialParameterUpgrade))!;
                        if (ability.GetParameter(key) == null && special.DeclaringType == typeof(AbstractAbility))
                            throw new BadDataException($"'{key}' is no value of '{id}'");
                        // The ability was made anew for this key, so upgrades do not add up, and a
                        // value that cannot be applied is reported for its level.
                        ability.ApplyUpgrades([new Dictionary<string, string> { [key] = value }]);
                    });
    }

    [GeneratedRegex(@"\w+")] private static partial Regex Word();
}
