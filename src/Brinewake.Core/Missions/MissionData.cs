/*
 * Holds one task's stored progress; its reward is available only between completion and claiming,
 * so a claimed reward never shows as available.
 */
namespace Brinewake.Core.Missions;

public class MissionData
{
    public string templateId = "";
    public int value;
    public bool isCompleted, isRewardClaimed;

    public bool IsRewardAvailable() => isCompleted && !isRewardClaimed;

    public override string ToString() => $"{{ Template: {templateId} Value: {value} Complited: {isCompleted} Reward Claimed: {isRewardClaimed} }}";
}
