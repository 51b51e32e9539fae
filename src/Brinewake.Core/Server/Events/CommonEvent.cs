/*
 * Reports things that happened and need no details beyond their kind, such as a login, a level-up
 * or a completed daily task.
 */
namespace Brinewake.Core.Server.Events;

public sealed class CommonEvent : ServerEvent
{
    public enum ActionType
    {
        ShipyardSlotUnlocked, CompleteDailyTask, UnlockCampaignRegion, CollectAFKReward, Login, LevelUp, WinAllPredefinedEnemies, ArmadaWin,
    }

    public ActionType action;
    public override ServerEventType Type => ServerEventType.Common;
}
