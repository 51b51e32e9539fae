namespace Brinewake.Core.Services.CloudServices;

/// <summary>Where remote settings came from.</summary>
public readonly record struct ConfigResponse(ConfigOrigin Origin, ConfigStatus Status);
