namespace Brinewake.Battle.Crews.Models;

/// <summary>Moves sailors apart who stand on the same spot, so that each can be seen. This is only visual and does not affect the battle.</summary>
sealed class ElbowRoom(Crew crew, SceneObject figure, Vector3 place)
{
    /// <summary>Distance at which two sailors stand side by side.</summary>
    const float Width = 0.72f;
    /// <summary>In a crowd nobody is pushed further than this, so that he stays near his work and on deck.</summary>
    const float Most = 0.4f;
    const float Speed = 1.2f;

    Vector3 aside;

    Vector3 Ground => Vector3.Transform(place, figure.Parent!.ToWorld);

    public void Take(float seconds)
    {
        var way = Wanted() - aside;
        if (way == default && aside == default) return;
        var length = way.Length();
        aside += length <= Speed * seconds ? way : Speed * seconds / length * way;
        if (aside == default) figure.Position = place;
        else figure.WorldPosition = Ground + aside;
    }

    /// <summary>Each of two sailors moves by half of the missing distance.</summary>
    Vector3 Wanted()
    {
        var wanted = Vector3.Zero;
        if (crew.GraphNode is not CrewNode own || crew.IsMoving) return wanted;
        var ground = Ground;
        foreach (var other in own.graph.crewNodes)
        {
            if (other == own || !IsClose(own.CurrentNode, other.CurrentNode)) continue;
            if (other.crew.IsMoving || other.crew.model?.Room is not { } room) continue;
            var away = (ground - room.Ground) with { Y = 0 };
            var distance = away.Length();
            if (distance is > 0 and < Width) wanted += (Width / distance - 1) / 2 * away;
        }
        return wanted.Length() is > Most and var far ? Most / far * wanted : wanted;
    }

    static bool IsClose(GraphNode a, GraphNode b) => a == b || a.IsNear(b);
}
