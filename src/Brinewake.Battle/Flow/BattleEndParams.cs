/*
 * Carries a battle's reward and end type together with earlier tasks and counts.
 */
namespace Brinewake.Battle.Flow;

public sealed record BattleEndParams(Reward? reward, EndGameType endGameType, DailyTaskData[] oldTasks, int beforeSkirmishStreakCount,
    int beforeSkirmishBasicCount);
