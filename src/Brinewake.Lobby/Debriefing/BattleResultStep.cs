/*
 * Presents the outcome of a battle in a fixed order: banner, the two captains, the loser's mark,
 * the reason after a defeat, then the reward cards. Init prepares the texts, the cards and the
 * planned duration; StepProcess fills the captains' panel once battle parameters exist, then runs
 * ShowResult and ShowRewards one after the other. Victory or defeat comes from the debriefing and
 * selects panels, sounds and animations. Leave keeps gameResultRT active, because the league,
 * mission and lootbox steps switch it off themselves.
 */
namespace Brinewake.Lobby.Debriefing;

/// <summary>Shows victory or defeat, both players, the reason for a defeat, and the rewards.</summary>
public sealed class BattleResultStep : DebriefingStep
{
    const float BannerSeconds = 0.35f, CardSeconds = 0.16f;
    const string FortAdvice = "campaign_fort_hint";

    public required DebriefingAnimation wholePanelAnimation, backgroundCG, winPanelAnimation, losePanelAnimation,
        playersInfoAnimation, loseReasonAnimation, hero;
    /// <summary>The victorious ship between the two captains. After a defeat there are crossed swords.</summary>
    public required Image heroShip;
    public required SceneObject swords;
    /// <summary>Shared with later steps.</summary>
    public required SceneObject gameResultRT;
    /// <summary>Leads to the deck, where the player can follow the advice.</summary>
    public required SceneObject deckButton;
    public required SceneObject winPanel, losePanel, playersInfoRT, losePlayersInfoGlow, winPlayersInfoGlow, loseReasonPanel, rewardsPanelRT;
    public required PlayerInfo playerInfo, enemyInfo;
    public required Text loseReasonTitle, loseReason, battleTypeText, endText, ratingChange;
    public required RewardLogicComponent rewardLogic;
    public Colour lossColour;

    public override bool HasAdvice => !debriefing.IsVictory;

    /// <summary>A fort counts as captured, whatever ended the battle.</summary>
    static bool IsAgainstFort =>
        UserProfile.battleParameters?.enemyProfile.GetCurrentShip() is { } ship && ShipTemplateList.Get(ship.templateId).shipClass == ShipClass.Fort;
    /// <summary>
    /// The second condition leaves out a battle against a predefined enemy even when the list of
    /// them is complete.
    /// </summary>
    static bool IsRated => UserProfile.IsPredefinedEnemiesCompleted() && !UserProfile.lastSkirmishEnemyPredefined;

    public override void Init(BattleDebriefing debriefing, IAudioService? audioPlayer, int stepIndex)
    {
        // Must come first: it sets debriefing and ShowFinishTime, which the lines below read.
        base.Init(debriefing, audioPlayer, stepIndex);
        rewardLogic.Init(debriefing.RewardData.reward, true);
        foreach (var card in rewardLogic.RewardObjects) card.Hide();
        // Follows the waits in StepProcess, so a change to the timing there belongs here too.
        // Three cards, for example, add 3 * 0.16 = 0.48 seconds.
        StepTime = BannerSeconds + playersInfoAnimation.GetLength() + (debriefing.IsVictory ? 0 : loseReasonAnimation.GetLength())
            + CardSeconds * rewardLogic.RewardObjects.Count + ShowFinishTime;
        var ending = debriefing.RewardData.endGameType;
        if (!debriefing.IsVictory && Localization.Instance.GetDefeatHintKeys(ending) is [var title, .. var advice])
        {
            // The others may recommend guns.
            if (IsAgainstFort) advice = [.. advice.Take(1), FortAdvice];
            // The first key is the title and the rest are sentences of advice. Keys [t, a, b, c]
            // against a fort give title t and the text of a followed by the fort hint; an empty
            // list leaves both texts untouched.
            var texts = Localization.Instance;
            (loseReasonTitle.Key, loseReason.Value) = (title, string.Join(texts.Space, advice.Select(texts.Get)));
        }
        deckButton.Active = UserProfile.currentBattleType is BattleType.Skirmish or BattleType.Campaign;
        // Null wins over everything, and a defeat is tested before the fort, so losing to a fort
        // still names how the battle ended.
        endText.Key = ending == EndGameType.Null ? "battle_over" : !debriefing.IsVictory ? "battle_end_lost_" + Utils.WriteEnum(ending)
            : IsAgainstFort ? "battle_end_won_fort" : "battle_end_won_" + Utils.WriteEnum(ending);
        battleTypeText.Value = Localization.Instance.Get(BattleTypeHelper.LocalizationKey(UserProfile.currentBattleType)).ToUpperInvariant();
    }

    public void OnDeckClick()
    {
        EquipmentScreen.Settings = new();
        LobbyUI.SetDetour(LobbyScreen.Equipment);
        debriefing.StepContinueClose();
    }

