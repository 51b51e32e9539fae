namespace Brinewake.Engine.Running;

/// <summary>Where the game's files lie: in the repository while it is developed, beside the program once it is published.</summary>
public static class Folders
{
    public static string Content { get; } = Path.Combine(Repository ?? AppContext.BaseDirectory, "content");

    /// <summary>The folder with the solution, if the program runs from inside it.</summary>
    public static string? Repository
    {
        get
        {
            for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
                if (File.Exists(Path.Combine(at.FullName, "Brinewake.slnx"))) return at.FullName;
            return null;
        }
    }
}
