namespace Brinewake.Core.Items;

/// <summary>Whose parameter is shown: some have another name for guns or sailors.</summary>
public enum ParameterType { Item, Weapon, Crew }
