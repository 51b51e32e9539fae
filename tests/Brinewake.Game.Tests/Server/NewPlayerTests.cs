/*
 * Checks the game's real tables rather than made-up rows: a newly created player must be able to
 * fight, and each listed build must survive being packed into text and read back as an enemy. Both
 * tests load the tables first, because everything they build comes from them.
 */
namespace Brinewake.Game.Tests.Server;

/// <summary>A new player with the game's real tables.</summary>
public class NewPlayerTests : GameTest
{
    [Test]
    public void A_new_player_can_fight_at_once()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        Utils.UpdateTimeDiff(0);
        var record = ServerSimulator.CreateNewUser().profile;
        var profile = ServerDataConverter.ConvertUserProfile(record);
        var ship = profile.GetCurrentShip()!;
        Assert.Multiple(() =>
        {
            Assert.That(ship.IsReadyForBattle());
            // An empty cell has null in layer 1, so that is ruled out before the weapon table is
            // asked.
            Assert.That(ship.slots.Any(slot => slot.Item(1) != null && WeaponTemplateList.Contains(slot.Item(1))), "it has a gun");
            Assert.That(profile.softCash, Is.Positive);
        });
    }

    [Test]
    public void Every_build_of_the_game_survives_packing()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        Assert.Multiple(() =>
        {
            foreach (var build in EquipmentTemplateList.Iterator)
            {
                // CreateEnemyFromMatchMakingData reads these five parts by position, so their
                // order and the '|' between them must match what it expects.
                var packed = string.Join('|', build.shipTemplateId, build.SerializeEquipment(), build.SerializeShipUpgrade(),
                    build.SerializeEquipmentUpgrades(), build.SerializeCaptainInfo());
                Assert.That(ServerDataConverter.CreateEnemyFromMatchMakingData(build.id, build.id, "", packed, 0, MMGamemode.Skirmish), Is.Not.Null,
                    build.id + " " + packed);
            }
        });
    }
}
