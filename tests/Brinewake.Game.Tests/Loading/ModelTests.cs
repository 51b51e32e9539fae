/*
 * Checks that the models named by the game's tables exist and that effects start, fade and return
 * to the pool as they should. Named builds content keys from the tables for the first check. The
 * other tests create effects, through ObjectPool or directly, and then advance the world, because
 * an effect ends over time and not inside the call that stops it.
 */
using Brinewake.Desktop.Drawing;

namespace Brinewake.Game.Tests.Loading;

public class ModelTests : GameTest
{
    /// <summary>All models that the tables refer to.</summary>
    static IEnumerable<string> Named()
    {
        foreach (var ship in ShipTemplateList.AllFiltered(_ => true)) yield return "ships/" + ship.model;
        foreach (var captain in CaptainTemplateList.AllFiltered(_ => true)) yield return "items/Captains/" + captain.model;
        IEnumerable<AbstractEquipmentTemplate> items = [.. WeaponTemplateList.AllFiltered(_ => true), .. CrewTemplateList.AllFiltered(_ => true),
            .. UtilityEquipmentTemplateList.AllFiltered(_ => true)];
        // Weapons, crew and utilities are joined under their base type, since GetBattleModelPath
        // supplies the rest of the key for all three.
        foreach (var item in items) yield return "items/" + item.GetBattleModelPath();
    }

    [Test]
    public void Everything_that_can_fight_has_a_model()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        Assert.That(Named().Where(key => !Content.Has(key)), Is.Empty);
    }

    [Test]
    public void Every_effect_ends_by_itself_or_with_its_ability()
    {
        // ToArray spawns the effects once; left lazy, the query would spawn new ones at each
        // enumeration below. Projectiles are left out both by key and by component.
        var effects = Content.Keys.Where(key => key.StartsWith("effects/") && !key.Contains("projectile"))
            .Select(key => ObjectPool.Spawn(new Template<SceneObject>(World.Templates, key), Vector3.Zero, Quaternion.Identity))
            .Where(effect => effect.Get<ParticleSystemEffect>() != null && effect.Get<AbstractProjectile>() == null).ToArray();
        // A looping effect has no end of its own, so it is told to finish, as an ending ability
        // would do. The others get no help.
        foreach (var effect in effects) if (effect.Get<ParticleSystemEffect>() is { looping: true } lasting) lasting.Finish(finishTrail: true);
        // Sixty frames of 0.1 are six seconds, within which each effect must be out of use.
        for (var i = 0; i < 60; i++) World.Frame(0.1f);
        Assert.That(effects.Where(effect => effect.InUse).Select(effect => effect.Name), Is.Empty);
    }

    [Test]
    public void What_an_ended_ability_leaves_in_the_air_fades()
    {
        var (ship, fog) = (new SceneObject(World, "ship", World.Root), new AbilityEffect("fx_fog"));
        fog.Show();
        fog.Attach(ship);
        Game.Seconds(1);
        var smoke = ship.Find<Effect>()!;
        fog.Remove();
        Game.Frames(2);
        // Removing the ability stops the effect from playing but keeps its object, so that what is
        // in the air can fade; three seconds later it is gone.
        Assert.That((smoke.Object.InUse, smoke.Playing), Is.EqualTo((true, false)));
        Game.Seconds(3);
        Assert.That(smoke.Exists(), Is.False);
    }

    [Test]
    public void An_ability_shows_its_effect_each_time()
    {
        var (ship, sparks) = (new SceneObject(World, "ship", World.Root), new AbilityEffect("fx_sparks"));
        sparks.Attach(ship);
        for (var time = 1; time <= 2; time++)
        {
            sparks.Show();
            Game.Frames(2);
            // Exactly one effect plays in each round, so the second Show neither stays without
            // effect nor adds to a leftover.
            Assert.That(ship.FindAll<Effect>().Count(effect => effect.Playing), Is.EqualTo(1), $"time {time}");
            Game.Seconds(5);
            sparks.Hide();
        }
    }

    [Test]
    public void A_fire_that_goes_out_shrinks_first()
    {
        var fire = new Template<Fire>(World.Templates, "ships/common/fire").Copy(World.Root);
        fire.Init(nodeRadius: 1);
        fire.OnProgressChanged(0);
        Game.Frames(2);
        // Two frames after progress 0 the fire still has a visible size; within another second it
        // must be gone.
        Assert.That(fire.fx.Size, Is.InRange(0.1f, fire.shapeRadiusPerNode * 2));
        Game.Seconds(1);
        Assert.That(fire.Exists(), Is.False);
    }

    [Test]
    public void What_is_prepared_is_what_is_used()
    {
        var splash = new Template<SceneObject>(World.Templates, "effects/hit_Water");
        var all = () => World.Root.FindAll<ParticleSystemEffect>().Count();
        ObjectPool.Prepare(splash);
        ObjectPool.Prepare(splash);
        // Each splash is returned before the next is spawned, so the one prepared object serves
        // all three shots. The second Prepare adds none.
        for (var shot = 0; shot < 3; shot++) ObjectPool.Return(ObjectPool.Spawn(splash, Vector3.Zero, Quaternion.Identity));
        Assert.That(all(), Is.EqualTo(1));
    }
}