    public override void ResetAll() => playersInfoRT.Active = gameResultRT.Active = rewardsPanelRT.Active = loseReasonPanel.Active = false;

    public void SetupPlayersInfoPanel(RewardsWindow.AdditionalViewType viewType, Reward? reward, ProfileData playerData, ProfileData enemyData)
    {
        var rated = viewType is RewardsWindow.AdditionalViewType.SkirmishWin or RewardsWindow.AdditionalViewType.SkirmishLost && IsRated;
        var change = reward?.skirmishRating ?? 0;
        // Shows the rating after the battle, never below zero: 10 with a change of -15 gives 0,
        // while ratingChange still reads -15. The enemy's rating is shown as it is.
        playerInfo.SetupText(playerData.name, rated ? $"{Math.Max(0, playerData.skirmishRating + change)}" : "");
        enemyInfo.SetupText(enemyData.name, rated ? $"{enemyData.skirmishRating}" : "");
        // Gives "+12" or "-7"; for zero the text is empty.
        ratingChange.Value = change == 0 ? "" : change.ToString("+0;-0");
        if (change < 0) ratingChange.Colour = lossColour;
        playerInfo.SetupAvatar(ProfileAvatarSettings.GetAvatar(playerData.avatarId), false);
        enemyInfo.SetupAvatar(ProfileAvatarSettings.GetAvatar(enemyData), UserProfile.currentBattleType == BattleType.Campaign);
        // Clears both marks; ShowResult later puts one on the loser.
        playerInfo.SetDefeat(false);
        enemyInfo.SetDefeat(false);
        // Any view other than the two wins gets the losing glow.
        winPlayersInfoGlow.Active = viewType is RewardsWindow.AdditionalViewType.BattleWin or RewardsWindow.AdditionalViewType.SkirmishWin;
        losePlayersInfoGlow.Active = !winPlayersInfoGlow.Active;
    }

    protected override IEnumerator<Wait> StepProcess()
    {
        // A player who has left already sees nothing more.
        yield return Wait.Until(() => UserProfile.battleParameters != null);
        var battle = UserProfile.battleParameters!;
        SetupPlayersInfoPanel(debriefing.RewardData.view, debriefing.RewardData.reward, battle.playerProfile, battle.enemyProfile);
        (hero.Object.Active, swords.Active) = (debriefing.IsVictory, !debriefing.IsVictory);
        // An armada has made the player's selected ship the current one again.
        var fought = BattleLogic.DoesInstanceExist() ? BattleLogic.Instance.MyShip.Data : battle.playerProfile.GetCurrentShip();
        if (fought != null) heroShip.ShowIcon(ShipTemplateList.Get(fought.templateId));
        backgroundCG.Object.Active = true;
        PlayAnimation(backgroundCG);
        yield return Run(ShowResult(debriefing.IsVictory));
        yield return Run(ShowRewards());
    }

    protected override IEnumerator<Wait> Leave()
    {
        // Played directly instead of through PlayAnimation, so it isn't recorded in
        // currentAnimations and still runs after the player has skipped the main part.
        yield return Run(wholePanelAnimation.Play());
        playersInfoRT.Active = rewardsPanelRT.Active = false;
    }

    IEnumerator<Wait> ShowResult(bool won)
    {
        gameResultRT.Active = true;
        (winPanel.Active, losePanel.Active) = (won, !won);
        // The tune of a defeat still plays since the end of the battle.
        if (won) PlaySound("get_trophy_win");
        PlayAnimation(won ? winPanelAnimation : losePanelAnimation);
        yield return WaitSeconds(BannerSeconds);

        playersInfoRT.Active = true;
        // The ship sails in beside the panel animation, and nothing here waits for it.
        if (won) Run(SailIn());
        yield return PlayAnimation(playersInfoAnimation);

        var (winner, loser) = won ? (playerInfo, enemyInfo) : (enemyInfo, playerInfo);
        winner.ActivateWin();
        loser.ActivateDefeatMark();
        PlayAnimation(loser.defeatMarkAnimation!);
        if (won) yield break;
        loseReasonPanel.Active = true;
        yield return PlayAnimation(loseReasonAnimation);
    }

    IEnumerator<Wait> SailIn()
    {
        // A skip jumps this clip to its end, after which the sailing clip starts anyway; that one
        // isn't recorded, so ForceFinish leaves it running.
        yield return PlayAnimation(hero);
        hero.PlayWithoutWaiting("sail");
    }

    IEnumerator<Wait> ShowRewards()
    {
        rewardsPanelRT.Active = true;
        foreach (var card in rewardLogic.RewardObjects)
        {
            PlaySound("plate_appear");
            PlayAnimation(card.Animation!, card.Animation!.AppearDownAnimation);
            // Starts the cards 0.16 seconds apart without waiting for their clips, so these may
            // overlap.
            yield return WaitSeconds(CardSeconds);
        }
    }
}
