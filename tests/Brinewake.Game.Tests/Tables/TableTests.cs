/*
 * Checks how rows of JSON become typed table rows, which columns may be absent, and how a fault is
 * reported with file, row and id. TestTable.Read makes a new table current for this game and fills
 * it, so the static lists then answer from the rows given here. TestTable.Set does the same with a
 * single game parameter. Where a table depends on a parameter, the parameter is set first.
 */
namespace Brinewake.Game.Tests.Tables;

public class TableTests : GameTest
{
    [Test]
    public void Rows_are_found_by_id_and_keep_their_order()
    {
        // The second row has no xp_to_next_level, which is allowed, while a missing reward stops
        // the load.
        TestTable.Read<LevelTemplateList>("""{"id":"level1","reward":"a","xp_to_next_level":"5"}""", """{"id":"level2","reward":"b"}""");
        Assert.That((LevelTemplateList.Count, LevelTemplateList.First().id, LevelTemplateList.GetInternalIndex("level2"),
            LevelTemplateList.GetInternalIndex("x")), Is.EqualTo((2, "level1", 1, -1)));
        Assert.That(LevelTemplateList.Instance.GetRelevantLevel(2), Is.EqualTo(1));
        // No match gives null, and an unknown id above gives the index -1; neither is an error.
        Assert.That(LevelTemplateList.RandomFiltered(row => row.id == "x"), Is.Null);
        LevelTemplateList.Instance.Clear();
        // Unlike the index look-up, Get logs an error for an unknown id. It does not throw, so the
        // message has to be fetched from the game.
        LevelTemplateList.Get("level1");
        Assert.That(Game.TakeErrors(), Is.EqualTo(new[] { "LevelTemplate not found in LevelTemplateList with id=level1" }));
    }

    /// <summary>
    /// TestTable.Read puts an empty element in front, so row 1 is the first row given here. Of two
    /// equal ids the later one is blamed, hence row 2 in the last case.
    /// </summary>
    [TestCase("""{"id":"a"}""", "Error reading data file LevelTemplateList Error: Key reward not present in data (row 1, id 'a')")]
    [TestCase("""{"id":"a","reward":"r","xp_to_next_level":"many"}""", "Error reading data file LevelTemplateList Error: Invalid int value for field: key=xp_to_next_level, value=many (row 1, id 'a')")]
    [TestCase("""{"id":"a","reward":"r"},{"id":"a","reward":"r"}""", "Error reading data file LevelTemplateList Error: The id 'a' appears twice (row 2, id 'a')")]
    public void A_bad_row_of_texts_names_file_row_and_column(string rows, string message) =>
        Assert.That(() => TestTable.Read<LevelTemplateList>(rows), Throws.Exception.With.Message.EqualTo(message));

    /// <summary>
    /// The misspelt "Sqare" is the fault under test and has to stay. An unknown name must stop the
    /// load and must not fall back to a default.
    /// </summary>
    [TestCase("""{"id":"a","type":"shield","shape":"Sqare"}""", "Error reading data file UtilityEquipmentTemplateList Error: Invalid Shape: data=Sqare in column 'shape' (row 1, id 'a')")]
    [TestCase("""{"id":"a","type":"anvil"}""", "Error reading data file UtilityEquipmentTemplateList Error: Invalid UtilityEquipmentType: data=anvil (row 1, id 'a')")]
    [TestCase("""{"id":"a"}""", "Error reading data file UtilityEquipmentTemplateList Error: Key type not present in data (row 1, id 'a')")]
    public void A_bad_typed_row_names_file_row_and_column(string row, string message) =>
        Assert.That(() => TestTable.Read<UtilityEquipmentTemplateList>(row), Throws.Exception.With.Message.EqualTo(message));

