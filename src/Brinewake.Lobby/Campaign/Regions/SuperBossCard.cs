/*
 * Shows a super boss as defeated, current or locked, and leads to the battle when he is current.
 * Init works out the state from the player's progress, and Show applies it to the card. A click on
 * the current boss goes to OpenPreparation, after his story dialog if the player has not seen it.
 * PlayUnlockAnimation shows the locked look first and the current one when the animation ends.
 */
namespace Brinewake.Lobby.Campaign.Regions;

/// <summary>The card of a super boss. Once he is the next opponent, it leads directly to the battle.</summary>
public sealed class SuperBossCard : Component, ICampaignCard
{
    DialogController dialogController = null!;
    IAudioService? audioPlayer;
    IStorySystem? dialogSystem;
    CampaignTemplate stage = null!;
    /// <summary>
    /// Blocked until Init has run, so a click before that returns before it needs the stage.
    /// </summary>
    bool isDone, isRegionBlocked = true;

    public required LocalizationKey fortText, nameText;
    public required Image image;
    public required SceneObject mightContainer, targetContainer, doneContainer, lockContainer, highlight;
    public required Text mightText;
    public required Button button;
    public required AnimationService unlockAnimation;

    void Construct(DialogController dialogController, IAudioService? audioPlayer, IStorySystem? dialogSystem) =>
        (this.dialogController, this.audioPlayer, this.dialogSystem) = (dialogController, audioPlayer, dialogSystem);

    protected override void OnCreated() => button.Clicked += OnClick;

    public void Init(int mapIndex, int regionIndex, Action onClick, Action onInit)
    {
        stage = CampaignTemplateList.GetRegionTemplates(mapIndex, regionIndex)[0];
        // Negative means already passed, 0 current, positive still ahead. With progress at (1, 4),
        // a boss at (0, 4) is done and one at (2, 4) is blocked.
        var order = (mapIndex, regionIndex).CompareTo(UserProfile.campaignData!.GetCampaignProgress());
        (isDone, isRegionBlocked) = (order < 0, order > 0);
        fortText.SetTextId($"region_name_{mapIndex}_{regionIndex}");
        nameText.SetTextId(stage.nameId + "_name");
        Show(isCurrent: order == 0);
        // The power is shown only for the current boss, so the enemy profile is not built for the
        // others.
        if (order == 0)
        {
            var enemy = SimulatorHelper.CreateEnemyProfile(stage.equipmentTemplateId);
            mightText.Value = enemy.CalcBuildPowerForMM(enemy.ships[0].id, MMGamemode.Client).FormatNumber();
        }
        ResourcesManager.ItemsIconsFactory.GetCampaignIconAsync(stage.icon, icon =>
        {
            // onInit waits for the icon, so the map counts as ready only when the picture is
            // there.
            if (!this.Exists()) return;
            image.Sprite = icon;
            onInit();
        });
    }

    void Show(bool isCurrent)
    {
        mightContainer.Active = highlight.Active = targetContainer.Active = isCurrent;
        (doneContainer.Active, lockContainer.Active) = (isDone, !isDone && !isCurrent);
        button.Interactable = isCurrent;
        button.Rect.Paint = isCurrent ? "offer.red" : isDone ? "panel.paper" : "card.locked";
        image.Grey = isCurrent || isDone ? 0 : 1;
    }

    public CampaignCardType GetCardType() => CampaignCardType.SupperBoss;
    public void SetColor(string color) { }

    public void PlayUnlockAnimation()
    {
        // The current boss is not done, so this gives him the locked look and disables the button
        // until the animation ends.
        Show(isCurrent: false);
        unlockAnimation.Play(() =>
        {
            audioPlayer?.Play("plate_appear");
            Show(isCurrent: true);
        });
    }

    public void OnClick()
    {
        if (isDone || isRegionBlocked) return;
        var dialogId = Utils.CampaignIdToDialogId(stage.id);
        if (dialogSystem == null || UserProfile.SeenDialog(dialogId)) OpenPreparation();
        else dialogSystem.ShowDialogOnBlur(dialogId, OpenPreparation, true);
    }

    void OpenPreparation()
    {
        audioPlayer?.Play("battle_go");
        // The list of regions is closed before the briefing opens for this stage.
        dialogController.CloseCurrentDialog();
        LobbyUI.Instance.OpenCampaignBriefing(true, stage.id);
    }
}
