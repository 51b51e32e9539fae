/*
 * Runs missions against scripted events and checks how far each one counts. A case of Tasks_count
 * names a base condition with its target, optional filters, and a list of events; the method logs
 * a player in, builds the mission, lets it listen to ServerEventsManager and performs the events
 * through the happenings dictionary. Some conditions count what an event carries, others read the
 * profile, so a happening changes the profile before it sends its event. A further test uses
 * reflection to demand a case for each condition class, and the last two cover ids and events that
 * do not fit.
 */
using System.Reflection;
using Brinewake.Core.Missions.Conditions;
using BoosterKind = Brinewake.Core.Boosters.BoosterType;

namespace Brinewake.Game.Tests.Missions;

/// <summary>Everything that tasks can count and every condition for it: after certain events the task must have advanced or not.</summary>
public class TaskConditionTests : OperationTest
{
    /// <summary>
    /// The small world that the cases refer to. The campaign has c0, c1 and c2 at waypoints 0 to 2,
    /// of which c1 is the boss with the name enemy1. The sloop is light and has two hull upgrades,
    /// so two steps of better_hull bring it to its maximum while one does not. The brig is heavy
    /// and serves as the opponent and as the ship that get_ship adds. The crate belongs to the
    /// category boosters, which the shop filters look for.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        ("CampaignTemplateList", string.Join(",", new[] { "enemy", "boss", "enemy" }.Select((type, place) =>
            $$"""{"id": "c{{place}}", "map": "0", "region": "0", "waypoint": "{{place}}", "type": "{{type}}", "name": "enemy{{place}}", "reward_point_lootbox_icon": "", "equipment_template_id": "", "reward": ""}"""))),
        ("ShipTemplateList", """
            {"id": "sloop", "type": "light", "name": "sloop", "slot_array": "s3|s3|u1,3", "equipment_template": "sloop_build", "upgrade_cost": [10, 20], "health": "500"},
            {"id": "brig", "type": "heavy", "name": "brig", "slot_array": "s4|s4", "health": "900"}
            """),
        ("EquipmentTemplateList", """
            {"id": "sloop_build", "ship": "sloop", "upgrades": "", "equipment_map": "0-1-gun-1,1-1-captain_slot-0"},
            {"id": "SkirmishEnemy0", "ship": "sloop", "upgrades": "", "equipment_map": "0-1-gun-1"}
            """),
        ("ShopContentList",
            """{"id": "crate", "reward_tag": "", "name": "", "image": "", "description": "", "category": "boosters", "sale_label": "", "price_type": "soft"}"""),
    ];

    /// <summary>
    /// Maps the words of a case to what happens in the game. The values are delegates, so Player
    /// and Document are read when the word is performed, after the login of that case. The word
    /// "earn" shows how much one happening can carry: 30 soft and 2 hard coins plus 10 from the two
    /// new levels make the 42 of acquire_currency, while the filter for soft currency lets only 30
    /// through. The same word moves get_experience by 300 and completes acquire_level 3.
    /// </summary>
    static readonly Dictionary<string, Action> happenings = new()
    {
        ["win"] = () => Battle(true),
        ["lose"] = () => Battle(false),
        ["board"] = () => Battle(true, end: "boarding"),
        ["win_campaign"] = () => Battle(true, ServerBattleType.Campaign),
        ["win_armada"] = () => Battle(true, ServerBattleType.Armada),
        ["lose_sight"] = () => (Document.lastEnemy, Player.ships) = (null, []),
        ["beat_rivals"] = () =>
        {
            // Raised before the battle, so the event of this very victory already finds the
            // predefined enemy beaten: complete_tutorial is then done, whereas a plain win leaves
            // it at 0. The number stays raised for the battles that follow in the same case.
            Player.skirmishPredefinedEnemiesCompleted = 1;
            Battle(true);
        },
        ["streak"] = () => ServerEventsManager.SendSkirmishEvent(SkirmishEvent.ActionType.AcquireStreak),
        ["small_series"] = () => ServerEventsManager.SendSkirmishEvent(SkirmishEvent.ActionType.AcquireSmallReward),
        ["other_opponent"] = () => ServerEventsManager.SendSkirmishEvent(SkirmishEvent.ActionType.ChangeOpponent),
        ["next_league"] = () =>
        {
            // The league has to be in the profile before the event is sent. As it is "wood" that
            // was added, a filter for "iron" stays at 0.
            Player.skirmishLeaguesCompleted.Add("wood");
            ServerEventsManager.SendSkirmishEvent(SkirmishEvent.ActionType.LeagueUnlock);
        },
        ["earn"] = () => Player.AddReward(new() { softCash = 30, hardCash = 2, experience = 300 }, [RewardSourceTag.Battle]),
        ["spend"] = () => Player.ChargeSoftCash(5),
        ["buy_gun"] = () => ServerEventsManager.SendCurrencyEvent(CurrencyEvent.ActionType.BoughtItem, 1, 0, item: Gun()),
        ["buy_ship"] = () => ServerEventsManager.SendCurrencyEvent(CurrencyEvent.ActionType.BoughtItem, 1, 0, ship: Player.ships[0]),
        ["take_gift"] = () => ServerEventsManager.SendCurrencyEvent(CurrencyEvent.ActionType.GetFreeItem, "crate", 0, 0),
        ["buy_product"] = () => ServerEventsManager.SendCurrencyEvent(CurrencyEvent.ActionType.BoughtShopProduct, "crate", 0, 0),
        ["buy_for_money"] = () => ServerEventsManager.SendCurrencyEvent(CurrencyEvent.ActionType.BoughtInapp, 0, 0),
        ["watch_ad"] = () => ServerEventsManager.SendCurrencyEvent(CurrencyEvent.ActionType.GetAdsItem, 0, 0),
        ["come_back"] = () => ServerEventsManager.SendCurrencyEvent(CurrencyEvent.ActionType.CollectAFK, 0, 0),
        ["buy_place"] = () =>
        {
            // The event carries no number; the condition finds the places in the profile. One
            // place from the login and this empty one make the expected 2.
            Player.shipyard = [.. Player.shipyard, null];
            ServerEventsManager.SendCommonEvent(CommonEvent.ActionType.ShipyardSlotUnlocked);
        },
        ["all_tasks"] = () => FinishTasks(1),
        ["half_the_tasks"] = () => FinishTasks(2),
        ["day"] = () => Utils.UpdateTimeDiff(Utils.GetCurrentTime() + Utils.SECONDS_IN_DAY),
        ["login"] = () => ServerEventsManager.SendCommonEvent(CommonEvent.ActionType.Login),
        ["sail_on"] = () =>
        {
            // Puts the player on map 1 in region 1. Region 1 therefore counts as unlocked but not
            // as completed, and region 0 of that map counts as completed because he is already
            // past it.
            Player.campaignData = new() { map = 1, region = 1 };
            ServerEventsManager.SendCommonEvent(CommonEvent.ActionType.UnlockCampaignRegion);
        },
        ["get_ship"] = () => Player.AddReward(new() { ships = [new() { id = "2", templateId = "brig" }] }),
        ["get_gun"] = () => ServerEventsManager.SendItemsEvent(ItemsEvent.ActionType.AcquireItem, Gun()),
        ["make_gun"] = () => ServerEventsManager.SendItemsEvent(ItemsEvent.ActionType.CraftItem, Gun()),
        ["sell_gun"] = () => ServerEventsManager.SendItemsEvent(ItemsEvent.ActionType.DismantleItem, Gun()),
        ["gun_recipe"] = () => About(ItemsEvent.ActionType.UnlockCraftReceipt, "gun"),
        ["sailor_recipe"] = () => About(ItemsEvent.ActionType.UnlockCraftReceipt, "sailor"),
        ["better_recipe"] = () => About(ItemsEvent.ActionType.UpgradeCraftReceipt, "gun"),
        ["new_item"] = () =>
        {
            // The recipe is stored first, so that the profile already knows the item when its
            // event arrives.
            Player.AddCraftTemplate(ServerSimulator.CreateCraftDataTemplate("gun"));
            About(ItemsEvent.ActionType.UnlockItem, "gun");
        },
        ["better_gun"] = () =>
        {
            // The level changes before the event, which names only the template. Conditions such
            // as items_upgrade_total and upgrade_items_to_max depend on the level itself, and this
            // one step already takes the gun to its maximum.
            Player.GetItemUpgradeInfo("gun").level++;
            About(ItemsEvent.ActionType.UpgradeItem, "gun");
        },
        ["other_ability"] = () => About(ItemsEvent.ActionType.RerollUpgradeItem, "gun"),
        ["better_hull"] = () => Player.BuyShipUpgrade("sloop", Player.GetShipUpgrades("sloop").Count + 1),
        ["better_ship"] = () => About(ItemsEvent.ActionType.UpgradeShipLevel, "sloop"),
        ["hire"] = () => Player.AddCaptain("captain_ann", 1),
        ["teach"] = () =>
        {
            // Needs a "hire" earlier in the same case, since there is no captain_ann to teach
            // otherwise.
            Player.GetCaptain("captain_ann")!.upgradeLevel++;
            About(ItemsEvent.ActionType.UpgradeCaptain, "captain_ann");
        },
        ["rise"] = () => Player.ModifySkirmishRaiting(30),
        ["fall"] = () => Player.ModifySkirmishRaiting(-12),
        ["30_points"] = () => ServerEventsManager.SendBattlePassEvent(30),
        ["40_points"] = () => ServerEventsManager.SendBattlePassEvent(40),
        ["booster"] = () => ServerEventsManager.SendBoosterEvent(true, (int)BoosterKind.ExtraDrop, "net"),
        ["amulet"] = () => ServerEventsManager.SendUseAmuletEvent(""),
    };

    /// <summary>
    /// Builds one battle report that serves every battle case, so its numbers explain many expected
    /// results. The enemy ship received 100 damage, which makes 200 after two battles; of the
    /// cannon's 95.7 only 95 count, and a tag that is missing gives 0. On the player's ship one gun
    /// and two sailors remain, so last_unit_remain succeeds for the gun with 1 and for the sailors,
    /// who are two, fails. The enemy is c1, the boss, whichever battle type is passed.
    /// </summary>
    static void Battle(bool isWin, ServerBattleType type = ServerBattleType.Skirmish, string end = "ship_destroyed") =>
        ServerEventsManager.SendBattleEvent(isWin, new()
        {
            gameEndType = end,
            isBoardingStarted = end == "boarding",
            campaignTemplateId = "c1",
            armadaSequenceResult = true,
            shipLogs =
            [
                ServerDataConverter.Deserialize<ShipLog>("""{"id": "1", "remainingUnitsTemplates": ["gun", "sailor", "sailor"]}""")!,
                ServerDataConverter.Deserialize<ShipLog>("""{"id": "9", "isEnemy": true, "damageReceived": 100, "receivedDamageByTag": {"Cannon": 95.7, "Melee": 4.3}}""")!,
            ],
        }, type);

    /// <summary>
    /// These guns travel only inside events and are not put into the profile by the happenings, so
    /// a condition has to count them from the event.
    /// </summary>
    static ServerEquipmentData Gun() => ServerSimulator.CreateWeaponBase("gun", 1);
    /// <summary>
    /// Sends the event with the template found under the id, which therefore has to exist in the
    /// loaded tables.
    /// </summary>
    static void About(ItemsEvent.ActionType action, string template) => ServerEventsManager.SendItemsEvent(action, Utils.GetTemplateById(template));

    /// <summary>
    /// Replaces the daily tasks with the given number and completes just the first. With 1 that is
    /// all of them and complete_daily_tasks is done; with 2 one stays open and the condition
    /// remains at 0.
    /// </summary>
    static void FinishTasks(int among)
    {
        var tasks = Enumerable.Range(0, among)
            .Select(_ => new DailyTask(new() { baseConditionId = "use_amulet", baseConditionArg = 1, valueLevelStep = 1 }, Player)).ToArray();
        tasks[0].CheatSetComplete();
        // The new list is valid until the coming midnight, counted from the moved clock, so after
        // the word "day" it belongs to the next day. In "all_tasks all_tasks day all_tasks" the
        // second list falls on the same day as the first, and the continual count ends at 2.
        Document.dailyTasks = new() { tasks = tasks, refreshTime = Utils.GetCurrentTime() + Utils.GetNextDayTimeLeft() };
        ServerEventsManager.SendCommonEvent(CommonEvent.ActionType.CompleteDailyTask);
    }

    /// <param name="task">What it counts and its target, followed by its conditions with their values.</param>
    [TestCase("win_battle 2", "win lose win", ExpectedResult = "2 done")]
    [TestCase("lose_battle 2", "win lose", ExpectedResult = "1")]
    [TestCase("participate_in_battle 3", "win lose", ExpectedResult = "2")]
    [TestCase("dealt_damage 150", "win lose", ExpectedResult = "200 done")]
    [TestCase("dealt_damage 95 damage_tag=cannon", "win", ExpectedResult = "95 done")]
    [TestCase("dealt_damage 95 damage_tag=shooting", "win", ExpectedResult = "0")]
    [TestCase("achieve_rating 50", "rise win", ExpectedResult = "30")]
    [TestCase("battle_streak 3", "win win lose win", ExpectedResult = "1")]
    [TestCase("complete_tutorial 1", "win", ExpectedResult = "0")]
    [TestCase("complete_tutorial 1", "beat_rivals", ExpectedResult = "1 done")]
    [TestCase("armada_win 2", "win win_armada", ExpectedResult = "1")]
    [TestCase("last_unit_remain 1", "win", ExpectedResult = "1 done", Description = "a gun")]
    [TestCase("last_unit_remain 2", "win", ExpectedResult = "0", Description = "two sailors")]
    [TestCase("win_campaign_battle 1 campaign_enemy=enemy0", "", ExpectedResult = "1 done", Description = "passed long ago")]
    [TestCase("win_campaign_battle 1 campaign_enemy=enemy1", "win_campaign", ExpectedResult = "1", Description = "the player still stands there")]
    [TestCase("win_battle 3 battle_type=campaign", "win win_campaign", ExpectedResult = "1")]
    [TestCase("win_battle 3 use_weapon=buckshot", "win", ExpectedResult = "0")]
    [TestCase("win_battle 3 use_ship=light", "win", ExpectedResult = "1")]
    [TestCase("win_battle 3 use_ship=heavy", "win", ExpectedResult = "0")]
    [TestCase("win_battle 3 enemy_ship=heavy", "win", ExpectedResult = "1")]
    [TestCase("win_battle 3 use_ship=light", "lose_sight win", ExpectedResult = "0", Description = "a hired ship is not the player's")]
    [TestCase("win_battle 3 enemy_ship=heavy", "lose_sight win", ExpectedResult = "0", Description = "another player's ship is not known")]
    [TestCase("win_battle 3 campaign_enemy=enemy1", "win win_campaign", ExpectedResult = "1")]
    [TestCase("win_battle 3 campaign_enemy_type=boss", "win win_campaign", ExpectedResult = "1")]
    [TestCase("win_battle 3 campaign_enemy_type=miniboss", "win_campaign", ExpectedResult = "0")]
    [TestCase("win_battle 5 once_per_day", "win win day win", ExpectedResult = "2")]
    [TestCase("win_battle 3 battle_end_type=boarding", "win board", ExpectedResult = "1")]
    [TestCase("win_battle 3 battle_end_type_exclude=boarding", "win win board", ExpectedResult = "2")]
    [TestCase("win_battle 3 battle_end_with_boarding=true", "win board", ExpectedResult = "1")]
    [TestCase("win_battle 3 enemy_not_from_table", "win beat_rivals win", ExpectedResult = "2")]
    [TestCase("win_battle 3 damage_tag_prevail=cannon", "win", ExpectedResult = "1")]
    [TestCase("win_battle 3 damage_tag_prevail=melee", "win", ExpectedResult = "0")]
    [TestCase("win_battle 3 skirmish_league_place=1", "win", ExpectedResult = "1")]
    [TestCase("win_battle 3 skirmish_league_place=2", "win", ExpectedResult = "0")]
    [TestCase("change_opponent 2", "streak other_opponent", ExpectedResult = "1")]
    [TestCase("achieve_streak 2", "streak small_series", ExpectedResult = "1")]
    [TestCase("achieve_small_series 2", "streak small_series small_series", ExpectedResult = "2 done")]
    [TestCase("skirmish_series 3", "streak small_series other_opponent", ExpectedResult = "2")]
    [TestCase("skirmish_series 3 skirmish_lootbox_type=rare", "streak small_series small_series", ExpectedResult = "1")]
    [TestCase("skirmish_series 3 skirmish_lootbox_type=regular", "streak small_series small_series", ExpectedResult = "2")]
    [TestCase("unlock_skirmish_league 1 skirmish_league_id=wood", "next_league", ExpectedResult = "1 done")]
    [TestCase("unlock_skirmish_league 1 skirmish_league_id=iron", "next_league", ExpectedResult = "0")]
    [TestCase("bought_item 3 shop_item_type=ship", "buy_gun buy_gun buy_ship", ExpectedResult = "1")]
    [TestCase("bought_item 3 shop_item_type=weapon", "buy_gun buy_gun buy_ship", ExpectedResult = "2")]
    [TestCase("acquire_currency 100", "earn", ExpectedResult = "42", Description = "with what two new levels bring")]
    [TestCase("acquire_currency 100 currency_type=soft", "earn spend", ExpectedResult = "30")]
    [TestCase("spent_currency 5", "earn spend", ExpectedResult = "5 done")]
    [TestCase("take_free_item 2 shop_category_free=boosters", "take_gift", ExpectedResult = "1")]
    [TestCase("take_free_item 2 shop_category_free=hard", "take_gift", ExpectedResult = "0")]
    [TestCase("bought_shop_product 2 shop_category=boosters", "take_gift buy_product", ExpectedResult = "1")]
    [TestCase("bought_inapp 2", "buy_product buy_for_money", ExpectedResult = "1")]
    [TestCase("take_ads_item 2", "take_gift watch_ad", ExpectedResult = "1")]
    [TestCase("afk_collect 2", "come_back", ExpectedResult = "1")]
    [TestCase("get_experience 900 has_reward_source_tag=battle", "earn", ExpectedResult = "300")]
    [TestCase("get_experience 900 exclude_reward_source_tag=battle", "earn", ExpectedResult = "0")]
    [TestCase("spent_currency 9 exclude_reward_source_tag=battle", "spend", ExpectedResult = "5", Description = "without any source")]
    [TestCase("acquire_level 3", "earn", ExpectedResult = "3 done", Description = "two levels at once")]
    [TestCase("shipyard_slots_unlocked 3", "buy_place", ExpectedResult = "2")]
    [TestCase("complete_daily_tasks 1", "half_the_tasks", ExpectedResult = "0")]
    [TestCase("complete_daily_tasks 1", "all_tasks", ExpectedResult = "1 done")]
    [TestCase("complete_daily_tasks_continual 3", "all_tasks all_tasks day all_tasks", ExpectedResult = "2")]
    [TestCase("daily_login 9", "login day login login day login", ExpectedResult = "3")]
    [TestCase("daily_login 9", "login day login day day login", ExpectedResult = "1")]
    [TestCase("hold_league_place_for_days 9 skirmish_league_id=wood", "login login day login", ExpectedResult = "2")]
    [TestCase("hold_league_place_for_days 9 skirmish_league_place=1", "login day login day day load login", ExpectedResult = "1")]
    [TestCase("hold_league_place_for_days 9 skirmish_league_place=2", "login day login", ExpectedResult = "0")]
    [TestCase("unlock_campaign_map 1", "sail_on", ExpectedResult = "1 done")]
    [TestCase("unlock_campaign_region 1 campaign_map=1", "sail_on", ExpectedResult = "1 done")]
    [TestCase("unlock_campaign_region 2 campaign_map=1", "sail_on", ExpectedResult = "0")]
    [TestCase("complete_campaign_region 0 campaign_map=1", "sail_on", ExpectedResult = "1 done")]
    [TestCase("complete_campaign_region 1 campaign_map=1", "sail_on", ExpectedResult = "0")]
    [TestCase("has_items 3", "get_ship", ExpectedResult = "2")]
    [TestCase("has_items 3 item_type=weapon", "get_ship get_gun", ExpectedResult = "1", Description = "guns of before do not count")]
    [TestCase("has_items 9", "get_ship sell_gun", ExpectedResult = "1")]
    [TestCase("sell_items 2", "get_gun sell_gun", ExpectedResult = "1")]
    [TestCase("craft_items 2", "make_gun", ExpectedResult = "1")]
    [TestCase("unlock_craft_receipt 3 item_type=weapon", "gun_recipe sailor_recipe", ExpectedResult = "1")]
    [TestCase("unlock_craft_receipt 3 item_template=sailor", "gun_recipe sailor_recipe", ExpectedResult = "1")]
    [TestCase("upgrade_craft_receipt 2", "gun_recipe better_recipe", ExpectedResult = "1")]
    [TestCase("unlock_items 1", "new_item", ExpectedResult = "1 done")]
    [TestCase("items_upgrade 2", "better_gun", ExpectedResult = "1")]
    [TestCase("items_reroll 2", "other_ability", ExpectedResult = "1")]
    [TestCase("items_upgrade_total 2", "better_gun", ExpectedResult = "1")]
    [TestCase("upgrade_items_to_max 1", "better_gun", ExpectedResult = "1 done")]
    [TestCase("ships_upgrade 3", "better_hull better_hull", ExpectedResult = "2")]
    [TestCase("ships_upgrade_total 3", "better_hull better_hull", ExpectedResult = "2")]
    [TestCase("upgrade_ships_to_max 1", "better_hull", ExpectedResult = "0")]
    [TestCase("upgrade_ships_to_max 1", "better_hull better_hull", ExpectedResult = "1 done")]
    [TestCase("ship_level_upgrade 2", "better_ship", ExpectedResult = "1")]
    [TestCase("unlock_captains 2", "hire", ExpectedResult = "2 done")]
    [TestCase("captains_upgrade 2", "hire teach", ExpectedResult = "1")]
    [TestCase("captains_upgrade_total 2", "hire teach", ExpectedResult = "1")]
    [TestCase("upgrade_captains_to_max 2", "hire teach", ExpectedResult = "1", Description = "Bob learns nothing and never counts")]
    [TestCase("rating_change 90", "rise fall", ExpectedResult = "18")]
    [TestCase("rating_change 90 ignore_rating_decrease=true", "rise fall", ExpectedResult = "30")]
    [TestCase("battle_pass_points_earn 50", "30_points 40_points", ExpectedResult = "40")]
    [TestCase("use_booster 2", "booster", ExpectedResult = "1")]
    [TestCase("use_booster 2 booster_type=extra_drop booster_use_type=server booster_template=net", "booster", ExpectedResult = "1")]
    [TestCase("use_booster 2 booster_use_type=battle", "booster", ExpectedResult = "0")]
    [TestCase("use_amulet 2", "amulet", ExpectedResult = "1")]
    public string Tasks_count(string task, string events)
    {
        // The starting position matters for several results. Waypoint 1 means that enemy0 has been
        // passed, so a mission for it is done before any event, while the player still stands at
        // enemy1. First place in the league satisfies skirmish_league_place=1 and not 2. Bob is
        // already on board, so a single "hire" makes two captains.
        LogIn(player => (player.hardCash, player.lastPlaceInLeague, player.campaignData, player.captains) =
            (100, 1, new() { waypoint = 1 }, [ServerSimulator.CreateCaptain("captain_bob", 1)]));
        // The opponent sails a heavy brig under the id that the battle report gives to the enemy
        // ship. The word "lose_sight" removes it together with the player's ships, after which the
        // filters for ship types match nothing.
        Document.lastEnemy = new() { ships = [new() { id = "9", templateId = "brig" }] };
        // The league in which hold_league_place_for_days counts; a filter for "wood" finds it
        // here.
        Document.leagueData = new() { templateId = "wood" };
        // The first word is the base condition, the second its target, and the rest are filters.
        // So "win_battle 3 battle_type=campaign" asks for three victories and lets only those of
        // the campaign through.
        var words = task.Split(' ');
        // A filter such as once_per_day has no "=", so its missing value becomes an empty text.
        // That keeps conditions and their arguments the same length, and each argument at the
        // place of its condition.
        var filters = words[2..].Select(filter => filter.Split('=')).ToArray();
        var template = new MissionTemplate
        {
            baseConditionId = words[0],
            baseConditionArg = int.Parse(words[1]),
            conditions = [.. filters.Select(filter => filter[0])],
            conditionsArgs = [.. filters.Select(filter => filter.ElementAtOrDefault(1) ?? "")],
        };
        // Created after the login, because some conditions take their starting value from the
        // profile: has_items begins with the ship the player owns and reaches 2 with another one.
        // Guns he had before do not count, so with the weapon filter only the gun that arrives
        // later does.
        var mission = new Mission(template, 1);
        // Has to stand before the loop, since the mission hears only what is sent from now on;
        // whatever the login sent does not reach it.
        ServerEventsManager.onEvent += happened => mission.Handle(happened);
        // Empty entries are removed so that a case without events performs nothing, instead of
        // looking up an empty name and throwing. The word "load" is not in the dictionary and is
        // caught before the lookup: it initializes the running mission again from its template. In
        // "login day login day day load login" the count reaches 2, a day is missed, and the last
        // login starts again at 1 in spite of the loading.
        foreach (var name in events.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (name == "load") mission.Initialize(template);
            else happenings[name]();
        // The value is not cut off at the target: two battles give "200 done" for a target of 150.
        // It can also fall or start afresh, as when a defeat breaks battle_streak and the next
        // victory makes it 1, or when a rating of +30 and -12 leaves 18. Points for the battle
        // pass are not added up either: 30 and then 40 give 40, which is short of 50.
        return mission.Value + (mission.IsCompleted ? " done" : "");
    }

    [Test]
    public void No_condition_is_forgotten()
    {
        // Reads the cases of Tasks_count from its attributes and keeps the part of each word
        // before "=". From "win_battle 3 use_ship=light" come win_battle, 3 and use_ship; the
        // numbers do no harm because no condition has such an id.
        var tried = GetType().GetMethod(nameof(Tasks_count))!.GetCustomAttributes<TestCaseAttribute>()
            .SelectMany(example => ((string)example.Arguments[0]!).Split(' ')).Select(word => word.Split('=')[0]).ToHashSet();
        // Takes indirect subclasses too and leaves out the abstract ones. IdOf turns a class name
        // into the id that the cases use, so a new condition class fails this test until some case
        // names it.
        var known = typeof(Condition).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Condition)) && !type.IsAbstract)
            .Select(type => NamedClasses<Condition>.IdOf(type.Name)).ToArray();
        Assert.That(known.Except(tried), Is.Empty);
        // An empty list would pass the check above, so the number is fixed as well. It has to be
        // changed together with the set of condition classes.
        Assert.That(known, Has.Length.EqualTo(84));
    }

    [Test]
    public void Only_what_counts_can_be_a_tasks_base()
    {
        // The id battle_type exists, but its class only filters and cannot count, so turning it
        // into a base condition fails at the cast. An id that belongs to no class is reported by
        // name instead.
        Assert.That(() => ConditionFactory.CreateBaseCondition("battle_type"), Throws.InstanceOf<InvalidCastException>());
        Assert.That(() => ConditionFactory.CreateCondition("sing"), Throws.Exception.With.Message.EqualTo("Condition with id sing doesn't exists."));
    }

    [Test]
    public void A_condition_for_no_known_event_says_so()
    {
        var condition = new CampaignEnemy();
        // Set up by hand for campaign events, without a mission and its template, and then given a
        // battle event.
        condition.Setup(null!, ServerEventType.Campaign, "");
        // The cast makes the compiler choose the IsMet that takes a general ServerEvent. An event
        // that does not fit must give a plain false, not an exception.
        Assert.That(condition.IsMet((ServerEvent)new BattleEvent()), Is.False);
        // The mismatch must also have been reported, exactly once.
        Assert.That(Game.TakeErrors(), Has.Count.EqualTo(1));
    }
}
