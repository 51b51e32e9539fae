/*
 * Feeds profiles written as JSON of old versions through the converter and checks the fields that
 * the migrations rewrite. Convert wraps the profile in a container with its version, has it parsed
 * and upgraded in place, and returns the upgraded profile. A profile passes through the later
 * migrations too, so a test sees the end state at version 18 and not that of a single step.
 */
namespace Brinewake.Game.Tests.Server;

public class MigrationTests : ProfileTest
{
    /// <summary>
    /// The pass is found by its id "season4_", and captain_default is the captain that a ship
    /// without one receives, so tests below depend on these rows.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        ("BattlePassTemplateList",
            """{"id": "season4_", "points_per_milestone": 100, "milestones": 3, "start_date": "01.03", "end_date": "31.05", "reward_tag_prefix": "season4_"}"""),
        ("CaptainTemplateList", Captain("captain_default") + "," + Captain("captain_tutorial")),
    ];

    static string Captain(string id) =>
        $$"""{"id": "{{id}}", "name": "", "icon": "", "model": "", "crew_template_id": "", "special_view": "false", "mm_base_power": "0", "mm_upgrade_power": "0"}""";

    /// <summary>Converts a profile of an older version to the current one.</summary>
    static ServerProfileData Convert(int version, string profile)
    {
        // The converter gets this raw text beside the parsed container, so both must describe the
        // same profile.
        var text = $$"""{"version":{{version}},"profile":{{profile}}}""";
        var container = ServerSimulator.GetProfileFromString(text);
        // TryConvert tells whether anything was upgraded, so version 18, the current one, must
        // give false.
        Assert.That(ProfileConverter.TryConvert(container, text), Is.EqualTo(version < 18));
        return container.profile;
    }

    /// <summary>
    /// An avatar number goes down by one and levels turn into hard cash, though not one for one:
    /// level 10 gives 17, level 1 gives 1.
    /// </summary>
    [TestCase("avatar6", 10, ExpectedResult = "avatar5 17")]
    [TestCase("avatar5", 1, ExpectedResult = "avatar4 1")]
    public string Levels_are_paid_for(string avatar, int level)
    {
        var profile = Convert(6, $$"""{"avatar":"{{avatar}}","level":{{level}},"tutorial_completed":true}""");
        return $"{profile.avatarId} {profile.hardCash}";
    }

    /// <summary>
    /// Names become counts per level and kind: milestone2_free occurs twice and gives (2, false,
    /// 2), the premium one gives (2, true, 1), and "other" does not fit the pass and is dropped.
    /// </summary>
    [Test]
    public void The_battle_pass_counts_what_was_collected_by_name()
    {
        var profile = Convert(14, """
            {"battle_pass":{"battle_pass_id":"season4_","collected_rewards_ids":["season4_milestone2_free","season4_milestone2_premium","season4_milestone2_free","other"]},
             "reset_resource_common":4,"reset_resource_rare":1,"boosters":[{"count":2},{"count":3}],"active_booster":"rain"}
            """);
        Assert.That(profile.battlePass!.collectedRewardCounts!.Select(reward => (reward.level, reward.isPremium, reward.count)),
            Is.EqualTo(new[] { (2, false, 2), (2, true, 1) }));
        // The compensation is a static value outside the profile, so it is read right after the
        // conversion.
        Assert.That((ServerSimulator.ConversionVariableCompensation, profile.boosters.Length, profile.activeBoosterId),
            Is.EqualTo((32, 0, (string?)null)));
    }

    [Test]
    public void Amulets_leave_the_raid()
    {
        // The storage moves from the raid to the profile itself, and the equipped amulets keep
        // their key "1".
        var profile = Convert(15, """{"raid_data":{"amulets_storage":{"amulets":[{"id":"luck","count":2}],"equipped_amulets":{"1":["luck"]}}}}""");
        Assert.That((profile.amuletsStorage.GetAmuletData("luck")!.count, profile.amuletsStorage.equippedAmuletsRaid["1"][0]),
            Is.EqualTo((2, "luck")));
    }

    [Test]
    public void Ships_on_trial_come_first()
    {
        var ships = string.Join(',', "xyab".Select(id => $$"""{"@euid":"{{id}}","@template_id":"sloop"}"""));
        // Three dollar signs are needed because the JSON ends in two closing braces, which would
        // otherwise count as the end of an interpolation.
        var profile =
            Convert(16, $$$"""{"ships":[{{{ships}}}],"shipyard":["a",null,"b"],"limited_shipyard":{"slots":[{"ship_id":"x"},{"ship_id":"y"}]}}""");
        // The limited slots x and y land before the old ships in reverse order, as if each were
        // put in front in turn. The null is taken out of the list and counted as one empty slot.
        Assert.That(profile.shipyard, Is.EqualTo(new[] { "y", "x", "a", "b" }));
        Assert.That(profile.emptyShipSlots, Is.EqualTo(1));
    }

    [Test]
    public void A_deck_of_one_layer_gets_two()
    {
        var profile = Convert(2, """
            {"tutorial_completed":true,"receipts":[{"entity_id":"gun"},{"entity_id":"lost"}],"ship_upgrades":{"sloop":[1,9]},
             "ships":[{"@euid":"1","@template_id":"sloop"},{"@euid":"2","@template_id":"sloop"}],
             "ship_equipment_map":{"1":[{"row":0,"column":0,"item_id":"gun"},{"row":0,"column":1,"item_id":"sailor"}],"2":[{"row":0,"column":0,"item_id":"lost"}]}}
            """);
        // A later migration empties all decks, so only the ships and recipes can be checked.
        Assert.That(profile.ships.Select(ship => ship.id), Is.EqualTo(new[] { "1" }));
        // One of the two receipts and upgrade 1 of [1,9] survive. The active ship is "1" although
        // the input names none, since the second sloop is dropped.
        Assert.That((profile.craftDataTemplates.Length, profile.shipUpgrades["sloop"], profile.activeShip),
            Is.EqualTo((1, new List<int> { 1 }, "1")));
        Assert.That(profile.ships[0].captain, Is.EqualTo("captain_default"));
    }

    /// <summary>
    /// Version 17 draws the line at tutorial step 8: 7 begins again, 8 stays. The current version
    /// is kept even at step 0.
    /// </summary>
    [TestCase(9, 7, ExpectedResult = true)]
    [TestCase(9, 8, ExpectedResult = true, Description = "a later step wants the tutorial done")]
    [TestCase(17, 7, ExpectedResult = true)]
    [TestCase(17, 8, ExpectedResult = false)]
    [TestCase(18, 0, ExpectedResult = false)]
    public bool Who_had_hardly_begun_begins_again(int version, int tutorialSequence) =>
        ProfileConverter.NeedDeleteProfile(new() { version = version, profile = { tutorialSequenceIndex = tutorialSequence } });

    /// <summary>
    /// Version 18 needs no migration, yet its ships are still looked up in the tables, so an
    /// unknown template throws here too.
    /// </summary>
    [Test]
    public void A_ship_that_left_the_game_stops_the_login() =>
        Assert.That(() => Convert(18, """{"ships":[{"@euid":"1","@template_id":"raft"}]}"""),
            Throws.Exception.With.Message.EqualTo("profile ship template not found: raft"));
}
