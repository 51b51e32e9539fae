/*
 * Holds the tuning values of a game as typed properties and fills them from rows of an id and a
 * value. Load maps each Name key to its property by reflection and walks the rows; Set parses the
 * text by the property's type and stores it through the private setter. GameDataLoader calls
 * MakeCurrent before Load, so CurrentTables already hands out this object, with its initial
 * values, while rows are still being read. Several worlds can share one built-in table, so its
 * values, array contents included, must not change after loading.
 */
using System.Globalization;
using System.Reflection;

namespace Brinewake.Core.Tables;

/// <summary>
/// The game's tuning values, read as <c>GameParameters.moneyModifier</c>. The data file only lists those that differ from the defaults here.
/// </summary>
public sealed class GameParameterTable : ITemplateList
{
    // Profile, A/B groups and compensation
    [Name("abtest_group_name")] public string abtestGroupName { get; private set; } = "";
    /// <summary>
    /// With no initial value here, a missing row means 0. In the same way such a bool starts as
    /// false and a nullable property as null.
    /// </summary>
    [Name("ab_test_groups_count")] public int abTestGroupsCount { get; private set; }
    [Name("ab_test_id_for_new_users")] public int abTestIdForNewUsers { get; private set; }
    /// <summary>
    /// Whole numbers only: int.Parse refuses a text such as '1.5', and Set then reports the row's
    /// id.
    /// </summary>
    [Name("profile_conversion_compensation")] public int profileConversionCompensation { get; private set; } = 100;
    [Name("ship_upgrade_compensation_mult")] public int shipUpgradeCompensationMult { get; private set; } = 1;
    /// <summary>
    /// bool.Parse takes 'true' and 'false' in any case, but not '1' or '0'. The Name key alone
    /// binds the row, so the property can have a different name.
    /// </summary>
    [Name("compensation_enabled")] public bool IsCompensationEnabled { get; private set; } = true;
    [Name("compensation_for_fragments_overflow")] public bool isCompensationForFragmentsEnabled { get; private set; } = true;
    /// <summary>
    /// A float, so a row may give a fraction, which the int compensation values above would refuse.
    /// </summary>
    [Name("medals_for_captain_fragment")] public float medalsForCaptainFragment { get; private set; } = 1;
    [Name("gold_for_item_fragment")] public float goldForItemFragment { get; private set; } = 1;
    [Name("gold_for_ship_fragment")] public float goldForShipFragment { get; private set; } = 1;

