namespace Brinewake.Lobby.Restrictions;

/// <summary>Says what opens a part of the game.</summary>
static class RestrictionText
{
    /// <summary>Hidden when there is nothing to say.</summary>
    /// <returns>What still closes it.</returns>
    public static RestrictionsType ShowRestriction(this LocalizationKey text, Functions function)
    {
        var id = Utils.WriteEnum(function);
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
        if (reason == RestrictionsType.Level) text.Localize($"{row!.levelRequired}");
        return reason;
    }
}
