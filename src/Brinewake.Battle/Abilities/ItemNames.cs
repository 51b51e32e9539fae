/*
 * Turns template ids into a comma-separated list of localized item names; each id must belong to
 * an equipment template.
 */
namespace Brinewake.Battle.Abilities;

static class ItemNames
{
    public static string Join(IEnumerable<string> ids) =>
        string.Join(Localization.Instance.Comma,
            ids.Select(id => Localization.Instance.Get(((AbstractEquipmentTemplate)Utils.GetTemplateById(id)).GetLocalizationNameKey())));
}