    // Skirmish, leagues and skirmish chests
    [Name("save_skirmish_streak_price")] public int saveSkirmishStreakPrice { get; private set; } = 1;
    [Name("skirmish_enemy_reset_hard_price")] public int skirmishEnemyResetHardPrice { get; private set; } = 1;
    [Name("skirmish_win_basic_counter_length")] public int skirmishWinCounterLength { get; private set; } = 3;
    [Name("skirmish_win_streak_length")] public int skirmishWinStreakLength { get; private set; } = 5;
    [Name("skirmish_rating_increase")] public int skirmishRatingIncrease { get; private set; } = 5;
    [Name("skirmish_rating_reward_max_win_counter")] public int skirmishRatingRewardMaxWinCounter { get; private set; } = 4;
    [Name("skirmish_rating_reward_win_counter_increase")] public float skirmishRatingRewardWinCounterIncrease { get; private set; } = 6;
    [Name("skirmish_rating_win_difference_increase")] public float skirmishRatingWinDifferenceIncrease { get; private set; } = 0.5f;
    [Name("skirmish_rating_lose_difference_increase")] public float skirmishRatingLoseDifferenceIncrease { get; private set; } = 0.5f;
    /// <summary>
    /// The sign is part of the value. Nothing here negates it, so a row with '5' would store +5 in
    /// place of the initial -5.
    /// </summary>
    [Name("skirmish_rating_lose_penalty")] public int skirmishRatingLosePenalty { get; private set; } = -5;
    [Name("stored_skirmish_result_limit")] public int storedSkirmishResultLimit { get; private set; } = 4;
    [Name("skirmish_matchmaking")] public bool skirmishMatchmaking { get; private set; } = true;
    [Name("skirmish_leaderboard_global_list_size")] public int skirmishLeaderboardGlobalListSize { get; private set; } = 100;
    [Name("skirmish_leaderboard_league_list_size")] public int skirmishLeaderboardLeagueListSize { get; private set; } = 100;
    [Name("generator_skirmish_enemies_rating_per_level")] public float generatorSkirmishEnemiesRatingPerLevel { get; private set; } = 100;
    [Name("generator_skirmish_enemies_rating_random")] public int generatorSkirmishEnemiesRatingRandom { get; private set; } = 10;
    [Name("generator_skirmish_enemies_level_offset")] public float generatorSkirmishEnemiesLevelOffset { get; private set; } = 3;
    /// <summary>
    /// Bound to ship_min_power although the property speaks of a generator, so search the data by
    /// the key and not by the property's name.
    /// </summary>
    [Name("ship_min_power")] public int minGeneratorPower { get; private set; }
    [Name("generation_enemy_item_level_range")] public int generationEnemyItemLevelRange { get; private set; }
    [Name("damage_ship_skirmish")] public bool damageShipInSkirmish { get; private set; } = true;
    /// <summary>
    /// Without a row this is the enum's zero value. Set accepts a member's name in its exact case,
    /// or its number.
    /// </summary>
    [Name("ship_generator")] public ShipGeneratorType shipGeneratorType { get; private set; }
    [Name("build_battle_rating_random")] public float BuildBattleRatingRandom { get; private set; } = 0.05f;
    [Name("skirmish_wins_chest_count")] public int SkirmishWinsChestCount { get; private set; } = 5;
    [Name("skirmish_streak_chest_count")] public int SkirmishStreakChestCount { get; private set; } = 1;
    /// <summary>
    /// One hour: the constructor takes hours, minutes and seconds. A row writes it as '01:00:00'; a
    /// bare '1' would be parsed as one day.
    /// </summary>
    [Name("skirmish_wins_chest_time")] public TimeSpan SkirmishWinsChestTime { get; private set; } = new(1, 0, 0);
    /// <summary>
    /// Two and a half hours, which a row writes as '02:30:00'.
    /// </summary>
    [Name("skirmish_streak_chest_time")] public TimeSpan SkirmishStreakChestTime { get; private set; } = new(2, 30, 0);
    /// <summary>
    /// The initial 90 fits the 'percent' in the key, so a row is written on a scale of 100, unlike
    /// chances such as crewHugeHoleAvoidChance with its 0.7.
    /// </summary>
    [Name("prevail_damage_percent")] public float prevailDamagePercent { get; private set; } = 90;

    // Advertising limits
    [Name("ads_daily_limit")] public int adsDailyLimit { get; private set; } = 5;
    [Name("streak_save_ads_victory_limit")] public int streakSaveAdsVictoryLimits { get; private set; } = 1;
    [Name("streak_save_ads_view_limit")] public int streakSaveAdsViewLimit { get; private set; } = 1;
    /// <summary>
    /// One minute, not one hour, as the middle argument is the minutes.
    /// </summary>
    [Name("streak_save_ads_cooldown")] public TimeSpan streakSaveAdsCooldown { get; private set; } = new(0, 1, 0);
    [Name("enemy_change_ads_limit")] public int enemyChangeAdsChangesLimits { get; private set; } = 2;
    [Name("enemy_change_ads_view_limit")] public int enemyChangeAdsViewLimit { get; private set; } = 2;
    [Name("repair_ship_ads_view_limit")] public int repairShipAdsViewLimit { get; private set; } = 3;
    [Name("refresh_everyday_shop_category_ads_view_limit")] public int refreshEverydayShopCategoryAdsViewLimit { get; private set; } = 1;
    [Name("refresh_everyday_shop_category_ads_cooldown")] public TimeSpan refreshEverydayShopCategoryAdsCooldown { get; private set; } = new(8, 0, 0);
    [Name("enemy_change_ads_cooldown")] public TimeSpan enemyChangeAdsCooldown { get; private set; } = new(0, 5, 0);
    /// <summary>
    /// Twelve hours. A span of a day or more puts the days before a dot: 36 hours are '1.12:00:00'.
    /// </summary>
    [Name("repair_ship_ads_cooldown")] public TimeSpan repairShipAdsCooldown { get; private set; } = new(12, 0, 0);
    [Name("interstitial_start_day")] public int InterstitialStartDay { get; private set; } = 7;
    [Name("interstitial_first_battle_wins")] public int InterstitialFirstBattleWins { get; private set; } = 2;
    [Name("interstitial_battle_wins")] public int InterstitialBattleWins { get; private set; } = 3;
    [Name("skirmish_chest_ads_limit")] public int SkirmishChestAdsLimit { get; private set; } = 2;
    /// <summary>
    /// The key has no 'streak' in it, though the property does. It differs from
    /// skirmish_chest_ads_limit only in its last word, but that one is an int and this a TimeSpan.
    /// </summary>
    [Name("skirmish_chest_ads_time")] public TimeSpan SkirmishStreakChestAdsTime { get; private set; } = new(6, 0, 0);
    [Name("ads_sdk_mute")] public bool AdsMuteSound { get; private set; }
    [Name("trusted_ad_unit_interstitial")] public string trustedAdUnitsInterstitial { get; private set; } = "interstitial_trusted";
    [Name("trusted_ad_unit_reward")] public string trustedAdUnitsReward { get; private set; } = "reward_trusted";

