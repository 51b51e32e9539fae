/*
 * Gives each test its own folder of small template tables and the builders for a matching player
 * record. LoadTables points the device's saved folder at the new folder, writes a placeholder for
 * each table the game knows, and then overwrites some of them with the rows of everything and of
 * Tables. Only then does it mark the tables as loaded and run the loader's check. Subclasses
 * change the data by overriding Tables or by calling Set, and they build the server's record with
 * NewRecord and Cell. RemoveTables deletes the folder after the test.
 */
namespace Brinewake.Game.Tests;

/// <summary>A game with small test tables: two ships, two guns, a sailor, a mast that belongs to its ship, and a light and a heavy captain.</summary>
public abstract class ProfileTest : GameTest
{
    /// <summary>
    /// Each entry holds a file name without its extension and bare rows, to which LoadTables adds
    /// the brackets. Ids refer to each other across tables: sloop_build names the sloop and puts
    /// mast and gun into its cells, captain_ann points to the crew row ann, and the levels point to
    /// the tag level_reward. Rename an id in all of them at once. The weights matter too: bob
    /// weighs 60, which is more than the brig's limit of 50 but fits the sloop's 100.
    /// </summary>
    static readonly (string File, string Rows)[] everything =
    [
        ("ShipTemplateList", """
            {"id": "sloop", "name": "sloop", "slot_array": "s3|s3|u1,3", "equipment_template": "sloop_build", "upgrade_cost": [10, 20], "max_weight": 100, "health": "500"},
            {"id": "brig", "name": "brig", "slot_array": "s4|s4", "cost_unlock_hard": 50, "upgrade_cost": [30], "max_weight": 50, "health": "900"}
            """),
        ("WeaponTemplateList", """
            {"id": "gun", "settings": "gun_one", "shape": "Square", "health": "10", "weight": 10},
            {"id": "long_gun", "settings": "gun_one", "shape": "LineVertical", "health": "10", "weight": 20}
            """),
        ("CrewTemplateList", """
            {"id": "sailor", "shape": "Square", "health": "5", "heal": "10%", "tasks_priority": [], "range_targets_filters": []},
            {"id": "ann", "type": "captain", "shape": "Square", "health": "5", "heal": "10%", "tasks_priority": [], "range_targets_filters": []},
            {"id": "bob", "type": "captain", "shape": "Square", "health": "5", "weight": 60, "heal": "10%", "tasks_priority": [], "range_targets_filters": []}
            """),
        ("UtilityEquipmentTemplateList", """{"id": "mast", "type": "barrel", "shape": "Square", "health": "5", "is_unavailable_for_user": true}"""),
        ("CaptainTemplateList", """
            {"id": "captain_default", "name": "d", "icon": "d", "model": "d", "crew_template_id": "", "special_view": "false", "mm_base_power": "0", "mm_upgrade_power": "0"},
            {"id": "captain_ann", "name": "a", "icon": "a", "model": "a", "crew_template_id": "ann", "special_view": "false", "mm_base_power": "0", "mm_upgrade_power": "0"},
            {"id": "captain_bob", "name": "b", "icon": "b", "model": "b", "crew_template_id": "bob", "special_view": "false", "mm_base_power": "0", "mm_upgrade_power": "0"}
            """),
        ("CaptainUpgradeTemplateList", """
            {"id": "ann1", "template_id": "captain_ann", "level": 1},
            {"id": "ann2", "template_id": "captain_ann", "level": 2, "fragment_price": 20}
            """),
        ("ItemUpgradeTemplateList", """{"id": "gun2", "item_id": "gun", "level": "2", "cost_fragment": "10", "ability_1": "a", "ability_2": "b"}"""),
        ("EquipmentTemplateList",
            """{"id": "sloop_build", "ship": "sloop", "upgrades": "", "equipment_map": "0-0-mast-1,0-1-gun-1,1-1-captain_slot-0"}"""),
        ("LevelTemplateList", """
            {"id": "level1", "xp_to_next_level": "100", "reward": "level_reward"},
            {"id": "level2", "xp_to_next_level": "200", "reward": "level_reward"},
            {"id": "level3", "reward": "level_reward"}
            """),
        ("RewardTemplateList", """
            {"id": "r1", "tag": "start_equipment", "type": "ship", "value": "sloop"},
            {"id": "r2", "tag": "level_reward", "type": "hard", "count": "5"}
            """),
        ("MMGameModeSettings", """{"id": "client", "power_mult": 1}"""),
        ("CampaignTemplateList",
            """{"id": "c1", "map": "0", "region": "0", "waypoint": "0", "type": "enemy", "reward_point_lootbox_icon": "", "equipment_template_id": "", "reward": ""}"""),
    ];

