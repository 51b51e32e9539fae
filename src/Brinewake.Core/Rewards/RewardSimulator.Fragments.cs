/*
 * Works out how many fragments of an item, captain or ship a player can still use, and pays for
 * the surplus. The limit is GetFragmentsRestCost, the sum of the fragment prices in the upgrade
 * rows for the current level. Compared with the number held, it trims new fragments in
 * AddFragmentsToReward and keeps finished things out of the lists for random draws. When
 * compensation is switched off, that comparison is skipped and counts pass unchanged.
 */
namespace Brinewake.Core.Rewards;

/// <summary>Fragments upgrade items, captains and ships. A player only gets those he can still use; the rest is converted to currency.</summary>
public static partial class RewardSimulator
{
    static bool IsCompensated => GameParameters.isCompensationForFragmentsEnabled;

    /// <summary>
    /// The cast drops the fraction: at a rate of 0.5, 3 fragments give 1 gold. Converting a sum can
    /// therefore pay more than converting its parts.
    /// </summary>
    public static int ConvertItemFragmentsToGold(int count) => (int)(count * GameParameters.goldForItemFragment);
    public static int ConvertCaptainsFragmentsToMedals(int count) => (int)(count * GameParameters.medalsForCaptainFragment);
    public static int ConvertShipFragmentsToGold(int count) => (int)(count * GameParameters.goldForShipFragment);

    /// <summary>
    /// Captains are looked up before ships. An id found in neither list counts as an item, so a
    /// mistyped id is not reported here.
    /// </summary>
    static FragmentType TypeOf(string fragment) =>
        CaptainTemplateList.Contains(fragment) ? FragmentType.Captain : ShipTemplateList.Contains(fragment) ? FragmentType.Ship : FragmentType.Item;

    public static void AddFragmentsToReward(
        ServerProfileData profile, Dictionary<string, int> itemFragments, int count, string fragment, out int captainMedalsForOverflow,
            out int goldForOverflow)
    {
        (captainMedalsForOverflow, goldForOverflow) = (0, 0);
        // The full count goes in first, and any surplus is taken back below. With compensation off
        // it stays whole.
        itemFragments[fragment] = itemFragments.GetValueOrDefault(fragment) + count;
        if (!IsCompensated) return;
        // Holding 8 and receiving 5 with 10 still needed gives 3: 2 are kept and 3 are paid for.
        // Holding 12 gives 7, but payment is capped at the 5 received, as the others were held
        // before.
        var overflow = profile.itemFragmentsData.GetCount(fragment) + count - GetFragmentsRestCost(profile, fragment);
        if (overflow <= 0) return;
        if (overflow > count) itemFragments.Remove(fragment);
        else itemFragments[fragment] -= overflow;
        (captainMedalsForOverflow, goldForOverflow) = PayForFragments(fragment, Math.Min(overflow, count));
    }

    /// <summary>A preview for the screens: how many fragments the player will get, and what he is paid for the rest.</summary>
    public static (int Kept, int Medals, int Gold) ForetellFragments(ProfileData profile, string fragment, int count)
    {
        if (!IsCompensated) return (count, 0, 0);
        // A negative result means there is room left, so it becomes 0: holding 2 and receiving 5
        // of 10 needed gives -3, and all 5 are kept. The upper limit keeps the preview from paying
        // for fragments already held.
        var overflow =
            Math.Clamp(profile.itemFragments.GetCount(fragment) + count - GetFragmentsRestCost(profile, TypeOf(fragment), fragment), 0, count);
        var (medals, gold) = PayForFragments(fragment, overflow);
        return (count - overflow, medals, gold);
    }

    /// <summary>
    /// Captains pay in medals, ships and items in gold at separate rates. One of the two amounts is
    /// therefore 0.
    /// </summary>
    static (int Medals, int Gold) PayForFragments(string fragment, int count) => TypeOf(fragment) switch
    {
        FragmentType.Captain => (ConvertCaptainsFragmentsToMedals(count), 0),
        FragmentType.Ship => (0, ConvertShipFragmentsToGold(count)),
        _ => (0, ConvertItemFragmentsToGold(count)),
    };

