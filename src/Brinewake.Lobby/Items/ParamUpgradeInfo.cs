namespace Brinewake.Lobby.Items;

/// <summary>One number of an item as it is shown: what it is, and what upgrades add.</summary>
public readonly record struct ParamUpgradeInfo(Parameter parameter, string nameLocalizationKey, string value, string bonusValue, bool needToShow);
