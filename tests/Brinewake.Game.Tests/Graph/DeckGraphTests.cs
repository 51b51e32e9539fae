/*
 * Checks the graph of deck cells that sailors walk on and guns aim across. Each test gets a new
 * Arena with two equal ships, moves or destroys something in it and then asks the graph for
 * neighbours, enemies or free cells. Damage alone is not enough for the graph tests: they also
 * call OnItemDestroyed to report the loss. Several results change once arena.Board has brought the
 * ships together.
 */
namespace Brinewake.Game.Tests.Graph;

public class DeckGraphTests
{
    Arena arena = null!;

    [SetUp] public void Meet() => arena = new();
    [TearDown] public void Part() => arena.Dispose();

    [Test]
    public void Equal_decks_mirror_each_other()
    {
        var graph = arena.Graph;
        foreach (var node in graph.nodes.Where(node => node.OnPlayerShip))
        {
            // The decks lie on either side of X = 0, so a cell at X = -3 has its counterpart at 3
            // in the same row.
            var other = graph.GetNode(node.coords with { X = -node.coords.X })!;
            Assert.That((node.isSink, graph.GetWeaponSpecialNode(node)?.param),
                Is.EqualTo((other.isSink, graph.GetWeaponSpecialNode(other)?.param)), node.ToString());
        }
    }

    [Test]
    public void Nobody_walks_through_a_gun_until_it_is_destroyed()
    {
        var gun = arena.Gun.GraphNode;
        var cells = CellsOf(gun);
        // A cell under an item is a sink and has no neighbours, so no path leads out of it.
        Assert.That(cells, Has.All.Matches<GraphNode>(cell => cell.isSink));
        Assert.That(cells.SelectMany(cell => cell.Neighbours), Is.Empty);
        arena.Hurt(arena.Gun, 1000);
        // Reports the destruction to the graph, which then connects the cells to their
        // surroundings.
        arena.Graph.OnItemDestroyed(gun);
        Assert.That(cells, Has.All.Matches<GraphNode>(cell => cell.Neighbours.Count > 0));
        // No place on the player's side may still count as serving a working gun.
        Assert.That(arena.Graph.weaponSpecialNodes.FindAll(place => place.isPlayer && !place.AllWeaponsDestroyed()), Is.Empty);
    }

    [Test]
    public void A_broken_shield_is_in_the_way_until_the_ships_meet()
    {
        var cells = CellsOf(arena.Cover.GraphNode);
        arena.Hurt(arena.Cover, 1000);
        arena.Graph.OnItemDestroyed(arena.Cover.GraphNode);
        // Unlike a gun, the destroyed shield goes on blocking its cells. Only boarding opens them.
        Assert.That(cells.SelectMany(cell => cell.Neighbours), Is.Empty);
        arena.Board();
        Assert.That(cells, Is.Not.Empty.And.All.Matches<GraphNode>(cell => cell.Neighbours.Count > 0));
    }

    /// <summary>
    /// The cells that an item covers, found by adding its offsets to its own cell. Offsets that
    /// lead off the deck give null and are left out, so the result can be empty.
    /// </summary>
    GraphNode[] CellsOf(AbstractItemNode item) =>
        [.. item.offsets.Select(offset => arena.Graph.GetNode(item.CurrentNode.coords + offset)).OfType<GraphNode>()];

    [Test]
    public void Sailors_who_change_places_leave_nothing_behind()
    {
        var (own, other) = (arena.Sailor.CrewNode, arena.Foe.CrewNode);
        // Both cells are noted before the swap, because CurrentNode changes with it.
        var (from, to) = (own.CurrentNode, other.CurrentNode);
        arena.Graph.SwapCrew(own, other);
        Assert.That((own.CurrentNode, other.CurrentNode), Is.EqualTo((to, from)));
        Assert.That((from.CrewCountInNode, to.CrewCountInNode), Is.EqualTo((1, 1)));
        arena.Hurt(arena.Sailor, 1000);
        arena.Graph.OnItemDestroyed(own);
        // The sailor stood on this cell after the swap. It is free only if the swap has moved his
        // entry along with him.
        Assert.That(to.Free);
    }