    [Test]
    public void General_abilities_belong_to_four_tables()
    {
        // The prefix "general_" lets all four tables accept the row without a fault, but only the
        // crew and weapon tables keep it. The captain and faction tables stay empty.
        const string row = """{"id":"general_x","type":"param_mod","value1":"","value1_levelup":"","value2":"","value2_levelup":"","name":"","description":"","icon":"","text_color":"","is_available_for_ui_show":"no","tags":"a,b"}""";
        TestTable.Read<CrewAbilityTemplateList>(row);
        TestTable.Read<WeaponAbilityTemplateList>(row);
        TestTable.Read<CaptainAbilityTemplateList>(row);
        TestTable.Read<FactionAbilityTemplateList>(row);
        Assert.That((CrewAbilityTemplateList.GetAllByTag("b").Count, WeaponAbilityTemplateList.Count, CaptainAbilityTemplateList.Count,
            FactionAbilityTemplateList.Count), Is.EqualTo((1, 1, 0, 0)));
        // A tag that no row carries is an error when a random row is wanted.
        Assert.That(() => CrewAbilityTemplateList.GetRandomByTag("c"), Throws.Exception.With.Message.EqualTo("Reference to empty abilities tag: c"));
    }

    [Test]
    public void Weapons_are_scaled_by_the_game_parameter_and_keep_what_was_written()
    {
        // The comma is a decimal separator here: 10 times 1.5 gives a crew damage of 15, while
        // _damageCrew keeps the 10 from the file. The columns left out get their defaults, 1 for
        // critMult and -1 for shotAngleLimit.
        TestTable.Set("damage_defence_modifier", "1,5");
        TestTable.Read<WeaponTemplateList>("""{"id":"gun","damage_crew":10}""");
        var gun = WeaponTemplateList.Get("gun");
        Assert.That((gun.damageCrew, gun._damageCrew, gun.critMult, gun.shotAngleLimit), Is.EqualTo((15f, 10f, 1f, -1)));
    }

    [Test]
    public void A_sailors_tasks_are_kept_with_the_most_important_last()
    {
        // The file names the most important task first, and the loaded list is the reverse of it,
        // so "attack" ends up last.
        const string needed = "\"heal\":\"2%\",\"tasks_priority\":[\"attack\",\"heal\",\"repair_ship\"]";
        // A filter's sign decides its list: "+" includes and "-" excludes. The space between the
        // last two braces is needed, because "}}" would be read as the end of an interpolation in
        // this kind of string.
        TestTable.Read<CrewTemplateList>($$"""{"id":"a","name":"quill","type":"captain",{{needed}},"range_targets_filters":["+weapon","-crew"],"damage_resist_mult":{"Melee":0.5} }""");
        var sailor = CrewTemplateList.Get("a");
        Assert.That(sailor.availableTasks, Is.EqualTo(new[] { CrewTaskType.ShipRepair, CrewTaskType.Heal, CrewTaskType.MeleeAttack }));
        Assert.That((sailor.rangeTargetsIncluded, sailor.rangeTargetsExcluded, sailor.damageResistMult[DamageType.Melee]),
            Is.EqualTo((new[] { ItemType.Weapon }, new[] { ItemType.Crew }, 0.5f)));
        Assert.That((sailor.GetLocalizationNameKey(), sailor.GetIconType()), Is.EqualTo(("captain_name_quill", "Captains")));
        // Without a sign the first letter is taken for the rule, so the message complains of an
        // unknown rule "w".
        Assert.That(() => TestTable.Read<CrewTemplateList>($$"""{"id":"a",{{needed}},"range_targets_filters":["weapon"]}"""),
            Throws.Exception.With.Message.Contains("Неизвестное правило w"));
    }

    [Test]
    public void Game_parameters_keep_their_defaults_unless_the_file_names_them()
    {
        // The slots are sorted on reading, 80,1,50 becoming 1,50,80. The two other parameters are
        // not in the file and keep their defaults, which is null for the slot prices.
        TestTable.Set("armada_slots", "80,1,50");
        Assert.That((GameParameters.armadaSlots, GameParameters.battleMaxDistance, GameParameters.shipyardSlotPriceArray),
            Is.EqualTo((new[] { 1, 50, 80 }, 120000f, (int[]?)null)));
        TestTable.Set("info_order", "offer,rate_me");
        Assert.That(GameParameters.infoOrder, Is.EqualTo(new[] { InformationType.Offer, InformationType.RateMe }));
        // List items are not trimmed. The double space in the message is the separator plus the
        // blank that belongs to the value, and the message must match in its spelling too.
        Assert.That(() => TestTable.Set("info_order", "offer, rate_me"),
            Throws.Exception.With.Message.Contains("Unlnown value  rate_me for type InformationType"));
        Assert.That(() => TestTable.Set("ship_generator", "power"), Throws.Exception.With.Message.Contains("'ship_generator'"));
    }
}
