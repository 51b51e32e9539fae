/*
 * Passes the won chests to the reward object of the current dialog and waits until a callback has
 * emptied the list. That list is both the reason to show the step and the signal that it is done.
 */
namespace Brinewake.Lobby.Debriefing;

/// <summary>Opens the chests that were won, one per click.</summary>
public sealed class LootboxStep : DebriefingStep
{
    DialogController dialogController = null!;

    public required SceneObject gameResultRT;

    void Construct(DialogController dialogController) => this.dialogController = dialogController;

    List<RewardAdditionalData>? Lootboxes => debriefing.RewardData.aditionalLootboxRewards;
    bool AnyLeft => Lootboxes is { Count: > 0 };

    public override void CheckConditions() => NeedShowThisStep = AnyLeft;

    public override void Init(BattleDebriefing debriefing, IAudioService? audioPlayer, int stepIndex)
    {
        base.Init(debriefing, audioPlayer, stepIndex);
        // No planned duration: once the chests are gone, the step counts as finished without
        // further waiting.
        StepTime = 0;
    }

    public override void ResetAll() { }

    protected override IEnumerator<Wait> StepProcess()
    {
        while (AnyLeft) yield return Run(ShowLootboxes());
    }

    protected override IEnumerator<Wait> Leave()
    {
        gameResultRT.Active = false;
        yield break;
    }

    IEnumerator<Wait> ShowLootboxes()
    {
        ResetAll();
        var data = new RewardVisualData(new Reward(), Lootboxes, AdditionalViewType.Lootbox)
        {
            IsRewardDeferred = true,
            IsBattleReward = true,
            ShownBefore = debriefing.RewardData.reward,
        };
        // The last argument clears the list, which releases the wait below and ends the loop in
        // StepProcess.
        dialogController.CurrentDialog!.LoadRewardObject(data, Object, loaded => loaded.Show(), () => Lootboxes!.Clear());
        yield return Wait.Until(() => !AnyLeft);
        IsForceFinishing = false;
    }
}
