/*
 * Checks what happens when scenes open: which dialog controller a registered service receives, and
 * how lobby backgrounds are preloaded, requested and retried. The tests run on small scene
 * templates written here. Open loads one of them and runs two frames before anything is read,
 * since loading is not finished within the call.
 */
namespace Brinewake.Game.Tests.Wiring;

public class SceneTests : GameTest
{
    /// <summary>
    /// Home is listed twice and League has no template, so preloading meets both a duplicate and a
    /// missing scene.
    /// </summary>
    static readonly Content Places = Written(
        ("scenes/Lobby",
            """<Object is="SceneInstaller"><Object is="DialogController" /><Object is="SceneBackgroundManager" scenesToPreload="Home Home Equipment League" /></Object>"""),
        ("scenes/Port", """<Object is="SceneInstaller" />"""),
        ("scenes/home_Scene", "<Object />"), ("scenes/equipment_Scene", "<Object />"), ("scenes/shipyard_Scene", "<Object />"));

    protected override Content Templates => Places;

    sealed class News : IDialogSource { public DialogController? dialogController { get; set; } }

    SceneBackgroundManager Backgrounds => World.Root.Find<SceneBackgroundManager>()!;

    void Open(string scene)
    {
        World.Scenes.Load(GameStart.Scenes + scene);
        Game.Frames(2);
    }

    [Test]
    public void Pop_ups_open_in_the_dialogs_of_the_scene_of_the_moment()
    {
        var news = new News();
        World.Services.Add(news);
        Open("Lobby");
        // Not.Null matters: if Find returned null, two nulls would also count as the same.
        Assert.That(news.dialogController, Is.SameAs(World.Root.Find<DialogController>()).And.Not.Null);
        Open("Port");
        Assert.That(news.dialogController, Is.Null);
    }

    [Test]
    public void Backgrounds_come_hidden_and_one_that_is_missing_keeps_nobody_waiting()
    {
        Open("Lobby");
        Game.Frames(2);
        // The three are Lobby, home_Scene once and equipment_Scene; the missing League still lets
        // AllScenesLoaded turn true.
        Assert.That((Backgrounds.AllScenesLoaded, World.Scenes.Open.Count), Is.EqualTo((true, 3)));
        Assert.That(World.Scenes.Open.Skip(1).Select(scene => scene.Active), Has.None.True);
    }

    [Test]
    public void A_background_is_loaded_once_and_handed_to_the_latest_caller()
    {
        Open("Lobby");
        var answers = new List<string>();
        Backgrounds.LoadScene(LobbyBackground.Shipyard, _ => answers.Add("first"));
        Backgrounds.LoadScene("shipyard", scene => answers.Add("second " + scene!.Name));
        Game.Frames(2);
        // Both requests are answered, but through the callback given last.
        Assert.That(answers, Is.EqualTo(new[] { "second shipyard_Scene", "second shipyard_Scene" }));
        Backgrounds.LoadScene(LobbyBackground.None, scene => answers.Add("none " + scene!.Name));
        Assert.That(answers[^1], Is.EqualTo("none shipyard_Scene"));
        // Names given as text are case-sensitive: "shipyard" was accepted above.
        Assert.Throws<ArgumentException>(() => Backgrounds.LoadScene("Shipyard", _ => { }));
    }

    [Test]
    public void A_background_that_cannot_be_loaded_is_tried_again()
    {
        Open("Lobby");
        var failed = 0;
        // Preloading has already failed on League; two more requests must each report failure
        // again.
        for (var i = 0; i < 2; i++)
        {
            Backgrounds.LoadScene(LobbyBackground.League, _ => Assert.Fail(), () => failed++);
            Game.Frames(2);
        }
        Assert.That(failed, Is.EqualTo(2));
    }
}
