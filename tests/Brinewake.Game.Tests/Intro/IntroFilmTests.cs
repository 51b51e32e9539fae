/*
 * Follows the intro film from a fresh tutorial game to the harbour, whether it runs to its end, is
 * skipped or lacks a shot. Open prepares a game for every test, Launch starts the film without the
 * battle before it, and SecondsUntilHarbour tells by the time taken whether the film was seen or
 * cut short.
 */
using Brinewake.Lobby.Intro;

namespace Brinewake.Game.Tests.Intro;

public class IntroFilmTests
{
    PlayedGame game = null!;

    [SetUp]
    public void Open()
    {
        game = new();
        Start();
    }
    [TearDown] public void Close() => game.Dispose();

    void Start()
    {
        game.Start(seed: 1, withTutorial: true);
        // Either scene will do, because a game whose film has been seen starts in the lobby.
        game.Until(() => game.Scene is "IntroScene" or "LobbyScene", "the first scene");
    }

    double Launch()
    {
        game.World.Root.Find<IntroVideoController>()!.LaunchVideo();
        return game.World.RealTime;
    }

    double SecondsUntilHarbour(double from)
    {
        game.Until(() => game.Scene == "LobbyScene", "the harbour");
        return game.World.RealTime - from;
    }

    [Test]
    public void It_is_seen_to_its_end_and_never_again()
    {
        Assert.That(SecondsUntilHarbour(Launch()), Is.InRange(17, 20));
        // The game has to reach home before it is stopped, and the same PlayedGame starts again,
        // so that what it has stored carries over.
        game.ComeHome();
        game.Stop();
        Start();
        Assert.That(game.Scene, Is.EqualTo("LobbyScene"));
    }

    /// <summary>Somebody speaks before it, however long the player reads.</summary>
    [Test]
    public void There_is_music_until_it_begins()
    {
        game.World.Sounds.Known = SoundFiles.Read(Path.Combine(Folders.Content, "sounds"));
        game.Until(() => game.CanPress("nextButton"), "the first words");
        var isOver = false;
        // Subscribed before the talk is clicked through, so that the end of the battle cannot be
        // missed.
        BattleEventManager.Subscribe(BattleEvents.BattleEnded, _ => isOver = true);
        game.Until(() =>
        {
            if (game.CanPress("nextButton")) game.Press("nextButton");
            return isOver;
        }, "the victory");
        game.Until(() => game.CanPress("nextButton"), "the last words");
        game.Pass(8);
        // Eight seconds of reading must not outlast the music. A track that is already stopping
        // does not count.
        Assert.That(game.World.Sounds.Playing.Where(sound => !sound.Stopping).Select(sound => sound.Info.Category), Has.Member(SoundFiles.MusicCategory));
    }

    [Test]
    public void A_press_on_it_brings_the_button_that_ends_it()
    {
        var from = Launch();
        // The skip button comes up only after a press on the picture, so the order matters. The
        // whole film takes at least 17 seconds, so less than 5 proves the skip.
        game.Press("videoTexture");
        game.Press("skipButton");
        Assert.That(SecondsUntilHarbour(from), Is.LessThan(5));
    }

    [Test]
    public void Escape_leads_out_of_it()
    {
        var from = Launch();
        game.Until(() => game.CanPress("videoTexture"), "the film");
        game.Type(Key.Escape);
        game.Type(Key.Escape);
        Assert.That(SecondsUntilHarbour(from), Is.LessThan(5));
    }

    [Test]
    public void Without_one_of_its_shots_the_game_goes_on()
    {
        // The shots are replaced before the launch by one that cannot be found. The film must then
        // give way to the harbour instead of holding up the game.
        game.World.Root.Find<FilmPlayer>()!.shots = [new(game.World.Templates, "film/lost")];
        Assert.That(SecondsUntilHarbour(Launch()), Is.LessThan(5));
    }
}
