/*
 * Names where a reward comes from, each tied to a text tag that may differ from the member's name:
 * RateMe is rate and AFKReward is afk. Reward.Source has similar members with other numbers, so do
 * not cast between them.
 */
namespace Brinewake.Core.Rewards;

public enum RewardSourceTag
{
    [Name("campaign")] Campaign,
    [Name("skirmish")] Skirmish,
    [Name("league")] League,
    [Name("cheat")] CheatPanel,
    [Name("craft")] Craft,
    [Name("daily_task")] DailyTask,
    [Name("mission")] Mission,
    [Name("achievement")] Achievement,
    [Name("iap")] IAP,
    [Name("shop")] Shop,
    [Name("rate")] RateMe,
    [Name("battle_pass")] BattlePass,
    [Name("afk")] AFKReward,
    [Name("ads")] Ads,
    [Name("level_up")] LevelUp,
    [Name("armada")] Armada,
    [Name("milestone")] Milestone,
    [Name("scuti")] ScutiShop,
    [Name("battle")] Battle,
    [Name("free")] Free,
    [Name("win_battle")] WinBattle,
    [Name("lose_battle")] LoseBattle,
    [Name("join_social")] JoinSocial,
    [Name("factions")] Factions,
}
