/*
 * Pins down how the event buses deliver, store and forget. The global bus keeps the last argument
 * of an event and hands it to a late listener who asks for it; the battle and lobby buses are
 * components that a test has to add first. Most tests subscribe Hear, which appends its argument
 * to a list, and compare that list with the calls they expect.
 */
namespace Brinewake.Game.Tests.Core;

public class EventTests : GameTest
{
    readonly List<object?> heard = [];
    void Hear(object? argument) => heard.Add(argument);

    /// <summary>
    /// NUnit by default runs the tests of a class on one instance, so entries of an earlier test
    /// would otherwise remain.
    /// </summary>
    [SetUp] public void Forget() => heard.Clear();

    [Test]
    public void A_late_listener_gets_the_last_argument()
    {
        GlobalEventManager.SendEvent(GlobalEvents.CameraActivated);
        GlobalEventManager.Subscribe(GlobalEvents.CameraActivated, Hear, true);
        Assert.That(heard, Is.Empty, "a send without argument leaves nothing behind");
        // An explicit null is an argument and is stored, unlike a send without one. In the same
        // way the plain send of DialogOpened below does not wipe out "first".
        GlobalEventManager.SendEvent(GlobalEvents.ProfileLoaded, null);
        GlobalEventManager.Subscribe(GlobalEvents.ProfileLoaded, Hear, true);
        GlobalEventManager.SendEvent(GlobalEvents.DialogOpened, "first");
        GlobalEventManager.SendEvent(GlobalEvents.DialogOpened);
        GlobalEventManager.Subscribe(GlobalEvents.DialogOpened, Hear, true);
        Assert.That(heard, Is.EqualTo(new[] { null, "first" }));
    }

    [Test]
    public void The_outer_send_stores_its_argument_last()
    {
        // The check for "outer" ends the recursion after one level. The inner send finishes first
        // and stores "inner"; the outer one stores "outer" when its listeners have returned, and
        // so overwrites it.
        GlobalEventManager.Subscribe(GlobalEvents.EndOfDay, argument => { if (argument is "outer") GlobalEventManager.SendEvent(GlobalEvents.EndOfDay, "inner"); });
        GlobalEventManager.SendEvent(GlobalEvents.EndOfDay, "outer");
        GlobalEventManager.Subscribe(GlobalEvents.EndOfDay, Hear, true);
        Assert.That(heard, Is.EqualTo(new[] { "outer" }));
    }

    [Test]
    public void A_listener_that_throws_keeps_the_argument_from_being_stored()
    {
        Action<object?> broken = _ => throw new InvalidOperationException();
        // Sent while the broken listener is not there yet, so this one is stored. The next send
        // throws before it gets to storing "after".
        GlobalEventManager.SendEvent(GlobalEvents.EndOfDay, "before");
        GlobalEventManager.Subscribe(GlobalEvents.EndOfDay, broken);
        Assert.Throws<InvalidOperationException>(() => GlobalEventManager.SendEvent(GlobalEvents.EndOfDay, "after"));
        GlobalEventManager.Subscribe(GlobalEvents.EndOfDay, Hear, true);
        Assert.That(heard, Is.EqualTo(new[] { "before" }));
    }

    [Test]
    public void A_send_reaches_those_who_listened_when_it_began()
    {
        Add<BattleEventManager>();
        // Held in a variable because Unsubscribe must be given the same delegate. It is subscribed
        // twice below, and one Unsubscribe takes away one entry.
        Action<object?> second = argument => heard.Add("second");
        BattleEventManager.Subscribe(BattleEvents.ShipDestroyed, _ =>
        {
            heard.Add("first");
            BattleEventManager.Unsubscribe(BattleEvents.ShipDestroyed, second);
            BattleEventManager.Subscribe(BattleEvents.ShipDestroyed, Hear);
        });
        BattleEventManager.Subscribe(BattleEvents.ShipDestroyed, second);
        BattleEventManager.Subscribe(BattleEvents.ShipDestroyed, second);
        BattleEventManager.SendEvent(BattleEvents.ShipDestroyed);
        Assert.That(heard, Is.EqualTo(new[] { "first", "second", "second" }));
        heard.Clear();
        // The first listener changes the list again during this send: it removes the last entry of
        // second and adds another Hear. Neither shows, as the calls follow the list from the
        // beginning of the send.
        BattleEventManager.SendEvent(BattleEvents.ShipDestroyed, 3);
        Assert.That(heard, Is.EqualTo(new object[] { "first", "second", 3 }), "one of the two entries is gone, the newcomer is called");
    }

    [Test]
    public void A_scene_s_bus_forgets_with_its_scene()
    {
        LobbyEventManager.Subscribe(LobbyEvents.ScreenChanged, Hear);
        var bus = Add<LobbyEventManager>();
        LobbyEventManager.SendEvent(LobbyEvents.ScreenChanged, 1);
        Assert.That(heard, Is.Empty, "nobody listened while there was no lobby");
        LobbyEventManager.Subscribe(LobbyEvents.ScreenChanged, Hear);
        LobbyEventManager.Subscribe(LobbyEvents.ScreenChanged, () => heard.Add("plain"));
        LobbyEventManager.SendEvent(LobbyEvents.ScreenChanged, 2);
        // Hear was subscribed before the plain listener, yet "plain" comes first: listeners
        // without a parameter are called ahead of those with one.
        Assert.That(heard, Is.EqualTo(new object[] { "plain", 2 }));
        bus.Object.Destroy();
        LobbyEventManager.SendEvent(LobbyEvents.ScreenChanged, 3);
        Assert.That(heard, Has.Count.EqualTo(2));
    }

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
        // The four sends give "living enabled ", then "living " while disabled, then "living
        // enabled " again, and nothing after the removal.
        Assert.That(listener.heard, Is.EqualTo("living enabled living living enabled "));
    }

    /// <summary>
    /// Listens once for its whole life and once for as long as it is enabled. Enabling it again
    /// must subscribe anew without doubling the first entry.
    /// </summary>
    sealed class Listener : Component
    {
        public string heard = "";
        protected override void OnCreated() => this.Listen(GlobalEvents.EndOfDay, () => heard += "living ");
        protected override void OnEnabled() => this.Listen(GlobalEvents.EndOfDay, () => heard += "enabled ");
    }
}
