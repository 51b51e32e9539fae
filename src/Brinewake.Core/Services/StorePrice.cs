namespace Brinewake.Core.Services;

/// <param name="Text">As formatted by the store, with its currency.</param>
public readonly record struct StorePrice(string Text, decimal Value);
