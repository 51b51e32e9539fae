/*
 * Checks what CarriedShip and SavedShipData take out of one battle and put back into the next. The
 * first tests store the ship of a running battle with After, begin another battle and call Restore
 * on the new ship, then ReopenHoles where leaks matter. The armada tests use NextBattle instead:
 * it changes and saves a ship before any fighting, then starts a real second battle from that
 * data. The last test only looks at which equipment is stored.
 */
namespace Brinewake.Game.Tests.Flow;

/// <summary>The state that a ship carries over from one battle to the next.</summary>
public class CarriedShipTests : BattleTest
{
    /// <summary>
    /// The order of the crew matters: Mine.Crew[0] is the deckhand, and 1 and 2 are the two bone
    /// sailors.
    /// </summary>
    const string Deck = "0-1-crew_deckhand-0,0-1-weapon_iron_cannon-1,0-2-crew_bone_sailor-0,0-3-crew_bone_sailor-0,1-1-utility_powder_barrel-1";

    /// <summary>
    /// Sets the hull to the given points and stores the ship as it stands, so crew and weapons must
    /// be changed before the call. Share becomes the damageRatio of a hole, a fraction of the
    /// missing hull and not a number of points.
    /// </summary>
    static CarriedShip After(float hull, params (Vector2 Place, float Share)[] holes)
    {
        Mine.SetHealth(hull);
        var carried = new CarriedShip();
        carried.Store(Mine, [.. holes.Select(hole => new ShipDamageInfo { nodeX = hole.Place.X, nodeY = hole.Place.Y, damageRatio = hole.Share })]);
        return carried;
    }

    /// <summary>Two cells on the player's deck that are not adjacent.</summary>
    static Vector2[] Places =>
        [.. Rules.graph.nodes.Where(node => node.OnPlayerShip && !node.isSink).Select(node => node.coords).Where(place => place.Y is 0 or 2)
            .DistinctBy(place => place.Y)];

    /// <summary>
    /// The holes are filled in order and in whole points. With 10 missing, a quarter becomes 3 and
    /// the second hole gets the 7 that are left; 0.5 and 0.7 give 5 and 5, because only 5 remain. A
    /// hole for which nothing remains is not opened, and an infinite share is passed over without
    /// using up anything.
    /// </summary>
    [TestCase(10, 0.5f, 0.5f, ExpectedResult = new[] { 5f, 5f })]
    [TestCase(10, 0.25f, 0.75f, ExpectedResult = new[] { 3f, 7f })]
    [TestCase(10, 0.5f, 0.7f, ExpectedResult = new[] { 5f, 5f }, Description = "no more than is missing")]
    [TestCase(10, 1f, 0.3f, ExpectedResult = new[] { 10f })]
    [TestCase(10, float.PositiveInfinity, 0.3f, ExpectedResult = new[] { 3f })]
    [TestCase(0, 0.5f, 0.5f, ExpectedResult = new float[0])]
    public float[] Holes_share_what_the_hull_lacks(float missing, float first, float second)
    {
        // Begin comes between storing and restoring, so the holes are reopened on the deck of a
        // new battle.
        var carried = After(Mine.TotalHp - missing, (Places[0], first), (Places[1], second));
        Begin();
        carried.Restore(Mine, _ => false);
        carried.ReopenHoles(Mine, Rules);
        Assert.That(Mine.CurrentHp, Is.EqualTo(Mine.TotalHp - missing).Within(0.01));
        return [.. Rules.graph.shipHoleNodes.Select(hole => hole.Damage)];
    }

    /// <summary>
    /// The flag makes the callback of Restore answer yes for all sailors. Otherwise it does so only
    /// for those who have no health at that moment.
    /// </summary>
    [TestCase(false), TestCase(true)]
    public void Everybody_goes_on_as_the_fight_has_left_him(bool isEverybodySpent)
    {
        Begin(Deck, Gunners);
        var (hand, risen, dead) = (Mine.Crew[0], Mine.Crew[1], Mine.Crew[2]);
        hand.SetHealth(hand.TotalHp / 4);
        // The full damage fells him and the heal of -1 follows, so he is stored while his one
        // resurrection is under way. The third sailor has used up his and stays dead.
        risen.ApplyDamage(new(risen.TotalHp, DamageType.Bullet, undodgeable: true));
        risen.ApplyDamage(new(-1, DamageType.Heal));
        dead.SetHealth(0);
        dead.ResurrectionAbility!.MarkAsFullyUsed();
        Mine.Weapons[0].SetHealth(0);
        var carried = After(Mine.TotalHp / 2);

        // A second battle with the same deck supplies undamaged items, so any damage found below
        // has come from the stored state.
        Begin(Deck, Gunners);
        carried.Restore(Mine, sailor => isEverybodySpent || sailor.CurrentHp == 0);
        Assert.That(Mine.Crew.Select(sailor => (sailor.HpRatio, sailor.ResurrectionUsed)),
            Is.EqualTo(new[] { (0.25f, true), (1, isEverybodySpent), (0, true) }), "who was about to rise is sound again");
        Assert.That((Mine.HpRatio, Mine.Weapons[0].IsDestroyed, Mine.Equipment.OfType<ExplosiveBarrel>().Single().HpRatio),
            Is.EqualTo((0.5f, true, 1f)));
    }

