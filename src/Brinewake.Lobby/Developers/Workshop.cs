namespace Brinewake.Lobby.Developers;

/// <summary>What the makers' tools share. Only the command "tools" brings it into a game, and without it none of them can be opened.</summary>
/// <param name="servers">The address behind "beta" and "production".</param>
public sealed class Workshop(World world, ISheets sheets, Func<string, string> servers)
{
    public const string Menu = "menu", Cheats = "cheats";
    const string Folder = "developers/";

    string tool = Menu;

    public ISheets Sheets => sheets;
    /// <summary>The game itself runs, with its player. The other tools need a world of their own.</summary>
    public bool IsGame { get; init; }
    /// <summary>What is to be opened once this world has ended; nothing to go home.</summary>
    public string Next { get; private set; } = "";
    public WorkshopBar Bar { get; private set; } = null!;
    /// <summary>Taken along from editor to editor, and into battle and back.</summary>
    public EquipmentTemplate? Build { get; set; }

    public string AddressOf(string server) => servers(server);

    public void Begin()
    {
        world.Services.Add(this);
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
        // With all that a player sees of a battle.
        UserProfile.currentBattleType = BattleType.Skirmish;
        BattleLogic.LoadBattleScene();
    }

    /// <summary>From a battle back to whoever began it, from a game to the menu.</summary>
    public void Return() => Open(IsGame ? Menu : tool);
}