    // Armada
    [Name("armada_minimum_ships")] public int armadaMinimumShips { get; private set; } = 3;
    /// <summary>
    /// Load sorts this array after the last row, so readers can count on rising order whatever the
    /// row says: 80, 1 and 50 become 1, 50 and 80. The initial array already has that order. A row
    /// replaces the whole array instead of adding to it, and repeated values stay.
    /// </summary>
    [Name("armada_slots")] public int[] armadaSlots { get; private set; } = [1, 1, 1, 50, 50, 80, 80];
    [Name("armada_win_reward_tag_fixed")] public string armadaWinRewardTagFixed { get; private set; } = "";
    [Name("armada_win_reward_tag_per_won_fight")] public string armadaWinRewardTagPerWonFight { get; private set; } = "";
    [Name("armada_lose_reward_tag_fixed")] public string armadaLoseRewardTagFixed { get; private set; } = "";
    [Name("armada_lose_reward_tag_per_won_fight")] public string armadaLoseRewardTagPerWonFight { get; private set; } = "";
    [Name("armada_total_fights")] public int ArmadaTotalFights { get; private set; } = 3;
    [Name("armada_enemy_timer")] public TimeSpan ArmadaEnemyTimer { get; private set; } = new(4, 0, 0);
    /// <summary>
    /// Thirty minutes, an eighth of the four hours of ArmadaEnemyTimer. The two come from separate
    /// rows and nothing here compares them, so look at both when one changes.
    /// </summary>
    [Name("armada_enemy_show_timer_limit")] public TimeSpan ArmadaEnemyShowTimerLimit { get; private set; } = new(0, 30, 0);
    [Name("armada_fight_cooldown_time")] public TimeSpan ArmadaFightCooldownTime { get; private set; } = new(2, 0, 0);
    [Name("armada_additional_fight_price")] public int ArmadaAdditionalFightPrice { get; private set; } = 10;

