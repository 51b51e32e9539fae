/*
 * Pins down how the event managers deliver, store and forget. Most tests subscribe Hear or a small
 * lambda, send events and compare the shared list of heard values, whose order is part of what is
 * checked. The global bus is tested for the argument it keeps for late listeners, the battle and
 * lobby buses for changes during a send and for the lifetime of their scene component. Listener
 * covers subscriptions that are tied to a component.
 */
namespace Brinewake.Game.Tests.Events;

public class EventTests : GameTest
{
    readonly List<object?> heard = [];
    void Hear(object? argument) => heard.Add(argument);

    /// <summary>
    /// The list outlives a single test when the fixture instance is shared, so it is emptied before
    /// each one.
    /// </summary>
    [SetUp] public void Forget() => heard.Clear();

    [Test]
    public void A_late_listener_gets_the_last_argument()
    {
        GlobalEventManager.SendEvent(GlobalEvents.CameraActivated);
        GlobalEventManager.Subscribe(GlobalEvents.CameraActivated, Hear, true);
        Assert.That(heard, Is.Empty, "a send without argument leaves nothing behind");
        // An explicit null counts as an argument: it is stored and handed to the late listener,
        // unlike the send without argument above.
        GlobalEventManager.SendEvent(GlobalEvents.ProfileLoaded, null);
        GlobalEventManager.Subscribe(GlobalEvents.ProfileLoaded, Hear, true);
        GlobalEventManager.SendEvent(GlobalEvents.AddMissionNotification, "first");
        // This send does not erase the stored "first", which the subscription below still
        // receives.
        GlobalEventManager.SendEvent(GlobalEvents.AddMissionNotification);
        GlobalEventManager.Subscribe(GlobalEvents.AddMissionNotification, Hear, true);
        Assert.That(heard, Is.EqualTo(new[] { null, "first" }));
    }

    /// <summary>
    /// The argument is stored after the listeners have returned. The nested send therefore stores
    /// "inner" first, and the outer one then replaces it with "outer".
    /// </summary>
    [Test]
    public void The_outer_send_stores_its_argument_last()
    {
        GlobalEventManager.Subscribe(GlobalEvents.AddMissionNotification, argument =>
        {
            // The check ends the recursion: the nested call arrives with "inner" and sends nothing
            // more.
            if (argument is "outer") GlobalEventManager.SendEvent(GlobalEvents.AddMissionNotification, "inner");
        });
        GlobalEventManager.SendEvent(GlobalEvents.AddMissionNotification, "outer");
        GlobalEventManager.Subscribe(GlobalEvents.AddMissionNotification, Hear, true);
        Assert.That(heard, Is.EqualTo(new[] { "outer" }));
    }

    [Test]
    public void A_listener_that_throws_keeps_the_argument_from_being_stored()
    {
        Action<object?> broken = _ => throw new InvalidOperationException();
        GlobalEventManager.SendEvent(GlobalEvents.AddMissionNotification, "before");
        GlobalEventManager.Subscribe(GlobalEvents.AddMissionNotification, broken);
        // The exception leaves SendEvent before the storing step, so "after" is lost and "before"
        // remains for the next late listener.
        Assert.Throws<InvalidOperationException>(() => GlobalEventManager.SendEvent(GlobalEvents.AddMissionNotification, "after"));
        GlobalEventManager.Subscribe(GlobalEvents.AddMissionNotification, Hear, true);
        Assert.That(heard, Is.EqualTo(new[] { "before" }));
    }

    [Test]
    public void A_send_reaches_those_who_listened_when_it_began()
    {
        Add<BattleEventManager>();
        // Kept in a variable because Unsubscribe has to be given the same delegate that was
        // subscribed.
        Action<object?> second = argument => heard.Add("second");
        BattleEventManager.Subscribe(BattleEvents.BattleEnded, _ =>
        {
            heard.Add("first");
            BattleEventManager.Unsubscribe(BattleEvents.BattleEnded, second);
            BattleEventManager.Subscribe(BattleEvents.BattleEnded, Hear);
        });
        BattleEventManager.Subscribe(BattleEvents.BattleEnded, second);
        // Subscribing twice makes two entries, and one Unsubscribe removes only one of them. The
        // first send still calls both, because it works with the listeners present at its start,
        // and for the same reason leaves out Hear.
        BattleEventManager.Subscribe(BattleEvents.BattleEnded, second);
        BattleEventManager.SendEvent(BattleEvents.BattleEnded);
        Assert.That(heard, Is.EqualTo(new[] { "first", "second", "second" }));
        heard.Clear();
        BattleEventManager.SendEvent(BattleEvents.BattleEnded, true);
        Assert.That(heard, Is.EqualTo(new object[] { "first", "second", true }), "one of the two entries is gone, the newcomer is called");
    }

    [Test]
    public void A_scene_s_bus_forgets_with_its_scene()
    {
        // Without a bus in the scene this subscription is dropped without an exception, and it is
        // not made up for once the bus is added.
        LobbyEventManager.Subscribe(LobbyEvents.EquipLayerChanged, Hear);
        var bus = Add<LobbyEventManager>();
        LobbyEventManager.SendEvent(LobbyEvents.EquipLayerChanged, 1);
        Assert.That(heard, Is.Empty, "nobody listened while there was no lobby");
        LobbyEventManager.Subscribe(LobbyEvents.EquipLayerChanged, Hear);
        LobbyEventManager.Subscribe(LobbyEvents.EquipLayerChanged, () => heard.Add("plain"));
        LobbyEventManager.SendEvent(LobbyEvents.EquipLayerChanged, 2);
        // The listener without a parameter is called first, although it subscribed second.
        Assert.That(heard, Is.EqualTo(new object[] { "plain", 2 }));
        bus.Object.Destroy();
        LobbyEventManager.SendEvent(LobbyEvents.EquipLayerChanged, 3);
        Assert.That(heard, Has.Count.EqualTo(2));
    }

    /// <summary>
    /// The four sends give "living enabled ", then "living " while disabled, then "living enabled "
    /// again, and nothing after the removal. Were the subscription from OnEnabled kept while
    /// disabled, the third send would add "enabled " twice.
    /// </summary>
    [Test]
    public void A_component_hears_no_longer_than_it_is_there()
    {
        var listener = Add<Listener>();
        GlobalEventManager.SendEvent(GlobalEvents.EndOfDay);
        listener.Enabled = false;
        GlobalEventManager.SendEvent(GlobalEvents.EndOfDay);
        listener.Enabled = true;
        GlobalEventManager.SendEvent(GlobalEvents.EndOfDay);
        listener.Remove();
        GlobalEventManager.SendEvent(GlobalEvents.EndOfDay);
        Assert.That(listener.heard, Is.EqualTo("living enabled living living enabled "));
    }

    [Test]
    public void What_an_event_carries_stands_beside_it()
    {
        GlobalEventManager.SendEvent(GlobalEvents.AddMissionNotification, 1);
        // A type that the event does not declare raises no exception in SendEvent; it is reported
        // as an error, which the test collects from the game.
        Assert.That(Game.TakeErrors(), Has.One.Contains("AddMissionNotification does not say that it carries System.Int32"));
    }

    /// <summary>
    /// Where Listen is called decides how long it lasts: from OnCreated until the component is
    /// removed, from OnEnabled only until it is disabled.
    /// </summary>
    sealed class Listener : Component
    {
        public string heard = "";
        protected override void OnCreated() => this.Listen(GlobalEvents.EndOfDay, () => heard += "living ");
        protected override void OnEnabled() => this.Listen(GlobalEvents.EndOfDay, () => heard += "enabled ");
    }
}
