/*
 * Gives counted shots their bounce settings. TryLoad asks the counter, and CreateFlight hands over
 * the bounce count, the edge flight time and, if there is a search zone, FindNext as the way to
 * choose a further target.
 */
namespace Brinewake.Battle.Weapons.Abilities;

/// <summary>The shot bounces from its target to further ones.</summary>
public sealed class BounceShot(AbstractBaseAbilityTemplate template) : CountedWeaponAbility(template)
{
    AOEZone? searchZone;
    int count;
    float edgeFlightTime;

    public override int Precedence => 1;
    public override bool TryLoad() => TryApply();
    public override IExtension? CreateFlight() => GetBounceSettings();

    protected override void Read(AbilityValues values) =>
        (count, edgeFlightTime, searchZone) =
        (values.Int("bounce_count", 1), values.Float("bounce_edge_flight_time", -1), values.OptionalZone("search_zone"));

    /// <summary>
    /// FindNext needs searchZone, so it is passed on only when the zone was given.
    /// </summary>
    public BounceSettings GetBounceSettings() => new(count, edgeFlightTime, searchZone == null ? null : FindNext);

    AbstractItemNode? FindNext(GraphNode landed)
    {
        // Searches around the landing point for crew nodes of the side opposing the gun; null
        // means nothing was found.
        var found = ZoneSearch.Find(Graph, searchZone!, landed.coords, weapon.GraphNode.isPlayer,
            node => node.isPlayer != weapon.GraphNode.isPlayer && node is CrewNode);
        return found.Count == 0 ? null : Luck.Pick(found);
    }

    public override string[] GetValuesForLocalization() => [.. base.GetValuesForLocalization(), AbilityValues.Shown(count)];
}
