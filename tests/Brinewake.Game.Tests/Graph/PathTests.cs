/*
 * Checks how BattleGraph finds ways for crews in a fight. The first test scatters the sailors,
 * works out with Reachable whether a target can be reached, and compares the result with
 * NodeReachable. Where there is a way, CheckPath walks along what FindPath returns. Two more tests
 * cover a target that is also the start, and ships that are not yet joined.
 */
namespace Brinewake.Game.Tests.Graph;

public class PathTests
{
    /// <summary>
    /// Compares paths with those of a simple search through all nodes, for crews in random positions before and after boarding begins.
    /// </summary>
    [TestCase(false)]
    [TestCase(true)]
    public void Ways_are_found_where_a_plain_search_finds_them(bool boarding)
    {
        using var arena = new Arena();
        if (boarding) arena.Board();
        // The fixed seed repeats the same positions on every run, so a failing round can be
        // reproduced.
        var (graph, random) = (arena.Graph, new Random(7));
        for (var round = 0; round < 60; round++)
        {
            // The loop runs over a copy, so it stays valid even if a teleport changes crewNodes.
            // Nobody checks that the picked node is empty, so sailors may share one.
            foreach (var sailor in graph.crewNodes.ToArray())
                graph.TeleportCrewToNode(sailor, Pick(random,
                    graph.nodes.FindAll(node => !node.isSink && (boarding || node.OnPlayerShip == sailor.CurrentNode.OnPlayerShip))));
            for (var i = 0; i < 60; i++)
            {
                var (from, to) = (Pick(random, graph.crewNodes), Pick(random, graph.nodes));
                var occupied = random.Next(2) == 0;
                var wanted = Reachable(graph, from.CurrentNode, to, occupied, from.isPlayer);
                Assert.That(graph.NodeReachable(from.CurrentNode, to, occupied, from.isPlayer), Is.EqualTo(wanted),
                    $"{from.CurrentNode} to {to}, occupied {occupied}");
                // FindPath throws when there is no way, so it is asked only where the plain search
                // found one.
                if (wanted) CheckPath(graph, graph.FindPath(from.CurrentNode, to, occupied, from.isPlayer), from.CurrentNode, to);
            }
        }
    }

    static T Pick<T>(Random random, List<T> list) => list[random.Next(list.Count)];

    /// <summary>
    /// Checks the two ends and that the steps join up. It does not check that the way is the
    /// shortest or that it avoids crew.
    /// </summary>
    static void CheckPath(BattleGraph graph, GraphNode[] path, GraphNode from, GraphNode to)
    {
        Assert.That((path[0], path[^1]), Is.EqualTo((from, to)));
        for (var i = 1; i < path.Length; i++)
            Assert.That(path[i - 1].IsNeighbours(path[i]) && (graph.boardingStarted || GraphNode.OnSameShip(path[i - 1], path[i])));
    }

    /// <summary>
    /// A path may pass the player's own standing sailors. An occupied target must be reachable from an empty cell on the same deck.
    /// </summary>
    static bool Reachable(BattleGraph graph, GraphNode from, GraphNode to, bool occupied, bool player)
    {
        var (seen, open) = (new HashSet<GraphNode> { from }, new Queue<GraphNode>([from]));
        // With occupied set, the own cell counts as not reachable here, although FindPath does
        // return a way for it.
        if (from == to) return !occupied;
        while (open.TryDequeue(out var at))
            foreach (var next in at.Neighbours)
            {
                if (!graph.boardingStarted && !GraphNode.OnSameShip(at, next)) continue;
                if (next == to && (occupied ? at.Free && GraphNode.OnSameShip(at, to) : to.Free)) return true;
                // The target is never queued, so no way leads through it. A failed check above
                // does not end the search, as another neighbour may still qualify.
                if (next == to || seen.Contains(next)) continue;
                // The counts agree when the cell is empty or holds only the own side: with one own
                // sailor and one foe, 2 is not 1 and the cell blocks the way.
                var own = graph.crewNodes.Count(sailor => sailor.CurrentNode == next && sailor.isPlayer == player);
                if (next.CrewCountInNode == own && seen.Add(next)) open.Enqueue(next);
            }
        return false;
    }

    [Test]
    public void Work_at_the_own_place_leads_one_step_out_and_back()
    {
        using var arena = new Arena();
        var place = arena.Sailor.GraphNode.CurrentNode;
        var path = arena.Graph.FindPath(place, place, true, true);
        Assert.That(path, Has.Length.EqualTo(3));
        Assert.That((path[0], path[2], path[1] != place), Is.EqualTo((place, place, true)));
    }

    [Test]
    public void Between_parted_ships_there_is_no_way() => Assert.That(() =>
    {
        using var arena = new Arena();
        arena.Graph.FindPath(arena.Sailor.GraphNode.CurrentNode, arena.Foe.GraphNode.CurrentNode, true, true);
    }, Throws.InvalidOperationException);
}
