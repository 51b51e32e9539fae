/*
 * Checks the game's ability tables as a whole instead of one ability at a time. One test compares
 * the concrete ability types with the rows of the four test classes, so a new type without a row
 * fails. The others load the game data and go through the tables, comparing descriptions and
 * effects with the numbers written there. Most checks run inside Assert.Multiple, which reports
 * all failing rows together.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Brinewake.Game.Tests.Abilities;

public class AllAbilitiesTests : GameTest
{
    [Test]
    public void Each_has_its_row()
    {
        // Row names its cases "{m}." plus the type's name, so the part after the last dot is the
        // type.
        var told = CrewAbilityTests.Rows.Concat(ItemAbilityTests.Rows).Concat(CaptainAbilityTests.Rows).Concat(ShipAbilityTests.Rows)
            .Select(row => row.TestName!.Split('.')[^1]).ToHashSet();
        var all = GameCode.Types.Where(type => type is { IsAbstract: false, IsInterface: false } && type.IsAssignableTo(typeof(IAbility)));
        Assert.That(all.Select(type => type.Name).Where(name => !told.Contains(name)), Is.Empty, "Each needs a row in the tests of its kind, such as ItemAbilityTests");
    }

    /// <summary>The ship's fittings have texts of their own.</summary>
    const string FittingPrefix = "ship_gear_";

    /// <summary>Every ability in the tables can be created and has a complete description.</summary>
    [Test]
    public void Every_row_makes_one()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        // A brace or an underscore left in the text, as in a raw key, counts as incomplete.
        Assert.Multiple(() => { foreach (var row in Rows()) Assert.That(() => Tell(row.Create()), Does.Not.Contain("{").And.Not.Contain("_"), row.id); });
    }

    static IEnumerable<AbstractBaseAbilityTemplate> Rows() =>
        CrewAbilityTemplateList.Iterator.Concat<AbstractBaseAbilityTemplate>(WeaponAbilityTemplateList.Iterator).Concat(ShieldAbilityTemplateList.Iterator)
            .Concat(UtilityAbilityTemplateList.Iterator).Concat(ShipAbilityTemplateList.Iterator).Concat(CaptainAbilityTemplateList.Iterator)
            .Where(row => !row.id.StartsWith(FittingPrefix));

    /// <summary>
    /// Descriptions repeat the table's numbers, so a change of the balance must reach them. Those of the abilities named here are calculated from several.
    /// </summary>
    [Test]
    public void Every_number_told_stands_in_the_table()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        string[] calculated = ["weapon_crit_chance", "weapon_lucky_set", "shield_swing", "shield_dry", "crew_fan", "crew_parry", "crew_full_speed"];
        // An id may stand in several lists. The first row is kept, because ToDictionary throws on
        // duplicates.
        var rows = Rows().Concat(FactionAbilityTemplateList.Iterator).DistinctBy(row => row.id).ToDictionary(row => row.id);
        Assert.Multiple(() =>
        {
            // A table value of 1.2 may be told as 1.2, as 120 or as 20, the percentage above one.
            foreach (var (id, row) in rows.ExceptBy(calculated, row => row.Key))
                foreach (var told in NumbersIn(Localization.Instance.Get((row as FactionAbilityTemplate)?.GetDescriptionKey() ?? "ability_description_" + row.description)))
                    Assert.That(Written(id).Any(number => new[] { number, 100 * number, 100 * (number - 1) }.Any(shown => Math.Abs(shown - told) < 0.01)),
                        $"{id}: {told}");
        });

        // Collects the numbers of a row and of the rows it names, so a text may quote a buff's
        // values. Rows must not name each other in a circle, or this would not end.
        IEnumerable<double> Written(string id) => $"{rows[id].value1},{rows[id].value2}" is var text
            ? [.. NumbersIn(text), .. Regex.Matches(text, "[a-z_]+").Where(word => rows.ContainsKey(word.Value)).SelectMany(word => Written(word.Value))] : [];
        // Skips the digit of a placeholder such as {0}. Signs are dropped, so "-25%" gives 25.
        static IEnumerable<double> NumbersIn(string text) =>
            Regex.Matches(text, @"(?<![{\d.])\d+(\.\d+)?").Select(number => double.Parse(number.Value, CultureInfo.InvariantCulture));
    }

    /// <summary>Among the abilities that players choose, "30% more" means 30% of what the item has, and there is something to change.</summary>
    [Test]
    public void Every_change_is_as_large_as_told()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        Assert.Multiple(() =>
        {
            foreach (var row in ItemUpgradeTemplateList.Iterator)
                foreach (var id in new[] { row.firstAbilityTemplateId, row.secondAbilityTemplateId }.Where(id => id.Length > 0))
                {
                    // A new item for each ability, so that changes don't add up.
                    var item = ItemFactory.CreateItem(Utils.CreateEquipment(Utils.GetTemplateById(row.equipmentTemplateId)), null);
                    if (item.CreateAbilityFromTemplate(id) is not ParamModAbility { Param: not Parameter.Resist } change) continue;
                    float Value() => item.GetParameterValue(change.Param == Parameter.Repair ? Parameter.CannonRepair : change.Param, false);
                    var before = Value();
                    change.ApplyTo(item);
                    // A percentage multiplies, so 200 with 10% must become 220. Resistances and
                    // plain numbers are added instead.
                    var share = change.Mod.IsValuePercent && !ParameterHelper.IsResist(change.Param);
                    Assert.That(Value(), Is.Not.EqualTo(before).And.EqualTo(share ? before * (1 + change.Mod.Get()) : before + change.Mod.Get())
                        .Within(share && before > 3 ? 1 : 0.001), $"{id} of {row.equipmentTemplateId}");
                }
        });
    }

    /// <summary>Whatever a fitting raises, players read it as "+6%", never as the "0.1" of a table.</summary>
    [Test]
    public void Every_fitting_adds_percents()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        // Single throws unless a fitting has exactly one value. Not.Empty is needed because All
        // also passes on an empty list.
        Assert.That(ShipGearList.Iterator.Select(gear => ShipGearHelper.ValuesOf(gear).Single()), Is.Not.Empty.And.All.Match(@"^\+\d+%$"));
    }

    static string Tell(IAbility ability) =>
        string.Format(Localization.Instance.Get(ability.GetDescriptionLocalizationKey()), ability.GetValuesForLocalization());
}