    // Battle rules
    [Name("battle_scenes_count")] public int battleScenesCount { get; private set; } = 1;
    [Name("battle_start_weapon_cooldown")] public float battleStartWeaponCooldown { get; private set; }
    [Name("ships_health_modifier")] public float shipsHealthModifier { get; private set; } = 1;
    [Name("damage_defence_modifier")] public float damageDefenceModifier { get; private set; } = 1;
    [Name("money_modifier")] public float moneyModifier { get; private set; } = 1;
    [Name("cannon_crew_required")] public bool cannonCrewRequired { get; private set; } = true;
    [Name("crew_stroll_wait_time")] public float crewStrollWaitTime { get; private set; } = 2;
    [Name("crew_repair_time")] public float crewRepairTime { get; private set; } = 5;
    [Name("crew_stroll_radius")] public int crewStrollRadius { get; private set; } = 6;
    [Name("damage_ship_campaign")] public bool damageShipInCampaign { get; private set; } = true;
    [Name("dead_crew_disappear_time")] public float deadCrewDisappearTime { get; private set; } = 3;
    [Name("item_square_size")] public float itemSquareSize { get; private set; } = 0.5f;
    [Name("ship_hole_sailors_modifier")] public float shipHoleSailorsModifier { get; private set; } = 30;
    [Name("reload_system_penalty")] public float reloadSystemPenalty { get; private set; } = 1;
    [Name("ship_hole_sailors_limit")] public int shipHoleSailorsLimit { get; private set; } = 3;
    [Name("battle_start_delay")] public float battleStartDelay { get; private set; } = 3;
    /// <summary>
    /// A number in spite of its name, which reads like a switch: 'true' would be refused by
    /// int.Parse.
    /// </summary>
    [Name("weapon_reload_affects_distance")] public int weaponReloadAffectsDistance { get; private set; } = 3;
    [Name("own_items_block_shoot")] public bool ownItemsBlockShoot { get; private set; } = true;
    [Name("shield_accuracy_mult")] public float shieldAccuracyMultiplier { get; private set; } = 1;
    [Name("shield_accuracy_boarding_mult")] public float shieldAccuracyBoardingMultiplier { get; private set; } = 1;
    [Name("crew_accuracy_mult")] public float crewAccuracyMultiplier { get; private set; } = 1;
    [Name("cannon_accuracy_mult")] public float cannonAccuracyMultiplier { get; private set; } = 1;
    [Name("spikes_accuracy_mult")] public float spikesAccuracyMultiplier { get; private set; } = 1;
    [Name("default_accuracy_mult")] public float defaultAccuracyMultiplier { get; private set; } = 1;
    [Name("crew_task_min_time")] public float crewTaskMinTime { get; private set; } = 2;
    [Name("battle_max_distance")] public float battleMaxDistance { get; private set; } = 120000;
    [Name("boarding_miss_chance_multiplier")] public float boardingMissChanceMultiplier { get; private set; } = 0.5f;
    [Name("single_use_boarding_ropes")] public bool singleUseBoardingRopes { get; private set; } = true;
    /// <summary>
    /// The initial 0.3 and the 120000 of battleMaxDistance are far apart, so look at how each is
    /// used before comparing the two.
    /// </summary>
    [Name("boarding_ropes_distance")] public float boardingRopesDistance { get; private set; } = 0.3f;
    [Name("crew_huge_hole_avoid_chance")] public float crewHugeHoleAvoidChance { get; private set; } = 0.7f;
    /// <summary>
    /// Starts as the enum's zero value and is read by name or number, like shipGeneratorType.
    /// </summary>
    [Name("distance_filter_method")] public DistanceCalcMethod distanceFilterMethod { get; private set; }
    [Name("separate_crew_attackers_per_template")] public bool separateCrewAttackersPerTemplate { get; private set; }
    [Name("repair_crew_limit_weapon")] public int RepairCrewLimitWeapon { get; private set; } = 1;
    [Name("repair_crew_limit_utility")] public int RepairCrewLimitUtility { get; private set; } = 1;
    [Name("crew_range_acc_dispersion")] public float crewRangeAccDispersion { get; private set; } = 0.05f;
    [Name("crew_melee_acc_dispersion")] public float crewMeleeAccDispersion { get; private set; } = 0.05f;
    /// <summary>
    /// Null until a row sets it, unlike defaultCaptain, which starts with an id. Readers have to
    /// allow for null.
    /// </summary>
    [Name("default_captain_unit_id")] public string? DefaultCaptainUnitId { get; private set; }
    [Name("captain_range_dmg_mod")] public float CaptainRangeDmgMod { get; private set; } = 1;
    [Name("captain_melee_dmg_mod")] public float CaptainMeleeDmgMod { get; private set; } = 1;
    [Name("captain_speed_mod")] public float CaptainSpeedMod { get; private set; } = 1;
    [Name("weight_health_base_coef")] public float weightHealthBaseCoef { get; private set; } = 1;
    [Name("weight_distance_base_coef")] public float weightDistanceBaseCoef { get; private set; } = 1;
    [Name("weight_accuracy_base_coef")] public float weightAccuracyBaseCoef { get; private set; } = 1;
    [Name("captain_defenders_limit")] public int CaptainDefendersLimit { get; private set; } = 4;
    [Name("crew_agr_radius")] public int crewAgrRadius { get; private set; } = 1;
    [Name("captain_attack_angle")] public float captainAttackAngle { get; private set; } = 90;
    [Name("damage_weapon_in_special_slots")] public bool damageWeaponInSpecialSlots { get; private set; } = true;
    [Name("fire_fire_ship")] public bool fireFireShip { get; private set; } = true;
    [Name("ap_per_hit")] public float apPerHit { get; private set; } = 1;
    [Name("ap_per_death")] public float apPerDeath { get; private set; } = 5;
    [Name("knock_back_edge_time")] public float KnockBackEdgeTime { get; private set; } = 0.1f;
    [Name("anti_projectile_target_progress_limit")] public float antiProjectileTargetProgressLimit { get; private set; } = 0.7f;
    [Name("anti_projectile_target_radius")] public float antiProjectileTargetRadius { get; private set; } = 10;
    [Name("ap_effect_min_time")] public float apEffectMinTime { get; private set; } = 1;
    [Name("crew_block_cannonballs")] public bool crewBlockCannonballs { get; private set; }
    /// <summary>
    /// The initial values run downwards: from 80 to 10 in steps of 5 makes 14 steps. Start, end and
    /// step come from three separate rows and are not compared here, so a row that changes one of
    /// them has to fit the other two.
    /// </summary>
    [Name("debuff_start")] public int DebuffStart { get; private set; } = 80;
    [Name("debuff_end")] public int DebuffEnd { get; private set; } = 10;
    [Name("debuff_step")] public int DebuffStep { get; private set; } = 5;
    [Name("debuff_for_crew_enable")] public bool DebuffForCrewEnable { get; private set; }
    [Name("debuff_for_ship_enable")] public bool DebuffForShipEnable { get; private set; }

