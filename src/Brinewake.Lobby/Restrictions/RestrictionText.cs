/*
 * Finds what still locks a feature from its row in the restrictions list and the player's profile,
 * and picks the matching text. The reason is returned so that the caller can adapt its own
 * display.
 */
namespace Brinewake.Lobby.Restrictions;

/// <summary>Says what unlocks a feature.</summary>
static class RestrictionText
{
    /// <summary>Hides the text if the feature is not restricted.</summary>
    /// <returns>The kind of restriction that still applies.</returns>
    public static RestrictionsType ShowRestriction(this LocalizationKey text, Functions function)
    {
        var id = Utils.WriteEnum(function);
        // A feature without a row counts as unrestricted: the reason becomes None, the key is
        // empty and the text is hidden.
        var row = FunctionRestrictionsTemplateList.Contains(id) ? FunctionRestrictionsTemplateList.Get(id) : null;
        var reason = row?.GetRestrictionReason(UserProfile.Instance) ?? RestrictionsType.None;
        var key = reason switch
        {
            RestrictionsType.None => "",
            RestrictionsType.Level => "panel_restriction_" + id,
            RestrictionsType.Tutorial => "home_button_restrictions_tutorial",
            RestrictionsType.ComingSoon => "home_button_restrictions_coming_soon",
            RestrictionsType.ReachWoodLeague => "restrictions_reach_wood_league",
            _ => throw new ArgumentOutOfRangeException(nameof(function), $"Неизвестный тип ограничения {reason}"),
        };
        text.Object.Active = key.Length > 0;
        text.SetTextId(key);
        // Level can only come from a row, so row is not null here.
        if (reason == RestrictionsType.Level) text.Localize($"{row!.levelRequired}");
        return reason;
    }
}
