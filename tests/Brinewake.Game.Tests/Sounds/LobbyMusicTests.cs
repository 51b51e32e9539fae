/*
 * Loads the lobby with a given last screen and expects that screen's music and no other. The known
 * sounds, the audio service and the last screen are set before the scene is loaded, so that the
 * lobby finds them when it starts.
 */
namespace Brinewake.Game.Tests.Sounds;

public class LobbyMusicTests : FleetScreensTest
{
    /// <summary>The end of a battle has silenced everything.</summary>
    [TestCase(LobbyScreen.Home, "music_port")]
    [TestCase(LobbyScreen.Campaign, "music_campaign")]
    [TestCase(LobbyScreen.Equipment, "music_port", Description = "\"Change the deck\" after a defeat")]
    public void Wherever_the_player_returns_to_there_is_music(LobbyScreen screen, string music)
    {
        World.Sounds.Known = new[] { "music_port", "music_campaign" }.ToDictionary(id => id, _ => new SoundInfo(10, Loop: true));
        World.Services.Add<IAudioService>(new ToolkitAudioPlayer(World));
        LobbyUI.SetLastScreen(screen);
        World.Scenes.Load(GameStart.Scenes + "LobbyScene");
        // The instance is asked for first, because the lobby may not exist while the scene is
        // loading.
        Until(() => LobbyUI.DoesInstanceExist() && Lobby is { ScreenChanging: false } && Lobby.CurrentScreen == screen);
        Game.Seconds(1);
        Assert.That(World.Sounds.Playing.Where(sound => !sound.Paused).Select(sound => sound.Id), Is.EqualTo(new[] { music }));
    }
}
