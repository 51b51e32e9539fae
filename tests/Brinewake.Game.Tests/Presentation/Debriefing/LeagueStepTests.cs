/*
 * Plays the debriefing of a won skirmish up to its league step and on to the end. The test logs
 * in, waits for the home screen, sets the battle by hand in UserProfile and opens the dialog. From
 * there it follows the screens with Until, since they change over many frames.
 */
using Brinewake.Game.Tests.Login;

namespace Brinewake.Game.Tests.Presentation.Debriefing;

/// <summary>The results of a rated battle, with the league as the rules service knows it.</summary>
public class LeagueStepTests : LoginTest
{
    protected override (string File, string Rows)[] Tables =>
        [("SkirmishLeagueTemplateList", """{"id": "cove", "from_rating": "0", "to_rating": "200", "leaderboard_id": "cove"}""")];

    [TestCase(true)]
    [TestCase(false)]
    public void The_league_is_shown_and_a_new_one_announced(bool isNew)
    {
        // The parameters must be on disk before LogIn, which is where the game starts to use them.
        File.WriteAllText(Path.Combine(Device.Current.SavedFolder, "tables", "GameParameters.json"), """[{"id": "force_disable_tutorial_and_hints", "value": "true"}, {"id": "debriefing_show_finish_time", "value": "1"}]""");
        LogIn();
        Until(() => LobbyUI.Instance is { ScreenChanging: false, CurrentScreen: LobbyScreen.Home } && World.Root.Find<LoadingCurtain>() is { IsVisible: false }, "the home screen");
        Assert.That(UserProfile.SkirmishLeagueData?.templateId, Is.EqualTo("cove"));
        // Without a remembered league, cove counts as new and its unlock dialog appears.
        if (isNew) UserProfile.SkirmishLeagueData = null;
        UserProfile.currentBattleType = BattleType.Skirmish;
        UserProfile.battleParameters = new() { playerProfile = UserProfile.Instance, enemyProfile = new ProfileData { name = "Bexley" } };
        // 150 lies within the 0 to 200 of cove, so the league stays the same in both cases.
        Reward reward = new() { skirmishRating = 150 };
        var dialogs = LobbyUI.Instance.DialogController;
        dialogs.OpenDialog(new(Dialog.BattleDebriefing, new BattleDebriefing.Settings(new(reward, RewardsWindow.AdditionalViewType.SkirmishWin, EndGameType.ShipDestroyed, null), true, new(reward, EndGameType.ShipDestroyed, [], 0, 0))));
        Until(() => World.Root.Find<BattleDebriefing>() is { CurrentStep: LeagueStep }, "the league");
        if (isNew)
        {
            Until(() => World.Root.Find<SkirmishLeagueUnlockDialog>() is { IsOpened: true }, "the new league");
            World.Root.Find<SkirmishLeagueUnlockDialog>()!.OnExitClick();
        }
        Until(() => World.Root.Find<SkirmishCurrentLeagueFakePanel>() is { contentHolder.InUse: true }, "the table");
        Until(() => dialogs.CurrentDialogName == Dialog.None, "the end");
        // In the new case this was null before the dialog opened, so the debriefing itself has to
        // set it again.
        Assert.That(UserProfile.SkirmishLeagueData?.templateId, Is.EqualTo("cove"));
    }
}