    /// <summary>The fragments needed for all remaining upgrades.</summary>
    public static int GetFragmentsRestCost(ServerProfileData profile, string fragment) => GetFragmentsRestCost(profile, TypeOf(fragment), fragment);

    /// <summary>
    /// Only the source of the level depends on the type. A captain or ship without upgrade data
    /// counts as level 1, so the cost is that of the upgrades from there.
    /// </summary>
    public static int GetFragmentsRestCost(ServerProfileData profile, FragmentType fragmentType, string fragment) =>
        GetFragmentsRestCost(fragmentType, fragment, fragmentType switch
        {
            FragmentType.Captain => profile.GetCaptain(fragment)?.upgradeLevel ?? 1,
            FragmentType.Ship => profile.GetShipUpgradeData(fragment)?.level ?? 1,
            _ => profile.GetItemUpgradeInfo(fragment).level,
        });

    /// <summary>
    /// The same lookup for ProfileData, used by the preview.
    /// </summary>
    static int GetFragmentsRestCost(ProfileData profile, FragmentType fragmentType, string fragment) =>
        GetFragmentsRestCost(fragmentType, fragment, fragmentType switch
        {
            FragmentType.Captain => profile.GetCaptain(fragment)?.upgradeLevel ?? 1,
            FragmentType.Ship => profile.GetShipUpgradeData(fragment).level,
            _ => profile.GetItemUpgradeInfo(fragment).level,
        });

    /// <summary>
    /// Each type has its own upgrade table. If the rows for the level cost 10, 20 and 40 fragments,
    /// the result is 70.
    /// </summary>
    static int GetFragmentsRestCost(FragmentType fragmentType, string fragment, int level) => fragmentType switch
    {
        FragmentType.Item => ItemUpgradeTemplateList.GetAllForCurrentUpgradeLevel(fragment, level).Sum(row => row.costFragment),
        FragmentType.Captain => CaptainUpgradeTemplateList.GetAllForCurrentUpgradeLevel(fragment, level).Sum(row => row.fragmentPrice),
        FragmentType.Ship => ShipUpgradeList.GetAllForCurrentUpgradeLevel(fragment, level).Sum(row => row.fragmentPrice),
        _ => 0,
    };

    /// <summary>
    /// Holding exactly the needed number is enough: 10 of 10 is true. With compensation off this is
    /// false however many are held, so stock does not take anything out of the draws.
    /// </summary>
    static bool HoldsRest(ServerProfileData profile, FragmentType type, string fragment) =>
        IsCompensated && profile.itemFragmentsData.GetCount(fragment) >= GetFragmentsRestCost(profile, type, fragment);

    public static bool IsFragmentsMax(ServerProfileData profile, string fragment) => HoldsRest(profile, FragmentType.Item, fragment);
    /// <summary>
    /// True if there is nothing to upgrade, if the upgrades are done, or if the fragments in stock
    /// cover the rest. In the last case the ship may still be at a low level.
    /// </summary>
    public static bool IsShipCanBeFullyUpgraded(ShipTemplate ship, ServerProfileData profile) =>
        ship.MaximumUpgradeLevel == 1 || profile.IsShipFullyUpgraded(ship.id) || HoldsRest(profile, FragmentType.Ship, ship.id);
    public static bool IsCaptainCanBeFullyUpgraded(CaptainTemplate captain, ServerProfileData profile) =>
        captain.MaximumUpgradeLevel == 1 || profile.IsCaptainFullyUpgraded(captain.id) || HoldsRest(profile, FragmentType.Captain, captain.id);

