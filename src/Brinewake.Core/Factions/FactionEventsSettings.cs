namespace Brinewake.Core.Factions;

/// <summary>The race between two factions; the row's id is the event's.</summary>
public sealed class FactionEventsSettings : AbstractTemplate
{
    public const int Tie = 50;

    [Column("factions")] public string[] factions = [];
    /// <summary>The first faction's share of the points, at equal time intervals.</summary>
    [Column("percentage")] public int[] percentage = [];
    [Column("win_reward_tag")] public string winRewardTag = "";
    [Column("lose_reward_tag")] public string loseRewardTag = "";

    public int FinalShare => percentage.Length == 0 ? Tie : percentage[^1];

    /// <summary>
    /// The first faction's share at a moment of the race. Each interval runs backwards from its own point to the previous one, so the share jumps
    /// where two intervals meet.
    /// </summary>
    public float GetShare(ShortEventsScheduleRecord race, DateTime now)
    {
        if (now < race.BeginDate) return Tie;
        if (now > race.EndDate) return FinalShare;
        var parts = (now - race.BeginDate) / (race.EndDate - race.BeginDate) * percentage.Length;
        if (parts <= 0 || percentage.Length < 2) return Tie;
        var place = Math.Min(percentage.Length - 1, (int)Math.Ceiling(parts));
        return float.Lerp(percentage[place - 1], percentage[place], (float)Math.Clamp(place - parts, 0, 1));
    }

    public string GetWinningId(float progress) => progress > Tie ? factions[0] : factions[^1];

    /// <summary>In a tie both factions win.</summary>
    public bool HasWon(string factionId) => FinalShare == Tie || GetWinningId(FinalShare) == factionId;
}