    /// <summary>The second battle of an armada, for a ship in which the first one has changed something.</summary>
    BattleRunner NextBattle(Action<Ship> change)
    {
        // The battle that is already open has to end before the runner builds its own.
        End();
        var game = new BattleRunner(() =>
        {
            var (own, enemy) = (BuildProfiles.Create("ramp_7", "own"), BuildProfiles.Create("SkirmishEnemy9", "enemy"));
            BuildProfiles.Meet(own, enemy);
            // The change is made before Store, so it reaches the battle only through the saved
            // data, as losses from a first battle would.
            var (ship, saved) = (new Ship(own.ships[0], false, own), new SavedShipData("own"));
            change(ship);
            saved.Store(ship, []);
            (UserProfile.currentBattleType, UserProfile.isWinLastBattle) = (BattleType.Armada, true);
            UserProfile.ArmadaManager = new(["own"]) { savedShipData = saved };
            UserProfile.ArmadaManager.SetMMEnemy(enemy);
        }, 1);
        while (!game.HasBegun) game.World.Frame(World.StepSeconds);
        // The battle has begun here, so callers can read Mine and Theirs at once. They must
        // dispose of the runner.
        return game;
    }

    [Test]
    public void A_ship_can_win_although_some_have_fallen_in_an_earlier_battle()
    {
        using var game = NextBattle(ship => ship.Crew[0].SetHealth(0));
        DamageManager.PerformeAttack(new ShipFixedDamageAttack { damage = Theirs.TotalHp, damageType = DamageType.Explosion, targetShip = Theirs });
        // The tuple reads the fallen sailor before Run plays the battle to its end.
        Assert.That((Mine.Crew[0].IsDestroyed, game.Run().winner), Is.EqualTo((true, "player")));
    }

    /// <summary>For example by a shot that was still in flight.</summary>
    [Test]
    public void A_crew_that_falls_after_its_victory_sails_on()
    {
        using var game = NextBattle(_ => { });
        DamageManager.PerformeAttack(new ShipFixedDamageAttack { damage = Theirs.TotalHp, damageType = DamageType.Explosion, targetShip = Theirs });
        Assert.That(BattleLogic.Instance.IsBattleEnded);
        // The victory is already decided, so these deaths come between the end and the saving.
        // SaveArmada must bring all of them back to full health.
        foreach (var sailor in Mine.Crew) sailor.SetHealth(0);
        BattleLogic.Instance.SaveArmada(isVictory: true);
        Assert.That(Mine.Crew, Has.All.Matches<Crew>(sailor => sailor.HpRatio == 1));
    }

    [Test]
    public void What_a_fallen_sailor_left_on_deck_is_gone_in_the_next_battle()
    {
        using var game = NextBattle(ship => ship.Crew[0].SetHealth(0));
        Assert.That(Mine.Crew[0].model!.brokenModel!.Active, Is.False);
    }

    [TestCase("crew_rifleman"), TestCase("weapon_iron_cannon"), TestCase("utility_plank_shield")]
    public void The_crew_mends_what_an_earlier_battle_has_damaged(string id)
    {
        // Looks the item up by its template, because the ship that is saved and the one that
        // fights are different objects.
        AbstractEquipment Item(Ship ship) => ship.Equipment.Find(item => item.TemplateId == id)!;
        using var game = NextBattle(ship => Item(ship).SetHealth(Item(ship).TotalHp / 2));
        for (var second = 0; second < 5; second++) game.World.Frame(1);
        Assert.That(Item(Mine).HpRatio, Is.GreaterThan(0.5f));
    }

    [Test]
    public void Whoever_was_summoned_for_a_fight_stays_behind()
    {
        // The guest is equipped in the middle of the battle and so is on the ship when After
        // stores it. Only the two items of the starting deck may be in the result.
        var guest = ItemFactory.CreateItem(ProfileData.GetEquipment("crew_bone_boarder"), null);
        guest.SetSlot(Mine.Slots[0]);
        Mine.HandleItemEquip(guest);
        Assert.That(After(1).equipment.Select(item => item.itemTemplateId), Is.EquivalentTo(new[] { "crew_deckhand", "weapon_iron_cannon" }));
    }
}
