namespace Brinewake.Lobby.Ships;

/// <summary>The cards of the catalogue wait here from one visit to the next.</summary>
public sealed class ShipCardPool
{
    static readonly PerWorld<ShipCardPool> shared = new();
    SceneObject? store;
    Pool<ShipCardForShipsScreen> cards = null!;

    public static Pool<ShipCardForShipsScreen> Of(Template<ShipCardForShipsScreen> template) => shared.Value.Open(template);

    /// <summary>A new scene begins with an empty store.</summary>
    Pool<ShipCardForShipsScreen> Open(Template<ShipCardForShipsScreen> template)
    {
        if (store.Exists()) return cards;
        store = new SceneObject(World.Current, "Ship cards", World.Current.Root);
        return cards = new(template, store);
    }
}
