/*
 * Checks which sounds ToolkitAudioPlayer leaves audible as the music changes between port,
 * campaign, search and story. The set-up makes six looping sounds known and starts the lobby
 * music, so each test begins with the port playing. Heard then joins the ids that are neither
 * paused nor ended, in the order of World.Sounds.Playing.
 */
namespace Brinewake.Game.Tests.Core;

public class AudioTests : GameTest
{
    ToolkitAudioPlayer player = null!;

    [SetUp]
    public void Tune()
    {
        World.Sounds.Known = new[] { "music_port", "amb_port", "music_campaign", "music_enemy", "music_battle", "amb_battle" }.ToDictionary(id => id, _ => new SoundInfo(10, Loop: true));
        player = new ToolkitAudioPlayer(World);
        player.PlayLobbyMusic();
    }

    string Heard => string.Join(" ", World.Sounds.Playing.Where(sound => !sound.Paused && !sound.Ended).Select(sound => sound.Id));

    [Test]
    public void The_port_s_music_goes_on_where_it_was()
    {
        Game.Seconds(2);
        player.PlayCampaignMusic();
        Assert.That(Heard, Is.EqualTo("music_campaign"));
        Game.Seconds(2);
        player.PlayLobbyMusic();
        Game.Seconds(1);
        // Two seconds before the change and one after the return make 3; the two seconds of
        // campaign music between them must not count.
        Assert.That((Heard, World.Sounds.Playing[0].At), Is.EqualTo(("music_port amb_port", 3f)).Within(0.05f));
    }

    [Test]
    public void The_search_s_music_starts_once()
    {
        player.PlaySkirmishMusic();
        player.PlaySkirmishMusic();
        // A second start would read "music_enemy music_enemy".
        Assert.That(Heard, Is.EqualTo("music_enemy"));
    }

    [Test]
    public void A_story_pauses_everything_but_its_own_music()
    {
        player.PlayDialogMusic("music_campaign");
        Assert.That(Heard, Is.EqualTo("music_campaign"));
        player.UnpasePlayedMusic();
        Game.Seconds(1);
        Assert.That(Heard, Is.EqualTo("music_port amb_port"));
    }
}
