namespace Brinewake.Core.Items;

/// <summary>Whose parameter is shown: some are named differently for guns or sailors.</summary>
public enum ParameterType { Item, Weapon, Crew }
