/*
 * Lets several ability tables share one file: CheckDataIsValid accepts a row by the prefix of its
 * id, and ItemAdded then files the row under each of its tags. The static lookups read that tag
 * index through Instance, and the random ones all end in Pick. OnClear empties the index, so it
 * must keep running whenever the rows are dropped.
 */
namespace Brinewake.Core.Abilities;

/// <summary>Base of the tables that share the abilities file; each keeps the rows with its own id prefix.</summary>
public abstract class AbstractAbilityTemplateList<ThisType, TemplateType> : AbstractTemplateList<ThisType, TemplateType>
    where ThisType : AbstractAbilityTemplateList<ThisType, TemplateType>, new()
    where TemplateType : AbstractBaseAbilityTemplate
{
    public const string PrefixGeneral = "general_";

    /// <summary>
    /// A template with two tags sits in two of these lists.
    /// </summary>
    readonly Dictionary<string, List<TemplateType>> abilitiesByTag = [];

    protected virtual bool IgnoreGeneralPrefix => false;
    protected abstract string GetItemIdPrefix();
    public override string GetFileName() => "AbilityTemplateList";

    /// <summary>
    /// The result is the index's own list, so a caller that changes it changes later lookups too.
    /// </summary>
    public static List<TemplateType> GetAllByTag(string tag) =>
        Instance.abilitiesByTag.TryGetValue(tag, out var found) ? found : throw new BadDataException("Reference to empty abilities tag: " + tag);

    public static TemplateType GetRandomByTag(string tag) => Pick(GetAllByTag(tag));

    /// <summary>
    /// FindAll builds a new list and leaves the index alone. At least one tagged ability must be
    /// available at this level, since Pick cannot index an empty list.
    /// </summary>
    public static TemplateType GetRandomByTagWithLevelRestriction(string tag, int requiredLevel) =>
        Pick(GetAllByTag(tag).FindAll(ability => ability.IsAvailableForUser(requiredLevel)));

    public static IEnumerable<TemplateType> GetAll() => AllFiltered(ability => Instance.IdCheck(ability.id));

    /// <summary>
    /// An exact id wins; only when none matches is data read as a tag.
    /// </summary>
    public static TemplateType GetForCheats(IEnumerable<TemplateType> abilities, string data) =>
        abilities.FirstOrDefault(ability => ability.id == data) ?? Pick(abilities.Where(ability => ability.tags.Contains(data)).ToList());

    static TemplateType Pick(List<TemplateType> abilities) => abilities[Utils.Random(0, abilities.Count)];

    /// <summary>
    /// &amp;&amp; binds tighter than ||, so the table's own prefix is accepted whatever
    /// IgnoreGeneralPrefix says.
    /// </summary>
    bool IdCheck(string id) => id.StartsWith(GetItemIdPrefix(), StringComparison.Ordinal)
        || !IgnoreGeneralPrefix && id.StartsWith(PrefixGeneral, StringComparison.Ordinal);

    protected override bool CheckDataIsValid(IReadOnlyDictionary<string, string> row) => IdCheck(row["id"]);

    protected override void ItemAdded(TemplateType item)
    {
        foreach (var tag in item.tags) abilitiesByTag.Entry(tag).Add(item);
    }

    protected override void OnClear() => abilitiesByTag.Clear();
}