    /// <summary>
    /// Found by reflection, so a new list type gets a placeholder table without a change here. Each
    /// concrete type needs a constructor without parameters, and Distinct drops the name when
    /// several types share one file.
    /// </summary>
    static readonly string[] files = [.. typeof(ITemplateList).Assembly.GetTypes()
        .Where(type => type.IsAssignableTo(typeof(ITemplateList)) && !type.IsAbstract)
        .Select(type => ((ITemplateList)Activator.CreateInstance(type)!).GetFileName()).Distinct()];

    /// <summary>
    /// Set by LoadTables before each test, which is why the field may start as null.
    /// </summary>
    TemporaryFolder folder = null!;

    /// <summary>Tables that replace the usual ones.</summary>
    protected virtual (string File, string Rows)[] Tables => [];

    /// <summary>
    /// NUnit runs the set-up methods of a base class before those of a derived one, so subclasses
    /// find the tables ready in theirs.
    /// </summary>
    [SetUp]
    public void LoadTables()
    {
        folder = new TemporaryFolder();
        Device.Current.SavedFolder = folder.Path;
        // The placeholder must have the form its reader expects: an object for the two settings
        // files, an empty array for the parameters, and an array with one empty object for the
        // rest.
        foreach (var file in files)
            folder.Write($"Templates/{file}.json", file is "RaidSettings" or "DailyTasksSettings" ? "{}" : file == "GameParameters" ? "[]" : "[{}]");
        // Tables comes last, so its rows win when both name the same file. The whole file is
        // replaced, not merged: a subclass that lists only a sloop in ShipTemplateList has no
        // brig.
        foreach (var (file, rows) in everything.Concat(Tables)) folder.Write($"Templates/{file}.json", $"[{{}}, {rows}]");
        // These two lie in a subfolder and are not written by the loop over files, so they are
        // added by name.
        foreach (var file in new[] { "ItemsIdChangeRules", "OldShipUpgrades" }) folder.Write($"Templates/Conversion/{file}.json", "[]");
        UserProfile.TablesLoaded = true;
        GameDataLoader.Instance.CheckDataIsLoaded();
        // The clock is static and the raid tests move it with the same call, so it is put back for
        // each test.
        Utils.UpdateTimeDiff(0);
    }

    [TearDown]
    public void RemoveTables() => folder.Dispose();

    /// <summary>Sets game parameters; all others get their default values.</summary>
    protected static void Set(params (string Id, string Value)[] parameters)
    {
        // The parameters travel as JSON through the table's own Load, so they are read as a real
        // file would be: ("a", "1") becomes [{"id":"a","value":"1"}]. MakeCurrent then swaps the
        // whole table, so a second call drops what the first one set.
        var table = new GameParameterTable();
        table.Load(new MemoryStream(System.Text.Json.JsonSerializer
            .SerializeToUtf8Bytes(parameters.Select(parameter => new { id = parameter.Id, value = parameter.Value }))));
        table.MakeCurrent();
    }

    /// <summary>
    /// The order in the array counts: the crew comes first and the item second. Cell(0, 1,
    /// "sailor", "gun") puts both into one cell, and null leaves that half empty.
    /// </summary>
    protected static ShipSlotInfo Cell(int row, int column, string? crew = null, string? item = null) => new(row, column, [crew, item]);

    /// <summary>A level 1 player with one sloop.</summary>
    protected static ServerProfileData NewRecord(params ShipSlotInfo[] deck) => new("Jim")
    {
        softCash = 50,
        hardCash = 20,
        activeShip = "1",
        shipyard = ["1"],
        ships = [new() { id = "1", templateId = "sloop", captain = "captain_default" }],
        equipmentMap = { ["1"] = [.. deck] },
    };
}
