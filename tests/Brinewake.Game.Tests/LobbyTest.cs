/*
 * Gives lobby tests a small content set in which the real lobby scene runs with plain screens and
 * dialogs. BuildWith copies the needed game files into a temporary folder, adds the test templates
 * and checks the result. A test calls OpenLobby first and then acts through Select, Open and
 * PressBackKey, which each run three frames afterwards; Noted holds what the screens recorded.
 */
namespace Brinewake.Game.Tests;

/// <summary>The real lobby with test screens and dialogs that only record what happens to them.</summary>
public abstract class LobbyTest : ProfileTest
{
    /// <summary>
    /// Built once for the class and shared by the tests; a derived class that needs more templates
    /// overrides Templates with a Build of its own.
    /// </summary>
    static readonly Content Small = Build();

    protected override Content Templates => Small;
    protected LobbyUI Lobby => LobbyUI.Instance;
    protected DialogController Dialogs => Lobby.DialogController;
    protected TopDataPanel TopPanel => World.Root.Find<TopDataPanel>()!;
    protected BlurService Blur => World.Root.Find<BlurService>()!;
    protected ModalWindow Window => World.Root.Find<ModalWindow>()!;
    protected static List<string> Noted => PlainScreen.Noted;

    /// <param name="more">Additional templates of the game, as files or folders.</param>
    protected static Content Build(params string[] more) => BuildWith(tutorial: """<Object is="TutorialData" />""", more);

    protected static Content BuildWith(string tutorial, params string[] more)
    {
        using var folder = new TemporaryFolder();
        foreach (var file in new[] { "theme.xml", "scenes/LobbyScene.xml", "Singletons/ResourcesManager.xml" }
            .Concat(new[] { "common", "lobby", "tutorial", "rewards/card_small.xml", "rewards/gear.xml" }.Concat(more).SelectMany(FilesOf)))
            folder.Write(file, File.ReadAllText(Path.Combine(Folders.Content, file)));
        // Written after the copying, so it replaces a file of that name from the tutorial folder.
        folder.Write("tutorial/TutorialLobby.xml", tutorial);
        foreach (var screen in new[] { "home", "equipment", "campaign" })
            folder.Write($"screens/Screen_{screen}.xml",
                $"""<Box is="PlainScreen" screenNameLocalizationKey="{(screen == "home" ? "" : screen)}" />""");
        folder.Write("dialogs/Dialog_league.xml", """<Box is="PlainDialog" dialogNameKey="league" />""");
        foreach (var dialog in new[] { "item_info", "shop" }) folder.Write($"dialogs/Dialog_{dialog}.xml", """<Box is="PlainDialog" />""");
        folder.Write("dialogs/Dialog_campaign.xml", """<Box is="PlainDialog" isFullscreen="true" destroyOnDeactivation="true" />""");
        foreach (var place in new[] { "home_Scene", "BattleScene0" }) folder.Write($"scenes/{place}.xml", "<Object />");
        // The test assembly is passed along because PlainScreen is defined in it. If the check
        // finds problems, all of them go into one exception.
        return new Content(folder.Path, [.. GameCode.Assemblies, typeof(GameTest).Assembly]) is var content && content.Check() is { Count: 0 }
            ? content : throw new InvalidOperationException(string.Join('\n', content.Check()));
    }

    /// <summary>
    /// A name ending in .xml stands for itself; any other is a folder, of which only the direct
    /// files are taken, not those in subfolders.
    /// </summary>
    static IEnumerable<string> FilesOf(string part) =>
        part.EndsWith(".xml", StringComparison.Ordinal)
            ? [part] : Directory.EnumerateFiles(Path.Combine(Folders.Content, part)).Select(path => Path.GetRelativePath(Folders.Content, path));

    protected void OpenLobby(LobbyScreen last = LobbyScreen.None)
    {
        // A profile that the test has set beforehand is kept; these values only fill the gap.
        UserProfile.Instance ??= new ProfileData { softCash = 100, hardCash = 5, level = 1 };
        LobbyUI.lastScreen = last;
        World.Scenes.Load(GameStart.Scenes + "LobbyScene");
        Game.Seconds(1);
        // Drops what was recorded while the lobby opened, so a test sees just the results of its
        // own actions.
        Noted.Clear();
    }

    protected void Select(LobbyScreen screen)
    {
        // Fails the test if the lobby refuses the change; to test a refusal, call
        // Lobby.SelectScreen directly.
        Assert.That(Lobby.SelectScreen(screen));
        Game.Frames(3);
    }

    protected void Open(Dialog dialog, Action? onClose = null)
    {
        Dialogs.OpenDialog(new(dialog, null, onClose));
        Game.Frames(3);
    }

    protected void PressBackKey()
    {
        GlobalEventManager.SendEvent(GlobalEvents.AndroidBackButtonPressed);
        Game.Frames(3);
    }
}
