/*
 * Clicks and presses keys in the lobby and compares the sounds this starts, joined into one string
 * in the order of the playing list. After does the measuring: it silences everything, performs the
 * deed, waits and reads the list. Whatever a test does outside After, such as opening a screen, is
 * not counted.
 */
namespace Brinewake.Game.Tests.Sounds;

public class InterfaceSoundTests : FleetScreensTest
{
    /// <summary>All sounds last the whole test, so that none is missed. There is no music.</summary>
    [SetUp]
    public void Listen() => World.Sounds.Known = SoundFiles.Read(Path.Combine(Folders.Content, "sounds")).Where(sound => !sound.Value.Loop)
        .ToDictionary(sound => sound.Key, _ => new SoundInfo(1000));

    string After(Action deed)
    {
        // Sounds from earlier steps would otherwise still be in the list, since they last 1000
        // seconds.
        World.Sounds.StopAll();
        Game.Frames(1);
        deed();
        Wait();
        return string.Join(" ", World.Sounds.Playing.Select(sound => sound.Id));
    }

    [TestCase("gameModesButton", "button_common window_close")]
    [TestCase("tasksButton", "button_common window_close")]
    [TestCase("openEquipmentButton", "button_common")]
    public void The_back_key_sounds_like_the_back_button(string opener, string expected)
    {
        // Both ways of leaving must give the same sounds. Each round opens the place from the home
        // screen, so the round before has to end there.
        foreach (var leave in new Action[]
        {
            () => Click(World.Root.Find<TopDataPanel>()!.backButton.Object),
            () => GlobalEventManager.SendEvent(GlobalEvents.AndroidBackButtonPressed),
        })
        {
            Click(opener);
            // An opener may change the screen or open a dialog, so both must have come to rest
            // before leaving.
            Until(() => !Lobby.ScreenChanging && !Dialogs.DialogChanging);
            Assert.That(After(leave), Is.EqualTo(expected));
            Until(() => Lobby is { ScreenChanging: false, CurrentScreen: LobbyScreen.Home });
        }
    }

    [Test]
    public void Every_kind_of_setting_answers()
    {
        World.Services.Add(new Settings(new SilentAudio()));
        Dialogs.OpenDialog(new(Dialog.Settings));
        Until(() => Dialogs.CurrentDialog is { IsOpened: true });
        foreach (var setting in new[] { "movementSwitch", "languagesSelector" })
            Assert.That(After(() => Click(setting)), Is.EqualTo("button_common"), setting);
        // The key goes to whatever has the focus. It is set before After begins, so it adds
        // nothing to the sounds.
        World.Ui.SetFocus(((SettingsDialog)Dialogs.CurrentDialog!).soundVolumeSlider);
        Assert.That(After(() => World.Ui.Type(Key.Left)), Is.EqualTo("button_common"));
    }

    [Test]
    public void New_ships_and_hulls_are_heard()
    {
        Open<ShipChangeScreen>(() => Lobby.OpenShipScreen(-1, "ship_sloop_gull"), LobbyScreen.Ship);
        // Only the beginning is compared, so further sounds may follow.
        Assert.That(After(() => Click("buyButton")), Does.StartWith("button_common ship_set"));
        Open<ShipUpgradeScreen>(() => Lobby.OpenUpgradeShipScreen("ship_sloop_wren"), LobbyScreen.ShipUpgrade);
        Assert.That(After(() => Click("upgradeButton")), Does.StartWith("button_common item_upgrade"));
    }
}
