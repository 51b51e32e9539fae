/*
 * Checks when resource factories answer requests, how requests for one address share a load, and
 * what failing, cancelling and clearing do to those who wait. Ask requests the same address each
 * time and notes the caller's name in answers. SlowFactory holds the load's callback in Asked
 * until a test calls it, so the test decides when a load ends and with what.
 */
namespace Brinewake.Game.Tests.Loading;

public class LoadingTests : GameTest
{
    /// <summary>A factory that answers only when the test tells it to.</summary>
    public sealed class SlowFactory : AbstractResourcesFactory<Sprite>
    {
        /// <summary>
        /// Gets one entry per started load, not per request, so Asked.Single() also proves that no
        /// second load was started.
        /// </summary>
        public readonly List<Action<Sprite?>> Asked = [];
        protected override void Load(string address, Action<Sprite?> answer) => Asked.Add(answer);
    }

    readonly List<string> answers = [];
    SlowFactory slow = null!;

    [SetUp]
    public void Make()
    {
        // NUnit by default runs the tests of a class on one instance, so the names from the test
        // before must go.
        answers.Clear();
        slow = Add<SlowFactory>();
    }

    void Ask(string who) => slow.GetOriginalAssetAsync("flag", _ => answers.Add(who), () => answers.Add(who + " failed"));

    [Test]
    public void An_asset_comes_after_the_next_tick_also_in_a_pause()
    {
        World.TimeScale = 0;
        var factory = Add<ObjectsFactory>();
        factory.folder = "Singletons";
        Template<SceneObject>? first = null, second = null;
        factory.GetOriginalAssetAsync("ResourcesManager", found => first = found);
        factory.GetOriginalAssetAsync("ResourcesManager", found => second = found);
        Assert.That(first, Is.Null);
        World.Frame(World.StepSeconds);
        Assert.That((first != null, second), Is.EqualTo((true, first)));
        factory.GetOriginalAssetAsync("ResourcesManager", found => second = null);
        Assert.That(second, Is.Null, "what is there is answered inside the call");
    }

    [Test]
    public void Those_who_ask_for_the_same_share_one_load()
    {
        Ask("first");
        Ask("second");
        Action<Sprite> third = _ => answers.Add("third");
        slow.GetOriginalAssetAsync("flag", third);
        // Cancelling takes the callback itself, which is why it is held in a variable and passed
        // to both calls.
        slow.CancelAssetAsynLoad("flag", third);
        slow.Asked.Single()(new Sprite("flag"));
        Assert.That(answers, Is.EqualTo(new[] { "first", "second" }));
    }

    [Test]
    public void A_load_that_takes_too_long_has_failed_until_it_comes_after_all()
    {
        Ask("first");
        Game.Seconds(9.9);
        Assert.That(answers, Is.Empty);
        Game.Seconds(0.2);
        // After the time-out at about ten seconds a new request fails without a new load. When the
        // asset arrives late, only requests made from then on get it.
        Ask("second");
        slow.Asked.Single()(new Sprite("flag"));
        Ask("third");
        Assert.That(answers, Is.EqualTo(new[] { "first failed", "second failed", "third" }));
    }

    [Test]
    public void A_failure_stays_until_the_factory_is_cleared()
    {
        Ask("first");
        // A null answer is a failure and is remembered, so "second" fails without a load. Clear
        // forgets it, and "third" starts the load at Asked[1].
        slow.Asked[0](null);
        Ask("second");
        slow.Clear();
        Ask("third");
        slow.ClearAllAssetAsynLoad();
        slow.Asked[1](new Sprite("flag"));
        Assert.That(answers, Is.EqualTo(new[] { "first failed", "second failed" }), "a load that was forgotten answers nobody");
    }

    [Test]
    public void A_missing_picture_leaves_no_screen_waiting()
    {
        World.Assets.Load = (_, _) => null;
        var factory = Add<SpriteFactory>();
        factory.GetIconAsync(new BoosterTemplate { icon = "gone" }, found => answers.Add(found.Key));
        factory.GetIconAsync("gone", found => answers.Add("not " + found.Key));
        World.Frame(World.StepSeconds);
        Assert.That(answers, Is.EqualTo(new[] { "icon/help-circle" }), "a thing shows a question mark, decoration stays away");
    }
}
