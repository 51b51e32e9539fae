namespace Brinewake.Lobby.Rewards;

/// <summary>The occasion for a reward. The numbers differ from those of <see cref="RewardsWindow.AdditionalViewType"/>.</summary>
public enum AdditionalViewType
{
    None = 0, BattleWin = 1, BattleLost = 2, LeaguePromote = 3, LeagueInstantPromote = 4, LeagueRemain = 5, Mission = 6,
    Achievement = 7, DailyTask = 8, SkirmishWin = 9, SkirmishLost = 10, Lootbox = 11, CampaignChest = 12, Raid = 13, Compensation = 14,
    PrevBattlePass = 15, Factions = 16,
}
