/*
 * Shows one milestone as a chest whose look and click depend on a state worked out from the
 * player's points and the record. Setup may run again on the same button, and ShowState then
 * redraws it only if the state has changed. A click on an available chest marks it, claims the
 * reward and finally tells the panel, while a click on any other hands the button to
 * onShowMilestoneClick.
 */
namespace Brinewake.Lobby.Missions;

/// <summary>A chest for daily task points. Clicking it opens the chest, or shows its contents if it is not available yet.</summary>
public sealed class DailyTasksMilestoneButton : Component
{
    const float PopSeconds = 0.3f, PopScale = 1.25f;

    DialogController dialogController = null!;
    WaitingScreen? waitingScreen;
    Action<DailyTasksMilestoneData> onRewardClaimed = _ => { };
    Action<DailyTasksMilestoneButton> onShowMilestoneClick = _ => { };
    /// <summary>
    /// Null until the first ShowState, so the first one always draws the chest but plays no pop.
    /// </summary>
    MilestoneState? state;
    bool isBigChest;

    public required Button button;
    public required Text pointsLabel;
    public required Image chest;
    public required Animator wiggle;
    public required SceneObject glow, claimedMark;
    public Sprite smallChestIcon = new("chestBlue"), bigChestIcon = new("chestGold");
    public string smallChestLocalization = "small_milestone_label", bigChestLocalization = "big_milestone_label";
    public Colour pointsReachedColour, pointsAheadColour;

    public DailyTasksMilestoneData Data { get; private set; } = new();
    public MilestoneState State => state ?? MilestoneState.Unavailable;
    public string MilestoneLabel => isBigChest ? bigChestLocalization : smallChestLocalization;

    void Construct(DialogController dialogController, WaitingScreen? waitingScreen) =>
        (this.dialogController, this.waitingScreen) = (dialogController, waitingScreen);

    protected override void OnCreated() => button.Clicked += OnClick;

    public void Setup(DailyTasksMilestoneData data, bool isBigChest, Action<DailyTasksMilestoneData> onRewardClaimed,
        Action<DailyTasksMilestoneButton> onShowMilestoneClick)
    {
        (Data, this.isBigChest, this.onRewardClaimed, this.onShowMilestoneClick) = (data, isBigChest, onRewardClaimed, onShowMilestoneClick);
        chest.Sprite = isBigChest ? bigChestIcon : smallChestIcon;
        pointsLabel.Value = $"{data.PointsToEarn}";
        ShowState();
    }

    void ShowState()
    {
        // Points come first: a chest for 50 is Unavailable at 40 points whatever its record says.
        // At 60 points it is PointsEarned until the record is made available, which the panel does
        // when the chest before it is collected.
        var now = UserProfile.Instance.dailyTaskPoints < Data.PointsToEarn ? MilestoneState.Unavailable
            : !Data.IsAvailable ? MilestoneState.PointsEarned
            : Data.IsRewardClaimed ? MilestoneState.Claimed
            : MilestoneState.Available;
        // Stops a mere refresh from restarting the wiggle.
        if (now == state) return;
        if (now == MilestoneState.Available && state != null)
            Tween(PopScale, 1, PopSeconds, scale => chest.Object.Scale = new(scale, scale, 1)).Ease(Ease.OutBack).Sparing();
        state = now;
        pointsLabel.Colour = now == MilestoneState.Unavailable ? pointsAheadColour : pointsReachedColour;
        glow.Active = now == MilestoneState.Available;
        wiggle.Play(now == MilestoneState.Available ? "wiggle" : "still");
        claimedMark.Active = now == MilestoneState.Claimed;
        chest.Grey = now == MilestoneState.Claimed ? 1 : 0;
        // Chests that are still ahead stay clickable, because a click shows their contents.
        button.Interactable = now != MilestoneState.Claimed;
    }

    void OnClick()
    {
        if (State != MilestoneState.Available)
        {
            onShowMilestoneClick(this);
            return;
        }
        // Marked and redrawn before the request, so that the button is already disabled when a
        // second click comes.
        Data.IsRewardClaimed = true;
        ShowState();
        waitingScreen?.EnableSneaky();
        // Setup may give this button another milestone before the answer arrives, so the claimed
        // one is kept here.
        var asked = Data;
        ServerConnection.ClaimMilestoneReward(asked.Id, reward =>
        {
            waitingScreen?.Disable();
            dialogController.OpenReward(reward);
            // Comes after the reward dialog; the panel uses the id of this milestone to find the
            // next one.
            onRewardClaimed(asked);
        });
    }
}
