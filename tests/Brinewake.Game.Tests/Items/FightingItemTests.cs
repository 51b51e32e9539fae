/*
 * Tests how items and sailors behave in a running battle: loading, accuracy, weight, manning,
 * destruction and upgrades. Parameters are changed or hits dealt directly, and the effect is read
 * from the item, the ship or the models in the scene. Only the comparison of upgrade levels builds
 * arenas of its own.
 */
namespace Brinewake.Game.Tests.Items;

public class FightingItemTests : BattleTest
{
    [Test]
    public void A_gun_that_is_being_loaded_feels_a_change_of_its_effort_at_once()
    {
        var (gun, faster) = (Mine.Weapons[0], new DataParameter("-50%"));
        gun.ResetReloadTimer();
        gun.Reload(1);
        var loaded = gun.ReloadRatio;
        gun.ModifyParameter(Parameter.Cooldown, faster);
        // Half the cooldown doubles the share that is done: one second of ten is 0.1, and the same
        // second of five is 0.2. Progress already made must be kept, not started anew.
        Assert.That(gun.ReloadRatio, Is.EqualTo(2 * loaded).Within(1e-4));
        gun.RemoveParameterModification(Parameter.Cooldown, faster);
        Assert.That(gun.ReloadRatio, Is.EqualTo(loaded).Within(1e-4));
    }

    [TestCase(0.3f), TestCase(0.8f)]
    public void Luck_keeps_a_sailor_near_his_accuracy_at_any_time(float accuracy)
    {
        // The record starts with ten shots at exactly the wanted rate, 3 or 8 hits, so the limit
        // holds from the first check on.
        var shots = new AccuracyInfo(10, (int)(accuracy * 10));
        for (var i = 0; i < 500; i++)
        {
            // Each result goes back into the record that the next check reads, which is how a run
            // of bad luck gets corrected. At 0.3 the rate must stay between 0.1 and 0.5 after
            // every shot.
            shots.CheckDone(Crew.AccuracyCheck(shots, accuracy, dispersion: 0.1f));
            Assert.That(shots.Ratio, Is.EqualTo(accuracy).Within(0.2));
        }
    }

    [Test]
    public void Weight_costs_speed_and_the_lost_item_gives_it_back()
    {
        var (before, gun) = (Mine.SpeedInUnits, Mine.Weapons[0]);
        gun.ModifyParameter(Parameter.Weight, new DataParameter("10"));
        Assert.That(Mine.SpeedInUnits, Is.LessThan(before));
        gun.UnEquip();
        // The speed ends above the first value, not just back at it, because the gun takes its own
        // weight along with the added 10.
        Assert.That(Mine.SpeedInUnits, Is.GreaterThan(before));
    }

    [Test]
    public void Guns_that_nobody_serves_stay_silent()
    {
        foreach (var sailor in Mine.Crew) sailor.Stun(100);
        var shots = Heard<AbstractAttack>(BattleEvents.WeaponFired);
        // Waits for several shots, since a check on all members of an empty list would pass
        // without proving anything.
        Advance(() => shots.Count > 3);
        Assert.That(shots, Has.All.Matches<AbstractAttack>(shot => shot.DamagePlayer));
    }

    [TestCase("crew_bone_boarder", 3), TestCase("crew_deckhand", 0)]
    public void Only_sailors_of_bone_come_apart(string id, int bones)
    {
        Begin($"0-1-{id}-0,0-3-crew_deckhand-0", Gunners);
        // Damage equal to the full health is just enough to kill him.
        Hit(Mine.Crew[0], Mine.Crew[0].TotalHp);
        Assert.That(World.Root.FindAll<RigidBody>().Count(body => body.Object.Find<Model>()?.Mesh == "shots/skull"), Is.EqualTo(bones));
    }

    [TestCase("utility_canopy"), TestCase("utility_plank_shield"), TestCase("utility_powder_barrel")]
    public void What_is_destroyed_lies_in_pieces(string id)
    {
        Begin($"0-1-crew_deckhand-0,0-3-{id}-1", Gunners);
        var item = Mine.Equipment.Find(item => item.TemplateId == id)!;
        Hit(item, item.TotalHp);
        Assert.That((item.Model!.normalModel.Active, item.Model.brokenModel!.Active), Is.EqualTo((false, true)));
    }

    /// <summary>An exploding barrel only hurts its own ship, so that must not grow.</summary>
    [TestCase("utility_powder_barrel", Parameter.DamageBonus, 1), TestCase("utility_powder_barrel", Parameter.ExplosionDamage, 0)]
    [TestCase("utility_canopy", Parameter.ForceFieldHealth, 1)]
    public void Upgrades_strengthen_what_an_item_is_for(string id, Parameter parameter, int change)
    {
        // Only the direction matters: 1 means that the value grows from level 1 to level 10, 0
        // that it stays the same.
        Assert.That(Math.Sign(At(10) - At(1)), Is.EqualTo(change));

        // Builds a separate arena for the level, since the item takes its upgrades from the
        // choices given there, and reads the value before the arena is disposed.
        float At(int level)
        {
            using var arena = new Arena(playerDeck: $"0-1-crew_deckhand-0,0-3-{id}-1", choices: $"{id}:{level}");
            return arena.Ship.Equipment.Find(item => item.TemplateId == id)!.GetParameter(parameter)!.Get();
        }
    }
}
