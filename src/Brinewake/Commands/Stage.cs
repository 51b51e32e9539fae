using Brinewake.Desktop.Windowing;
using Brinewake.Program.Hosting;

namespace Brinewake.Program.Commands;

/// <summary>A world with a single template or battle, always with the same seed.</summary>
static class Stage
{
    public static World Open(GameWindow window, string[] arguments)
    {
        if (arguments[0] != "battle" && !GameContent.Shared.Has(arguments[0]))
            throw new BadOptionException($"There is no template '{arguments[0]}'.");
        var world = new World(seed: 1) { Templates = { Content = GameContent.Shared } };
        window.Host(world);
        if (arguments.Contains("--graph")) world.Preferences.Set(BattleGraphDebugSettings.Key, 1);
        GameStart.Prepare(world);
        if (arguments[0] == "battle")
        {
            var fight = new SceneObject(world, "Fight", world.Root).Add<SampleBattle>();
            (fight.player, fight.enemy, fight.amulet) =
                (arguments.Option("--player") ?? fight.player, arguments.Option("--enemy") ?? fight.enemy, arguments.Option("--amulet") ?? "");
            fight.ShowSample();
            return world;
        }
        if (arguments.Option("--profile") is { } player)
        {
            GameDataLoader.Instance.CheckDataIsLoaded();
            UserProfile.Instance = SamplePlayers.Get(player);
        }
        Show(world, arguments[0]);
        return world;
    }

    /// <summary>Interface templates need a surface around them; scenes contain their own.</summary>
    static void Show(World world, string template)
    {
        var screen = new SceneObject(world, "Screen", world.Root);
        screen.Add<Surface>();
        var opened = world.Templates.Copy(template, screen);
        if (opened.Rect == null || opened.Get<Surface>() != null) opened.MoveTo(world.Root);
        // Hidden parts stay hidden. The opened template itself may be hidden until it gets data, like a window for questions.
        foreach (var sample in opened.FindAll<ISample>().ToArray())
            if (sample is Component part && (part.Running || part.Object == opened)) sample.ShowSample();
    }
}
