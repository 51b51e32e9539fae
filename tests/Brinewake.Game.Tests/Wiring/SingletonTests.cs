/*
 * Checks the two singleton bases through small components. Both keep the first instance and drop a
 * later one, but the plain base removes only the extra component, while the auto-creating one
 * removes its whole object. Once the instance is destroyed, the plain base returns null and the
 * other makes a new one.
 */
namespace Brinewake.Game.Tests.Wiring;

public class SingletonTests : GameTest
{
    public sealed class Captain : SingletonBehaviour<Captain>
    {
        public int Woken, Gone;
        protected override void OnAwake() => Woken++;
        protected override void Destroyed() => Gone++;
    }
    public sealed class Compass : SingletonAutoCreateBehaviour<Compass>;

    [Test]
    public void A_second_component_goes_and_its_object_stays()
    {
        var first = Add<Captain>();
        var second = Add<Captain>("Second");
        Assert.That(Captain.Instance, Is.SameAs(first));
        // Woken is 0 because the copy is dropped without its OnAwake being run.
        Assert.That((second.Exists(), second.Woken, World.Root.Find<SceneObject>("Second").Exists()), Is.EqualTo((false, 0, true)));
        first.Object.Destroy();
        Assert.That((Captain.DoesInstanceExist(), first.Gone), Is.EqualTo((false, 1)));
        Assert.That(Captain.Instance, Is.Null);
    }

    [Test]
    public void What_is_made_on_demand_is_found_before_it_is_made()
    {
        var placed = Add<Compass>();
        Assert.That(Compass.Instance, Is.SameAs(placed));
        var second = Add<Compass>("Second");
        Assert.That((second.Exists(), World.Root.Find<SceneObject>("Second")), Is.EqualTo((false, (SceneObject?)null)),
            "a copy takes its object along");
        placed.Object.Destroy();
        // With the placed one gone, reading Instance creates an object named after the type plus
        // "Singleton".
        Assert.That(Compass.Instance.Object.Name, Is.EqualTo("CompassSingleton"));
    }

    [Test] public void A_template_sets_up_what_is_made_on_demand() => Assert.That(ResourcesManager.ShipsFactory.folder, Is.EqualTo("ships"));
}
