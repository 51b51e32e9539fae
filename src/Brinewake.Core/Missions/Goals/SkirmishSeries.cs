namespace Brinewake.Core.Missions.Goals;

/// <summary>Counts the loot boxes of skirmishes.</summary>
public sealed class SkirmishSeries() : SkirmishGoal(SkirmishEvent.ActionType.AcquireStreak, SkirmishEvent.ActionType.AcquireSmallReward)
{
    public enum LootboxType { [Name("regular")] Regular, [Name("rare")] Rare }
}
