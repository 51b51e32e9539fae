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

    public bool IsTemporary => crewTemplateId.Length == 0;
    public int MaximumUpgradeLevel => CaptainUpgradeTemplateList.GetMaxLevel(id);
    public int UpgradeSoftPrice(int level) => CaptainUpgradeTemplateList.Get(id, level)!.softPrice;
    public int UpgradeMedalPrice(int level) => CaptainUpgradeTemplateList.Get(id, level)!.medalPrice;
    public int UpgradeFragmentPrice(int level) => CaptainUpgradeTemplateList.Get(id, level)!.fragmentPrice;
    public int UnlockSoftPrice() => UpgradeSoftPrice(1);
    public int UnlockMedalPrice() => UpgradeMedalPrice(1);
    public int UnlockFragmentPrice() => UpgradeFragmentPrice(1);
    public bool FullyUpgraded(int level) => CaptainUpgradeTemplateList.IsCaptainFullyUpgraded(id, level);

    public string GetIconName() => icon;
    public string GetIconType() => ICON_TYPE;
    public string GetLocalizationNameKey() => "captain_name_" + name;
    public string GetLocalizationDescriptionKey() => "captain_description_" + name;
}
