/*
 * Hosts a RewardDialogObject and lends it the top panel while the reward is shown. Init loads that
 * object and completes only after loading; Activate then runs Presenting, which plays the dialog's
 * own animation and starts the object. Deactivate grants what is still outstanding and puts the
 * top panel back as Init found it.
 */
namespace Brinewake.Lobby.Rewards.Ceremony;

/// <summary>
/// Shows a reward step by step and grants it at the end, or when the dialog is closed early. Open it with dialogController.OpenReward.
/// </summary>
public sealed class RewardDialog : AbstractDialog
{
    RewardVisualData rewardData = new();
    RewardDialogObject? rewardObject;
    TopDataPanel.State topPanelStatus;
    bool namePanelStatus, isInteractable, isShown;

    public required SceneObject rewardObjectContainer;
    public AnimationService? activateAnimation;

    /// <summary>
    /// Reads as Ship until the reward object has loaded.
    /// </summary>
    public RewardDialogObject.StepType CurrentStep => rewardObject?.CurrentStep ?? RewardDialogObject.StepType.Ship;
    public bool IsLevelUp => rewardData.IsLevelUp;

    public override void Init(object? obj, Action onInitComplete)
    {
        (rewardData, isShown, rewardObject) = ((RewardVisualData)obj!, false, null);
        DisableBackButton(true);
        LoadRewardObject(rewardData, rewardObjectContainer, loaded =>
        {
            // The panel's state is saved before base.Init reports completion, because
            // ConfigureTopPanel changes what Deactivate has to restore.
            rewardObject = (RewardDialogObject)loaded;
            (topPanelStatus, namePanelStatus, isInteractable) =
                (TopDataPanel.SaveState(), TopDataPanel.IsNamePanelActive, TopDataPanel.IsPanelInteractable);
            base.Init(obj, onInitComplete);
        }, TryToDeactivate, OnRewardStepShown);
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.SetAllButtonsInteractable(false);
        TopDataPanel.DisableBackButton();
        TopDataPanel.HideNamePanel();
        TopDataPanel.ShowExperiencePanel(true);
        TopDataPanel.ShowCaptainMedals(rewardData.AllRewards.captainMedals > 0);
    }

    public override void Activate()
    {
        base.Activate();
        // Once a step has been shown, activating the dialog again does not start the presentation
        // over.
        if (!isShown) Run(Presenting());
    }

    IEnumerator<Wait> Presenting()
    {
        if (activateAnimation != null)
        {
            activateAnimation.Play();
            yield return Wait.Until(() => activateAnimation.IsDone);
        }
        yield return Wait.Until(() => rewardObject != null);
        rewardObject!.Show();
    }

    void OnRewardStepShown()
    {
        // Several steps can report here, but DialogOpened is sent once for each Init.
        if (isShown) return;
        isShown = true;
        GlobalEventManager.SendEvent(GlobalEvents.DialogOpened, Dialog.RewardRemastered);
    }

    public override void Deactivate()
    {
        // Has no effect if the last click already granted the reward, so this covers closing
        // early.
        rewardObject?.Give(later: true);
        TopDataPanel.RestoreState(topPanelStatus);
        TopDataPanel.SetAllButtonsInteractable(isInteractable);
        if (namePanelStatus) TopDataPanel.EnableNamePanel();
        base.Deactivate();
        onCloseAction?.Invoke();
    }
}
