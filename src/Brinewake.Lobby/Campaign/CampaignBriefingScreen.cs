/*
 * Shows the opponent, reward and power comparison for the stage named in Settings, and offers the
 * fight. Init must run first, as it looks up the template on which the other methods rely;
 * Activate then builds an enemy profile from it and fills the panels. The start button waits in a
 * routine until the ships are loaded. A click on it leads to the equipment screen, the ship screen
 * or the battle, depending on the current ship.
 */
namespace Brinewake.Lobby.Campaign;

/// <summary>The screen before a campaign stage. Stages other than the player's next one can only be viewed.</summary>
public sealed partial class CampaignBriefingScreen : BriefingScreenBase
{
    const float GreetingSeconds = 3, GreetingFade = 0.25f;

    CampaignTemplate template = null!;

    public required RewardPanel rewardPanel;
    public required LocalizationKey stageText;
    public required SceneObject startBattleButton, wonHere;
    public required Group greeting;
    public required LocalizationKey greetingText;
    public required PowerBar powerBar;

    protected override bool PlaysAnimations => Settings.playAnimations;

    public override void Init(Action onInitComplete, bool preload)
    {
        template = CampaignTemplateList.Get(Settings.templateId);
        // Both stay hidden until OfferFight knows which one applies.
        startBattleButton.Active = wonHere.Active = false;
        base.Init(onInitComplete, preload);
    }

    public override void Activate()
    {
        base.Activate();
        LoadPlayerShip();
        var enemy = SimulatorHelper.CreateEnemyProfile(template.equipmentTemplateId);
        ShowReward(enemy);
        powerBar.Show(UserProfile.Instance, enemy);
        LoadEnemyShip(enemy);
        Run(OfferFight());
    }

    /// <summary>The button would do nothing before the ships are loaded.</summary>
    IEnumerator<Wait> OfferFight()
    {
        yield return Wait.Until(() => ShipsLoaded);
        Greet();
        startBattleButton.Active = UserProfile.campaignData!.CanBattleBeStarted(template.mapIndex, template.regionIndex, template.wayPoint);
        wonHere.Active = !startBattleButton.Active;
    }

    /// <summary>An opponent who has fought the player before greets him with a line from his story dialog.</summary>
    void Greet()
    {
        if (!UserProfile.IsCampaignEnemyInStatitics(template.id)) return;
        var word = DialogsTemplateList.Instance
            .GetDialog(Utils.CampaignIdToDialogId(template.id))?.phrases.FirstOrDefault(phrase => phrase.IsRightCharacterActive());
        // There is no line if the stage has no dialog or the right-hand character says nothing in
        // it.
        if (word == null) return;
        greetingText.SetTextId(word.GetTextLocalizationId());
        Tween(0, 1, GreetingFade, alpha => greeting.Alpha = alpha)
            .Then(() => Tween(1, 0, GreetingFade, alpha => greeting.Alpha = alpha).Delay(GreetingSeconds));
    }

    /// <summary>No currency is needed here, and the opponent's plate takes that corner.</summary>
    public override void SetupTopPanel()
    {
        base.SetupTopPanel();
        TopDataPanel.ShowRightPanel(false);
    }

    void ShowReward(ProfileData enemy)
    {
        // No limit on the lines is passed, so the whole reward is listed.
        rewardPanel.SetupReward(VictoryReward.Of(template.rewardId, enemy));
        var region = $"region_name_{template.mapIndex}_{template.regionIndex}";
        // Way points count from zero, so way point 2 with a highest of 6 reads as 3 and 7. A super
        // boss gets the region's name alone.
        if (template.type == CampaignType.SuperBoss) stageText.SetTextId(region);
        else
            stageText.Localize(Localization.Instance.Get(region), $"{template.wayPoint + 1}",
                $"{CampaignTemplateList.GetMaxWaypoint(template.mapIndex, template.regionIndex) + 1}");
    }

    public void OnStartBattleClick()
    {
        // Comparing with true also sends a player without a current ship to the equipment screen.
        if (LobbyLogic.CurrentShip?.ReadyToBattle() != true) GoToEquipmentScreen();
        else if (template.Admits(LobbyLogic.CurrentShip.Data.template)) StartBattle();
        else
        {
            LobbyUI.Instance.OpenShipScreen(UserProfile.Instance.GetSelectedShipyardSlot());
            PopupFadeMessage.Show("campaign_ship_class_restrictions", template.NameOfSmallestClass);
        }
    }

    /// <summary>After losing to a super boss, the player returns to this screen.</summary>
    void StartBattle()
    {
        LeaveForBattle();
        if (template.type == CampaignType.SuperBoss) UserProfile.IsBossBattle = true;
        else CampaignScreen.ReturnAfterBattle(template.type == CampaignType.Boss);
        LobbyLogic.StartCampaignBattle(template.id);
    }

    public override void Destroy()
    {
        // The copy keeps templateId, so the screen can be opened again for the same stage, this
        // time without animations.
        Settings = Settings with { playAnimations = false };
        base.Destroy();
    }
}
