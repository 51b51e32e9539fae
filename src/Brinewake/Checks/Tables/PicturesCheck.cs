/*
 * Turns the rows of many tables into the paths that they stand for and reports those that do not
 * exist. Run keeps the tables in a field first, because the helpers report through it. Pictures
 * compares paths with the known pictures, and Templates compares them with the keys of the shared
 * game content. Both get a function that lists the names of a row and hand it to
 * CheckedTables.Check, which skips empty names, so an optional name has to stay empty instead of
 * becoming a bare folder.
 */
using Brinewake.Desktop.Drawing;

namespace Brinewake.Program.Checks.Tables;

/// <summary>Every picture, model and other template that a row names exists.</summary>
sealed class PicturesCheck : ITableCheck
{
    readonly PictureNames pictures = new();
    /// <summary>
    /// Set at the start of Run. The helpers must not be called before that.
    /// </summary>
    CheckedTables references = null!;

    public void Run(CheckedTables tables)
    {
        references = tables;
        CheckThings();
        CheckShop();
        CheckNews();
        CheckModels();
        Pictures("AchievementTemplateList", AchievementTemplateList.GetBaseAchievements(), row => ["Achievements/" + row.iconName]);
        Pictures("DailyTaskTemplateList", DailyTaskTemplateList.Iterator, row => ["Achievements/" + row.iconName]);
        Pictures("MissionTemplateList", MissionTemplateList.Iterator, row => [In("Achievements", row.iconName)]);
        // An enemy has no avatar to look for, and only a super boss has a picture of its own in
        // the Campaign folder. The empty texts stand for "nothing to check".
        Pictures("CampaignTemplateList", CampaignTemplateList.Iterator, row => [In("LootBox", row.rewardPointLootboxIcon),
            row.type == CampaignType.Enemy ? "" : In("avatars", row.GetIconName()), row.type == CampaignType.SuperBoss ? "Campaign/" + row.icon : ""]);
        Pictures("SkirmishLeagueTemplateList", SkirmishLeagueTemplateList.Iterator, row => ["SkirmishLeague/" + row.id]);
        Pictures("FactionsList", FactionsList.Iterator, row => ["Factions/button_" + row.icon, "Factions/art_" + row.icon]);
        // The variant is added to the name unless it is 'default': 'anna' with 'angry' gives
        // 'DialogPortraits/anna_angry', and with 'default' just 'DialogPortraits/anna'.
        Pictures("DialogsTemplateList", DialogsTemplateList.Iterator,
            row => row.leftCharacters.Values.Concat(row.rightCharacters.Values)
                .Select(one => "DialogPortraits/" + one.id + (one.variant == "default" ? "" : "_" + one.variant)));
    }

    /// <summary>
    /// Without a name there is no path. 'LootBox/' alone would be looked for and reported.
    /// </summary>
    static string In(string folder, string name) => name.Length > 0 ? folder + "/" + name : "";

    void CheckThings()
    {
        // The rows tell through IUIHelper which folder and name they are shown with, so every row
        // listed in ShownThings must implement it.
        foreach (var (table, rows) in ShownThings.All)
            Pictures(table, rows, row => [((IUIHelper)row).GetIconType() + "/" + ((IUIHelper)row).GetIconName()]);
        Pictures("AmuletsTemplateList", AmuletsTemplateList.Iterator, row => [row.iconPath, row.smallIconPath]);
        Pictures("LootBoxTemplateList", LootBoxTemplateList.Iterator, row => ["LootBox/" + row.icon]);
        Pictures("AbilityTemplateList", AbilitiesCheck.All, row => [$"{SpriteFactory.TYPE_ABILITY}/{row.icon}"]);
    }

    void CheckShop()
    {
        // The first path is never empty because of its folder, so a product without an image is
        // reported here, while one without a character passes.
        Pictures("ShopContentList", ShopContentList.Iterator, row => ["Shop/" + row.image, row.characterImage]);
        Pictures("OffersExtraList", OffersExtraList.Iterator, row => [row.image, row.characterImage, row.rightImage]);
        Pictures("ShopSalesAnnouncements", SaleAnnouncementList.Iterator, row => [row.resourceImage, row.characterImage]);
        Pictures("SocialServiceSettings", SocialServiceSettings.Iterator, row => [row.image]);
    }

