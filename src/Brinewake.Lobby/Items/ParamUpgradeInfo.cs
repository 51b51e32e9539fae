namespace Brinewake.Lobby.Items;

/// <summary>One parameter of an item as displayed, with the bonus from upgrades.</summary>
public readonly record struct ParamUpgradeInfo(Parameter parameter, string nameLocalizationKey, string value, string bonusValue, bool needToShow);
