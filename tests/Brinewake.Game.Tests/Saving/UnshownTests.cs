/*
 * Begin plays the part of the interrupted session: it starts the game, grows the player, changes
 * the record directly, saves it, stops and starts again. IsShown then clicks its way home and
 * reports whether a certain dialog came up on the way. Tests of something that may happen only
 * once stop and start the game again and expect IsShown to return false the second time.
 */
namespace Brinewake.Game.Tests.Saving;

/// <summary>The window was closed before the game could show what the player had achieved. The next start makes up for it, once.</summary>
public class UnshownTests
{
    PlayedGame game = null!;
    /// <summary>
    /// Open does not reset it, and each start takes the next number as its seed.
    /// </summary>
    int starts;

    static LobbyUI Lobby => LobbyUI.Instance;
    static ServerProfileData Record => ServerConnection.Instance.simulator.userData.profile;
    /// <summary>
    /// Gives None as well while no lobby exists, so it can be asked at any time.
    /// </summary>
    static Dialog Shown => LobbyUI.DoesInstanceExist() ? Lobby.DialogController.CurrentDialogName : Dialog.None;

    [SetUp] public void Open() => game = new();
    [TearDown] public void Close() => game.Dispose();

    void Start()
    {
        game.Start(seed: ++starts);
        game.AwaitHome();
    }

    /// <param name="achieve">Changes the document like a battle whose results were never shown.</param>
    void Begin(int level, Action<ServerProfileData> achieve)
    {
        Start();
        game.ComeHome();
        SamplePlayer.Grow(level);
        // Runs after Grow, so it can replace what the growth has set.
        achieve(Record);
        // The record was changed directly, so it is saved here by hand. The next start must find
        // the change there.
        ServerConnection.Instance.simulator.SaveAllData();
        game.Stop();
        Start();
    }

    /// <summary>Clicks through everything until the home screen is quiet, and returns whether this dialog was among it.</summary>
    bool IsShown(Dialog dialog)
    {
        var isShown = false;
        GlobalEventManager.Subscribe(GlobalEvents.DialogOpened, opened => isShown |= dialog.Equals(opened));
        // The subscription hears only dialogs that open from now on. One that opened during the
        // start would be missed without this line.
        isShown |= Shown == dialog;
        game.ComeHome();
        // After all dialogs, the profile in the game must agree with the stored one, so nothing
        // was given on one side only.
        Assert.That(ProfileState.Differences(UserProfile.Instance, ServerDataConverter.ConvertUserProfile(game.Stored.profile)), Is.Empty);
        return isShown;
    }

    [Test]
    public void A_new_level_is_announced_with_its_gift()
    {
        const int Before = 4;
        // Exactly the experience that level 4 needs, so the player reaches level 5 and no further.
        Begin(Before, player => player.AddReward(new() { experience = LevelTemplateList.Get("level" + Before)!.xpToNextLevel }));
        Assert.That((UserProfile.Instance.level, UserProfile.Instance.unseenLevels?.Reward.ThereAreRewards()), Is.EqualTo((Before + 1, true)));
        Assert.That(IsShown(Dialog.GloryRoad));
        Assert.That(NewEntitiesService.HasNewTemplates(TemplateNotificationType.Equipment));
        game.Stop();
        Start();
        Assert.That(IsShown(Dialog.GloryRoad), Is.False, "announced once");
    }

    [Test]
    public void The_reward_of_a_new_league_is_paid()
    {
        // Growing to level 12 is enough to leave a league unpaid, so nothing else is changed.
        Begin(12, _ => { });
        // Both are read before the dialog is clicked away, since the payment changes the coins.
        var (league, coins) = (UserProfile.SkirmishLeagueData!.templateId, Record.softCash);
        Assert.That(IsShown(Dialog.SkirmishLeagueUnlock));
        Assert.That((Record.skirmishLeaguesCompleted, Record.softCash > coins), Is.EqualTo((new[] { league }, true)));
        game.Stop();
        Start();
        Assert.That(IsShown(Dialog.SkirmishLeagueUnlock), Is.False, "paid once");
    }

    [Test]
    public void Leagues_that_an_update_has_put_below_him_are_paid_as_well()
    {
        // Only two leagues are recorded as completed, although the rating reaches further. A
        // single way home must add the other two behind them, in order.
        Begin(40, player => (player.skirmishRating, player.skirmishLeaguesCompleted) = (20000, ["open_sea", "nine_winds"]));
        Assert.That(IsShown(Dialog.SkirmishLeagueUnlock));
        Assert.That(Record.skirmishLeaguesCompleted, Is.EqualTo(new[] { "open_sea", "nine_winds", "horizon", "northern_lights" }));
    }

    [Test]
    public void The_map_tells_the_story_of_the_last_victory()
    {
        const string Story = "campaign_1_0_boss_win";
        Begin(12, player => player.campaignData = new() { map = 1, region = 1 });
        game.ComeHome();
        Lobby.OpenCampaignRegion(null);
        var system = game.World.Root.Find<DialogSystem>()!;
        game.Until(() => system.IsDialogShown, "the story");
        Assert.That(system.message.GetTextId(), Does.Contain(Story));
        game.Until(() =>
        {
            // The condition does the skipping itself, at each check, so the story may need more
            // than one skip.
            if (system.IsDialogShown) system.OnSkip();
            return !system.IsDialogShown;
        }, "its end");
        Assert.That(UserProfile.SeenDialog(Story));
    }
}
