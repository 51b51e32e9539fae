namespace Brinewake.Lobby.Shop;

/// <summary>The sales that run.</summary>
public sealed class SalesController
{
    public List<ISale> ActiveSales { get; } = [];
}
