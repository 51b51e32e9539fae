namespace Brinewake.Core.Factions;

/// <summary>The race of two factions; its id is that of the event.</summary>
public sealed class FactionEventsSettings : AbstractTemplate
{
    [Column("factions")] public string[] factions = [];
    /// <summary>Where the bar between them stands, at equal distances in time.</summary>
    [Column("percentage")] public int[] percentage = [];
    [Column("win_reward_tag")] public string winRewardTag = "";
    [Column("lose_reward_tag")] public string loseRewardTag = "";

    public string GetWinningId(float progress) => progress > 50 ? factions[0] : factions[^1];
}
