namespace Brinewake.Lobby.Equipment.Deck;

/// <summary>The background of a cell under a gun. Edges between cells of the same gun are hidden, so that they form one plate.</summary>
public sealed class GridSlotBackground : Component
{
    public required SceneObject north, east, south, west;

    public void Setup(Vector2Int cell, Vector2Int[] occupied)
    {
        Object.Active = true;
        north.Active = !occupied.Contains(cell + new Vector2Int(-1, 0));
        east.Active = !occupied.Contains(cell + new Vector2Int(0, 1));
        south.Active = !occupied.Contains(cell + new Vector2Int(1, 0));
        west.Active = !occupied.Contains(cell + new Vector2Int(0, -1));
    }

    public void Clear() => Object.Active = false;
}
