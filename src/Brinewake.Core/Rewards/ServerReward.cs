/*
 * Collects what an operation grants: amounts inherited from Amounts, ships, captains and other
 * things, and optionally a nested reward for a level-up. Merge adds another reward to this one and
 * Scale multiplies the countable parts; both change the object in place and descend into the
 * nested reward. The ShouldSerialize methods are found by Json.NET through their names, so a
 * renamed field needs its method renamed too.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Rewards;

/// <summary>The reward granted by an operation. Empty members are neither stored nor sent.</summary>
public sealed class ServerReward : Amounts
{
    [JsonProperty("ships")] public ServerShipData[]? ships;
    [JsonProperty("item_fragments")] public Dictionary<string, int>? itemFragments;
    [JsonProperty("receipts_to_unlock")] public ServerTemplateUnlockData[]? craftDataTemplates;
    [JsonProperty("captains")] public ServerCaptainData[]? captains;
    [JsonProperty("boosters")] public ServerBoosterData[]? boosters;
    [JsonProperty("raid_amulets")] public ServerAmuletData[]? amulets;
    [JsonProperty("ship_gear")] public ServerShipGearData[]? shipGear;
    [JsonProperty("level_up_reward", NullValueHandling = NullValueHandling.Ignore)] public ServerReward? levelUpReward;
    [JsonProperty("batte_pass", DefaultValueHandling = DefaultValueHandling.Ignore)] public bool battlePass;
    [JsonProperty("short_event_points", Order = 2)] public Dictionary<string, int>? shortEventPoints;

    public bool ShouldSerializeships() => Any(ships);
    public bool ShouldSerializeitemFragments() => Any(itemFragments);
    public bool ShouldSerializecraftDataTemplates() => Any(craftDataTemplates);
    public bool ShouldSerializecaptains() => Any(captains);
    public bool ShouldSerializeboosters() => Any(boosters);
    public bool ShouldSerializeshipGear() => Any(shipGear);
    public bool ShouldSerializeshortEventPoints() => Any(shortEventPoints);

    /// <summary>
    /// False for null as well as for an empty collection, so lists that Merge has left empty count
    /// as absent.
    /// </summary>
    static bool Any<T>(ICollection<T>? held) => held is { Count: > 0 };

    /// <summary>
    /// Lists are joined without removing duplicates, while counts under the same id are added up.
    /// If this reward has no level-up part, it takes over the other's object itself, not a copy, so
    /// later changes to that part show in both.
    /// </summary>
    public void Merge(ServerReward? reward)
    {
        if (reward == null) return;
        Add(reward);
        battlePass |= reward.battlePass;
        shortEventPoints = Sum(shortEventPoints, reward.shortEventPoints);
        itemFragments = Sum(itemFragments, reward.itemFragments);
        ships = [.. ships ?? [], .. reward.ships ?? []];
        craftDataTemplates = [.. craftDataTemplates ?? [], .. reward.craftDataTemplates ?? []];
        captains = [.. captains ?? [], .. reward.captains ?? []];
        boosters = [.. boosters ?? [], .. reward.boosters ?? []];
        amulets = [.. amulets ?? [], .. reward.amulets ?? []];
        shipGear = [.. shipGear ?? [], .. reward.shipGear ?? []];
        if (levelUpReward != null) levelUpReward.Merge(reward.levelUpReward);
        else levelUpReward = reward.levelUpReward;
    }

    /// <summary>
    /// Adds into the held dictionary and returns it, or a new one if there was none; the other is
    /// only read. For example, 2 held and 3 more under one id give 5.
    /// </summary>
    static Dictionary<string, int>? Sum(Dictionary<string, int>? held, Dictionary<string, int>? more)
    {
        if (more == null) return held;
        held ??= [];
        foreach (var (id, count) in more) held[id] = held.GetValueOrDefault(id) + count;
        return held;
    }

    /// <summary>
    /// Ships, captains, boosters and the other arrays stay as they are, and so does the battle
    /// pass.
    /// </summary>
    public void Scale(ServerProfileData profile, float mult)
    {
        // Amounts come first, so that the medals and gold which ScaleFragments adds further down
        // are not multiplied as well.
        foreach (var kind in Kinds) this[kind] = Scaled(this[kind], mult);
        foreach (var id in shortEventPoints?.Keys.ToArray() ?? []) shortEventPoints![id] = Scaled(shortEventPoints[id], mult);
        // Works on a copy of the keys, because ScaleFragments may remove entries from the
        // dictionary.
        foreach (var id in itemFragments?.Keys.ToArray() ?? []) ScaleFragments(profile, itemFragments!, id, mult);
        levelUpReward?.Scale(profile, mult);
    }

    /// <summary>
    /// Rounds down: 5 at 1.5 gives 7, and 1 at 0.5 gives 0.
    /// </summary>
    static int Scaled(int amount, float mult) => (int)MathF.Floor(amount * mult);

    /// <summary>Additional fragments that the player can no longer use are converted to currency.</summary>
    void ScaleFragments(ServerProfileData profile, Dictionary<string, int> fragments, string id, float mult)
    {
        var (before, after) = (fragments[id], Scaled(fragments[id], mult));
        // An id whose count falls below one is removed, so no entry with zero remains.
        if (after < 1) fragments.Remove(id);
        else if (!GameParameters.isCompensationForFragmentsEnabled || after <= before) fragments[id] = after;
        else
        {
            // Only the increase is handed over: 10 fragments at 1.5 become 15, so 5 are passed on,
            // and the medals and gold returned for them are added to this reward.
            RewardSimulator.AddFragmentsToReward(profile, fragments, after - before, id, out var medals, out var gold);
            captainMedals += medals;
            softCash += gold;
        }
    }

    /// <summary>The number of pieces, on which the price of a daily product depends.</summary>
    public int CalcRewardItemsCount() =>
        Total + Count(ships) + (itemFragments?.Values.Sum() ?? 0) + Count(craftDataTemplates) + Count(captains)
        + (boosters?.Sum(booster => booster.count) ?? 0) + (amulets?.Sum(amulet => amulet.count) ?? 0) + Count(shipGear);

    static int Count<T>(T[]? held) => held?.Length ?? 0;

    /// <summary>
    /// A missing level-up reward counts as empty, and a present one is checked in the same way.
    /// Dictionaries are judged by their entries, so an id with a count of zero still makes the
    /// reward non-empty.
    /// </summary>
    public bool IsEmpty() =>
        !battlePass && Kinds.All(kind => this[kind] == 0)
        && !(Any(ships) || Any(itemFragments) || Any(craftDataTemplates) || Any(captains) || Any(boosters) || Any(amulets) || Any(shipGear)
            || Any(shortEventPoints))
        && levelUpReward?.IsEmpty() != false;
}
