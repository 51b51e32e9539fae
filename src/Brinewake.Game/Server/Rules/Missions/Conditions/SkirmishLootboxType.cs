/*
 * Translates the wanted lootbox type into a skirmish action: Rare needs AcquireStreak, and every
 * other type needs AcquireSmallReward.
 */
using Brinewake.Server.Rules.Missions.Goals;

namespace Brinewake.Server.Rules.Missions.Conditions;

public sealed class SkirmishLootboxType() : ArgumentCondition<SkirmishSeries.LootboxType>(Utils.ParseEnum<SkirmishSeries.LootboxType>)
{
    public override bool IsMet(SkirmishEvent happened) =>
        happened.action == (Wanted == SkirmishSeries.LootboxType.Rare ? SkirmishEvent.ActionType.AcquireStreak : SkirmishEvent.ActionType.AcquireSmallReward);
}
