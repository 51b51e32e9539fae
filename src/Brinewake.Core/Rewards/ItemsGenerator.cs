/*
 * Draws random ships and equipment from the template lists and turns the chosen template into
 * server data through ServerSimulator. Callers add filters first, the most important one first,
 * because Draw gives up the last added ones when nothing fits. The filters stay in the instance
 * between draws until ClearFilters is called. Ships are created from the template alone, while
 * equipment gets maxLevel or, for an enemy, a level near that of the profile.
 */
namespace Brinewake.Core.Rewards;

/// <summary>
/// Creates random items and ships that match filters. If nothing matches all of them, the last filter is dropped, then the one before it.
/// </summary>
public sealed class ItemsGenerator(int maxLevel)
{
    readonly List<Func<AbstractEquipmentTemplate, bool>> equipmentFilters = [];
    readonly List<Func<ShipTemplate, bool>> shipFilters = [];

    public void AddShipFilter(Func<ShipTemplate, bool> condition) => shipFilters.Add(condition);
    public void AddEquipmentFilter(Func<AbstractEquipmentTemplate, bool> condition) => equipmentFilters.Add(condition);

    public void ClearFilters()
    {
        shipFilters.Clear();
        equipmentFilters.Clear();
    }

    /// <summary>
    /// Unlike a draw, this check gives up no filter. With no filters added it accepts any template.
    /// </summary>
    public bool CheckShipFilters(ShipTemplate template) => shipFilters.TrueForAll(holds => holds(template));
    public bool CheckEquipmentFilters(AbstractEquipmentTemplate template) => equipmentFilters.TrueForAll(holds => holds(template));

    /// <summary>
    /// The lower bound is the higher of the required level and the user's level less the range:
    /// required level 5, user level 10 and a range of 3 give 7.
    /// </summary>
    public static int GetEnemyRandomItemLevel(AbstractTemplate template, int userLevel) =>
        Utils.Random(Math.Max(template.levelRequired, userLevel - GameParameters.generationEnemyItemLevelRange), userLevel + 1);

    InvalidOperationException NoShip => new($"Unable to create equipment: type=Ship, maxLevel={maxLevel}");

    static T? Draw<T>(IReadOnlyList<T> templates, List<Func<T, bool>> filters) where T : class
    {
        // Three filters are tried as 3, then the first 2, then the first alone. The first filter
        // is not given up, so null means that no template passed even that one, or that no filter
        // was added.
        for (var count = filters.Count; count > 0; count--)
            if (Utils.Random(templates.Where(template => filters.Take(count).All(holds => holds(template)))) is { } found) return found;
        return null;
    }

    public ServerShipData CreateRandomShip(ServerProfileData profile, bool generateForEnemy) =>
        ServerSimulator.CreateShipBase(Draw(ShipTemplateList.Iterator, shipFilters) ?? throw NoShip);

    /// <summary>The available ship with the highest required level.</summary>
    public ServerShipData CreateStrongestAvailableShip(ServerProfileData profile, bool generateForEnemy) =>
        ServerSimulator.CreateShipBase(ShipTemplateList.AllFiltered(profile.RewardRandomFilter).MaxBy(ship => ship.levelRequired) ?? throw NoShip);

    /// <summary>
    /// Null if the type has no list below or the draw finds nothing. Shields are picked out of the
    /// utility list because Create builds no other utility equipment.
    /// </summary>
    public ServerEquipmentData? CreateRandomEquipment(ServerProfileData profile, EquipmentType equipmentType, bool generateForEnemy)
    {
        IReadOnlyList<AbstractEquipmentTemplate> templates = equipmentType switch
        {
            EquipmentType.Weapon => WeaponTemplateList.Iterator,
            EquipmentType.Crew => CrewTemplateList.Iterator,
            EquipmentType.Shield => [.. UtilityEquipmentTemplateList.Iterator.OfType<ShieldTemplate>()],
            _ => [],
        };
        return Draw(templates, equipmentFilters) is { } template ? Create(template, profile, generateForEnemy) : null;
    }

    /// <summary>
    /// An unknown id, the id of a template that is not equipment, and equipment that Create cannot
    /// build end in the same exception.
    /// </summary>
    public ServerEquipmentData CreateEquipment(ServerProfileData profile, string templateId, bool generateForEnemy) =>
        (Utils.TemplateIsExists(templateId) ? Utils.GetTemplateById(templateId) as AbstractEquipmentTemplate : null) is { } template
        && Create(template, profile, generateForEnemy) is { } item
            ? item : throw new InvalidOperationException("Не найден предмет с id " + templateId);

    ServerEquipmentData? Create(AbstractEquipmentTemplate template, ServerProfileData profile, bool generateForEnemy)
    {
        var level = generateForEnemy ? GetEnemyRandomItemLevel(template, profile.level) : maxLevel;
        return template switch
        {
            WeaponTemplate weapon => ServerSimulator.CreateWeapon(weapon, level, profile.level),
            CrewTemplate crew => ServerSimulator.CreateCrew(crew, level),
            ShieldTemplate shield => ServerSimulator.CreateShield(shield, level),
            _ => null,
        };
    }
}
