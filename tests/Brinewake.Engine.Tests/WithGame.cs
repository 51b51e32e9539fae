/*
 * Gives every test its own headless game, while the content behind it is loaded once and shared.
 * Open builds the game before a test; Close deletes the temporary folder, if one was asked for,
 * and then raises logged errors.
 */
using Brinewake.Engine.Tests.Samples;

namespace Brinewake.Engine.Tests;

/// <summary>Opens a headless game for each test. Errors that it logs fail the test.</summary>
public abstract class WithGame
{
    /// <summary>
    /// Must stay above Content: static fields are set in textual order, and pictures.Contains binds
    /// to the set at once.
    /// </summary>
    static readonly HashSet<string> pictures = [.. File.ReadAllLines(Path.Combine(FindContent(), "sprites.txt"))];
    protected static readonly Content Content = new(FindContent(), typeof(SettingsDialog).Assembly) { HasPicture = pictures.Contains };
    protected Headless Game = null!;
    protected readonly Settings Settings = new();
    string? folder;

    /// <summary>An empty folder that is deleted after the test.</summary>
    protected string Folder => folder ??= Directory.CreateTempSubdirectory("brinewake").FullName;

    [SetUp] public void Open() => Game = new Headless(Content, services: new Services().Add(Settings).Add<SalesController>());

    [TearDown]
    public void Close()
    {
        // Comes before ThrowErrors, which may throw and end the method.
        if (folder != null) Directory.Delete(folder, recursive: true);
        folder = null;
        Game.ThrowErrors();
        Game.Dispose();
    }

    public static string FindContent()
    {
        var folder = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(folder, "Content"))) folder = Path.GetDirectoryName(folder)!;
        return Path.Combine(folder, "Content");
    }
}
