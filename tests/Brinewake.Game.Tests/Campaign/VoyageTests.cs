namespace Brinewake.Game.Tests.Campaign;

/// <summary>The whole campaign from the first stage to the last. The test only clicks what a player could see.</summary>
public class VoyageTests
{
    /// <summary>Buttons that lead on, the most urgent first.</summary>
    static readonly string[] waysOn =
    [
        "skipButton", "nextStepButtonContainer", "exitButton", "progressHintText", "claimButton", "startBattleButton",
        "fightSuperBossButton", "fightButton",
        "currentRegionHighlight", "changeRegionButton",
    ];

    PlayedGame game = null!;
    readonly List<string> visited = [];

    static ProfileData Player => UserProfile.Instance;
    static CampaignData Progress => UserProfile.campaignData!;

    [SetUp] public void Open() => game = new();
    [TearDown] public void Close() => game.Dispose();

    [Test]
    public void All_three_maps_are_freed()
    {
        Start(seed: 1);
        GoOn(until: () => Progress is { map: 1, region: 0, waypoint: 2 } && game.Scene != "LobbyScene", "the second victory");
        // The player leaves before the map has shown his victory.
        game.Until(() => !ServerConnection.IsBusy, "the server");
        game.Stop();
        Start(seed: 2);
        while (!Progress.completed)
        {
            var former = Progress.GetCurrentMapFullName();
            GoOn(until: () => Progress.GetCurrentMapFullName() != former, "a victory at " + former);
        }
        GoOn(until: () => game.CanPress("changeRegionButton"), "the freed sea");
        Assert.That(visited, Is.EqualTo(CampaignTemplateList.Iterator.Select(stage => stage.id)));
        var chests = CampaignTemplateList.AllFiltered(stage => stage.rewardPoint.Length > 0).Select(stage => stage.id);
        Assert.That(game.Stored.profile.campaignData!.rewardClaimedId, Is.EquivalentTo(chests), "each once");
    }

    /// <summary>Gives the player a ship that is allowed everywhere, and opens the campaign map.</summary>
    void Start(int seed)
    {
        game.Start(seed);
        game.Until(() => game.CanPress("battleButton"), "a calm harbour");
        Player.level = 30;
        Player.ships = BuildProfiles.Create("start_galleon_turtle", Player.activeShip).ships;
        Player.TryUpdateAvailableFunctions(false);
        // At this level several announcements open first.
        game.Until(() =>
        {
            if (LobbyUI.Instance.DialogController.CurrentDialogName != Dialog.None) game.Type(Key.Escape);
            else LobbyUI.Instance.OpenCampaignRegion(null);
            return LobbyUI.Instance.CurrentScreen == LobbyScreen.Campaign;
        }, "the map");
    }

    void GoOn(Func<bool> until, string what) => game.Until(() =>
    {
        if (until()) return true;
        if (UserProfile.battleParameters is { enemyProfile: { name: not "SkirmishEnemy0" } } battle)
        {
            visited.Add(UserProfile.lastCampaignBattleTemplateId);
            battle.enemyProfile = BuildProfiles.Create("SkirmishEnemy0", "enemy");
        }
        if (waysOn.FirstOrDefault(game.CanPress) is { } next) game.Press(next);
        // The rewards of a new level can wait.
        else if (LobbyUI.DoesInstanceExist()
            && LobbyUI.Instance.DialogController is { CurrentDialog.HidesTopPanel: true } or { CurrentDialogName: Dialog.GloryRoad })
            game.Type(Key.Escape);
        // Results of battles and chests wait for a click anywhere.
        else if (game.Scene == "BattleScene0" || LobbyUI.Instance.DialogController.CurrentDialogName == Dialog.RewardRemastered)
            game.Press(game.Middle);
        return false;
    }, what);
}
