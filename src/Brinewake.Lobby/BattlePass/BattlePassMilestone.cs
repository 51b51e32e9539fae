/*
 * Sets up the two rewards of one milestone and repaints it as progress changes; Init fixes the
 * level that UpdateData compares with, so Init comes first.
 */
namespace Brinewake.Lobby.BattlePass;

/// <summary>One milestone of the road, with its premium and free rewards.</summary>
public sealed class BattlePassMilestone : Component
{
    int level;

    public required Rect achievedStatus;
    public required Text index;
    public required BattlePassReward freeReward, premiumReward;
    public PaintKey achievedPaint = "disc.violet", futurePaint = "disc.open";

    public void Init(int level, BattlePassData pass, Action<int, bool> claimRewardAction)
    {
        this.level = level;
        index.Value = $"{level + 1}";
        var tag = pass.GetBaseMilestoneRewardTag(level);
        freeReward.Init(() => claimRewardAction(level, false), BattlePassData.FreeRewardTag(tag), level);
        premiumReward.Init(() => claimRewardAction(level, true), BattlePassData.PremiumRewardTag(tag), level);
    }

    public void UpdateData(BattlePassData pass, int completed)
    {
        // Levels count from 0: with completed at 3, levels 0 to 3 get achievedPaint and level 4
        // gets futurePaint.
        achievedStatus.Paint = completed >= level ? achievedPaint : futurePaint;
        freeReward.UpdateStatus(pass);
        premiumReward.UpdateStatus(pass);
    }
}
