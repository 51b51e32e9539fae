/*
 * Runs the whole game against a ProfileServer that is opened before each test and disposed after
 * it. OpenServer must prepare the tables before StartServer, and a test then calls Start or LogIn
 * and waits with Until, which advances the game frame by frame.
 */
using Brinewake.GameServer;
using Brinewake.Game.Tests.Profile;

namespace Brinewake.Game.Tests.Login;

/// <summary>The whole game with a server of its own. Time of the game runs much faster than the server's answers take.</summary>
public abstract class LoginTest : ProfileTest
{
    const string TablesFolder = "tables";

    protected ProfileServer Server = null!;
    string folder = "";

    [SetUp]
    public void OpenServer()
    {
        folder = Device.Current.SavedFolder;
        // After the move the templates lie where the server reads its tables, no longer in the
        // game's saved folder.
        Directory.Move(Path.Combine(folder, "Templates"), Path.Combine(folder, TablesFolder));
        File.WriteAllText(Path.Combine(folder, TablesFolder, "GameParameters.json"), """[{"id": "force_disable_tutorial_and_hints", "value": "true"}]""");
        // This flag is static and the loader is shared, so without these two steps tables from an
        // earlier test would still count as loaded.
        UserProfile.TablesLoaded = false;
        GameDataLoader.Instance.Reset();
        StartServer();
    }

    [TearDown] public void CloseServer() => Server.Dispose();

    protected void StartServer(int port = 0) =>
        Server = new ProfileServer(new ServerOptions { Folder = Path.Combine(folder, "server"), TablesFolder = Path.Combine(folder, TablesFolder), Port = port });

    protected void Start()
    {
        OnlineServer.Address = new Uri(Server.Address);
        GameStart.Open(World);
    }

    /// <summary>What a player who closes the program and opens it again meets.</summary>
    protected void Restart()
    {
        // Taken before the old game closes and handed over before Start, so that the new game
        // begins with them.
        var preferences = World.Preferences;
        CloseGame();
        OpenGame();
        World.Preferences = preferences;
        Device.Current.SavedFolder = folder;
        Start();
    }

    protected string Scene => World.Scenes.Open is [var scene, ..] ? scene.Name : "";
    protected ModalWindow Window => World.Root.Find<ModalWindow>()!;

    protected void Until(Func<bool> condition, string what)
    {
        // The condition is checked before the first frame, so nothing runs if it already holds.
        // Otherwise the test fails after 10001 frames.
        for (var tries = 0; !condition(); tries++)
        {
            if (tries > 10000) Assert.Fail($"Waited in vain for {what}; the scene is '{Scene}', the window says '{(Window.IsOpened ? Window.content.TextValue() : "")}'");
            Game.Frames(1);
            Thread.Sleep(1);
        }
    }

    protected void LogIn()
    {
        Start();
        Until(() => Scene == "LobbyScene", "the lobby");
    }
}
