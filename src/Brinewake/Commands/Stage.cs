using Brinewake.Desktop.Windowing;
using Brinewake.Program.Hosting;

namespace Brinewake.Program.Commands;

/// <summary>A world with a single template or battle, always with the same seed.</summary>
static class Stage
{
    public const string Usage = "[--quality 0-3] [--profile new|level14] [--player BUILD] [--enemy BUILD] [--amulet ID] [--graph]";
    const string Battle = "battle";

    /// <summary>Must be called before a window opens.</summary>
    /// <exception cref="BadOptionException">Thrown if something is wanted that does not exist.</exception>
    public static void Check(string[] arguments)
    {
        if (arguments[0] != Battle && !GameContent.Shared.Has(arguments[0]))
            throw new BadOptionException($"There is no template '{arguments[0]}'.{Nearest.Hint(arguments[0], GameContent.Shared.Keys)}");
        string[] useless = arguments[0] == Battle ? ["--profile"] : ["--player", "--enemy", "--amulet"];
        if (Array.Find(useless, arguments.Contains) is { } option) throw new BadOptionException($"{option} has no effect on '{arguments[0]}'.");
        Quality(arguments, 0);
        using var world = TableWorld.Open();
        try
        {
            if (arguments.Option("--profile") is { } player) SamplePlayers.Get(player);
            foreach (var side in new[] { "--player", "--enemy" })
                if (arguments.Option(side) is { } build) BuildProfiles.Create(build, "ship");
        }
        catch (ArgumentException unknown) { throw new BadOptionException(unknown.Message); }
        if (arguments.Option("--amulet") is { } amulet && !AmuletsTemplateList.TryGetValue(amulet, out _))
            throw new BadOptionException($"There is no amulet '{amulet}'.");
    }

    static int Quality(string[] arguments, int usual) => arguments.Number("--quality", usual, 0, 3);

    public static World Open(GameWindow window, string[] arguments)
    {
        var world = new World(seed: 1) { Templates = { Content = GameContent.Shared } };
        window.Host(world);
        world.Display.Quality = Quality(arguments, world.Display.Quality);
        if (arguments.Contains("--graph")) world.Preferences.Set(BattleGraphDebugSettings.Key, 1);
        GameStart.Prepare(world);
        if (arguments[0] == Battle) ShowBattle(world, arguments);
        else Show(world, arguments[0], arguments.Option("--profile") ?? "new");
        return world;
    }

    static void ShowBattle(World world, string[] arguments)
    {
        var fight = new SceneObject(world, "Fight", world.Root).Add<SampleBattle>();
        (fight.player, fight.enemy, fight.amulet) =
            (arguments.Option("--player") ?? fight.player, arguments.Option("--enemy") ?? fight.enemy, arguments.Option("--amulet") ?? "");
        fight.ShowSample();
    }

    /// <summary>Shows a template with the game's services and a sample player, but without the scene that usually contains it.</summary>
    public static void Show(World world, string template, string player)
    {
        GameInstaller.Install(world);
        GameDataLoader.Instance.CheckDataIsLoaded();
        Utils.UpdateTimeDiff(0);
        UserProfile.Instance = SamplePlayers.Get(player);
        var (map, region) = CampaignTemplateList.GetFirstEnemyIndex();
        UserProfile.campaignData = new() { map = map, region = region };
        Place(world, template);
    }

    /// <summary>Interface templates need a surface around them; scenes contain their own.</summary>
    static void Place(World world, string template)
    {
        var screen = new SceneObject(world, "Screen", world.Root) { Services = new(world.Services) { IsIncomplete = true } };
        screen.Add<Surface>();
        var opened = world.Templates.Copy(template, screen);
        if (opened.Rect == null || opened.Get<Surface>() != null) opened.MoveTo(world.Root);
        // Hidden parts stay hidden. The opened template itself may be hidden until it gets data, like a window for questions.
        foreach (var sample in opened.FindAll<ISample>().ToArray())
            if (sample is Component part && (part.Running || part.Object == opened)) sample.ShowSample();
    }
}
