namespace Brinewake.Lobby.Rating;

/// <summary>Remembers whether the player has bought anything since he was last asked for a rating.</summary>
public sealed partial class RateMeController
{
    static readonly PerWorld<Bought> bought = new();

    public static bool PlayerBoughtShopProduct { get => bought.Value.product; set => bought.Value.product = value; }
    public static bool PlayerBoughtOffer { get => bought.Value.offer; set => bought.Value.offer = value; }

    sealed class Bought { public bool product, offer; }
}
