/*
 * Describes a captain and answers questions about his prices, levels and usefulness, reading the
 * per-level data from CaptainUpgradeTemplateList by his id. Suits tests each ability in turn: one
 * passes if it unlocks above the given level, is not in CrewAbilityTemplateList, or finds the gun
 * or bullet shooter it needs on the deck. A single failure makes the answer false, and a captain
 * without abilities suits any deck.
 */
namespace Brinewake.Core.Captains;

public sealed class CaptainTemplate : AbstractTemplate, IUIHelper
{
    public const string ICON_TYPE = "Captains";

    [Needed("name")] public string name = "";
    [Needed("icon")] public string icon = "";
    [Needed("model")] public string model = "";
    [Column("is_unavailable_for_user")] public bool isUnavailableForUser;
    /// <summary>The sailor who represents the captain on deck; empty for "no captain".</summary>
    [Needed("crew_template_id")] public string crewTemplateId = "";
    [Needed("special_view")] public bool specialView;
    [Needed("mm_base_power")] public float mmBasePower = 50;
    [Needed("mm_upgrade_power")] public float mmUpgradePower = 10;

    /// <summary>
    /// An empty sailor id marks the "no captain" entry, which IsCaptainFullyUpgraded refuses to
    /// count as complete.
    /// </summary>
    public bool IsTemporary => crewTemplateId.Length == 0;
    public int MaximumUpgradeLevel => CaptainUpgradeTemplateList.GetMaxLevel(id);
    /// <summary>
    /// The level must have a row, from 1 to MaximumUpgradeLevel. A captain without upgrade rows
    /// makes Get return null, and this throws, as do the other two price methods.
    /// </summary>
    public int UpgradeSoftPrice(int level) => CaptainUpgradeTemplateList.Get(id, level)!.softPrice;
    public int UpgradeMedalPrice(int level) => CaptainUpgradeTemplateList.Get(id, level)!.medalPrice;
    public int UpgradeFragmentPrice(int level) => CaptainUpgradeTemplateList.Get(id, level)!.fragmentPrice;
    /// <summary>
    /// Hiring is priced as reaching level 1, so the first upgrade after it reads the row of level
    /// 2.
    /// </summary>
    public int UnlockSoftPrice() => UpgradeSoftPrice(1);
    public int UnlockMedalPrice() => UpgradeMedalPrice(1);
    public int UnlockFragmentPrice() => UpgradeFragmentPrice(1);
    public bool FullyUpgraded(int level) => CaptainUpgradeTemplateList.IsCaptainFullyUpgraded(id, level);

    /// <summary>Whether the abilities that he has at this level help anybody on the deck. Some need guns, others shooters.</summary>
    public bool Suits(IReadOnlyCollection<string> deck, int level) =>
        CaptainUpgradeTemplateList.GetAbilitiesInfo(id).TrueForAll(unlock =>
            unlock.level > level || !CrewAbilityTemplateList.TryGetValue(unlock.abilityUnlock, out var ability) || ability.type switch
            {
                CrewAbilityType.CannonsReload => deck.Any(WeaponTemplateList.Contains),
                CrewAbilityType.ItemsPenetration or CrewAbilityType.LastChance => deck.Any(item => CrewTemplateList.TryGetValue(item, out var sailor)
                    && sailor is { rangeAttackType: not RangeAttackType.None, rangeAttackDamageType: DamageType.Bullet }),
                _ => true,
            });

    public string GetIconName() => icon;
    public string GetIconType() => ICON_TYPE;
    public string GetLocalizationNameKey() => "captain_name_" + name;
    public string GetLocalizationDescriptionKey() => "captain_description_" + name;
}
