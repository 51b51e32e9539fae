namespace Brinewake.Core.Builds;

/// <summary>What a matchmaking power is calculated for.</summary>
public enum MMGamemode
{
    [Name("client")] Client,
    [Name("skirmish")] Skirmish,
    [Name("armada")] Armada,
}
