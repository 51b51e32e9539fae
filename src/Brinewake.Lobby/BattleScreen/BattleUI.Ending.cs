namespace Brinewake.Lobby.BattleScreen;

/// <summary>The end of a battle: story, results, story, and back to the lobby.</summary>
public sealed partial class BattleUI
{
    const float EndPanelSeconds = 2.5f;

    bool isVictory, isSubscribeForRewardShow;
    BattleEndParams? battleEndParams;

    bool WonCampaignStage =>
        isVictory && UserProfile.currentBattleType == BattleType.Campaign && !string.IsNullOrEmpty(UserProfile.lastCampaignBattleTemplateId);

    void BattleEnded(object? victory)
    {
        isVictory = victory is true;
        pauseButton.Object.Active = false;
    }

    void ShowBattleEndScreen(object? parametrs)
    {
        battleHUD.Active = false;
        battleEndParams = (BattleEndParams)parametrs!;
        TellStory(VictoryStory.BeforeResults, ShowReward);
    }

    string? UntoldStory(string moment) =>
        storySystem != null && WonCampaignStage ? VictoryStory.Untold(UserProfile.lastCampaignBattleTemplateId, moment) : null;

    /// <summary>Shows a campaign stage's story dialog, if it has one that was not seen yet, and then continues.</summary>
    void TellStory(string moment, Action next)
    {
        if (UntoldStory(moment) is { } story) storySystem!.ShowDialogOnBlur(story, next, true);
        else next();
    }

    void ShowReward()
    {
        isSubscribeForRewardShow = dialogController is { CurrentDialogName: not Dialog.None } or { IsAnyDialogsInStack: true };
        if (isSubscribeForRewardShow) return;
        var view = UserProfile.currentBattleType == BattleType.Skirmish
            ? isVictory ? RewardsWindow.AdditionalViewType.SkirmishWin : RewardsWindow.AdditionalViewType.SkirmishLost
            : isVictory ? RewardsWindow.AdditionalViewType.BattleWin : RewardsWindow.AdditionalViewType.BattleLost;
        ShowBattleDebriefing(battleEndParams!.reward, ShowAfterDebriefingDialog, view);
    }

    void ShowBattleDebriefing(Reward? reward, Action callback, RewardsWindow.AdditionalViewType viewType)
    {
        if (UserProfile.battleParameters is not { showResultScreen: true } || dialogController == null)
        {
            quickRewardHandler?.HandleDeferredReward(reward);
            Run(ShowBattleEndPanel(viewType, reward, callback));
            return;
        }
        var data = new RewardsWindow.RewardData(reward, viewType, battleEndParams!.endGameType, UserProfile.additionalRewards);
        dialogController.OpenDialog(new(Dialog.BattleDebriefing, new BattleDebriefing.Settings(data, isVictory, battleEndParams, CoverResults), callback));
    }

    /// <summary>
    /// If nothing follows in this battle, the results stay until the curtain hides them. Otherwise the battle would be visible again for a moment.
    /// </summary>
    bool CoverResults(Action close)
    {
        if (UntoldStory(VictoryStory.AfterResults) != null || !BattleLogic.Instance.ExitsAtOnce) return false;
        BattleLogic.Instance.CloseCurtain(close);
        return true;
    }

    /// <summary>Announces the winner even if the rewards come later.</summary>
    IEnumerator<Wait> ShowBattleEndPanel(RewardsWindow.AdditionalViewType viewType, Reward? reward, Action callback)
    {
        if (UserProfile.battleParameters is { } battle)
        {
            audioPlayer?.PlayBattleMusic("music_result");
            battleEndPanel.Object.Active = true;
            battleEndPanel.Initialize(battleEndParams!.endGameType);
            battleEndPanel.SetupPanel(viewType, reward, battle.playerProfile, battle.enemyProfile);
            battleEndPanel.TryShowDefeatHints();
            Tween(0, 1, HudFadeSeconds, alpha => battleEndPanel.fading.Alpha = alpha);
            yield return Wait.Seconds(EndPanelSeconds);
            yield return Tween(1, 0, HudFadeSeconds, alpha => battleEndPanel.fading.Alpha = alpha);
            battleEndPanel.ResetHints();
            battleEndPanel.Object.Active = false;
        }
        callback();
    }

    void ShowAfterDebriefingDialog() => TellStory(VictoryStory.AfterResults, BattleLogic.Instance.ExitBattle);

    /// <summary>Not called yet. Would show an offer for beating a super boss before the reward.</summary>
    void ShowSuperBossOffer()
    {
        if (WonCampaignStage && offersController != null
            && CampaignTemplateList.Get(UserProfile.lastCampaignBattleTemplateId) is { type: CampaignType.SuperBoss } stage)
            offersController.ShowOfferByRulesId("superboss_" + stage.mapIndex, ShowReward);
        else ShowReward();
    }

    /// <summary>The player decides whether a raid goes on after a defeat.</summary>
    public override void AskToContinueRaid(Action<bool> answer)
    {
        question.ShowRaidCancelRequest(() => Answer(true), () => Answer(false));

        // The next battle uses the same scene, so the window must be closed explicitly.
        void Answer(bool goesOn)
        {
            question.Close();
            answer(goesOn);
        }
    }
}
