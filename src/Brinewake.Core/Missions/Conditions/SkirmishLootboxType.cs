/*
 * Translates the wanted lootbox into an event action: Rare needs AcquireStreak, any other type
 * needs AcquireSmallReward.
 */
using Brinewake.Core.Missions.Goals;

namespace Brinewake.Core.Missions.Conditions;

public sealed class SkirmishLootboxType() : ArgumentCondition<SkirmishSeries.LootboxType>(Utils.ParseEnum<SkirmishSeries.LootboxType>)
{
    public override bool IsMet(SkirmishEvent happened) =>
        happened.action == (Wanted == SkirmishSeries.LootboxType.Rare
            ? SkirmishEvent.ActionType.AcquireStreak : SkirmishEvent.ActionType.AcquireSmallReward);
}
