/*
 * Checks that operations survive a lost connection, a full disk, a restart or an error, and that
 * answers and events arrive once and in order. Each test starts in the lobby after LogIn. Most
 * send a change of the slot "note" through ServerConnection, stop or start the server around it,
 * and then read the slot from the simulator's data. Until advances the game until a condition
 * holds, usually that ServerConnection is no longer busy.
 */
namespace Brinewake.Game.Tests.Login;

/// <summary>What happens to operations if the connection is lost or the client stops.</summary>
public class ConnectionTests : LoginTest
{
    /// <summary>
    /// Two tasks, "sink" and "sail", share one base condition, which must exist under the id they
    /// name. Moving below refers to both.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        ("MissionBaseConditionTemplateList", """{"id": "win_battle", "type": "battle"}"""),
        ("DailyTaskTemplateList", string.Join(",", new[] { "sink", "sail" }.Select(id =>
            $$"""{"id": "{{id}}", "base": "win_battle", "base_arg": "3", "enabled": "false", "target_screen": "none", "target_dialog": "", "title": "", "description": ""}"""))),
    ];

    [SetUp] public void EnterLobby() => LogIn();

    /// <summary>
    /// Queues one change of the slot "note"; the callback runs when its answer takes effect, which
    /// is later than this call.
    /// </summary>
    static void Note(string value, Action? answered = null) =>
        ServerConnection.Instance.EnqueueRequest(new SetSlotRequest(new Dictionary<string, string> { ["note"] = value }, sendOnOnline: false),
            _ => answered?.Invoke());

    [Test]
    public void An_answer_takes_effect_a_moment_later_and_the_change_is_saved_once()
    {
        // Saves from the login must be finished first, or they would be counted among the new
        // versions.
        Until(() => !ServerConnection.IsBusy, "older saves");
        var (before, answered, since) = (Versions, 0, World.RealTime);
        Note("a", () => answered++);
        while (answered == 0) Game.Frames(1);
        // The answer is held back for about 0.3 seconds, and the upper bound catches a longer
        // wait.
        Assert.That(World.RealTime - since, Is.InRange(0.3, 0.35));
        Until(() => !ServerConnection.IsBusy, "the save");
        Assert.That((answered, Versions - before), Is.EqualTo((1, 1)));
    }

    [Test]
    public void Listeners_find_the_whole_answer_applied()
    {
        var (data, found) = ("", new List<string>());
        GlobalEventManager.Subscribe(GlobalEvents.CashChanged, () => found.Add("event: " + data));
        Until(() => !ServerConnection.IsBusy, "older saves");
        // Refreshes that come before the first event are ignored, since they do not belong to this
        // answer.
        GlobalEventManager.Subscribe(GlobalEvents.DataChanged, () => { if (found.Count > 0) found.Add("refresh: " + data); });
        // The events are sent before data is set, yet the listeners must see "applied". So events
        // raised inside an answer wait until its callback has ended. Both cash events arrive,
        // followed by one refresh.
        Note("a", () =>
        {
            GlobalEventManager.SendEvent(GlobalEvents.CashChanged);
            GlobalEventManager.SendEvent(GlobalEvents.CashChanged);
            data = "applied";
        });
        Until(() => found.Count > 0, "the event");
        Assert.That(found, Is.EqualTo(new[] { "event: applied", "event: applied", "refresh: applied" }));
    }

    [Test]
    public void A_faulty_listener_stops_neither_the_sender_nor_later_updates()
    {
        var updates = 0;
        GlobalEventManager.Subscribe(GlobalEvents.DataChanged, () =>
        {
            // The count rises before the exception, so the final 2 shows that the listener was
            // called again after failing, while 1 is the number of errors logged.
            if (updates++ == 0) throw new InvalidOperationException("A screen fails");
        });
        UserProfile.ModifySoftCash(1, true);
        UserProfile.ModifySoftCash(1, true);
        Assert.That((updates, Game.TakeErrors().Count), Is.EqualTo((2, 1)));
    }

    [Test]
    public void Later_changes_of_the_caller_s_object_do_not_matter()
    {
        var request = new SetSlotRequest(new Dictionary<string, string> { ["note"] = "a" }, sendOnOnline: false);
        ServerConnection.Instance.EnqueueRequest(request);
        // The request is changed after it was queued; the simulator must keep the "a" it had at
        // that moment.
        request.parameters["note"] = "b";
        Assert.That(ServerConnection.Instance.simulator.userData.slots["note"], Is.EqualTo("a"));
    }

    /// <summary>
    /// After 3 seconds the silence is only logged; after 6.5 the loss is also announced and the
    /// waiting screen shown. ConnectionEsteblished follows only if the loss was announced, and the
    /// save is answered once either way.
    /// </summary>
    [TestCase(3, false)]
    [TestCase(6.5, true)]
    public void What_waits_is_sent_again_and_answered_once(double seconds, bool isNoticed)
    {
        var (answered, lost, back, warnings) = (0, 0, 0, 0);
        GlobalEventManager.Subscribe(GlobalEvents.ConnectionLost, () => lost++);
        GlobalEventManager.Subscribe(GlobalEvents.ConnectionEsteblished, () => back++);
        World.Log.Written += (_, text) => warnings += text.StartsWith("The server does not answer", StringComparison.Ordinal) ? 1 : 0;
        Server.Dispose();
        ServerConnection.SaveProfile(ServerDataConverter.Serialize(ServerConnection.Instance.simulator.userData), () => answered++);
        // Gives real time to work outside the game's frames before game time moves on.
        Thread.Sleep(100);
        Game.Seconds(seconds);
        Assert.That((answered, lost, warnings, World.Root.Find<WaitingScreen>()!.IsActive), Is.EqualTo((0, isNoticed ? 1 : 0, 1, isNoticed)));
        StartServer();
        Until(() => answered > 0 && !ServerConnection.IsBusy, "the answer");
        Assert.That((answered, back, World.Root.Find<WaitingScreen>()!.IsActive), Is.EqualTo((1, isNoticed ? 1 : 0, false)));
    }

    /// <summary>Only the player himself can free disk space.</summary>
    [Test]
    public void Who_has_no_room_on_his_disk_is_told()
    {
        // With the server gone, the change can only be kept on the device, and the path set below
        // makes that fail too.
        Server.Dispose();
        // A folder cannot be created below a file.
        Device.Current.SavedFolder = Path.Combine(Device.Current.SavedFolder, "preferences.json");
        File.WriteAllText(Device.Current.SavedFolder, "{}");
        Note("earned");
        Until(() => World.Root.Find<WaitingScreen>()!.message.GetTextId() == "waiting_for_room", "the message");
    }

    [Test]
    public void Saves_that_waited_arrive_in_their_order()
    {
        Server.Dispose();
        // Each save overwrites the same slot, so "4" at the end shows that the last one sent was
        // also the last applied.
        for (var i = 0; i < 5; i++) Note($"{i}");
        Thread.Sleep(100);
        Game.Seconds(2);
        StartServer();
        Until(() => !ServerConnection.IsBusy, "the saves");
        // After the restart the slot is read from what was stored, not from the memory of the
        // running client.
        Restart();
        Until(() => Scene == "LobbyScene", "the lobby");
        Assert.That(ServerConnection.Instance.simulator.userData.slots["note"], Is.EqualTo("4"));
    }

    [Test]
    public void What_no_server_has_seen_is_there_after_a_restart()
    {
        // The change is made while no server runs, so after the restart it can only come from what
        // the client kept.
        Server.Dispose();
        Note("offline");
        StartServer();
        // The client closed before it could send the change.
        Restart();
        Until(() => Scene == "LobbyScene", "the lobby");
        Assert.That(ServerConnection.Instance.simulator.userData.slots["note"], Is.EqualTo("offline"));
    }

    [Test, Platform("Linux")]
    public void A_full_disk_delays_a_save_but_loses_nothing()
    {
        Until(() => !ServerConnection.IsBusy, "older saves");
        // Single requires exactly one slot folder, the one of the player who has just logged in.
        var slot = Directory.GetDirectories(Path.Combine(Device.Current.SavedFolder, "server", "players"), "slot-*",
            SearchOption.AllDirectories).Single();
        // Writing to /dev/full fails like writing to a full disk.
        var next = Path.Combine(slot, $"{Versions + 1:D8}-{TimeProvider.System.GetUtcNow():yyyyMMdd}.json.new");
        // The link must bear the very name of the next save: the version after the current one in
        // eight digits, so 12 leads to 00000013, and the UTC date.
        File.CreateSymbolicLink(next, "/dev/full");
        // The client's own file for waiting changes is blocked as well, so for now neither side
        // can store the change.
        var pending = Path.Combine(Device.Current.SavedFolder, $"pending_{ServerSimulator.ServerName}_{UserProfile.UserId}.json.new");
        File.CreateSymbolicLink(pending, "/dev/full");
        Note("no room");
        // Frames and short sleeps alternate, because the game needs its frames and the writing
        // needs real time. Together the sleeps last at least 0.2 seconds.
        for (var i = 0; i < 100; i++)
        {
            Game.Frames(1);
            Thread.Sleep(2);
        }
        Assert.That(ServerConnection.IsBusy, "the server does not answer what it could not keep");
        // Removing the links makes room again. The waiting save must then go through without a new
        // request.
        File.Delete(next);
        File.Delete(pending);
        Until(() => !ServerConnection.IsBusy, "the save");
        Restart();
        Until(() => Scene == "LobbyScene", "the lobby");
        Assert.That(ServerConnection.Instance.simulator.userData.slots["note"], Is.EqualTo("no room"));
    }

    /// <summary>
    /// Changes the slot and only then throws, so a test can see whether the half-made change is
    /// dropped.
    /// </summary>
    sealed class Failing() : AbstractRequest("Failing")
    {
        public override bool IsProfileModified() => true;
        public override BaseResponse Execute(SimulatorProfileContainer container)
        {
            container.slots["note"] = "half done";
            throw new InvalidOperationException("leak");
        }
    }

    [Test]
    public void A_failed_operation_costs_itself_only()
    {
        Note("a");
        Until(() => !ServerConnection.IsBusy, "the save");
        var (answered, failed) = (0, 0);
        ServerConnection.Instance.EnqueueRequest(new Failing(), _ => answered++, () => failed++);
        // Thirty frames are half a second, longer than the 0.3 seconds for which an answer is held
        // back.
        for (var frame = 0; frame < 30; frame++) World.Frame(1 / 60f);
        Assert.That(Game.TakeErrors(), Has.Some.Contains("returned error: leak"));
        Until(() => Scene == "LobbyScene", "the lobby after the restart");
        // Only the failure callback runs, once, and the slot still holds the "a" saved before, not
        // "half done".
        Assert.That((answered, failed, ServerConnection.Instance.simulator.userData.slots["note"]), Is.EqualTo((0, 1, "a")));
    }

    /// <summary>No later click, pending reward or compensation may reach the new player.</summary>
    [Test]
    public void Nothing_of_a_deleted_player_comes_to_the_next_one()
    {
        // Prepares one leftover of each kind: a deferred reward, a compensation and, after the
        // deletion, a late change. The final check covers them in turn.
        UserProfile.AddReward(new Reward { softCash = 50 }, true);
        ServerSimulator.HardCompensation = 50;
        ServerConnection.Instance.DeleteUser();
        Note("a moment later");
        // The old lobby has to be left first; waiting only for "LobbyScene" would succeed at once.
        Until(() => Scene != "LobbyScene", "the restart");
        Until(() => Scene == "LobbyScene", "the lobby of a new player");
        Assert.That((ServerConnection.Instance.simulator.userData.slots.ContainsKey("note"), UserProfile.DeferredRecourcesReward.IsEmpty,
            ServerSimulator.PlayerWasCompensated), Is.EqualTo((false, true, false)));
    }

    [Test]
    public void The_player_keeps_one_of_several_profiles()
    {
        var window = World.Root.Find<RebindAccountWindow>()!;
        ServerProfileForSelect Profile(int id) => new() { userId = id, data = new ServerProfileData("Captain " + id) };
        window.SetProfiles([Profile(1), Profile(2), Profile(3)]);
        // The second call replaces the first list. Three buttons exist afterwards but only two are
        // active, so buttons are reused and the spare one is hidden.
        window.SetProfiles([Profile(4), Profile(5)]);
        var kept = 0;
        // The task is not awaited because the choice comes from the clicks below; the callback
        // stores the id in kept.
        _ = window.TrySelectProfile((_, id) => kept = id);
        Game.Frames(2);
        var items = window.accountItemsContainer.FindAll<RebindAccountButton>().ToArray();
        Assert.That((items.Length, items.Count(item => item.Object.Active), window.selectButton.Interactable), Is.EqualTo((3, 2, false)));
        // The second button stands for profile 5. Selecting it marks it alone, and the report then
        // names 5 as selected and 4 as removed.
        items[1].selectButton.OnClick(World.Ui.Pointer);
        Assert.That(items.Select(item => item.SelectionObject.Active), Is.EqualTo(new[] { false, true, false }));
        window.selectButton.OnClick(World.Ui.Pointer);
        Until(() => kept != 0, "the new login");
        var report = AnalyticsUtils.Instance.DeferredEvents.Single(sent => sent.Name == "linked_account_selected").Parameters!;
        Assert.That((kept, window.Object.Active, report["selected_account_id"], report["removed_account_id"]),
            Is.EqualTo((UserProfile.UserId, false, (object)5, (object)4)));
    }

    /// <summary>
    /// Reports progress through the static list newProgressDailyTasks and returns an empty answer,
    /// so the test sees how the connection hands that list on.
    /// </summary>
    sealed class Moving() : AbstractRequest("Moving")
    {
        public override bool IsProfileModified() => false;
        public override BaseResponse Execute(SimulatorProfileContainer container)
        {
            MissionsManager.newProgressDailyTasks.Add(new ServerMissionData { templateId = "sink", value = 3, isCompleted = true });
            MissionsManager.newProgressDailyTasks.Add(new ServerMissionData { templateId = "sail", value = 1 });
            return new BaseResponse();
        }
    }

    [Test]
    public void An_operation_tells_which_tasks_it_moved()
    {
        // Two tasks share the template "sink". Both get the value 3 and are completed, but only
        // one notification is sent; "sail" moves to 1 without being completed and sends none.
        UserProfile.DailyTasks = [new() { templateId = "sink" }, new() { templateId = "sail" }, new() { templateId = "sink" }];
        var done = new List<object?>();
        GlobalEventManager.Subscribe(GlobalEvents.AddDailyTaskNotification, done.Add);
        ServerConnection.Instance.EnqueueRequest(new Moving());
        Until(() => !ServerConnection.IsBusy, "the answer");
        Assert.That(done, Is.EqualTo(new[] { "sink" }));
        Assert.That(UserProfile.DailyTasks.Select(task => (task.value, task.isCompleted)), Is.EqualTo(new[] { (3, true), (1, false), (3, true) }));
    }

    [Test]
    public void A_battle_is_not_interrupted_by_a_lost_connection()
    {
        // An answer still on its way would prove that the connection works.
        Until(() => !ServerConnection.IsBusy && !OnlineServer.IsWaiting, "the last answers");
        // Renaming the open scene is enough to make it count as a battle; no battle is loaded.
        World.Scenes.Open[0].Name = "BattleScene0";
        var lost = 0;
        GlobalEventManager.Subscribe(GlobalEvents.ConnectionLost, () => lost++);
        ServerConnection.Instance.BlockScreenForSemiOnline();
        Game.Seconds(6);
        Assert.That(lost, Is.Zero);
        ServerConnection.Instance.UnblockScreenForSemiOnline();
        World.Scenes.Open[0].Name = "LobbyScene";
        // A loss held back during a battle is announced when the screen fades out in the lobby.
        // Here the connection was unblocked before, so nothing is announced.
        GlobalEventManager.SendEvent(GlobalEvents.ScreenFadeOut);
        Assert.That(lost, Is.Zero, "the connection came back during the battle");
        World.Scenes.Open[0].Name = "BattleScene0";
        // The second round leaves out the unblocking, so the same fade-out now announces the loss,
        // exactly once.
        ServerConnection.Instance.BlockScreenForSemiOnline();
        Game.Seconds(6);
        World.Scenes.Open[0].Name = "LobbyScene";
        GlobalEventManager.SendEvent(GlobalEvents.ScreenFadeOut);
        Assert.That(lost, Is.EqualTo(1));
    }
}
