namespace Brinewake.Battle.Abilities;

static class ItemNames
{
    public static string Join(IEnumerable<string> ids) =>
        string.Join(", ", ids.Select(id => Localization.Instance.Get(((AbstractEquipmentTemplate)Utils.GetTemplateById(id)).GetLocalizationNameKey())));
}
