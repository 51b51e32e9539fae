/*
 * Fixes the JSON form of the profile document, which has to stay stable because stored profiles
 * are read from it. The tests write and read through ServerDataConverter and look at the text
 * itself: key order, first values, keys left out and keys not known. CheckFields is then called on
 * a sparse record to fill its gaps. The last test derives the A/B group from the parameters, the
 * profile id and the stored fields.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brinewake.Game.Tests.Profile;

public class ProfileDocumentTests : ProfileTest
{
    [Test]
    public void A_document_read_back_is_the_same_key_for_key()
    {
        var container = ServerSimulator.CreateNewUser();
        container.profile.productsInfo.freeProductsLastGet = new() { ["daily"] = 7 };
        // Nested raid data and a dictionary are filled so that the round trip covers more than
        // plain values.
        container.profile.raidData =
            new ServerRaidData { playerShips = [new() { uniqueId = "1", healthRatio = 0.25f, equipment = [new() { itemTemplateId = "gun" }] }] };
        var text = ServerDataConverter.Serialize(container);

        var read = ServerDataConverter.Deserialize<SimulatorProfileContainer>(text)!;

        // Comparing texts, not objects, also catches a change in key order or a key that appears
        // or vanishes.
        Assert.That(ServerDataConverter.Serialize(read), Is.EqualTo(text));
        var keys = ((JObject)JObject.Parse(text)["profile"]!).Properties().Select(property => property.Name).ToArray();
        // freeProductsLastGet is set on productsInfo, yet it is written as a key of the profile
        // itself, and as the last one.
        Assert.That((keys[0], keys[1], keys[^1]), Is.EqualTo(("isEnemy", "creation_time", "freeProductsLastGet")));
        Assert.That(text, Does.Not.Contain("$type"));
    }

    [Test]
    public void A_new_record_shows_its_first_values()
    {
        var json = JObject.Parse(ServerDataConverter.Serialize(new ServerProfileData()));
        Assert.Multiple(() =>
        {
            // A new shipyard holds one empty entry; it is not an empty list.
            Assert.That(json["shipyard"]!.ToString(Formatting.None), Is.EqualTo("[null]"));
            Assert.That((int)json["armada_available_fights"]!, Is.EqualTo(-1));
            Assert.That((int)json["armada_next_predifined_enemy_index"]!, Is.EqualTo(1));
            Assert.That((int)json["ads_left"]!, Is.EqualTo(GameParameters.adsDailyLimit));
            // Unset fields of a reward are left out, except raid_amulets, which is written even
            // when null.
            Assert.That(ServerDataConverter.Serialize(new ServerReward()), Is.EqualTo("""{"raid_amulets":null}"""));
        });
    }

    /// <summary>
    /// A $type key makes reading fail, even where it names one of the game's own classes, so the
    /// declared field types alone decide what is created.
    /// </summary>
    [TestCase("""{"shop":{"$type":"System.IO.FileInfo, System.Private.CoreLib","fileName":"/etc/passwd"}}""")]
    [TestCase("""{"sales":{"a":{"$type":"Brinewake.Profile.Document.ServerReward, Brinewake.Game"}}}""")]
    public void No_text_names_a_type_of_its_own(string json) =>
        Assert.That(() => ServerDataConverter.Deserialize<ServerProfileData>(json), Throws.InstanceOf<JsonSerializationException>());

    [Test]
    public void A_raid_ship_keeps_what_it_does_not_know()
    {
        const string Old = """{"ship_template_id":"sloop","mercenary_id":"hired","sails":{"torn":[1,2]}}""";
        var ship = ServerDataConverter.Deserialize<ServerRaidShipData>(Old)!;
        // The old key mercenary_id still fills uniqueId.
        Assert.That(ship.uniqueId, Is.EqualTo("hired"));
        var written = JObject.Parse(ServerDataConverter.Serialize(ship));
        // sails is a key the class does not know; it is kept on reading and written back
        // unchanged.
        Assert.That(written["sails"]!.ToString(Formatting.None), Is.EqualTo("""{"torn":[1,2]}"""));
        // With no id in the text each ship gets a fresh one, so two empty documents must differ.
        Assert.That(ServerDataConverter.Deserialize<ServerRaidShipData>("{}")!.uniqueId,
            Is.Not.EqualTo(ServerDataConverter.Deserialize<ServerRaidShipData>("{}")!.uniqueId));
    }

    [Test]
    public void An_old_document_is_filled_up()
    {
        // Null stands for a missing part, 0 is below the first enemy index of 1, and gone is an
        // event that does not exist. The key unknown must not stop the reading.
        var record = ServerDataConverter.Deserialize<ServerProfileData>("""{"ship_equipment_map":null,"armada":null,"armada_next_predifined_enemy_index":0,"faction_data":{"faction_event_id":"gone"},"unknown":1}""")!;
        record.CheckFields();
        Assert.Multiple(() =>
        {
            Assert.That(record.equipmentMap, Is.Empty);
            // The text has no armada_available_fights, so the field starts at -1 and CheckFields
            // replaces it with the full number.
            Assert.That(record.armadaAvailableFights, Is.EqualTo(GameParameters.ArmadaTotalFights));
            Assert.That(record.armadaNextPredefinedEnemyIndex, Is.EqualTo(1));
            Assert.That(record.factionData, Is.Null);
        });
    }

    /// <summary>
    /// The group is -1 when there are no groups, or when the stored test, 5, is not the current 7
    /// and the tutorial has begun. At step 0 the player still joins, and with a current test of 0
    /// the stored one does not matter.
    /// </summary>
    [TestCase(3, 7, 5, 4, ExpectedResult = -1, Description = "who started before the test keeps out of it")]
    [TestCase(3, 7, 7, 4, ExpectedResult = 1)]
    [TestCase(3, 7, 5, 0, ExpectedResult = 1, Description = "a new player joins")]
    [TestCase(3, 0, 5, 4, ExpectedResult = 1)]
    [TestCase(0, 7, 7, 4, ExpectedResult = -1)]
    public int Test_groups(int groups, int test, int storedTest, int tutorialStep)
    {
        // The parameters and the profile id must be in place before abTestGroup is read, as the
        // group depends on them.
        Set(("ab_test_groups_count", $"{groups}"), ("ab_test_id_for_new_users", $"{test}"));
        ServerSimulator.SetRealServerProfileId(10);
        return ServerDataConverter.Deserialize<ServerProfileData>($$"""{"ab_test_id":{{storedTest}},"tutorial_sequence_step_index":{{tutorialStep}}}""")!.abTestGroup;
    }
}
