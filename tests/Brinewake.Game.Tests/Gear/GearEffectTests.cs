/*
 * Goes through all ship gear and checks that each piece raises its parameter wherever its filter
 * applies. For each piece it builds the same ship without and with it and compares the two values,
 * on the ship itself or item by item.
 */
namespace Brinewake.Game.Tests.Gear;

public class GearEffectTests
{
    /// <summary>Even the weakest piece counts, also for weak sailors.</summary>
    [Test]
    public void Every_piece_improves_all_that_it_is_meant_for()
    {
        using var world = new World(1) { Templates = { Content = GameContent.Shared } };
        GameStart.Prepare(world);
        GameDataLoader.Instance.CheckDataIsLoaded();
        foreach (var piece in ShipGearList.Iterator)
        {
            var ability = ShipAbilityTemplateList.Get(piece.abilityId);
            var (parameter, filter) = (Utils.ParseEnum<Parameter>(ability.value1), new TargetFilter(ability.filter));
            // Protection against everything can only be read one kind of damage at a time.
            if (parameter == Parameter.Resist) parameter = Parameter.CannonballResist;
            // The two ships share this owner, so the plain one must be built before the piece is
            // added to the profile.
            var owner = BuildProfiles.Create("ramp_7", "ship");
            var plain = new Ship(owner.ships[0], false, owner);
            owner.shipGear.Add(new("piece", piece.id));
            owner.ships[0].gear = new() { [piece.GearType] = "piece" };
            var better = new Ship(owner.ships[0], false, owner);
            // Items are paired by their index, which works because both ships are built from the
            // same deck.
            var gains = filter.CanBeAppliedTo(better) ? [Gain(ship => ship.GetDynamicParameter(parameter).Get())] : better.Equipment
                .Select((item, index) => (item, index)).Where(one => filter.CanBeAppliedTo(one.item))
                .Select(one => Gain(ship => Value(ship.Equipment[one.index]))).ToArray();
            // A piece whose filter matches nothing fails as well, and so does one that raises only
            // some of its targets.
            Assert.That(gains, Is.Not.Empty.And.All.Positive, piece.id);

            float Gain(Func<Ship, float> value) => value(better) - value(plain);
            float Value(AbstractEquipment item) => parameter == Parameter.Damage ? item.GetSumDamage() : item.GetDynamicParameter(parameter)!.Get();
        }
    }
}