    // Ship movement
    [Name("sails_hide_delay")] public float sailsHideDelay { get; private set; } = 1;
    [Name("sails_hide_time")] public float sailsHideTime { get; private set; } = 5;
    [Name("tactic_change_cooldown")] public float tacticChangeCooldown { get; private set; } = 5;
    [Name("tactic_near_delay")] public float tacticNearDelay { get; private set; } = 2;
    [Name("tactic_far_delay")] public float tacticFarDelay { get; private set; } = 2;
    [Name("ship_speed_to_battle_coef")] public float shipSpeedToBattleCoef { get; private set; } = 0.0004f;
    [Name("ship_max_norm_speed")] public float shipMaxNormSpeed { get; private set; } = 0.2f;
    [Name("weight_affects_speed")] public bool weightAffectsSpeed { get; private set; } = true;
    /// <summary>Share of shots that miss a ship for each unused share of its capacity, and the upper limit.</summary>
    [Name("light_ship_dodge")] public float lightShipDodge { get; private set; }
    /// <summary>
    /// Starts at 0 like lightShipDodge, so data that wants the effect has to list both rows; an
    /// upper limit of 0 leaves nothing of any share.
    /// </summary>
    [Name("light_ship_dodge_limit")] public float lightShipDodgeLimit { get; private set; }
    [Name("use_tactics")] public bool useTactics { get; private set; } = true;
    [Name("ships_min_align_speed")] public float shipsMinAlignSpeed { get; private set; } = 1;
    [Name("forward_time")] public float forwardTime { get; private set; } = 2;
    [Name("forward_stay_time")] public float forwardStayTime { get; private set; } = 2;
    [Name("forward_return_time")] public float forwardReturnTime { get; private set; } = 2;
    /// <summary>
    /// Starts at 0, whereas the accuracy multipliers start at 1. A product with it is 0 until a row
    /// sets it.
    /// </summary>
    [Name("both_forward_mult")] public float bothForwardMult { get; private set; }

    // Automatic battle and battle displays
    [Name("auto_battle_hint_show_count")] public int autoBattleHintShowCount { get; private set; } = 5;
    [Name("auto_battle_tries")] public int autoBattleTries { get; private set; } = 3;
    [Name("auto_battle_time_scale")] public float autoBattleTimeScale { get; private set; } = 5;
    [Name("auto_battle_hide_battle")] public bool autoBattleHideBattle { get; private set; }
    [Name("debug_battle_item_icons")] public bool debugBattleItemIcons { get; private set; }
    [Name("debuff_debug_ui")] public bool DebuffDebugUI { get; private set; }
    [Name("debriefing_show_finish_time")] public float DebriefingShowFinishTime { get; private set; }
    /// <summary>
    /// This and the weapon multiplier below also start at 0, so a product with either is 0 unless
    /// the data lists it.
    /// </summary>
    [Name("crew_effort_per_tact_view_multiplier")] public float CrewEffortPerTactViewMultiplier { get; private set; }
    [Name("weapon_effort_view_multiplier")] public float WeaponEffortViewMultiplier { get; private set; }

