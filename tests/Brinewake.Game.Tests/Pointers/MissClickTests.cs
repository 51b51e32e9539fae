/*
 * Presses the middle of a lobby screen and checks whether a sound answers, which depends on the
 * screen and the button.
 */
namespace Brinewake.Game.Tests.Pointers;

public class MissClickTests : LobbyTest
{
    [TestCase(LobbyScreen.Home, 0, true)]
    [TestCase(LobbyScreen.Home, 1, false, Description = "the other button")]
    [TestCase(LobbyScreen.Equipment, 0, false, Description = "the player presses there all the time")]
    public void A_press_on_nothing_has_a_soft_answer(LobbyScreen screen, int button, bool isHeard)
    {
        // miss_click is the only sound known here, so Any() below can stand for it.
        World.Sounds.Known = new Dictionary<string, SoundInfo> { ["miss_click"] = new(1) };
        OpenLobby();
        if (Lobby.CurrentScreen != screen) Select(screen);
        World.Ui.Move(World.Ui.Screen / 2);
        World.Ui.Press(button);
        Game.Frames(1);
        Assert.That(World.Sounds.Playing.Any(), Is.EqualTo(isHeard));
    }
}
