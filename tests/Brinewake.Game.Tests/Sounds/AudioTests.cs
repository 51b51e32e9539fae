/*
 * Sends the audio player from place to place and compares the sounds that are then playing. Each
 * test begins with the port's music running, so the expected lists describe a change from there.
 * Time passes only through Game.Seconds, which decides whether a fade is still going on or over.
 */
namespace Brinewake.Game.Tests.Sounds;

public class AudioTests : GameTest
{
    ToolkitAudioPlayer player = null!;

    [SetUp]
    public void Tune()
    {
        // The sounds have to be known before the player starts the first of them. Each is a loop
        // of ten seconds.
        World.Sounds.Known = new[]
        {
            "music_port",
            "amb_port",
            "music_campaign",
            "music_enemy",
            "music_battle",
            "music_battle_boarding",
            "amb_battle",
        }.ToDictionary(id => id, _ => new SoundInfo(10, Loop: true));
        player = new ToolkitAudioPlayer(World);
        player.PlayLobbyMusic();
    }

    /// <summary>
    /// Leaves out paused and ended sounds but, unlike After below, not those that are stopping.
    /// </summary>
    string Heard => string.Join(" ", World.Sounds.Playing.Where(sound => !sound.Paused && !sound.Ended).Select(sound => sound.Id));

    [Test]
    public void The_port_s_music_goes_on_where_it_was()
    {
        Game.Seconds(2);
        player.PlayCampaignMusic();
        Assert.That(Heard, Is.EqualTo("music_campaign"));
        Game.Seconds(2);
        player.PlayLobbyMusic();
        // The port's music ran for 2 seconds before the change, 0.5 while fading and 1 since the
        // return, 3.5 in all. The 2 seconds of the campaign do not count.
        Game.Seconds(1);
        // Fading out takes half a second longer.
        Assert.That((Heard, World.Sounds.Playing[0].At), Is.EqualTo(("music_port amb_port", 3.5f)).Within(0.05f));
    }

    [TestCase("music_port", 0.25f), TestCase("button_common", 0.5f)]
    public void Every_sound_follows_its_slider(string sound, float volume)
    {
        var settings = new Settings(player);
        // The two volumes differ, so a sound that followed the wrong slider would be noticed.
        settings.SetMusic(0.25f);
        settings.SetSound(0.5f);
        Assert.That(World.Sounds.Volume(SoundFiles.Read(Path.Combine(Folders.Content, "sounds"))[sound].Category), Is.EqualTo(volume));
    }

    /// <summary>Changing places takes different times, some shorter than a fade.</summary>
    [Test]
    public void Each_place_has_its_own_music_and_only_once()
    {
        // Sounds that are fading out to stop are left out, since 0.1 seconds can be too short for
        // them to end.
        string After(Action enter, double seconds = 0.1)
        {
            enter();
            Game.Seconds(seconds);
            return string.Join(" ", World.Sounds.Playing.Where(sound => sound is { Paused: false, Stopping: false }).Select(sound => sound.Id));
        }
        // The steps build on each other: each starts with whatever the one before has left
        // playing, so their order matters.
        Assert.Multiple(() =>
        {
            Assert.That(After(player.PlayCampaignMusic), Is.EqualTo("music_campaign"));
            Assert.That(After(player.PlayCampaignMusic), Is.EqualTo("music_campaign"), "another region of the same map");
            Assert.That(After(() => player.PlayBattleMusic("music_battle")), Is.EqualTo("music_battle amb_battle"));
            // Boarding adds its music to that of the battle instead of replacing it.
            Assert.That(After(player.PlayBoardingSound), Is.EqualTo("music_battle amb_battle music_battle_boarding"));
            Assert.That(After(player.StopBattleMusic), Is.Empty);
            Assert.That(After(player.PlayLobbyMusic), Is.EqualTo("music_port amb_port"), "the battle's last notes are still heard");
            Assert.That(After(() => player.PlayBattleMusic("music_battle"), 7), Is.EqualTo("music_battle amb_battle"));
            // Counts paused and stopping sounds too. After 7 seconds nothing of the earlier places
            // may be left.
            Assert.That(World.Sounds.Playing, Has.Count.EqualTo(2));
        });
    }

    [Test]
    public void The_search_s_music_starts_once()
    {
        player.PlaySkirmishMusic();
        // A second start beside the first would give "music_enemy music_enemy".
        player.PlaySkirmishMusic();
        Assert.That(Heard, Is.EqualTo("music_enemy"));
    }

    [Test]
    public void A_story_pauses_everything_but_its_own_music()
    {
        player.PlayDialogMusic("music_campaign");
        Assert.That(Heard, Is.EqualTo("music_campaign"));
        // Ends the story's music and lets both sounds of the port go on.
        player.UnpasePlayedMusic();
        Game.Seconds(1);
        Assert.That(Heard, Is.EqualTo("music_port amb_port"));
    }
}
