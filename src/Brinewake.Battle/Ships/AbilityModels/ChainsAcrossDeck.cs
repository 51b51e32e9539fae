namespace Brinewake.Battle.Ships.AbilityModels;

/// <summary>Lays two chains across a ship's deck, from rail to rail. Each piece is as long as a slot.</summary>
public sealed class ChainsAcrossDeck : Component
{
    public required Template<SceneObject> piece;

    protected override void OnStarted()
    {
        if (Object.FindAbove<ShipEquipmentGrid>() is not { } deck) return;
        var fromMiddle = deck.ColumnsCount * deck.CellSize / 4;
        foreach (var along in new[] { -fromMiddle, fromMiddle })
            for (var row = 0; row < deck.RowsCount; row++)
                piece.Copy(Object).Position = new(along, 0, (row - (deck.RowsCount - 1) / 2f) * deck.CellSize);
    }
}
