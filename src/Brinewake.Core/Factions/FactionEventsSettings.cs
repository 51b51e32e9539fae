namespace Brinewake.Core.Factions;

/// <summary>The race of two factions; its id is that of the event.</summary>
public sealed class FactionEventsSettings : AbstractTemplate
{
    public const int Tie = 50;

    [Column("factions")] public string[] factions = [];
    /// <summary>The share of the first faction, at equal distances in time.</summary>
    [Column("percentage")] public int[] percentage = [];
    [Column("win_reward_tag")] public string winRewardTag = "";
    [Column("lose_reward_tag")] public string loseRewardTag = "";

    public int FinalShare => percentage.Length == 0 ? Tie : percentage[^1];

    public string GetWinningId(float progress) => progress > Tie ? factions[0] : factions[^1];

    /// <summary>Nobody loses a tie.</summary>
    public bool HasWon(string factionId) => FinalShare == Tie || GetWinningId(FinalShare) == factionId;
}
