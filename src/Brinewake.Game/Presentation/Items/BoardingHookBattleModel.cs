namespace Brinewake.Presentation.Items;

/// <summary>A harpoon whose rope holds the other ship.</summary>
public sealed class BoardingHookBattleModel : WeaponBattleModel;