    /// <param name="value">The item types: crew, weapon, utility or equipment; empty for all.</param>
    public static List<string> GetAvailableFragments(ServerProfileData profile, string value)
    {
        // KindFilter compares lower-case words, so the row may use any case. It throws for text
        // without a known kind.
        var isWanted = KindFilter(value.ToLowerInvariant());
        // Crew of the captain type is left out, since captains have their own list in
        // GetAvailableCaptainFragments.
        IEnumerable<AbstractEquipmentTemplate> all =
            [.. WeaponTemplateList.Iterator, .. CrewTemplateList.AllFiltered(sailor => sailor.type != CrewType.Captain),
                .. UtilityEquipmentTemplateList.Iterator];
        // A known recipe admits an item even if the profile's filter refuses it, but not once its
        // fragments are at the maximum.
        return [.. all.Where(item => isWanted(item) && (profile.RewardRandomFilter(item) || profile.GetCraftTemplate(item.id) != null)
            && !IsFragmentsMax(profile, item.id)).Select(item => item.id)];
    }

    /// <summary>
    /// The first word that matches decides, so a value with both crew and weapon gives crew only.
    /// Equipment covers weapons and utility items, but not crew.
    /// </summary>
    static Func<AbstractEquipmentTemplate, bool> KindFilter(string kinds) => kinds switch
    {
        "" => _ => true,
        _ when kinds.Contains("crew") => item => item is CrewTemplate,
        _ when kinds.Contains("weapon") => item => item is WeaponTemplate,
        _ when kinds.Contains("utility") => item => item is UtilityEquipmentTemplate,
        _ when kinds.Contains("equipment") => item => item is WeaponTemplate or UtilityEquipmentTemplate,
        _ => throw new ArgumentException("No kind of item: " + kinds),
    };

    /// <summary>
    /// &amp;&amp; binds tighter than ||, so a captain with required level 0 is offered only once he
    /// is unlocked. Others may also come in through the profile's filter.
    /// </summary>
    public static List<CaptainTemplate> GetAvailableCaptainFragments(ServerProfileData profile) =>
        [.. CaptainTemplateList.AllFiltered(captain => !captain.isUnavailableForUser && !IsCaptainCanBeFullyUpgraded(captain, profile)
            && (captain.levelRequired > 0 && profile.RewardRandomFilter(captain) || profile.IsCaptainUnlocked(captain.id)))];

    /// <summary>If the player's level is too low for any ship, those with the lowest required level.</summary>
    public static List<ShipTemplate> GetAvailableShipFragmets(ServerProfileData profile)
    {
        var source = ShipTemplateList.AllFiltered(ship => !ship.isUnavailableForUser && !IsShipCanBeFullyUpgraded(ship, profile)).ToList();
        var open = source.FindAll(ship => ship.levelRequired >= 1 && (profile.RewardRandomFilter(ship) || profile.IsShipUnlocked(ship.id)));
        // If the lowest required levels left are 5, 5 and 9 and none is open, the two ships at 5
        // are returned. An empty source returns the empty list first, so Min has something to work
        // on.
        return open.Count > 0 || source.Count == 0 ? open : source.FindAll(ship => ship.levelRequired == source.Min(next => next.levelRequired));
    }

    public static bool IsRandomFragmentsAvailable(ServerProfileData profile, string value) => GetAvailableFragments(profile, value).Count > 0;
    public static bool IsRandomCaptainFragmentAvailable(ServerProfileData profile) => GetAvailableCaptainFragments(profile).Count > 0;
    public static bool IsRandomShipFragmentAvailable(ServerProfileData profile) => GetAvailableShipFragmets(profile).Count > 0;
    /// <summary>
    /// Here the type is looked up from the id. With compensation off, any fragment counts as
    /// available.
    /// </summary>
    public static bool IsSpecificFragmentAvailable(ServerProfileData profile, string fragment) =>
        !IsCompensated || profile.itemFragmentsData.GetCount(fragment) < GetFragmentsRestCost(profile, fragment);

    /// <summary>
    /// Null when nothing is available; RewardRoll relies on that to pay currency instead.
    /// </summary>
    public static string? GetRandomAvailableFragment(ServerProfileData profile, string value) => Utils.Random(GetAvailableFragments(profile, value));
    public static string? GetRandomAvailableCaptainFragment(ServerProfileData profile) => Utils.Random(GetAvailableCaptainFragments(profile))?.id;
    public static string? GetRandomAvailableShipFragment(ServerProfileData profile) => Utils.Random(GetAvailableShipFragmets(profile))?.id;
}