    // Lobby, economy and offers
    [Name("name_max_length")] public int nameMaxLength { get; private set; } = 16;
    [Name("item_upgrade_luck_step")] public float itemUpgradeLuckStep { get; private set; }
    /// <summary>
    /// A plain number and not a TimeSpan, as is afkRewardMinTime: long.Parse refuses '12:00:00'.
    /// The initial values stand in a ratio of 24 to 1.
    /// </summary>
    [Name("afk_reward_time_limit")] public long afkRewardTimeLimit { get; private set; } = 43200;
    [Name("afk_reward_min_time")] public long afkRewardMinTime { get; private set; } = 1800;
    [Name("afk_restart_game")] public bool afkRestartGame { get; private set; } = true;
    [Name("default_captain")] public string defaultCaptain { get; private set; } = "captain_default";
    [Name("adaptive_offer_min_ship_id")] public string adaptiveOfferMinShipId { get; private set; } = "";
    [Name("rate_me_cooldown")] public int rateMeCooldown { get; private set; } = 60;
    [Name("rate_me_rating_threshold")] public int rateMeRatingThreshold { get; private set; } = 60;
    /// <summary>
    /// Null, not empty, until a row sets it, so check before indexing. Load sorts only armadaSlots;
    /// these prices stay in the order in which Utils.ReadIntArray returns them.
    /// </summary>
    [Name("shipyard_slot_prices")] public int[]? shipyardSlotPriceArray { get; private set; }
    [Name("equipment_cursor_offset_y")] public float equipmentCursorOffsetY { get; private set; }
    [Name("equip_link_model_to_card")] public bool equipLinkModelToCard { get; private set; } = true;
    [Name("equip_card_offset_to_move")] public float equipCardOffsetToMove { get; private set; }
    /// <summary>
    /// Without a row this is DateTime.MinValue, which lies before every other date. A row gives a
    /// date with or without a time; without one it means midnight. The result has no time zone, as
    /// its Kind is Unspecified.
    /// </summary>
    [Name("new_campaign_region_date")] public DateTime newCampaignRegionOpeningDate { get; private set; }
    [Name("offer_try_ship_battles_left")] public int OfferTryShipBattlesLeft { get; private set; } = 3;
    [Name("scuti_service_enabled")] public bool IsScutiEnabled { get; private set; } = true;
    [Name("merge_lootboxes_in_rewards")] public bool mergeLootboxesInRewards { get; private set; }
    [Name("show_lootboxes_in_offers")] public bool showLootboxesInOffers { get; private set; }
    [Name("grab_infinity_rewards_for_previous_battle_pass")] public bool grabInfinityRewardsForPreviousBattlePass { get; private set; } = true;
    [Name("grab_regular_rewards_for_previous_battle_pass")] public bool grabRegularRewardsForPreviousBattlePass { get; private set; }
    [Name("tapjoy_for_payers")] public bool isTapjoyEnabledForPayers { get; private set; } = true;
    [Name("ship_gear_slot_price")] public int shipGearSlotPrice { get; private set; } = 1;
    [Name("battle_pass_plus_fake_benefit")] public int battlePassPlusFakeBenefit { get; private set; } = 30;

    // Tutorial
    [Name("tutorial_last_sequence")] public int tutorialLastSequence { get; private set; }
    [Name("tutorial_version")] public int tutorialVersion { get; private set; }
    [Name("force_disable_tutorial_and_hints")] public bool ForceDisableTutorialAndHints { get; private set; }
    [Name("use_old_tutorial")] public bool useOldTutorial { get; private set; }

    // Daily tasks
    [Name("daily_tasks_milestone_enabled")] public bool IsDailyTasksMilestonesEnabled { get; private set; } = true;
    [Name("daily_tasks_milestones_count")] public int DailyTasksMilestonesCount { get; private set; } = 5;
    [Name("daily_tasks_milestones_min_points")] public int DailyTasksMilestonesMinPoints { get; private set; } = 100;
    [Name("daily_tasks_milestone_for_all_tasks_enabled")] public bool IsDailyTasksMilestoneForAllTasksEnabled { get; private set; }
    [Name("daily_tasks_milestones_auto_calc")] public bool IsDailyTasksMilestonesAutoCalculated { get; private set; }

