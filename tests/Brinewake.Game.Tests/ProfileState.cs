using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Brinewake.Game.Tests;

/// <summary>Compares all values of profiles, except those that follow from the tables.</summary>
sealed class ProfileState : DefaultContractResolver
{
    static readonly JsonSerializer serializer =
        JsonSerializer.Create(new() { ContractResolver = new ProfileState(), Converters = { new ItemConverter() } });

    /// <summary>Values that only the client knows, and the numbers of chests, which it asks for where it shows them.</summary>
    static readonly string[] clientsOwn = [nameof(ProfileData.availableFunctions), nameof(ProfileData.lastLoginDay),
        nameof(ProfileData.lastLoginTime), nameof(AdsData.WinsCounter), nameof(ProfileData.offersTimers), nameof(FactionPlayerData.isWinner),
        nameof(RaidShipData.ShipId), nameof(ProfileData.skirmishWinsChestAvailableCount), nameof(ProfileData.skirmishStreakChestAvailableCount)];

    /// <summary>Lists the differences between two profiles.</summary>
    public static IEnumerable<string> Differences(ProfileData client, ProfileData server)
    {
        var (here, there) = (Values(client), Values(server));
        // The rules service has no record of a raid that the player has only looked at.
        var hasRaid = client.raidData is { isStarted: true };
        // It learns with the next search for an opponent that the player has given up his winning streak.
        var hasLeft = World.Current.Preferences.Number("SkirmishFocusLost") == 1;
        return here.Keys.Union(there.Keys).Where(path => here.GetValueOrDefault(path) != there.GetValueOrDefault(path))
            .Where(path => hasRaid || !path.StartsWith(nameof(ProfileData.raidData), StringComparison.Ordinal))
            .Where(path => !hasLeft || path != nameof(ProfileData.skirmishStreakRewardCounter))
            .Select(path => $"{path}: {here.GetValueOrDefault(path)} here, {there.GetValueOrDefault(path)} there");
    }

    static Dictionary<string, string> Values(ProfileData profile)
    {
        var values = JObject.FromObject(profile, serializer);
        // Things are added when the player has seen them, so those of two rewards may be in another order.
        foreach (var things in values.Descendants().OfType<JArray>().Where(list => list.All(one => one is JObject)).ToArray())
            things.ReplaceAll(things.OrderBy(thing => thing.ToString(), StringComparer.Ordinal).ToArray());
        return values.Descendants().OfType<JValue>().Where(value => !IsPlainItem(value)).ToDictionary(value => value.Path, value => value.ToString());
    }

    /// <summary>Items at level 1 may be missing from the record.</summary>
    static bool IsPlainItem(JValue value) =>
        value.Path.StartsWith(nameof(ProfileData.itemUpgrades), StringComparison.Ordinal)
        && value is { Parent: JProperty { Name: nameof(ItemUpgradeInfo.level) }, Value: 1 };

    protected override List<MemberInfo> GetSerializableMembers(Type type) =>
        [.. type.GetFields(BindingFlags.Public | BindingFlags.Instance)
            .Where(field => !clientsOwn.Contains(field.Name) && !field.FieldType.IsAssignableTo(typeof(AbstractTemplate))
                && field.FieldType != typeof(DataParameter))];

    sealed class ItemConverter : JsonConverter<AbstractEquipmentData>
    {
        public override void WriteJson(JsonWriter writer, AbstractEquipmentData? item, JsonSerializer serializer) =>
            writer.WriteValue(item?.templateId);
        public override AbstractEquipmentData ReadJson(JsonReader reader, Type type, AbstractEquipmentData? existing, bool hasExisting,
            JsonSerializer serializer) => throw new NotSupportedException();
    }
}
