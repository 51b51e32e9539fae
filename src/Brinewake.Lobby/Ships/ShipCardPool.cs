namespace Brinewake.Lobby.Ships;

/// <summary>Keeps the cards of the ships screen between visits.</summary>
public sealed class ShipCardPool
{
    static readonly PerWorld<ShipCardPool> shared = new();
    SceneObject? store;
    Pool<ShipCardForShipsScreen> cards = null!;

    public static Pool<ShipCardForShipsScreen> Of(Template<ShipCardForShipsScreen> template) => shared.Value.Open(template);

    /// <summary>The cards are destroyed with their scene, so a new scene starts with an empty pool.</summary>
    Pool<ShipCardForShipsScreen> Open(Template<ShipCardForShipsScreen> template)
    {
        if (store.Exists()) return cards;
        store = new SceneObject(World.Current, "Ship cards", World.Current.Root);
        return cards = new(template, store);
    }
}