    // Service, news and notifications
    [Name("return_push_count")] public int returnPushCount { get; private set; } = 5;
    [Name("return_push_interval_days")] public int returnPushIntervalDays { get; private set; } = 2;
    /// <summary>
    /// The type does not tell the unit. The initial value is 10000 here and 10 in
    /// maintenanceReconnectTime, so do not take one unit for granted in both.
    /// </summary>
    [Name("remote_config_timeout")] public int remoteConfigTimeout { get; private set; } = 10000;
    [Name("maintenance_reconnect_time")] public int maintenanceReconnectTime { get; private set; } = 10;
    [Name("geolocation_timeout")] public int geolocationTimeout { get; private set; }
    /// <summary>
    /// Keeps the order of the names in the row, repeats included; see ReadInformationTypes.
    /// </summary>
    [Name("info_order")] public InformationType[] infoOrder { get; private set; } = [];
    [Name("news_version_android")] public int NewsVersionAndroid { get; private set; }
    [Name("news_version_ios")] public int NewsVersionIos { get; private set; }
    /// <summary>
    /// Kept as text and not parsed here. Compare its parts as numbers, since as texts '10' sorts
    /// before '9'.
    /// </summary>
    [Name("news_min_app_version_android")] public string NewsMinAppVersionAndroid { get; private set; } = "1.9.0";
    [Name("news_min_app_version_ios")] public string NewsMinAppVersionIos { get; private set; } = "1.9.0";
    [Name("show_update_available")] public bool ShowUpdateAvailablePatchNotes { get; private set; } = true;
    [Name("social_auth_reminder_session_interval")] public int SocialAuthorizationReminderSessionInterval { get; private set; } = 2;
    [Name("anr_supervisor_enabled")] public bool anrSupervisorEnabled { get; private set; } = true;
    [Name("anr_timeout_check_duration")] public int anrTimeoutCheckDuration { get; private set; } = 3;
    /// <summary>
    /// The key has 'timeout' in it, the property does not. It and the key above differ only in the
    /// last word and both are ints, so a mix-up of the two would load without an error.
    /// </summary>
    [Name("anr_timeout_check_interval")] public int anrCheckInterval { get; private set; } = 5;

    /// <summary>
    /// Turns the text of a row into the value for a property, chosen by the property's exact type.
    /// A property of a new type needs an entry here, or each row for it fails; enums need none,
    /// because Set handles them itself. Numbers, spans and dates that are parsed here use the
    /// invariant culture, so a data file reads the same on a device with any regional settings.
    /// </summary>
    [Shared("a table of functions")]
    static readonly Dictionary<Type, Func<string, object>> parsers = new()
    {
        [typeof(bool)] = text => bool.Parse(text),
        [typeof(int)] = text => int.Parse(text, CultureInfo.InvariantCulture),
        [typeof(long)] = text => long.Parse(text, CultureInfo.InvariantCulture),
        [typeof(float)] = text => Utils.ParseFloat(text),
        [typeof(string)] = text => text,
        [typeof(TimeSpan)] = text => TimeSpan.Parse(text, CultureInfo.InvariantCulture),
        [typeof(DateTime)] =
            text => DateTime.ParseExact(text, ["yyyy-MM-dd HH:mm:ss", "yyyy-MM-dd", "s"], CultureInfo.InvariantCulture, DateTimeStyles.None),
        [typeof(int[])] = Utils.ReadIntArray,
        [typeof(InformationType[])] = ReadInformationTypes,
    };

    public bool UseOldDeserialization => true;
    /// <summary>
    /// GameDataLoader passes this name to Utils.OpenDataFile and hands the opened stream to Load.
    /// </summary>
    public string GetFileName() => "GameParameters";
    /// <summary>
    /// Leaves the values as they are. Initial values are set only when an object is built, so a
    /// return to them takes a new table, such as NewTables creates.
    /// </summary>
    public void Clear() { }
    /// <summary>
    /// Binds this object to the current world through the PerWorld slot that
    /// CurrentTables.GameParameters reads. GameDataLoader.Reset leaves this table out when it
    /// installs empty ones, which is why parameters stay readable between a Reset and the next
    /// load.
    /// </summary>
    public void MakeCurrent() => CurrentTables.parameters.Value = this;

