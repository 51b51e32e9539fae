/*
 * Compares a lobby that has been in use with a fresh one. The first test lets a Wanderer act, then
 * collects what LookAround sees in his lobby and in two newly loaded ones. The second lets a
 * prepared change happen while a screen is open and compares it with the same screen opened again.
 * Look turns what is visible into strings, Doors finds the buttons worth pressing, and Enter goes
 * through one of them. They share the player field, which a test must set before it calls
 * LookAround, LoadLobby, Doors or Enter.
 */
using System.Text.RegularExpressions;

namespace Brinewake.Game.Tests.Screens;

/// <summary>Whatever a player has done, the home screen and everything behind its doors must look as if the lobby had just been loaded.</summary>
public partial class KeptScreensTests
{
    const int Deeds = 150;
    /// <summary>
    /// Chosen by the remainder of the seed: 1 gives 20, 2 gives 35, 3 gives 8, and so on in turn.
    /// </summary>
    static readonly int[] levels = [8, 20, 35];

    Wanderer player = null!;

    static DialogController Dialogs => LobbyUI.Instance.DialogController;
    /// <summary>
    /// An open dialog takes precedence over the screen beneath it.
    /// </summary>
    static string Place => Dialogs.CurrentDialogName == Dialog.None ? $"{LobbyUI.Instance.CurrentScreen}" : $"{Dialogs.CurrentDialogName}";
    static IEnumerable<int> Seeds => Enumerable.Range(1, Rounds.Or(6));

    [TestCaseSource(nameof(Seeds))]
    public void Everything_looks_as_in_a_new_lobby(int seed)
    {
        using (player = new Wanderer(seed, levels[seed % levels.Length]))
        {
            player.Wander(Deeds);
            player.GoHome();
            // He may have chosen a language in which times would not be recognised below.
            Settings.Instance.SetLanguage(seed % 2 == 0 ? GameLanguage.German : GameLanguage.English);
            // While the computer sleeps, repairs end and a new day begins.
            player.Game.Pass(TimeSpan.FromHours(30));
            player.Game.Pass(3);
            player.GoHome();
            // Taken before anything is looked at, because looking uses the marks up. The arrays
            // keep them for both loads.
            var marks = Enum.GetValues<TemplateNotificationType>().ToDictionary(kind => kind, kind => NewEntitiesService.GetEntitityList(kind).ToArray());
            // The order matters: the used lobby must be read first, since LoadLobby replaces it.
            var (kept, loaded, again) = (LookAround(), LoadLobby(marks), LoadLobby(marks));
            // Two fresh lobbies are needed because they may differ from each other. A text is
            // "old" if neither of them shows it, and "new" if both show it but the used lobby does
            // not. What only one of them shows is never reported as missing.
            Assert.That(kept.Except(loaded).Except(again).Select(text => "old: " + text)
                .Concat(loaded.Intersect(again).Except(kept).Select(text => "new: " + text)).Order(), Is.Empty, () => player.Story);
        }
    }

    /// <summary>If something begins or ends while the player looks at a screen, it must then look as if he had just opened it.</summary>
    [TestCase("repair"), TestCase("fight"), TestCase("chest"), TestCase("day"), TestCase("event")]
    public void Everything_follows_the_time(string change)
    {
        using (player = new Wanderer(1, levels[1]))
        {
            player.GoHome();
            // Paths are kept instead of objects, and Enter looks the button up again each time.
            foreach (var door in Doors().Select(door => door.Path).ToArray())
            {
                // The change prepared for the previous door has already happened, so each door
                // gets a new one.
                var moment = Utils.GetDate(Prepare(change));
                // Stops a minute early, so that going home and entering still happen before the
                // change. The rest of the time is computed afresh once the player is inside.
                player.Game.Pass(moment - Utils.GetCurrentDate() - TimeSpan.FromMinutes(1));
                player.GoHome();
                if (!Enter(door)) continue;
                player.Game.Pass(moment - Utils.GetCurrentDate());
                player.Game.Pass(3);
                // Look is evaluated lazily, so ToArray is needed to hold what is shown now. The
                // place is noted because the same door may lead elsewhere after the change, and
                // then there is nothing to compare.
                var (place, kept) = (Place, Look().ToArray());
                player.GoHome();
                if (Enter(door) && Place == place) Assert.That(kept, Is.EquivalentTo(Look()), door);
                player.GoHome();
            }
        }
    }