    [Test]
    public void Before_boarding_the_other_deck_is_far_away_however_near_its_front_lies()
    {
        var (own, other) = (Front(true), Front(false));
        // Shows that the distance is not the reason for the null below.
        Assert.That(own.IsNear(other));
        arena.Graph.TeleportCrewToNode(arena.Sailor.CrewNode, own);
        arena.Graph.TeleportCrewToNode(arena.Foe.CrewNode, other);
        Assert.That(arena.Graph.GetEnemyCrewNodeFromNeighbour(arena.Sailor.CrewNode), Is.Null);
        arena.Board();
        Assert.That(arena.Graph.GetEnemyCrewNodeFromNeighbour(arena.Sailor.CrewNode), Is.EqualTo(arena.Foe.CrewNode));
    }

    /// <summary>
    /// The last two numbers are offsets from a centre at (20, 20). Square reaches 0.5 to each side,
    /// with the edge included. Square3 holds (1.5, 0) and (1, 1) but not (1.5, 1), so both offsets
    /// are judged together. HShape leaves out its own centre.
    /// </summary>
    [TestCase(Shape.Square, 0.5f, 0.5f, ExpectedResult = true)]
    [TestCase(Shape.Square, 1, 0.5f, ExpectedResult = false)]
    [TestCase(Shape.Square3, 1.5f, 0, ExpectedResult = true)]
    [TestCase(Shape.Square3, 1, 1, ExpectedResult = true)]
    [TestCase(Shape.Square3, 1.5f, 1, ExpectedResult = false)]
    [TestCase(Shape.HShape, 0, 0, ExpectedResult = false)]
    [TestCase(Shape.HShape, -1.5f, 0.5f, ExpectedResult = true)]
    [TestCase(Shape.HShape, -1.5f, 1, ExpectedResult = false)]
    public bool A_zone_holds_the_places_around_its_centre(Shape shape, float x, float y) =>
        arena.Graph.NodeInAOEZone(new(20, 20), shape, new(20 + x, 20 + y), false);

    [Test]
    public void Who_stands_behind_another_is_not_seen()
    {
        // Sorted by X, so the foe gets the first free cell of row 0 and his mate the last, with
        // the foe between him and the viewer.
        var row = arena.Graph.nodes.Where(node => !node.OnPlayerShip && !node.isSink && node.Free && node.coords.Y == 0)
            .OrderBy(node => node.coords.X).ToArray();
        arena.Graph.TeleportCrewToNode(arena.Foe.CrewNode, row[0]);
        arena.Graph.TeleportCrewToNode(arena.FoeMate.CrewNode, row[^1]);
        Assert.That(arena.Graph.GetEnemyInSightLine(new(-2, 0), 0, 20, false), Is.EqualTo(new[] { arena.Foe.CrewNode }));
        arena.Hurt(arena.Foe, 1000);
        // With the foe dead, the line reaches the man behind him.
        Assert.That(arena.Graph.GetEnemyInSightLine(new(-2, 0), 0, 20, false), Does.Contain(arena.FoeMate.CrewNode));
    }

    /// <summary>
    /// The first free cell at the edge of a deck in row 0. It throws if there is none.
    /// </summary>
    GraphNode Front(bool player) =>
        arena.Graph.nodes.First(node => node.OnPlayerShip == player && node.OnEdgeOfShip() && !node.isSink && node.Free && node.coords.Y == 0);

    /// <summary>Each of them may have its own first gun.</summary>
    [TestCase(0, 1, 2, 2, ExpectedResult = true)]
    [TestCase(1, 0, 2, 2, ExpectedResult = false)]
    [TestCase(0, 1, 2, 1, ExpectedResult = false)]
    public bool Places_that_serve_the_same_guns_are_compared_by_all_of_them(int first, int otherFirst, int second, int otherSecond)
    {
        var (gun, neighbour) = ((WeaponNode)arena.Gun.GraphNode, (WeaponNode)arena.FoeGun.GraphNode);
        WeaponSpecialNode[] places = [NewPlace(), NewPlace()];
        // The two places list the guns in opposite order, so they must be matched by gun. By
        // position, the first case would compare 0 with 2 and 2 with 1.
        places[0].AddWeapon(gun, first);
        places[0].AddWeapon(neighbour, second);
        places[1].AddWeapon(neighbour, otherSecond);
        places[1].AddWeapon(gun, otherFirst);
        // Lower numbers are better. With 0 against 1 and 2 against 2 the first place wins, but
        // with 0 against 1 and 2 against 1 it does not, because it is worse for the second gun.
        return places[0].BetterThan(places[1]);

        WeaponSpecialNode NewPlace() => new(gun.CurrentNode, null, ItemParam.Reload, default, true);
    }
}
