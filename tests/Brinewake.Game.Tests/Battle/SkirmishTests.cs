/*
 * Plays the first skirmish from the port to the reward and back, against a ProfileServer of its
 * own in a temporary folder. OpenServer prepares device, address and preferences before
 * GameStart.Open, because the game starts with them. The test then only waits: Until runs frames
 * until a condition holds.
 */
using Brinewake.GameServer;

namespace Brinewake.Game.Tests.Battle;

/// <summary>The game as it is delivered, with its own server and tables.</summary>
public class SkirmishTests : GameTest
{
    TemporaryFolder folder = null!;
    ProfileServer server = null!;

    [SetUp]
    public void OpenServer()
    {
        folder = new TemporaryFolder();
        Device.Current.SavedFolder = folder.Path;
        server = new ProfileServer(new ServerOptions { Folder = Path.Combine(folder.Path, "server"), TablesFolder = Path.Combine(Folders.Content, "data") });
        OnlineServer.Address = new Uri(server.Address);
        World.Preferences.Set(Settings.LocalDataName, "{}");
        GameStart.Open(World);
    }

    [TearDown]
    public void CloseServer()
    {
        // The server keeps its data inside the folder, so it has to stop first.
        server.Dispose();
        folder.Dispose();
    }

    [Test]
    public void A_new_player_sails_out_wins_his_first_reward_and_comes_home()
    {
        Until(() => InPort);
        BattleEndParams? end = null;
        GlobalEventManager.Subscribe(GlobalEvents.BattleStarted, () => BattleEventManager.Subscribe(BattleEvents.BattleEndDataReceived, data => end = (BattleEndParams)data!));
        ServerConnection.PrepareSkirmishBattle(0, false, (_, _) => World.Root.Find<LobbyLogic>()!.StartSkirmishBattle());
        // Frames of 0.1 seconds, five times the usual length, shorten the battle.
        Until(() => end != null, seconds: 0.1f);
        Assert.That(UserProfile.isWinLastBattle);
        Assert.That(end!.reward!.softCash, Is.Positive);
        var before = UserProfile.Instance.softCash;
        // The debriefing is clicked again in every frame until the port is open, as it may appear
        // late or need several clicks.
        Until(() =>
        {
            World.Root.Find<BattleDebriefing>()?.OnBackgroundClick();
            return InPort;
        });
        Assert.That(UserProfile.Instance.softCash, Is.EqualTo(before), "the coins have yet to fly");
        Until(() => World.Root.Find<RewardResourcesUI>() is { InProgress: false } && UserProfile.DeferredRecourcesReward.IsEmpty);
        Assert.That(UserProfile.Instance.softCash, Is.EqualTo(before + end.reward.softCash));
    }

    bool InPort => Scene == "LobbyScene" && World.Root.Find<LoadingCurtain>() is { IsVisible: false };
    string Scene => World.Scenes.Open is [var scene, ..] ? scene.Name : "";

    void Until(Func<bool> condition, float seconds = 0.02f)
    {
        for (var frames = 0; !condition(); frames++)
        {
            // At the usual 0.02 seconds the limit is 400 seconds of game time, and the failure
            // names the open scene.
            Assert.That(frames, Is.LessThan(20_000), Scene);
            Game.Frames(1, seconds);
            // The pause gives the server's threads real time to answer.
            Thread.Sleep(1);
        }
    }
}
