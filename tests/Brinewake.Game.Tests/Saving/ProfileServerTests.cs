using System.IO.Compression;
using System.Net.WebSockets;
using System.Text.Json.Nodes;
using Brinewake.GameServer;

namespace Brinewake.Game.Tests.Saving;

public class ProfileServerTests
{
    string folder = "";
    ProfileServer server = null!;
    readonly List<string> log = [];

    [SetUp]
    public void Open()
    {
        folder = Directory.CreateTempSubdirectory().FullName;
        Directory.CreateDirectory(Tables + "/ShipRandomGen");
        File.WriteAllText(Tables + "/Ships.json", "[1]");
        File.WriteAllText(Tables + "/ShipRandomGen/Hulls.json", "[2]");
        log.Clear();
        Start();
    }

    [TearDown]
    public void Close()
    {
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    string Tables => Path.Combine(folder, "tables");
    string Data => Path.Combine(folder, "data");
    string Slot(long player) => Path.Combine(Data, "players", $"{player}", "slot-offline_profile");
    static string Document(int money) => "{\"version\":18,\"profile\":{\"money\":" + money + "}}";

    void Start() => server = new(new ServerOptions { Folder = Data, TablesFolder = Tables, Log = line => { lock (log) log.Add(line); } });
    void Restart(Action between)
    {
        server.Dispose();
        between();
        Start();
    }
    TestClient Client() => new(server.Address);

    [TestCase("MaintenanceRequest", "", "server_state", "\"online\"")]
    [TestCase("GetGameParamsRequest", """ "params":["required_client_version_android","analytic_service_providers"] """, "params", """{"required_client_version_android":"1.0.0"}""")]
    [TestCase("SetGameParamsRequest", """ "params":{"store_link_":"x"} """, "@status", "-1")]
    [TestCase("GetSlotRequest", """ "user_id":null,"keys":["offline_profile"] """, "params", "{}")]
    [TestCase("GetSlotRequest", """ "user_id":77,"keys":["offline_profile"] """, "params", "{}")]
    [TestCase("QuickMMFindRequest", """ "mm_id":"skirmish","baseRating":100,"offsetTop":10,"offsetBottom":10,"uniqueEnemy":true,"power":5 """, "build", "\"\"")]
    [TestCase("QuickMMUpdateRequest", """ "mm_id":"skirmish","uid":"nobody","isWin":true """, "@status", "0")]
    [TestCase("RemoveUserProfileDuplicatesRequest", """ "main_user_id":1 """, "success", "true")]
    [TestCase("Dance", "", "@status", "-1")]
    public void Each_operation_is_answered(string type, string fields, string key, string value)
    {
        using var client = Client();
        client.LogIn();
        var answer = client.Ask(type, fields, id: 42);
        Assert.That(answer[key]!.ToJsonString(), Is.EqualTo(value));
        Assert.That(answer["@rid"]!.GetValue<int>(), Is.EqualTo(42));
        Assert.That(long.Parse(answer["@timestamp"]!.GetValue<string>()), Is.GreaterThan(1_700_000_000));
    }

    [Test]
    public void Tables_come_as_an_archive_with_their_folders()
    {
        using var client = Client();
        var packed = client.Ask("GetGameParamsRequest",
            """ "params":["tables_1.0.0_android"] """)["params"]!["tables_1.0.0_android"]!.GetValue<string>();
        using var archive = new ZipArchive(new MemoryStream(Convert.FromBase64String(packed)));
        Assert.That(archive.Entries.Select(entry => entry.FullName), Is.EqualTo(new[] { "ShipRandomGen/Hulls.json", "Ships.json" }));
    }

    [Test]
    public void A_device_keeps_its_player_and_its_profile()
    {
        long player;
        using (var client = Client())
        {
            Assert.That(client.Save(Document(1))["@status"]!.GetValue<int>(), Is.EqualTo(-1), "nobody has logged in");
            player = client.LogIn();
            client.Save(Document(2));
        }
        Restart(() => { });
        using var again = Client();
        Assert.That((again.LogIn(), again.Load()), Is.EqualTo((player, Document(2))));
        using var other = Client();
        Assert.That((other.LogIn("another"), other.Load()), Is.EqualTo((player + 1, (string?)null)));
        again.Save("");
        Assert.That(again.Load(), Is.Null, "deleted");
    }

    /// <summary>An installation that has lost its id gets its player back.</summary>
    [Test]
    public void Devices_change_players()
    {
        using (var client = Client())
        {
            client.LogIn("lost");
            client.Save(Document(1));
            client.LogIn("new");
            client.Save(Document(2));
        }
        Assert.That((server.Exchange("new", 1), server.Exchange("new", 7)), Is.EqualTo((true, false)));
        Restart(() =>
        {
            foreach (var file in Directory.GetFiles(Data, "server.db*")) File.Delete(file);
        });
        using var again = Client();
        Assert.That((again.LogIn("new"), again.Load(), again.LogIn("lost"), again.Load()), Is.EqualTo((1, Document(1), 2, Document(2))));
    }

    [Test]
    public void A_large_profile_and_only_a_real_one_is_stored()
    {
        using var client = Client();
        client.LogIn();
        var large = "{\"version\":18,\"profile\":{\"log\":\"" + new string('x', 3_000_000) + "\"}}";
        client.Save(large);
        Assert.That(client.Load(), Is.EqualTo(large));
        Assert.Throws<WebSocketException>(() => client.Save("""{"version":18"""), "no answer, so that the client keeps it");
        using var again = Client();
        again.LogIn();
        Assert.That(again.Load(), Is.EqualTo(large));
    }

    /// <summary>After a lost connection the client repeats unanswered requests, which may then arrive late or twice.</summary>
    [Test]
    public void An_old_save_never_replaces_a_newer_one()
    {
        using (var client = Client())
        {
            client.LogIn();
            client.Save(Document(1), id: 10);
            client.Save(Document(2), id: 11);
        }
        using (var client = Client())
        {
            client.LogIn(reconnect: true);
            Assert.That(client.Save(Document(1), id: 10)["@status"]!.GetValue<int>(), Is.Zero);
            Assert.That(client.Load(), Is.EqualTo(Document(2)));
        }
        using var next = Client();
        next.LogIn();
        next.Save(Document(3), id: 6);
        Assert.That(next.Load(), Is.EqualTo(Document(3)), "a new run counts from 1 again");
    }

    [Test]
    public void A_damaged_database_is_made_anew_from_the_files()
    {
        long player;
        using (var client = Client())
        {
            client.LogIn("first");
            player = client.LogIn("second");
            for (var money = 1; money <= 30; money++) client.Save(Document(money));
        }
        Restart(() =>
        {
            foreach (var file in Directory.GetFiles(Data, "server.db*")) File.WriteAllText(file, "rubbish");
            File.WriteAllText(Directory.GetFiles(Slot(player)).Order().Last(), """{"version":18,"pro""");
        });
        using var again = Client();
        Assert.That((again.LogIn("second"), again.Load()), Is.EqualTo((player, Document(29))), "the last whole version");
        Assert.That(Directory.GetFiles(Data, "*.damaged-*"), Is.Not.Empty);
        Assert.That(Directory.GetFiles(Slot(player)), Has.Length.InRange(20, 21), "the last twenty and one of the day before them");
    }

    [Test]
    public void Years_of_versions_take_little_room()
    {
        using var client = Client();
        var player = client.LogIn();
        client.Save(Document(1));
        for (var day = 0; day < 400; day++)
            File.WriteAllText(Path.Combine(Slot(player), $"{day + 2:D8}-{new DateTime(2020, 1, 1).AddDays(day):yyyyMMdd}.json"), Document(day));
        for (var money = 1; money <= 20; money++) client.Save(Document(money));
        Assert.That(Directory.GetFiles(Slot(player)), Has.Length.EqualTo(20 + 30 + 14), "the newest, thirty days and fourteen months");
    }

    [Test]
    public void A_version_that_only_the_files_know_is_the_newest()
    {
        long player;
        using (var client = Client())
        {
            player = client.LogIn();
            client.Save(Document(1));
        }
        Restart(() => File.WriteAllText(Path.Combine(Slot(player), "00000002-20260101.json"), Document(2)));
        using var again = Client();
        again.LogIn();
        Assert.That(again.Load(), Is.EqualTo(Document(2)));
    }

    /// <summary>After an empty answer the game would replace the profile by a new player.</summary>
    [Test]
    public void A_profile_that_cannot_be_read_is_not_answered()
    {
        long player;
        using (var client = Client())
        {
            player = client.LogIn();
            client.Save(Document(1));
        }
        Restart(() =>
        {
            foreach (var file in Directory.GetFiles(Data, "server.db*")) File.Delete(file);
            foreach (var file in Directory.GetFiles(Slot(player))) File.WriteAllText(file, "");
        });
        using var again = Client();
        again.LogIn();
        Assert.Catch<Exception>(() => again.Load());
    }

    [Test]
    public void Opponents_are_found_by_rating_and_power_and_counted_once()
    {
        using var weak = Client();
        weak.LogIn("weak");
        using var strong = Client();
        strong.LogIn("strong");
        foreach (var (client, name, power) in new[] { (weak, "Ann", 100), (strong, "Bob", 200) })
            client.Ask("QuickMMAddRequest", $$""" "mm_id":"skirmish","name":"{{name}}","info":"{}","build":"a|b","rating":1000,"power":{{power}} """);
        using var seeker = Client();
        seeker.LogIn("seeker");
        JsonNode Ask(int rating, bool unmet) => seeker.Ask("QuickMMFindRequest",
            $$""" "mm_id":"skirmish","baseRating":{{rating}},"offsetTop":50,"offsetBottom":50,"uniqueEnemy":{{(unmet ? "true" : "false")}},"power":190 """);
        string Find(int rating, bool unmet = true) => Ask(rating, unmet)["name"]!.GetValue<string>();
        Assert.That(new[] { Find(1040), Find(1040), Find(1040), Find(1100) }, Is.EqualTo(new[] { "Bob", "Ann", "", "" }));

        Assert.That(Find(1040, unmet: false), Is.EqualTo("Ann"), "she waits while he changes his deck");
        seeker.Ask("QuickMMUpdateRequest", $$""" "mm_id":"skirmish","uid":"{{Ask(1040, unmet: false)["uid"]}}","isWin":true """);
        Assert.That(Find(1040, unmet: false), Is.EqualTo("Bob"));
    }

    [Test]
    public void One_server_owns_a_folder() => Assert.Throws<AlreadyRunningException>(() => new ProfileServer(server.Options));

    [Test]
    public void Pages_in_a_browser_are_turned_away()
    {
        using var socket = new ClientWebSocket();
        socket.Options.SetRequestHeader("Origin", "https://example.invalid");
        Assert.CatchAsync<WebSocketException>(() => socket.ConnectAsync(new Uri(server.Address), CancellationToken.None));
    }
}
