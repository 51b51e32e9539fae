/*
 * Switches a button between clickable and locked. The lock object appears only in the locked
 * state, together with an optional text that gives the reason.
 */
namespace Brinewake.Lobby.Restrictions;

/// <summary>Shows on itself what unlocks it.</summary>
public class RestrictionButtonBig : AbstractRestrictionButton
{
    public required SceneObject restrictions;
    public LocalizationKey? restrictionsLocalization;

    protected override void OnActivate()
    {
        restrictions.Active = false;
        button.Interactable = true;
    }

    protected override void OnDeactivate(FunctionRestrictionsTemplate? restrictions)
    {
        Explain(restrictions);
        // The parameter hides the field of the same name, hence the explicit this.
        this.restrictions.Active = true;
        button.Interactable = false;
    }

    void Explain(FunctionRestrictionsTemplate? row)
    {
        if (restrictionsLocalization == null) return;
        var id = TextFor(ReasonFor(row));
        // None and ReachWoodLeague have no text here, so the label is hidden for them.
        restrictionsLocalization.Object.Active = id.Length > 0;
        restrictionsLocalization.SetTextId(id);
        // Only the level text takes a parameter: a row that requires level 5 passes "5".
        if (id.EndsWith("level", StringComparison.Ordinal)) restrictionsLocalization.Localize($"{row!.levelRequired}");
    }

    /// <summary>
    /// A type without a case throws, so a new one needs a line here.
    /// </summary>
    static string TextFor(RestrictionsType reason) => reason switch
    {
        RestrictionsType.Level => "home_button_restrictions_level",
        RestrictionsType.Tutorial => "home_button_restrictions_tutorial",
        RestrictionsType.ComingSoon => "home_button_restrictions_coming_soon",
        RestrictionsType.None or RestrictionsType.ReachWoodLeague => "",
        _ => throw new ArgumentOutOfRangeException(nameof(reason), $"Неизвестный тип ограничения {(int)reason}"),
    };
}
