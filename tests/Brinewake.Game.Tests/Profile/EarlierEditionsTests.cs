using Newtonsoft.Json.Linq;

namespace Brinewake.Game.Tests.Profile;

/// <summary>Profiles from earlier versions of the game are opened in the current one.</summary>
public class EarlierEditionsTests : GameTest
{
    /// <summary>Fields that change at every login, and the end of a repair, which may now be earlier.</summary>
    static readonly string[] ofTheLogin = ["sessions_num", "last_login_time", "days_in_game", "repair_time"];

    [TestCase("first-edition")]
    [TestCase("second-edition")]
    [TestCase("third-edition")]
    [TestCase("fourth-edition")]
    public void He_has_all_that_he_had(string edition)
    {
        using var folder = new TemporaryFolder();
        Device.Current.SavedFolder = folder.Path;
        GameDataLoader.Instance.CheckDataIsLoaded();
        var stored = File.ReadAllText(Path.Combine(Folders.Repository!, "tests", "Brinewake.Game.Tests", "Profile", edition + ".json"));
        Utils.UpdateTimeDiff((long)JObject.Parse(stored)["modifyTime"]!);

        var opened = ServerConnection.Instance.simulator.InitProfile(stored);

        var (before, after) = (JObject.Parse(JObject.Parse(stored)["profile"]!.ToString()), JObject.Parse(ServerDataConverter.Serialize(opened)));
        Assert.That(Values(before).Except(Values(after)), Is.Empty);
        Assert.That(ServerDataConverter.ConvertUserProfile(opened)!.ships, Has.Count.EqualTo(before["ships"]!.Count()));
    }

    /// <summary>All values with their paths. The order of the slots in a deck is ignored.</summary>
    static IEnumerable<string> Values(JObject profile)
    {
        foreach (var deck in profile["ship_equipment_map"]!.Values().ToArray())
            deck.Replace(new JArray(deck.OrderBy(slot => (int)slot["row"]!).ThenBy(slot => (int)slot["column"]!)));
        return profile.Descendants().OfType<JValue>().Where(value => value.Type != JTokenType.Null && !ofTheLogin.Any(value.Path.EndsWith))
            .Select(value => $"{value.Path}: {value}");
    }
}
