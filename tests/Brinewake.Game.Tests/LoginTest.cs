using Brinewake.GameServer;

namespace Brinewake.Game.Tests;

/// <summary>The whole game with its own server. Game time runs about ten times as fast as real time.</summary>
public abstract class LoginTest : ProfileTest
{
    const string TablesFolder = "tables";

    protected ProfileServer Server = null!;
    string folder = "", address = "";
    int port;

    [SetUp]
    public void OpenServer()
    {
        (folder, port) = (Device.Current.SavedFolder, 0);
        Directory.Move(Path.Combine(folder, "Templates"), Path.Combine(folder, TablesFolder));
        File.WriteAllText(Path.Combine(folder, TablesFolder, "GameParameters.json"),
            """[{"id": "force_disable_tutorial_and_hints", "value": "true"}]""");
        UserProfile.TablesLoaded = false;
        GameDataLoader.Instance.Reset();
        StartServer();
    }

    [TearDown] public void CloseServer() => Server.Dispose();

    /// <summary>Restarts the server with the same folder and port.</summary>
    protected void StartServer()
    {
        Server = new ProfileServer(new ServerOptions
        {
            Folder = Path.Combine(folder, "server"),
            TablesFolder = Path.Combine(folder, TablesFolder),
            Port = port,
        });
        (port, address) = (Server.Port, Server.Address);
    }

    protected void Start()
    {
        // Simulates a returning player, for whom the graphics quality need not be measured.
        if (!World.Preferences.Has(Settings.LocalDataName)) World.Preferences.Set(Settings.LocalDataName, "{}");
        OnlineServer.Address = new Uri(address);
        GameInstaller.Open(World);
    }

    /// <summary>Closes the game and opens it again. The computer may have been renamed meanwhile.</summary>
    protected void Restart()
    {
        var preferences = World.Preferences;
        CloseGame();
        OpenGame();
        World.Preferences = preferences;
        (Device.Current.SavedFolder, Device.Current.Id) = (folder, "renamed");
        Start();
    }

    /// <summary>The number of profile versions that the server has stored.</summary>
    protected int Versions => Directory.GetFiles(Path.Combine(folder, "server"), "*.json", SearchOption.AllDirectories).Length;

    protected string Scene => World.Scenes.Open is [var scene, ..] ? scene.Name : "";
    protected ModalWindow Window => World.Root.Find<ModalWindow>()!;
    protected bool IsTold => World.Root.Find<ModalWindow>()?.IsOpened == true;

    protected void Until(Func<bool> condition, string what)
    {
        for (var tries = 0; !condition(); tries++)
        {
            if (tries > 20000)
                Assert.Fail($"Waited in vain for {what}; the scene is '{Scene}', the window says '{(IsTold ? Window.content.TextValue() : "")}'");
            Game.Frames(1, 0.01f);
            Thread.Sleep(1);
        }
    }

    protected void UntilTold(string textId) => Until(() => IsTold && Window.content.GetTextId() == textId, textId);

    protected void LogIn()
    {
        Start();
        Until(() => Scene == "LobbyScene", "the lobby");
    }
}
