namespace Brinewake.Battle.Ships.Models;

/// <summary>The collision boxes of a hull by side. Hooks and side guns aim at them.</summary>
public sealed class ShipColliders : Component
{
    public BoxVolume? deckMain, deckLeft, deckRight, stern, bow, boardLeft, boardRight, boardFrontLeft, boardFrontRight;

    public BoxVolume? GetSideBoardCollider(bool left) => left ? boardLeft : boardRight;

    public IEnumerable<BoxVolume> GetSideColliders(bool left)
    {
        BoxVolume?[] side = left ? [boardLeft, boardFrontLeft] : [boardRight, boardFrontRight];
        return side.OfType<BoxVolume>();
    }
}