    void CheckNews()
    {
        Pictures("BattlePassTemplateList", BattlePassTemplateList.Iterator, row => [row.icon, row.headerImage]);
        Pictures("PatchNoteTemplateList", PatchNoteTemplateList.Iterator, row => [row.leftImage.path, row.rightImage.path]);
        // An event may have no announcement. It then adds an empty header, which is skipped, and
        // no blocks.
        Pictures("ShortEvents", ShortEventTemplateList.Iterator, row =>
        [
            In(SpriteFactory.TYPE_SHORT_EVENTS, row.icon), In(SpriteFactory.TYPE_SHORT_EVENTS, row.image), row.announcement?.headerImage ?? "",
            .. row.announcement?.content.SelectMany(block => new[] { block.leftImage.path, block.rightImage.path }) ?? [],
        ]);
        // Covers are compared with the names of paints and not of pictures, so this goes to Check
        // directly. A cover 'winter' needs the paint 'event.winter'.
        references.Check("ShortEvents", ShortEventTemplateList.AllFiltered(row => row.Type is EventType.Booster or EventType.Common),
            row => "event." + row.Cover, new("paint of the theme", [.. GameContent.Shared.Paints.Keys]));
    }

    void CheckModels()
    {
        // These names are built without In, so an empty prefix or settings id is reported as a
        // missing template.
        Templates("WeaponTemplateList", WeaponTemplateList.Iterator,
            row => ["items/" + row.GetBattleModelPath(), $"settings/{row.settingsId}_settings", "effects/projectile_" + row.fxPrefix,
                "effects/hit_" + row.fxPrefix]);
        // Effects stand anywhere among the values, so they are split at all three separators.
        // 'fx:fx_smoke/fx_fire' gives 'effects/fx_smoke' and 'effects/fx_fire', while the key 'fx'
        // lacks the underscore and is passed over.
        Templates("AbilityTemplateList", AbilitiesCheck.All, row => $"{row.value1},{row.value2}".Split(',', ':', '/')
            .Where(word => word.StartsWith("fx_", StringComparison.Ordinal)).Select(effect => "effects/" + effect));
        // Captains are left out here, as their models are checked with CaptainTemplateList and lie
        // in a folder of their own.
        Templates("CrewTemplateList", CrewTemplateList.AllFiltered(row => row.type != CrewType.Captain),
            row => ["items/" + row.GetBattleModelPath()]);
        // Empty ids are dropped before they become part of a path, since '_settings' alone would
        // no longer count as empty.
        Templates("UtilityEquipmentTemplateList", UtilityEquipmentTemplateList.Iterator, row => ["items/" + row.GetBattleModelPath(),
            .. Settings(row).Where(id => id.Length > 0).Select(id => $"settings/{id}_settings")]);
        Templates("ShipTemplateList", ShipTemplateList.Iterator, row => ["ships/" + row.model]);
        Templates("CaptainTemplateList", CaptainTemplateList.Iterator, row => ["items/Captains/" + row.model]);
        Templates("CampaignTemplateList", CampaignTemplateList.AllFiltered(row => row.type != CampaignType.SuperBoss),
            row => [$"regions/region_{row.mapIndex}_{row.regionIndex}"]);
        Templates("ShopSalesAnnouncements", SaleAnnouncementList.Iterator, row => ["ui/SaleAnnouncement/prefab_" + row.prefabId]);
    }

    /// <summary>
    /// The static type decides which member is read if a derived class hides one, so a barrel is
    /// asked for settingsId both as RumBarrelTemplate and as its base type.
    /// </summary>
    static IEnumerable<string> Settings(UtilityEquipmentTemplate row) => row switch
    {
        ShieldTemplate shield => [shield.temperatureMapId],
        RumBarrelTemplate barrel => [barrel.settingsId, row.settingsId],
        _ => [row.settingsId],
    };

    /// <summary>
    /// Names that IsMeant accepts are taken out first. The rest must be among the known pictures.
    /// </summary>
    void Pictures<T>(string table, IEnumerable<T> rows, Func<T, IEnumerable<string>> names) where T : AbstractTemplate =>
        references.Check(table, rows, row => names(row).Where(name => !pictures.IsMeant(name)), new("picture", pictures.Known));

    void Templates<T>(string table, IEnumerable<T> rows, Func<T, IEnumerable<string>> names) where T : AbstractTemplate =>
        references.Check(table, rows, names, new("template", [.. GameContent.Shared.Keys]));
}
