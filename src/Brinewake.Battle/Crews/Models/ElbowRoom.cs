namespace Brinewake.Battle.Crews.Models;

/// <summary>Sailors who have to stand inside one another step apart, so that each is seen. The battle itself does not know of it.</summary>
sealed class ElbowRoom(Crew crew, SceneObject figure, Vector3 place)
{
    /// <summary>From one to the next, when their shoulders touch.</summary>
    const float Width = 0.42f;
    const float Speed = 0.6f;

    Vector3 aside;

    Vector3 Ground => Vector3.Transform(place, figure.Parent!.ToWorld);

    /// <summary>Back to where the battle has put the figure, until the next frame: shots leave from there.</summary>
    public void GiveUp() => figure.Position = place;

    public void Take(float seconds)
    {
        var way = Wanted() - aside;
        if (way == default && aside == default) return;
        var length = way.Length();
        aside += length <= Speed * seconds ? way : Speed * seconds / length * way;
        if (aside == default) GiveUp();
        else figure.WorldPosition = Ground + aside;
    }

    /// <summary>Each goes half of what is missing between two.</summary>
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
        return wanted;
    }

    static bool IsClose(GraphNode a, GraphNode b) => a == b || a.IsNear(b);
}