    /// <summary>
    /// A row such as id 'skirmish_win_streak_length' with value '7' finds the property
    /// skirmishWinStreakLength, its type int picks int.Parse, and the initial 5 becomes 7. Rows do
    /// not depend on each other, so their order matters only for a repeated id, where the last one
    /// wins. Nothing is set back first: in a second Load into the same object, a property without a
    /// row would keep the value from the first.
    /// </summary>
    public void Load(Stream stream) => TableFile.Read(this, stream, file =>
    {
        // From key to property. Keys must be unique among the properties, because a second one
        // with the same Name would replace the first, which no row could then reach.
        var fields = new Dictionary<string, PropertyInfo>();
        // GetProperties returns the public properties, and reflection can call their private
        // setters. Properties without a Name, such as UseOldDeserialization, stay out and cannot
        // be set from the data.
        foreach (var field in typeof(GameParameterTable).GetProperties())
            if (field.GetCustomAttribute<NameAttribute>() is { } told) fields[told.name] = field;
        // The watch is null in a game and present during a check. It decides below whether a fault
        // ends the load or only refuses its row.
        var (place, watch) = (0, ITableWatch.Current);
        foreach (var row in file.EnumerateArray())
        {
            // Rows count from 1. Without a watch the argument is not evaluated, so place then
            // stays 0 and is of no use for messages.
            watch?.Begin(++place);
            // Read outside the try, so a row without an id leaves the loop even under a watch,
            // while a bad value only costs its own row.
            var id = row.GetProperty("id").GetString()!;
            // For an unknown id a game logs a warning and goes on. Under a watch an exception is
            // thrown instead and caught just below, so that it reaches Refuse like the other
            // faults and the next rows are still read. With no watch the filter lets a fault out,
            // and the rows before it are already stored.
            try
            {
                // The value has to be a JSON string even for numbers and switches: GetString
                // accepts "7" in quotes but throws on a bare 7 or true.
                if (fields.TryGetValue(id, out var field)) Set(field, id, row.GetProperty("value").GetString()!);
                else if (watch != null) throw new BadDataException($"There is no such parameter.{Nearest.Hint(id, fields.Keys)}") { Column = "id" };
                else World.Current.Log.Warn("Not found field for parameter: " + id);
            }
            catch (Exception fault) when (watch != null) { watch.Refuse(fault); }
        }
        // Has to come after the loop, since a row may have put a new array in place. A fault that
        // leaves the loop skips this step.
        Array.Sort(armadaSlots);
    });

    /// <summary>
    /// Stores one value. A fault comes out with the id and column added: 'abc' for
    /// auto_battle_tries gives the parser's message followed by (id 'auto_battle_tries', column
    /// 'value'). The property then keeps what it had, because a failed parse never reaches the
    /// setter.
    /// </summary>
    void Set(PropertyInfo field, string id, string text)
    {
        var type = field.PropertyType;
        // Enums are tested first because parsers has no entry for them; an array of enums is not
        // itself an enum and does have one. The lookup stands inside the try, so a type without a
        // parser is also reported as BadDataException.
        try { field.SetValue(this, type.IsEnum ? Enum.Parse(type, text) : parsers[type](text)); }
        catch (Exception fault) { throw new BadDataException($"{fault.Message} (id '{id}', column 'value')", fault) { Column = "value" }; }
    }

    /// <summary>
    /// An empty text needs its own case, because Split would return one empty part for it and not
    /// zero parts. Parts are not trimmed here before they go to TryParseEnum. The first unknown one
    /// ends the conversion, so infoOrder is replaced as a whole or not at all, and Set adds the id
    /// to the message.
    /// </summary>
    static InformationType[] ReadInformationTypes(string text) => text.Length == 0 ? [] : Array.ConvertAll(text.Split(','), part =>
        Utils.TryParseEnum<InformationType>(part, out var member)
            ? member : throw new BadDataException($"Unlnown value {part} for type {nameof(InformationType)}"));
}