    /// <summary>Returns the moment of the change.</summary>
    static long Prepare(string change)
    {
        var (player, record) = (UserProfile.Instance, ServerConnection.Instance.simulator.userData.profile);
        var soon = Utils.GetCurrentTime() + Utils.SECONDS_IN_HOUR;
        switch (change)
        {
            case "repair":
                player.ships[0].repairTime = record.ships[0].repairTime = soon;
                return soon;
            case "fight":
                player.armadaAvailableFights = record.armadaAvailableFights = 0;
                // Set back so that the waiting time ends exactly at soon. With a cooldown of three
                // hours, the last fight would have been added two hours ago.
                player.armadaAvailableFightsAddedLastTime = record.armadaAvailableFightsAddedLastTime =
                    soon - Utils.GetTime(GameParameters.ArmadaFightCooldownTime);
                return soon;
            case "chest":
                record.skirmishWinsChestAvailableCount = record.skirmishStreakChestAvailableCount = 0;
                // The two chests may have different waiting times, but both become due at the same
                // moment.
                record.skirmishWinsChestAddedLastTime = soon - Utils.GetTime(GameParameters.SkirmishWinsChestTime);
                record.skirmishStreakChestAddedLastTime = soon - Utils.GetTime(GameParameters.SkirmishStreakChestTime);
                return soon;
            case "event":
                // Nothing is changed here: the schedule itself provides the moment, and the test
                // needs an event in it.
                return Utils.GetTime(ShortEventsScheduleTemplateList.GetNearestEvent()!.BeginDate);
            default:
                return Utils.GetCurrentTime() + Utils.GetNextDayTimeLeft();
        }
    }

    /// <param name="marks">What was new for the player before he looked at it.</param>
    HashSet<string> LoadLobby(Dictionary<TemplateNotificationType, string[]> marks)
    {
        // The previous look around has used up the marks, so they are put back before the lobby
        // loads.
        foreach (var (kind, marked) in marks) NewEntitiesService.AddNewTemplatesNotification(marked, kind);
        player.Game.World.Scenes.Load(GameStart.Scenes + "LobbyScene");
        player.GoHome();
        return LookAround();
    }

    /// <summary>Returns all texts and pictures at home and behind each of its doors.</summary>
    HashSet<string> LookAround()
    {
        var seen = Look().ToHashSet();
        foreach (var door in Doors().Select(door => door.Path).ToArray())
        {
            if (!Enter(door)) continue;
            // Home is in the set already, and offers and sales may differ from one visit to the
            // next.
            if (Place is not (nameof(LobbyScreen.Home) or nameof(Dialog.Offer) or nameof(Dialog.SaleAnnouncement))) seen.UnionWith(Look());
            player.GoHome();
        }
        return seen;
    }

    /// <summary>
    /// Returns false if no such door can be pressed at the moment, for example because the change
    /// has removed it. Otherwise it returns once nothing is moving and the server has answered.
    /// </summary>
    bool Enter(string door)
    {
        if (Doors().FirstOrDefault(button => button.Path == door) is not { } button) return false;
        player.Game.Press(Hand.PointOf(button));
        player.Game.Until(() => !Dialogs.DialogChanging && !LobbyUI.Instance.ScreenChanging && !ServerConnection.IsBusy, "what is behind " + door);
        player.Game.Pass(1);
        return true;
    }

    /// <summary>
    /// A door is a button that is in use, can be pressed and is not covered by anything. Cards in
    /// the shipyard and buttons with a price are left out, so looking around buys nothing through
    /// them. The query runs anew at each enumeration, so it follows the current state of the lobby.
    /// </summary>
    IEnumerable<SceneObject> Doors() => LobbyUI.Instance.LobbyCanvas.FindAll<Button>()
        .Where(button => button is { Object.InUse: true, Interactable: true } && Ui.IsInteractable(button.Object)
            && button.Object.FindAbove<ShipCardForShipyard>() == null && button.Object.Get<ButtonWithPrice>() == null
            && new Hand(player.Game.World).CoverOf(button.Object) == null)
        .Select(button => button.Object);

    static IEnumerable<string> Look()
    {
        SceneObject[] shown =
            [Dialogs.CurrentDialog?.Object ?? LobbyUI.Instance.GetCurrentScreen()!.Object, World.Current.Root.Find<TopDataPanel>()!.Object];
        // An image counts by the key of its sprite, or as an empty text if it has none. Equal
        // strings merge in the sets of LookAround, but Everything_follows_the_time also compares
        // how often each occurs.
        return shown.SelectMany(part => part.FindAll<Text>()).Select(text => (text.Object, text.Value))
            .Concat(shown.SelectMany(part => part.FindAll<Image>()).Select(image => (image.Object, Value: image.Sprite?.Key ?? "")))
            .Where(part => part.Object.InUse && !Time().IsMatch(part.Value) && !ChangesByItself(part.Object))
            .Select(part => $"{Place}: {part.Object.Parent?.Name}/{part.Object.Name} '{part.Value}'");
    }

    /// <summary>Offers and sales take turns, ships on trial leave with their offer, and the race of the factions goes on.</summary>
    static bool ChangesByItself(SceneObject part) =>
        part.FindAbove<LimitedOffersPanel>() != null || part.FindAbove<SalesPanel>() != null || part.FindAbove<FactionsProgressDialog>() != null
        || part.FindAbove<ShipCardForShipyard>() is { SlotType: ShipCardForShipyard.State.Try };

    /// <summary>
    /// Finds a time anywhere in a text, such as "4:59", "2h" or "3 d". The word boundary keeps "5
    /// men" from being taken for one.
    /// </summary>
    [GeneratedRegex(@"\d+:\d\d|\d+ ?[dThms]\b")]
    private static partial Regex Time();
}
