/*
 * Describes one faction as a table row: its pictures, its battle abilities and its leaderboard
 * name. Its texts are not stored here; their localization keys are built from the row's id.
 */
namespace Brinewake.Core.Factions;

public sealed class FactionData : AbstractTemplate
{
    public const string LOCALIZATION_PREFIX_NAME = "faction_name_", LOCALIZATION_PREFIX_DESCRIPTION = "faction_description_";

    [Column("icon")] public string icon = "";
    [Column("art_image")] public string artImage = "";
    [Column("battle_abilities")] public string[] battleAbilities = [];
    [Column("leaderboard_name")] public string leaderboardName = "";

    /// <summary>
    /// The id "reef" gives "faction_name_reef", so changing an id also changes the keys its texts
    /// need.
    /// </summary>
    public string NameKey => LOCALIZATION_PREFIX_NAME + id;
    public string DescriptionKey => LOCALIZATION_PREFIX_DESCRIPTION + id;

    /// <summary>The faction's abilities in battle, one per line.</summary>
    public string DescribeAbilities() => string.Join('\n', battleAbilities.Select(FactionAbilityTemplateList.Get)
        .Select(ability => string.Format(Localization.Instance.Get(ability.GetDescriptionKey()), ability.value2)));
}
