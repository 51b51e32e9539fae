/*
 * Counts won battles of any type; WinCampaignBattle narrows this down.
 */
namespace Brinewake.Core.Missions.Goals;

public class WinBattle : BattleGoal
{
    public override bool IsMet(BattleEvent happened) => happened.isWin;
}
