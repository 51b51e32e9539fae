/*
 * Describes five fighting styles as lists of wishes and turns them into shopping lists and decks.
 * Shopping buys what Missing returns early on and what Untried returns later, then equips the
 * result of Deck. Throughout, an item counts as owned once the player has its craft template.
 */
using Brinewake.Program.Rivals;

namespace Brinewake.Benchmarks.Careers;

/// <summary>The deck of a player with one fighting style: the best items of each kind that he owns.</summary>
/// <param name="Wishes">Kinds of items, each with the sailor who operates it. They are placed in turn until the ship is full.</param>
sealed record Taste(string Name, (string[] Item, string[]? Sailor)[] Wishes)
{
    /// <summary>
    /// Each kind runs from best to worst: Missing stops at the first item owned, and Deck uses that
    /// same item. The last entry is used even if he does not own it. These arrays must stay above
    /// All, because static fields are initialised in the order of the text. Styles must share them
    /// rather than copy them, since Missing removes repeated kinds by reference.
    /// </summary>
    static readonly string[]
        guns = ["weapon_long_cannon", "weapon_iron_cannon"],
        mortars = ["weapon_siege_mortar", "weapon_bronze_mortar", "weapon_iron_cannon"],
        shields = ["utility_iron_shield", "utility_hammock_shield", "utility_plank_shield"],
        shooters = ["crew_sharpshooter", "crew_rifleman", "crew_deckhand"],
        boarders = ["crew_fencer", "crew_hothead", "crew_giant", "crew_acrobat", "crew_brawler", "crew_deckhand"],
        light = ["weapon_crank_gun", "weapon_ballista", "weapon_swivel_gun", "weapon_iron_cannon"],
        gunners = ["crew_master_gunner", "crew_gunner", "crew_deckhand"],
        menders = ["crew_tinker", "crew_carpenter", "crew_deckhand"];

    /// <summary>
    /// Each name must also exist in Style.All, where Deck looks it up.
    /// </summary>
    public static readonly Taste[] All =
    [
        new("mixed", [(guns, gunners), (shields, shooters), (boarders, null), (guns, gunners), (boarders, null),
            (mortars, gunners), (menders, null)]),
        new("guns", [(guns, gunners), (guns, gunners), (guns, gunners), (menders, null)]),
        new("boarders", [(boarders, null), (boarders, null), (guns, gunners), (boarders, null), (menders, null)]),
        new("shooters", [(shooters, null), (shooters, null), (light, gunners), (shooters, null), (menders, null)]),
        new("shields", [(shields, boarders), (shields, shooters), (guns, gunners), (shields, boarders), (menders, null)]),
    ];

    /// <summary>All items that are better than those he owns of the same kind, the best first.</summary>
    public IEnumerable<AbstractEquipmentTemplate> Missing(ServerProfileData player) =>
        Wishes.SelectMany(wish => new[] { wish.Item, wish.Sailor ?? [] }).Distinct().SelectMany(kind => kind.TakeWhile(item => !Owns(player, item)))
            .Select(item => (AbstractEquipmentTemplate)Utils.GetTemplateById(item));

    /// <summary>
    /// Ignores the style: weapons come first, then crew, then utilities.
    /// </summary>
    public static IEnumerable<AbstractEquipmentTemplate> Untried(ServerProfileData player) => Items.Where(item => !Owns(player, item.id));

    public static IEnumerable<AbstractEquipmentTemplate> Items =>
        [.. WeaponTemplateList.Iterator, .. CrewTemplateList.Iterator, .. UtilityEquipmentTemplateList.Iterator];

    /// <summary>
    /// Each wish becomes one part. With only the iron cannon and the gunner owned, guns with
    /// gunners give "weapon_iron_cannon+crew_gunner"; a wish without a sailor gives the item alone.
    /// </summary>
    public string Deck(ServerProfileData player, ShipTemplate ship, string captain)
    {
        var parts = Wishes.Select(wish => Best(wish.Item) + (wish.Sailor == null ? "" : "+" + Best(wish.Sailor)));
        var plan = new Plan(ship, Array.Find(Style.All, style => style.Name == Name)!, captain, ship.gridSize.y / 2, [.. parts]);
        return plan.Lay([.. player.GetShipUpgrades(ship.id)]);

        string Best(string[] kind) => Array.Find(kind, item => Owns(player, item)) ?? kind[^1];
    }

    static bool Owns(ServerProfileData player, string item) => player.GetCraftTemplate(item) != null;
}
