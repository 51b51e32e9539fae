namespace Brinewake.Lobby.Ships;

/// <summary>The special abilities of a ship, as players read about them.</summary>
static class ShipAbilities
{
    public static IAbility[] Of(ShipTemplate ship) =>
        [.. (ship.passiveAbilities ?? []).Where(id => id.Length > 0).Select(id => ShipAbilityTemplateList.Get(id).Create())];

    /// <summary>A line for each ability.</summary>
    public static string Describe(params IAbility[] abilities) => string.Join('\n', abilities.Select(ability =>
        string.Format(Localization.Instance.Get(ability.GetDescriptionLocalizationKey()), [.. ability.GetValuesForLocalization().Select(Numerals.Set)])));
}
