/*
 * Decides which buttons the region offers and takes a click on a stage to the briefing.
 * CheckRestrictions sets the two restriction panels, and ConfigureFightButton reads them, so it
 * has to run second. OnStageClick remembers the stage, tells its story if that is still unseen,
 * and opens the briefing. StartBattle goes straight to the battle, or keeps the stage until
 * OnTutorialBlockReleased tries again.
 */
namespace Brinewake.Lobby.Campaign;

/// <summary>Starts the next battle, or leads to another region if there is none here.</summary>
public sealed partial class CampaignScreen
{
    const string NobodyToFight = "Кнопка должны быть скрыта если нету врага с котороым сражаться";

    string currentEnemyTemplate = "", delayedBattleTemplateId = "";
    bool isBossBattle, isUIActive;

    public required SceneObject buttonContainer, fightButton, fightSuperBossButton, changeRegionButton, allRegionsButton, levelRestrictionPanel,
        customRestrictionPanel;
    public required LocalizationKey customRestrictionText, levelRestrictionText;
    public required StagePanel stagePanel;
    public required RegionProgress regionProgress;

    void CheckRestrictions()
    {
        var first = CampaignTemplateList.GetTemplateByParameters(UserProfile.LastMapIndex, UserProfile.LastRegionIndex, 0);
        var isOpen = UserProfile.HasFunction(Functions.Campaign);
        levelRestrictionPanel.Active = !isOpen;
        levelRestrictionText.Localize($"{FunctionRestrictionsTemplateList.Get(Utils.WriteEnum(Functions.Campaign))?.levelRequired}");
        // Without a first stage there is no restriction, because null is not equal to false. The
        // panel also stays hidden while the campaign is locked, so the two panels are not shown
        // together.
        customRestrictionPanel.Active = isOpen && first?.Admits(UserProfile.Instance.GetCurrentShip()?.template) == false;
        if (customRestrictionPanel.Active) customRestrictionText.Localize(first!.NameOfSmallestClass);
    }

    void ConfigureFightButton()
    {
        var isSuperBoss = activeCampaignTemplate is { type: CampaignType.SuperBoss };
        var isHere = selectedWaypoint != -1;
        fightSuperBossButton.Active = isSuperBoss;
        fightButton.Active = isHere && !isSuperBoss;
        // A super boss has no marker in a region, so his stage can be active while
        // selectedWaypoint is -1; the second condition keeps this button hidden then.
        changeRegionButton.Active = !isHere && !isSuperBoss;
        stagePanel.Object.Active = isHere || isSuperBoss;
        if (stagePanel.Object.Active) stagePanel.Show(activeCampaignTemplate!);
        regionProgress.Show(SelectedMapIndex, SelectedRegionIndex);
        buttonContainer.Active = !levelRestrictionPanel.Active && !customRestrictionPanel.Active;
        // Shown whenever the container or changeRegionButton is hidden, so that a way to the
        // regions remains.
        allRegionsButton.Active = !buttonContainer.Active || !changeRegionButton.Active;
    }

    public void OpenRegions() => LobbyUI.Instance.OpenCampaignList();
    public void ChooseShip() => LobbyUI.Instance.OpenShipScreen(UserProfile.Instance.GetSelectedShipyardSlot());

    // ---- starting a battle

    public void OnFightClick()
    {
        var stage = activeCampaignTemplate ?? throw new InvalidOperationException(NobodyToFight);
        OnStageClick(stage.id, stage.type == CampaignType.Boss, true);
    }

    public void OnFightSuperBossClick() => OnFightClick();

    public void OnStageClick(string templateId, bool isBoss, bool isActive)
    {
        // The message needs no return of its own: the container is hidden under this restriction,
        // so the next check ends the method.
        if (customRestrictionPanel.Active)
            PopupFadeMessage.Show("campaign_ship_class_restrictions", CampaignTemplateList.Get(templateId).NameOfSmallestClass);
        // Ignores clicks while a chest's reward may still be loading.
        if (!isUIActive || !buttonContainer.Active || IsDialogAhead) return;
        (currentEnemyTemplate, isBossBattle) = (templateId, isBoss);
        audioPlayer?.Play("battle_go");
        var dialogId = Utils.CampaignIdToDialogId(templateId);
        // The story is skipped under a tutorial block, once it has been seen, or if the stage has
        // none.
        if (TutorialBlock.IsBlocked || dialogSystem == null || UserProfile.SeenDialog(dialogId)
            || !DialogsTemplateList.Instance.DialogExists(dialogId))
            OpenPreparation();
        else dialogSystem.ShowDialogOnBlur(dialogId, OpenPreparation, true);
    }

    /// <summary>The map stays visible behind the story dialog and is hidden when the preparation opens.</summary>
    void OpenPreparation()
    {
        campaignView.ShowMap(false);
        if (!TutorialBlock.IsBlocked) LobbyUI.Instance.OpenCampaignBriefing(true, currentEnemyTemplate);
    }

    /// <returns>False if the battle has to wait for the tutorial.</returns>
    public bool StartBattle(string templateId)
    {
        if (TutorialBlock.IsBlocked)
        {
            // The first stage to ask keeps its place, and later ones are dropped while it waits.
            // Under a fade block nothing is kept.
            if (delayedBattleTemplateId.Length == 0 && !TutorialBlock.HasBlock(TutorialBlock.BlockType.Fade)) delayedBattleTemplateId = templateId;
            return false;
        }
        isUIActive = false;
        // isBossBattle comes from the last OnStageClick, not from templateId.
        ReturnAfterBattle(isBossBattle);
        lobbyLogic.StartCampaignBattle(templateId);
        return true;
    }

    public static void ReturnAfterBattle(bool isBossBattle)
    {
        LobbyUI.SetLastScreen(LobbyScreen.Campaign);
        LobbyUI.SetLastDialog(Dialog.None, null);
        (UserProfile.NeedOpenRegionScreen, UserProfile.IsBossBattle) = (true, isBossBattle);
    }

    void OnTutorialBlockReleased()
    {
        if (delayedBattleTemplateId.Length == 0) return;
        var stage = delayedBattleTemplateId;
        // Cleared before the call, because StartBattle stores the stage again if another block is
        // active, and does so only when the field is empty.
        delayedBattleTemplateId = "";
        StartBattle(stage);
    }
}
