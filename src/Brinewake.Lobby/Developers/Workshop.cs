namespace Brinewake.Lobby.Developers;

/// <summary>Shared state of the developers' tools. Only the command "tools" adds it to a game; without it no tool can be opened.</summary>
/// <param name="servers">Returns the addresses for "beta" and "production".</param>
public sealed class Workshop(World world, ISheets sheets, Func<string, string> servers)
{
    public const string Menu = "menu", Cheats = "cheats";
    const string Folder = "developers/";

    string tool = Menu;

    public ISheets Sheets => sheets;
    /// <summary>Whether the game itself is running with a player. The other tools use a world of their own.</summary>
    public bool IsGame { get; init; }
    /// <summary>The tool to open after this world has ended; empty to quit.</summary>
    public string Next { get; private set; } = "";
    public WorkshopBar Bar { get; private set; } = null!;
    /// <summary>The build being edited, kept between editors and battles.</summary>
    public EquipmentTemplate? Build { get; set; }
    /// <summary>That build's text as last saved; null if the build has not been changed since it was opened.</summary>
    public string? SavedBuild { get; set; }

    public string AddressOf(string server) => servers(server);

    public void Begin()
    {
        world.Services.Add(this);
        world.Display.MayClose = () => world.Root.Find<UnsavedWork>()?.MayQuit() != false;
        Bar = world.Templates.Copy<WorkshopBar>(Folder + "bar", world.Root);
    }

    public void Open(string next)
    {
        if (IsGame || next == Cheats)
        {
            Next = next;
            world.Display.Quit();
            return;
        }
        tool = next;
        world.TimeScale = 1;
        world.Scenes.Load(Folder + next);
    }

    public void Fight(ProfileData player, ProfileData enemy)
    {
        BuildProfiles.Meet(player, enemy);
        // A skirmish shows the complete battle interface.
        UserProfile.currentBattleType = BattleType.Skirmish;
        BattleLogic.LoadBattleScene();
    }

    /// <summary>Returns from a battle to the tool that started it, or from a game to the menu.</summary>
    public void Return() => Open(IsGame ? Menu : tool);
}
