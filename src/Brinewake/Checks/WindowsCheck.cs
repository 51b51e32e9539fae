/*
 * Compares the members of two enums with the templates of dialogs and screens, in both directions.
 * A template without a member is a fault at the template, and a member without a template is one
 * only where an attribute in some template leads to it.
 */
namespace Brinewake.Program.Checks;

/// <summary>Dialogs and screens: those that templates lead to have a template, and each template of one has a name that code can open.</summary>
sealed class WindowsCheck : IContentCheck
{
    public string Name => "dialogs and screens";

    public IEnumerable<string> Run() =>
        Faults<Dialog>("dialogs/Dialog_", ["dialog", "dialogName"]).Concat(Faults<LobbyScreen>("screens/Screen_", ["screen", "lobbyScreen"]));

    static IEnumerable<string> Faults<T>(string beginning, string[] attributes) where T : struct, Enum
    {
        var templates = GameContent.Read().Keys.Where(key => key.StartsWith(beginning, StringComparison.Ordinal)).ToHashSet();
        // The member with the default value is left out, so it needs no template and attributes
        // that name it are passed over.
        var members = Enum.GetValues<T>().Except([default]).ToDictionary(member => member, member => beginning + Utils.WriteEnum(member));
        foreach (var nameless in templates.Except(members.Values))
            yield return $"{nameless}.xml(1,1): {typeof(T).Name}.cs has no member with [Name(\"{nameless[beginning.Length..]}\")]";
        // Values that are no member of the enum are ignored here. Members are found in any case of
        // letters, but the template they need is spelled as WriteEnum gives it.
        foreach (var (place, _, name, value) in TemplateWords.All)
            if (attributes.Contains(name) && Enum.TryParse<T>(value, ignoreCase: true, out var member)
                && members.TryGetValue(member, out var wanted) && !templates.Contains(wanted))
                yield return $"{place}: '{value}' needs the template {wanted}.xml";
    }
}
