using System.Reflection;
using Brinewake.Desktop.Windowing;
using Brinewake.Program.Hosting;

namespace Brinewake.Program.Commands;

/// <summary>A game that shows nothing but one template, always with the same seed.</summary>
static class Stage
{
    public static World Open(GameWindow window, string template)
    {
        var world = new World(seed: 1) { Templates = { Content = new Content(Folders.Content, Assembly.Load("Brinewake.Game")) } };
        GameStart.Prepare(world);
        window.Host(world);
        Show(world, template);
        return world;
    }

    /// <summary>A part of the interface needs a surface around it; a scene brings its own.</summary>
    static void Show(World world, string template)
    {
        var screen = new SceneObject(world, "Screen", world.Root);
        screen.Add<Surface>();
        var opened = world.Templates.Copy(template, screen);
        if (opened.Rect == null || opened.Get<Surface>() != null) opened.MoveTo(world.Root);
        foreach (var sample in opened.FindAll<ISample>().ToArray()) sample.ShowSample();
    }
}
