namespace Brinewake.Battle.Abilities;

/// <summary>Finds items along the sides of an area zone. Only the number of values per side matters, not the values.</summary>
static class ZoneSearch
{
    public static List<AbstractItemNode> Find(BattleGraph graph, AOEZone zone, Vector2 start, bool isPlayer, Func<AbstractItemNode, bool> filter)
    {
        var found = new List<AbstractItemNode>();
        foreach (var (side, values) in zone.damageInfo)
        {
            var (at, direction) = (start, SideHelper.ToDirectionVector(side, isPlayer));
            for (var i = 0; i < values.Count && graph.TryFindItemInDirection(at, direction, zone.nodeSearchLimit, filter, out var node, out at); i++)
                found.Add(node!);
        }
        return found;
    }
}
