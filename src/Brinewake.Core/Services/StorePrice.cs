namespace Brinewake.Core.Services;

/// <param name="Text">As the store writes it, with its currency.</param>
public readonly record struct StorePrice(string Text, decimal Value);
