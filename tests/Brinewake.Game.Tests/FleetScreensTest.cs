/*
 * Brings up the lobby before each test and gives the tests helpers to wait, open screens and
 * click. The player exists twice, as the record in the rules service and as the client profile
 * converted from it, and the set-up gives both the same level, currencies and empty slots.
 * Subclasses adjust the start through FirstWins and Prepare, and the helpers advance the game
 * frame by frame until the interface has caught up.
 */
namespace Brinewake.Game.Tests;

/// <summary>The real lobby with the game's own tables, and an advanced player.</summary>
public abstract class FleetScreensTest : FleetTest
{
    /// <summary>The same player in the rules service.</summary>
    protected static ServerProfileData Record => ServerConnection.Instance.simulator.userData!.profile;
    protected LobbyUI Lobby => LobbyUI.Instance;
    protected DialogController Dialogs => Lobby.DialogController;

    [SetUp]
    public void OpenLobby()
    {
        Record.UpdateTutorialProgress(int.MaxValue, int.MaxValue);
        // Has to come before the conversion, so that changes made by a subclass reach the client
        // profile too. Level, currencies and empty ship slots are assigned again below, so values
        // set for them in Prepare are overwritten.
        Prepare(Record);
        UserProfile.SetProfile(ServerDataConverter.ConvertUserProfile(Record));
        // Otherwise the rules service would change the client's as well.
        Profile.shipyard = [.. Profile.shipyard];
        (Profile.level, Profile.softCash, Profile.hardCash, Profile.captainMedals) = (Record.level, Record.softCash, Record.hardCash,
            Record.captainMedals) = (10, 50000, 500, 500);
        Profile.emptyShipyardSlots = Record.emptyShipSlots = 1;
        Profile.skirmishNextPredefinedEnemyIndex = FirstWins;
        Profile.availableFunctions = Enum.GetValues<Functions>();
        World.Scenes.Load(GameStart.Scenes + "LobbyScene");
        // The instance is checked first because the lobby may not exist yet while the scene loads.
        Until(() => LobbyUI.DoesInstanceExist() && Lobby is { ScreenChanging: false, CurrentScreen: LobbyScreen.Home });
    }

    protected virtual int FirstWins => 5;
    /// <summary>Changes the player's profile before the login.</summary>
    protected virtual void Prepare(ServerProfileData player) { }

    /// <summary>
    /// Checks the condition before each frame, so one that already holds costs no time. After 1200
    /// frames without success the assertion fails, which keeps a test from hanging.
    /// </summary>
    protected void Until(Func<bool> condition)
    {
        for (var frames = 0; !condition(); frames++)
        {
            Assert.That(frames, Is.LessThan(1200), "It never came to that");
            Game.Frames(1);
        }
    }

    protected void Wait()
    {
        Settle();
        Game.Seconds(0.5);
    }

    protected T Open<T>(Action open, LobbyScreen screen) where T : AbstractLobbyScreen
    {
        open();
        // A WaitingScreen that is not found does not match the pattern either, so the wait goes on
        // until one exists and is inactive.
        Until(() => Lobby is { ScreenChanging: false } && Lobby.CurrentScreen == screen && World.Root.Find<WaitingScreen>() is { IsActive: false });
        Game.Seconds(0.5);
        // The cast throws if the screen type and the LobbyScreen value do not belong together.
        return (T)Lobby.GetCurrentScreen()!;
    }

    /// <summary>Clicks the element with this name in the open dialog, or otherwise on the screen.</summary>
    protected void Click(string name)
    {
        var shown = Dialogs.CurrentDialog?.Object ?? Lobby.GetCurrentScreen()!.Object;
        Click(shown.Find<SceneObject>(name)!);
    }

    protected void Click(SceneObject target)
    {
        var at = Headless.PointOf(target);
        var hit = World.Ui.Hit(at)?.Path ?? "nothing";
        // The hit may lie inside the target or be one of its parents. For the target "a/button",
        // both "a/button/label" and "a" pass, while "a/other" fails as a cover.
        Assert.That(hit.StartsWith(target.Path) || target.Path.StartsWith(hit), $"{target} is covered by {hit}");
        World.Ui.Move(at);
        World.Ui.Press();
        World.Ui.Release();
        Wait();
    }
}
