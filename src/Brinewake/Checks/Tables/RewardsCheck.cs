/*
 * Tests each reward row in two stages: whether its value is a fitting name for its type, and
 * whether granting it gives anything. Two dictionaries lead from the type to the known names: one
 * for types that cannot do without a name, and a larger one that adds those that can. Rows with an
 * unknown or missing name do not reach Grant, so one mistake is not reported twice.
 */
namespace Brinewake.Program.Checks.Tables;

/// <summary>Every row of a reward can be granted and gives the player something.</summary>
sealed class RewardsCheck : ITableCheck
{
    public void Run(CheckedTables tables)
    {
        var items = new Names("item", [.. CrewTemplateList.Iterator, .. WeaponTemplateList.Iterator, .. UtilityEquipmentTemplateList.Iterator]);
        var (ships, captains) = (new Names("ship", ShipTemplateList.Iterator), new Names("captain", CaptainTemplateList.Iterator));
        // For these types an empty value is an error, unlike for those added below.
        var things = new Dictionary<RewardItemType, Names>
        {
            [RewardItemType.LootBox] = new("loot box", LootBoxTemplateList.Iterator),
            [RewardItemType.Captain] = captains,
            [RewardItemType.Booster] = new("booster", BoosterTemplateList.Iterator),
            [RewardItemType.Amulet] = new("amulet", AmuletsTemplateList.Iterator),
            [RewardItemType.Gear] = new("piece of gear", ShipGearList.Iterator),
            [RewardItemType.SpecificFragment] = items + ships + captains,
        };
        // Without a name, things are chosen at random, and points belong to the event that is being fought.
        var choices = new Dictionary<RewardItemType, Names>(things)
        {
            [RewardItemType.Ship] = ships,
            [RewardItemType.Template] = items + ships,
            [RewardItemType.ShortEventPoints] = new("event", ShortEventTemplateList.Iterator),
            [RewardItemType.RandomFragment] = new("kind of item", ["crew", "weapon", "utility", "equipment"]),
            [RewardItemType.GearRandom] = new("rarity", [.. Utils.GetEnumNames<GearRarity>()]),
        };
        foreach (var row in RewardTemplateList.Iterator)
        {
            var type = Utils.WriteEnum(row.type);
            // For a type without a list of names, known stays null, and any value is then a
            // mistake. The branch for granting below relies on that null.
            if (choices.TryGetValue(row.type, out var known)) tables.Check("RewardTemplateList", [row], row => row.value, known);
            else if (row.value.Length > 0) Complain($"'{type}' takes no name such as '{row.value}'. Write a number as {type}*60");
            // An empty value is an error only where a name is needed. Otherwise the row is granted
            // on trial if its name is known, its value is empty or its type has no list of names.
            // An unknown name ends here, as the check above has dealt with it.
            if (row.value.Length == 0 && things.TryGetValue(row.type, out var needed))
                Complain($"'{type}' needs the name of a {needed.Kind}, as in {type}:name*5");
            else if (known?.All.Contains(row.value) != false || row.value.Length == 0) tables.Try("RewardTemplateList", row.id, () => Grant(row));

            void Complain(string what) => tables.Complain("RewardTemplateList", row.id, what);
        }
    }

    /// <summary>
    /// Runs inside tables.Try and reports an empty reward by throwing. The profile is a new one at
    /// level 1, made for each row, so no row is affected by what an earlier one granted.
    /// </summary>
    static void Grant(RewardTemplate row)
    {
        var profile = new ServerProfileData { level = 1, battlePass = new(BattlePassTemplateList.First().id) };
        // Works on a copy, because the drop chance is changed next and the row in the table must
        // keep its own.
        var certain = row.ShallowCopy();
        // Takes chance out of the test: a row that drops only rarely would otherwise often give
        // nothing and be reported although it is right.
        certain.dropChance = new TemplateParameter("100");
        if (RewardSimulator.GenerateReward([certain], profile, enemyShipTemplateId: ShipTemplateList.First().id).IsEmpty())
            throw new BadDataException("this gives the player nothing");
    }
}
